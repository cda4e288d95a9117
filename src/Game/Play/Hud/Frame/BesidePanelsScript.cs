using Quellmarch.Army;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Hud;

/// <summary>Keeps a text on the battlefield from appearing behind the HUD's panels. Texts about something out of view stay there.</summary>
public sealed class BesidePanelsScript : Component, PlaceForText
{
    private const float Gap = 6;

    public Vector2 Find(Vector2 wanted, Vector2 size, float height)
    {
        if (UniqueGameObjects.GetWorldCamera() is not { } camera || UniqueGameObjects.GetGameCanvas() is not { } canvas) return wanted;
        if (!camera.View.Contains(wanted)) return wanted;
        var (low, high) = (camera.WorldToScreen(wanted - size / 2), camera.WorldToScreen(wanted + size / 2 + new Vector2(0, height)));
        var area = Rect.Between(low, high).Grown(Gap);
        var panels = new List<Rect>();
        HudPanels.CollectAreas(canvas, panels);
        var free = HudPanels.FindFreePlace(area, new Vector2(Screen.Width, Screen.Height), panels);
        return wanted + camera.ScreenToWorld(free) - camera.ScreenToWorld(area.Position);
    }
}
