using Quellmarch.Engine.Interface;
using Quellmarch.Meta;

namespace Quellmarch.App;

/// <summary>Shows the progress of an achievement that counts something.</summary>
public sealed class AchievementProgressBar : Component
{
    private const float NoProgressAlpha = 0.5f;

    public Image progressImage = null!, progressBorder = null!;
    public Label progressText = null!;
    public CanvasGroup canvasGroup = null!;
    public Color noProgressColor, progressColor;

    public void SetProgress(IAchievement achievement)
    {
        var (definition, current) = (achievement.AchievementDefinition, achievement.Current);
        var total = definition.GetTotal();
        canvasGroup.Alpha = total > 1 && definition.accumulable && !achievement.IsCompleted() ? 1 : 0;
        progressImage.FillAmount = achievement.Progress;
        progressBorder.Alpha = current == 0 ? NoProgressAlpha : 1;
        progressText.Text = $"{Math.Min(current, total)}/{total}";
        progressText.Color = current == 0 ? noProgressColor : progressColor;
    }
}
