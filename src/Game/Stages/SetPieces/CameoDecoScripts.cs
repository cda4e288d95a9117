using Quellmarch.Meta;

namespace Quellmarch.Stages;

/// <summary>The first cameo: one of two soldiers who once had a coffee machine.</summary>
public sealed class CameoOneDecoScript : GenericSpecialScript
{
    protected override void LoadAchievement() => achievement = FindAchievement(AchievementsIdentifiers.ACHIEVEMENT_CAMEO_ONE);

    protected override void ApplyAchievementAfterAnimation() => achievement?.IncrementProgress(1);
}

/// <summary>The second soldier. He only counts once, however often he is clicked.</summary>
public sealed class CameoTwoDecoScript : GenericSpecialScript
{
    private bool found;

    protected override void LoadAchievement() => achievement = FindAchievement(AchievementsIdentifiers.ACHIEVEMENT_CAMEO_TWO);

    protected override void ApplyAchievementAfterAnimation()
    {
        if (!found) achievement?.IncrementProgress(1);
        found = true;
    }
}

/// <summary>The soldiers' coffee machine.</summary>
public sealed class CameoThreeDecoScript : GenericSpecialScript
{
    protected override void LoadAchievement() => achievement = FindAchievement(AchievementsIdentifiers.ACHIEVEMENT_CAMEO_THREE);

    protected override void ApplyAchievementAfterAnimation() => achievement?.IncrementProgress(1);
}
