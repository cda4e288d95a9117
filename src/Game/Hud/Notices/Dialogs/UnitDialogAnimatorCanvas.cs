using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Interface;
using Quellmarch.Foundation;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>A bubble that follows who speaks.</summary>
public class UnitDialogAnimatorCanvas : UnitDialog
{
    public LocalizedUITextScript dialog = null!;
    public CanvasGroup canvasGroup = null!;

    /// <summary>Plays the three states below.</summary>
    public StateAnimator animator = null!;
    public string showAnimation = "Show";
    public string hideAnimation = "Hide";
    public string updateAnimation = "Update";

    public RectTransformFollower worldTransformFollower = null!;

    public override void SetText(string text)
    {
        dialog.SetText(text);
        if (animator.Enabled) animator.Play(updateAnimation, 0);
    }

    public override void Show()
    {
        animator.Enabled = true;
        animator.Play(showAnimation, 0);
    }

    public override void Hide() => animator.Play(hideAnimation, 0);

    public override void SetTarget(Transform target) => worldTransformFollower.sourceTransform = target;

    public override void SetPositionOffset(Vector2 offset) => worldTransformFollower.positionOffset = offset;

    /// <summary>Nobody sees it before it is shown.</summary>
    protected override void OnCreate()
    {
        worldTransformFollower.sourceCamera = UniqueGameObjects.GetWorldCamera();
        animator.Enabled = false;
        canvasGroup.Alpha = 0;
    }
}
