using Quellmarch.Army;

namespace Quellmarch.Hud;

/// <summary>
/// Keeps a text on the battlefield from appearing behind the HUD's panels or the flag of a goal. Texts about something out of view stay there.
/// </summary>
public sealed class BesidePanelsScript : Component, PlaceForText
{
    private const float Gap = 6;

    public Vector2 Find(Vector2 wanted, Vector2 size, float height)
    {
        if (UniqueGameObjects.GetWorldCamera() is not { } camera || !camera.View.Contains(wanted)) return wanted;
        var area = Rect.Around(wanted, size);
        var free = ScreenPlan.ForRemarks.FindFreePlace(camera.WorldToScreen(area with { Height = size.Y + height }), Gap);
        return wanted + camera.ScreenToWorld(free) - area.Position;
    }
}
