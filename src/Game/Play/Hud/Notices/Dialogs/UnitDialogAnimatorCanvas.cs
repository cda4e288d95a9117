using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>A speech bubble that follows its speaker. It makes room for a ring of buttons, which would otherwise be hidden behind it.</summary>
public sealed class UnitDialogAnimatorCanvas : UnitDialog
{
    private const string ShowAnimation = "Show", HideAnimation = "Hide", UpdateAnimation = "Update";

    private const float RingRadius = 110, FadeSpeed = 5; // screen points; a second

    public LocalizedUITextScript dialog = null!;
    public CanvasGroup canvasGroup = null!;

    [Plays(ShowAnimation, HideAnimation, UpdateAnimation)] public StateAnimator animator = null!;
    public RectTransformFollower worldTransformFollower = null!;

    /// <summary>Around the box, whose own transparency belongs to the animations.</summary>
    public CanvasGroup place = null!;

    private SelectedObjectQuickMenuScript? menus;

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

    protected override void OnStart() => menus = SceneObject.FindFirst<SelectedObjectQuickMenuScript>();

    /// <summary>The bubble is invisible until it is shown.</summary>
    protected override void OnCreate()
    {
        worldTransformFollower.sourceCamera = UniqueGameObjects.GetWorldCamera();
        animator.Enabled = false;
        canvasGroup.Alpha = 0;
    }

    protected override void OnFrame()
    {
        if (canvasGroup.Alpha == 0) return;
        var step = FadeSpeed * Time.UnscaledDelta;
        place.Alpha += Math.Clamp((CoversRing() ? 0 : 1) - place.Alpha, -step, step);
    }

    private bool CoversRing() =>
        menus != null && menus.FindPlace() is { } ring && UniqueGameObjects.GetWorldCamera() is { } camera
        && HudPanels.GetScreenArea(RectTransform.Of(canvasGroup.Object)).Grown(RingRadius).Contains(camera.WorldToScreen(ring));
}
