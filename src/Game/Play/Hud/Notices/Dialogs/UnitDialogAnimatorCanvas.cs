using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>A speech bubble that follows its speaker.</summary>
public sealed class UnitDialogAnimatorCanvas : UnitDialog
{
    private const string ShowAnimation = "Show", HideAnimation = "Hide", UpdateAnimation = "Update";

    public LocalizedUITextScript dialog = null!;
    public CanvasGroup canvasGroup = null!;

    [Plays(ShowAnimation, HideAnimation, UpdateAnimation)] public StateAnimator animator = null!;
    public RectTransformFollower worldTransformFollower = null!;

    public override void SetText(string text)
    {
        dialog.SetText(text);
        if (animator.Enabled) animator.Play(UpdateAnimation, 0);
    }

    public override void Show()
    {
        animator.Enabled = true;
        animator.Play(ShowAnimation, 0);
    }

    public override void Hide() => animator.Play(HideAnimation, 0);

    public override void SetTarget(Transform target) => worldTransformFollower.sourceTransform = target;

    public override void SetPositionOffset(Vector2 offset) => worldTransformFollower.positionOffset = offset;

    /// <summary>The bubble is invisible until it is shown.</summary>
    protected override void OnCreate()
    {
        worldTransformFollower.sourceCamera = UniqueGameObjects.GetWorldCamera();
        animator.Enabled = false;
        canvasGroup.Alpha = 0;
    }
}
