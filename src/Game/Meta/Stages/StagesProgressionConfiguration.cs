using Quellmarch.Settings;

namespace Quellmarch.Meta;

/// <summary>
/// What a lost stage still pays: the head of content/settings/StagesSettings.json. The percentages are of what a victory would
/// have paid.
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

    /// <summary>For all objectives; fewer bring their part of it.</summary>
    public float DefeatXpPercentage { get; }
    /// <inheritdoc cref="DefeatXpPercentage"/>
    public float DefeatTechpointsPercentage { get; }
    /// <inheritdoc cref="DefeatXpPercentage"/>
    public float DefeatCreditsPercentage { get; }

    /// <summary>Who has held out so long gets something even without any objective.</summary>
    public float RewardsMinTimeInSeconds { get; }
    public float RewardsMinTimePercentage { get; }
}
