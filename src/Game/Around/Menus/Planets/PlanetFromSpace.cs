using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Menus;

/// <summary>The planet as seen from space. It replaces the ground while the camera zooms out.</summary>
public sealed class PlanetFromSpace : Component
{
    /// <summary>The picture of the planet, and the dark background around it.</summary>
    public Sprite globe = null!, space = null!;

    /// <summary>It appears between these two heights of the view. In a very wide window, the second one is never reached.</summary>
    public float hiddenSize = 1000, shownSize = 1200;

    /// <summary>Set by the planet when it creates this.</summary>
    public Camera? PlanetCamera { get; set; }

    protected override void OnLateFrame()
    {
        if (PlanetCamera == null) return;
        var farthest = 2 * PlanetFarView.GetZoom(Screen.Aspect);
        var opaque = Math.Min(shownSize, Math.Max(farthest, hiddenSize + 1));
        var shown = Math.Clamp((PlanetCamera.Extents.Height - hiddenSize) / (opaque - hiddenSize), 0, 1);
        (globe.Alpha, space.Alpha) = (shown, shown);
        if (shown == 0) return;
        var scale = farthest / Screen.Height; // makes it as large as the same picture in the interface
        globe.Transform.LocalScale = new(scale, scale, 1);
        if (PlanetCamera.Get<MapPanAndZoom>() is not { } map) return;
        // In a very wide window, the map's borders keep the view away from the planet's middle
        globe.Transform.Place(globe.Transform.Position with { X = map.FindNearest(Vector2.Zero).X });
    }
}
