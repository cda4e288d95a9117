using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;
using Quellmarch.Foundation;

namespace Quellmarch.Hud;

/// <summary>Keeps what points from the edge of the screen clear of the HUD's panels, wherever they lie in this window, and of others that point.</summary>
public class AvoidUIWarningScript : Component
{
    private const int MostPushes = 8; // panels lie beside and below each other

    private static readonly List<AvoidUIWarningScript> all = []; // each gives way to those before it

    public bool avoidUIBorders = true;

    /// <summary>Points that it needs around its middle.</summary>
    public float room = 58;

    /// <summary>How wide the part of it is that no other one may touch.</summary>
    public float size = 64;

    private readonly List<Rect> panels = [];
    private SceneObject? canvas;
    private Vector2? taken; // on the screen, while it points

    /// <summary>The nearest free place towards the middle of the screen.</summary>
    public Vector2 KeepClear(Vector2 place, Camera camera)
    {
        if (!avoidUIBorders || canvas == null) return place;
        panels.Clear();
        HudPanels.CollectAreas(canvas, panels);
        foreach (var other in all)
        {
            if (other == this) break;
            if (other.taken is { } middle) panels.Add(Rect.Around(middle, new Vector2(other.size)));
        }
        var free = KeepClear(camera.WorldToScreen(place), camera.TargetResolution / 2);
        taken = free;
        return camera.ScreenToWorld(free);
    }

    /// <summary>It points no longer: others may stand there.</summary>
    public void Leave() => taken = null;

    /// <summary>Whether it lies under one of them.</summary>
    public bool IsCovered(Vector2 place, Camera camera)
    {
        if (!avoidUIBorders || canvas == null) return false;
        panels.Clear();
        HudPanels.CollectAreas(canvas, panels);
        var point = camera.WorldToScreen(place);
        foreach (var panel in panels)
            if (panel.Contains(point)) return true;
        return false;
    }

    protected override void OnStart() => canvas = UniqueGameObjects.GetGameCanvas();

    protected override void OnEnable() => all.Add(this);

    protected override void OnDisable()
    {
        all.Remove(this);
        Leave();
    }

    private Vector2 KeepClear(Vector2 place, Vector2 middle)
    {
        // It only ever moves towards the middle, so it comes to an end.
        var (toRight, upwards) = (place.X < middle.X, place.Y < middle.Y);
        for (var i = 0; i < MostPushes; i++)
        {
            if (FindPanelAt(place) is not { } panel) break;
            var (x, y) = (toRight ? panel.Right : panel.X, upwards ? panel.Top : panel.Y);
            if (Math.Abs(x - place.X) < Math.Abs(y - place.Y)) place.X = x;
            else place.Y = y;
        }
        return place;
    }

    /// <summary>With the room that is needed around it.</summary>
    private Rect? FindPanelAt(Vector2 place)
    {
        foreach (var panel in panels)
        {
            var wide = panel.Grown(room);
            if (place.X > wide.X && place.X < wide.Right && place.Y > wide.Y && place.Y < wide.Top) return wide;
        }
        return null;
    }
}
