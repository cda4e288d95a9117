using Quellmarch.Battlefield;
using Quellmarch.Meta;
using Quellmarch.Settings;

namespace Quellmarch.Scripting;

// The numbers that a stage is played with. They are needed before the director is created, so nothing here can depend on OnCreate.
public partial class TriggerLogic
{
    /// <summary>Null for the campaign's own mode.</summary>
    [Authored] protected StageModeConfiguration? stageModeConfiguration;

    private Configuration? configuration;

    protected static Savegame Savegame => GameManager.GetInstance().GetCurrentSavegame();

    public void SetStageModeConfiguration(StageModeConfiguration? mode) => stageModeConfiguration = mode;

    /// <summary>
    /// The stage's own copy of the settings, with the upgrades that the player has bought and the skills that the hero has learned. The
    /// first call counts as playing the stage.
    /// </summary>
    public Configuration GetStageGameSettings()
    {
        if (configuration != null) return configuration;
        configuration = GameSettings.CreateGameSettings();
        var upgrades = UpgradeDefinition.LoadUpgradesFromJson(UpgradeDefinition.File);
        Upgrades.ConfigureUpgrades(configuration, OverridePlayerUpgrades(upgrades, Savegame.GetPlayerUpgrades()), upgrades);
        var heroes = ConfigurationFactory.createConfigurationFromJSON(HeroesManagerImpl.HeroesSettingsFile);
        if (!IsHeroGuest) HeroProgression.Configure(configuration, GetHeroInStage(), heroes);
        var powers = ConfigurationFactory.createConfigurationFromJSON(PowersProgression.File);
        if (Stage is { } stage) PowersProgression.Configure(configuration, stage.planet, powers);
        ConfigureStageGameSettings(configuration);
        var progress = Savegame.GetStagesProgress().GetStageProgress(stageId);
        if (progress != null) progress.playedCount++;
        AnalyticsHelper.StageEntered($"{GameQuality.GameDifficulty}", stageId, GetSelectedHeroInStage(), progress?.playedCount ?? 0);
        return configuration;
    }

    /// <summary>The key of the hero that the stage is played with. It is also set if the stage has no hero.</summary>
    public string GetSelectedHeroInStage() =>
        stageModeConfiguration is { hero: StageModeConfiguration.Hero.Custom } mode
            ? mode.heroCustom
            : GameManager.GetInstance().GetHeroesManager().GetSelectedHeroKey();

    /// <summary>True if a mode sends a hero whom the player can't have. He learns nothing.</summary>
    protected bool IsHeroGuest => !GameManager.GetInstance().GetHeroesManager().ExistsHero(GetSelectedHeroInStage());

    /// <summary>The upgrade levels that the stage is played with. The player's own levels don't change.</summary>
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

    /// <summary>If the stage sets the hero's level, this is a copy, so that the player's own hero doesn't change.</summary>
    private HeroData GetHeroInStage()
    {
        var heroes = GameManager.GetInstance().GetHeroesManager();
        var hero = heroes.GetHeroData(GetSelectedHeroInStage());
        if (stageModeConfiguration is not { fixedHeroLevelEnabled: true } mode) return hero;
        hero = hero.CreateCopy();
        heroes.ResetHeroToLevel(hero, mode.fixedHeroLevel);
        return hero;
    }

    /// <summary>Stages override this to change numbers.</summary>
    protected virtual void ConfigureStageGameSettings(Configuration settings) { }

    /// <summary>
    /// Sets how much damage each player's units take. A difficulty without a factor changes nothing. The stage's own factors come on top.
    /// </summary>
    protected virtual void ConfigureDifficulty()
    {
        var world = UniqueGameObjects.GetWorld();
        if (world == null) return;
        var factors = GameManager.GetInstance().GameConfiguration.GetDifficultyConfiguration();
        var stage = GetStageGameSettings().GetConfiguration("damage_taken");
        var difficulty = (int)GameQuality.GameDifficulty;
        for (var i = 0; i < Players.TOTAL_PLAYERS; i++)
        {
            var player = world.GetPlayerController(Players.GetPlayerName(i));
            var table = i == 0 ? factors.damageResistanceMultiplierMainPlayer : factors.damageResistanceMultiplierEnemyPlayers;
            if (player == null) continue;
            var factor = table != null && difficulty < table.Length ? (float)table[difficulty] : 1;
            if (factor > 0) player.DifficultyDamageReduction = factor * stage.GetFloat(i == 0 ? "ours" : "theirs");
        }
    }
}
