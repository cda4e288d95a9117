using Quellmarch.Settings;

namespace Quellmarch.Meta;

/// <summary>
/// The rewards for a lost stage: the top of content/settings/StagesSettings.json. The percentages refer to the rewards for a victory.
/// </summary>
public sealed class StagesProgressionConfiguration
{
    public StagesProgressionConfiguration()
    {
        var general = ConfigurationFactory.createConfigurationFromJSON(StageDefinition.DefaultStagesSettingsFile).GetConfiguration("general");
        var xp = general.GetConfiguration("xpSettings");
        DefeatXpPercentage = xp.GetFloat("defeatXpPercentage");
        DefeatTechpointsPercentage = general.GetConfiguration("techpointsSettings").GetFloat("defeatTechpointsPercentage");
        DefeatCreditsPercentage = general.GetConfiguration("creditSettings").GetFloat("defeatCreditsPercentage");
        if (xp.GetConfiguration("rewardsPerTime", null) is not { } perTime) return;
        (RewardsMinTimeInSeconds, RewardsMinTimePercentage) = (perTime.GetFloat("minTimeInSeconds"), perTime.GetFloat("percentage"));
    }

    /// <summary>Paid if all objectives were completed, otherwise in proportion.</summary>
    public float DefeatXpPercentage { get; }
    /// <inheritdoc cref="DefeatXpPercentage"/>
    public float DefeatTechpointsPercentage { get; }
    /// <inheritdoc cref="DefeatXpPercentage"/>
    public float DefeatCreditsPercentage { get; }

    /// <summary>After this time, the player gets a reward even without completing any objective.</summary>
    public float RewardsMinTimeInSeconds { get; }
    public float RewardsMinTimePercentage { get; }
}
