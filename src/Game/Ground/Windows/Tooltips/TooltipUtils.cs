namespace Quellmarch.Windows;

/// <summary>Opens and closes tooltips, even while the game is paused. If a tooltip has a separate model, only the model is scaled.</summary>
public static class TooltipUtils
{
    public const float animationScale = 0.8f;
    public const float showAnimationTime = 0.15f, hideAnimationTime = 0.1f; // seconds

    public static void ShowAnimation(SceneObject tooltip) => ShowAnimation(tooltip, tooltip);

    public static void ShowAnimation(SceneObject tooltip, SceneObject model)
    {
        Work.Cancel(model);
        tooltip.SetActive(true);
        model.Transform.LocalScale = new(animationScale);
        Tween.Scale(model, 1, showAnimationTime).Ease(Easing.BackOut).Unscaled();
    }

    public static void HideAnimation(SceneObject tooltip) => HideAnimation(tooltip, tooltip);

    public static void HideAnimation(SceneObject tooltip, SceneObject model)
    {
        Work.Cancel(model);
        Tween.Scale(model, animationScale, hideAnimationTime).Ease(Easing.BackIn).Unscaled().OnComplete(() => tooltip.SetActive(false));
    }
}
