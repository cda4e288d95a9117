using Quellmarch.Settings;

namespace Quellmarch.Meta;

/// <summary>What the player earns with a victory. Some upgrades raise it.</summary>
public static class VictoryRewards
{
    private const string Values = "progression_values";

    /// <summary>The payment that a briefing promises: with the player's upgrades, and rounded like the real one.</summary>
    public static (int Techpoints, int Credits) Promise(StageDefinition stage)
    {
        var game = GameManager.GetInstance();
        var settings = ConfigurationFactory.createConfiguration();
        GameSettings.LoadSettings(settings);
        ArmyGameSettings.LoadSettings(settings); // most upgrades change something there
        Upgrades.ConfigureUpgrades(settings, game.GetCurrentSavegame().GetPlayerUpgrades(), UpgradeDefinition.LoadUpgradesFromJson(UpgradeDefinition.File));
        var (experience, techpoints, credits) = (0, stage.techpoints, stage.credits);
        AddExtras(settings, ref techpoints, ref credits);
        RewardMultipliersUtils.ApplyStagesRewardMultipliers(game.GameConfiguration, ref experience, ref techpoints, ref credits);
        return (techpoints, credits);
    }

    /// <summary>Adds what the upgrades in these settings are worth.</summary>
    internal static void AddExtras(Configuration settings, ref int techpoints, ref int credits)
    {
        var values = settings.GetConfiguration(Values, null);
        if (values == null) return;
        techpoints += (int)MathF.Ceiling(values.GetFloat("victoryExtraTechpointsPercentage", 0) * techpoints / 100);
        credits += (int)MathF.Ceiling(values.GetFloat("victoryExtraCreditsPercentage", 0) * credits / 100);
    }
}
