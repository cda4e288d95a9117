using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>Hides a text while a ring of buttons is open at the same place, which would otherwise be behind it.</summary>
[Requires(typeof(CanvasGroup))]
public sealed class MakesRoomForRingScript : Component
{
    private const float RingRadius = 110, FadeSpeed = 5; // screen points; a second

    /// <summary>What would cover the ring.</summary>
    public RectTransform area = null!;

    private CanvasGroup group = null!;
    private SelectedObjectQuickMenuScript? menus;

    protected override void OnCreate() => group = Get<CanvasGroup>()!;

    protected override void OnStart() => menus = SceneObject.FindFirst<SelectedObjectQuickMenuScript>();

    protected override void OnFrame()
    {
        var step = FadeSpeed * Time.UnscaledDelta;
        group.Alpha += Math.Clamp((CoversRing() ? 0 : 1) - group.Alpha, -step, step);
    }

    private bool CoversRing() =>
        menus != null && menus.FindPlace() is { } ring && UniqueGameObjects.GetWorldCamera() is { } camera
        && HudPanels.GetScreenArea(area).Grown(RingRadius).Contains(camera.WorldToScreen(ring));
}
