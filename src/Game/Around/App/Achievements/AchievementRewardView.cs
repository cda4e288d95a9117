using Quellmarch.Engine.Interface;
using Quellmarch.Meta;

namespace Quellmarch.App;

/// <summary>Shows the reward of an achievement until the player has collected it.</summary>
public sealed class AchievementRewardView : Component
{
    public Image creditsRewardIcon = null!, techpointsRewardIcon = null!;
    public Label rewardNumber = null!;
    public CanvasGroup canvasGroup = null!;

    public void SetAchievement(IAchievement achievement)
    {
        var rewards = achievement.AchievementDefinition.rewards;
        canvasGroup.Alpha = rewards.Length == 1 && !achievement.IsCompleted() ? 1 : 0;
        if (rewards.Length != 1) return;
        rewardNumber.Text = $"{rewards[0].Count}";
        creditsRewardIcon.Object.SetActive(rewards[0].rewardType == AchievementRewardType.Credits);
        techpointsRewardIcon.Object.SetActive(rewards[0].rewardType == AchievementRewardType.TechPoints);
    }
}
