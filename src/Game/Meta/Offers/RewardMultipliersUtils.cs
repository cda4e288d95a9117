namespace Quellmarch.Meta;

/// <summary>Scales payments according to the configuration. All payments are multiples of ten, rounded up.</summary>
public static class RewardMultipliersUtils
{
    public static void ApplyStagesRewardMultipliers(GameConfiguration configuration, ref int experience, ref int techpoints, ref int credits)
    {
        experience = Scale(experience, configuration.GetStagesRewardMultiplierXp());
        techpoints = Scale(techpoints, configuration.GetStagesRewardMultiplierTechpoints());
        credits = Scale(credits, configuration.GetStagesRewardMultiplierCredits());
    }

    public static void ApplyAchievementsRewardMultipliers(GameConfiguration configuration, AchievementsDefinitionsDataAsset definitions)
    {
        foreach (var reward in definitions.achievements.SelectMany(static definition => definition.rewards))
        {
            if (reward.rewardType == AchievementRewardType.TechPoints) reward.multiplier = Sound(configuration.GetAchievementsRewardMultiplierTechpoints());
            else if (reward.rewardType == AchievementRewardType.Credits) reward.multiplier = Sound(configuration.GetAchievementsRewardMultiplierCredits());
        }
    }

    private static float Sound(float multiplier) => multiplier > 0 ? multiplier : 1;

    // Uses single precision: with doubles, 125 × 1.2 would be slightly more than 150 and pay 160.
    private static int Scale(int value, float multiplier) => (int)MathF.Ceiling(Sound(multiplier) * value / 10) * 10;
}
