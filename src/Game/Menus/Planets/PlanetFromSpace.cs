using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Menus;

/// <summary>The planet as one sees it from far away. It takes the place of the ground while the camera goes back.</summary>
public sealed class PlanetFromSpace : Component
{
    /// <summary>The picture of the planet, and the dark that covers all around it.</summary>
    public Sprite globe = null!, space = null!;

    /// <summary>Heights of the view between which it appears.</summary>
    public float hiddenSize = 1000, shownSize = 1200;

    /// <summary>From its creation by the planet on.</summary>
    public Camera? PlanetCamera { get; set; }

    protected override void OnLateFrame()
    {
        if (PlanetCamera == null) return;
        var shown = Math.Clamp((PlanetCamera.Extents.Height - hiddenSize) / (shownSize - hiddenSize), 0, 1);
        (globe.Alpha, space.Alpha) = (shown, shown);
        if (shown == 0) return;
        var scale = 2 * PlanetFarView.GetZoom(Screen.Aspect) / Screen.Height; // as large then as the same picture in the interface
        globe.Transform.LocalScale = new(scale, scale, 1);
    }
}
