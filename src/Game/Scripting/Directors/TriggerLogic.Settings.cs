using Quellmarch.Engine;
using Quellmarch.Battlefield;
using Quellmarch.Foundation;
using Quellmarch.Meta;
using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Scripting;

// With which numbers a stage is played. They are asked for before the director is created, so nothing here may need that.
public partial class TriggerLogic
{
    /// <summary>Null for the campaign's own way to play it.</summary>
    [Authored] protected StageModeConfiguration? stageModeConfiguration;

    private Configuration? configuration;

    protected static Savegame Savegame => GameManager.GetInstance().GetCurrentSavegame();

    public void SetStageModeConfiguration(StageModeConfiguration? mode) => stageModeConfiguration = mode;

    /// <summary>Null for a scene that is no stage.</summary>
    public StageDefinition? GetStageDefinition() => GameManager.GetInstance().GetStagesManager().GetStageDefinitions().GetValueOrDefault(stageId);

    /// <summary>
    /// A tree of its own, with what the player has bought and his hero has learned. Asking for it the first time counts as playing
    /// the stage.
    /// </summary>
    public Configuration GetStageGameSettings()
    {
        if (configuration != null) return configuration;
        configuration = GameSettings.CreateGameSettings();
        var upgrades = UpgradeDefinition.LoadUpgradesFromJson(UpgradeDefinition.File);
        Upgrades.ConfigureUpgrades(configuration, OverridePlayerUpgrades(upgrades, Savegame.GetPlayerUpgrades()), upgrades);
        var heroes = ConfigurationFactory.createConfigurationFromJSON(HeroesManagerImpl.HeroesSettingsFile);
        HeroProgression.Configure(configuration, GetHeroInStage(), heroes);
        var powers = ConfigurationFactory.createConfigurationFromJSON(PowersProgression.File);
        if (GetStageDefinition() is { } stage) PowersProgression.Configure(configuration, stage.planet, powers);
        ConfigureStageGameSettings(configuration);
        var progress = Savegame.GetStagesProgress().GetStageProgress(stageId);
        if (progress != null) progress.playedCount++;
        AnalyticsHelper.StageEntered($"{GameQuality.GameDifficulty}", stageId, GetSelectedHeroInStage(), progress?.playedCount ?? 0);
        return configuration;
    }

    /// <summary>The key of the one with whom the stage is played, or would be if it had a hero.</summary>
    public string GetSelectedHeroInStage() =>
        stageModeConfiguration is { hero: StageModeConfiguration.Hero.Custom } mode
            ? mode.heroCustom
            : GameManager.GetInstance().GetHeroesManager().GetSelectedHeroKey();

    /// <summary>The levels with which the stage is played. Those that the player has bought stay as they are.</summary>
    public PlayerUpgrades OverridePlayerUpgrades(List<UpgradeDefinition> upgradeDefinitions, PlayerUpgrades playerUpgrades)
    {
        if (stageModeConfiguration is not { } mode) return playerUpgrades;
        var levels = playerUpgrades.GetCopy();
        foreach (var upgrade in upgradeDefinitions)
            if (mode.upgrades == StageModeConfiguration.Upgrades.None) levels.SetUpgradeLevel(upgrade.name, 0);
            else if (mode.upgrades == StageModeConfiguration.Upgrades.All)
                levels.SetUpgradeLevel(upgrade.name, mode.fixedUpgradesLevel > 0 ? Math.Min(mode.fixedUpgradesLevel, upgrade.maxLevel) : upgrade.maxLevel);
        foreach (var custom in mode.upgradesCustom) levels.SetUpgradeLevel(custom.upgrade, custom.level);
        return levels;
    }

    /// <summary>Where the stage fixes his level, a copy: the player's own hero stays as he is.</summary>
    private HeroData GetHeroInStage()
    {
        var heroes = GameManager.GetInstance().GetHeroesManager();
        var hero = heroes.GetHeroData(GetSelectedHeroInStage());
        if (stageModeConfiguration is not { fixedHeroLevelEnabled: true } mode) return hero;
        hero = hero.CreateCopy();
        heroes.ResetHeroToLevel(hero, mode.fixedHeroLevel);
        return hero;
    }

    /// <summary>For numbers that are different in this stage.</summary>
    protected virtual void ConfigureStageGameSettings(Configuration settings) { }

    /// <summary>How hard everybody is hit. The last factor stands for all difficulties beyond it.</summary>
    protected virtual void ConfigureDifficulty()
    {
        var world = UniqueGameObjects.GetWorld();
        if (world == null) return;
        var factors = GameManager.GetInstance().GameConfiguration.GetDifficultyConfiguration();
        for (var i = 0; i < Players.TOTAL_PLAYERS; i++)
        {
            var player = world.GetPlayerController(Players.GetPlayerName(i));
            var table = i == 0 ? factors.damageResistanceMultiplierMainPlayer : factors.damageResistanceMultiplierEnemyPlayers;
            if (player == null || table is not { Length: > 0 }) continue;
            var factor = (float)table[Math.Min((int)GameQuality.GameDifficulty, table.Length - 1)];
            if (factor > 0) player.DifficultyDamageReduction = factor;
        }
    }
}
