using System.Numerics;

namespace Quellmarch.Engine.Drawing;

/// <summary>
/// Shows a part of the world, centered on its object. Size and zoom are in world units. Screen points are in reference pixels
/// from the lower left, or in texels for a camera with a target.
/// </summary>
public sealed class Camera : Component
{
    /// <summary>World units from the lower to the upper edge at zoom 1.</summary>
    public float Size = 768;

    /// <summary>2 shows everything twice as large.</summary>
    public float Zoom = 1;

    /// <summary>One bit for each object layer that the camera shows.</summary>
    public int LayerMask = Layers.Seen;

    /// <summary>Later cameras draw over earlier ones.</summary>
    public int Order;

    /// <summary>When off, the picture is drawn over what was there before.</summary>
    public bool Clears = true;

    public Color ClearColor = Color.Black;

    /// <summary>
    /// Where things overlap, shows the brightest instead of the front one. Soft lights then stay soft however many overlap, even
    /// in a target that is never cleared.
    /// </summary>
    public bool ShowsBrightest;

    private readonly DepthOrder order = new();
    private Rect lastView;

    /// <summary>The texture to draw into, instead of the window.</summary>
    public RenderTexture? Target { get; set; }

    /// <summary>The part of the world that it shows.</summary>
    public Rect View
    {
        get
        {
            var place = Transform.Shown;
            return Rect.Around(new Vector2(place.X, place.Y), Extents.Size);
        }
    }

    /// <summary>The same, relative to the camera's position.</summary>
    public Rect Extents
    {
        get
        {
            var height = Size / Math.Max(Zoom, 1e-4f);
            var screen = TargetResolution;
            return Rect.Around(Vector2.Zero, new Vector2(height * screen.X / screen.Y, height));
        }
    }

    /// <summary>Width and height of the screen, in the units of this camera's screen points.</summary>
    public Vector2 TargetResolution =>
        Target is { } target ? new Vector2(target.Width, target.Height) : new Vector2(Screen.Width, Screen.Height);

    /// <summary>Real pixels per world unit.</summary>
    public float PixelsPerUnit => (Target?.Height ?? Screen.PixelHeight) / Extents.Height;

    internal DrawList List { get; } = new();

    public Vector2 ScreenToWorld(Vector2 point)
    {
        var view = View;
        return new Vector2(view.X, view.Y) + point / TargetResolution * view.Size;
    }

    public Vector2 WorldToScreen(Vector2 point)
    {
        var view = View;
        return (point - new Vector2(view.X, view.Y)) / view.Size * TargetResolution;
    }

    public Rect WorldToScreen(Rect area) => Rect.Between(WorldToScreen(area.Position), WorldToScreen(area.Position + area.Size));

    internal override void WentLive() => Picture.Add(this);

    internal override void WentDown() => Picture.Remove(this);

    /// <summary>Asks everything in view to draw, the farthest first.</summary>
    internal void Collect()
    {
        List.Clear();
        List.PixelsPerUnit = PixelsPerUnit;
        List.View = Steady(View);
        List.ShowsBrightest = ShowsBrightest;

        var view = List.View;
        foreach (var renderer in RendererList.All)
        {
            if (ReferenceEquals(renderer, null) || !renderer.Visible || (LayerMask & 1 << renderer.Object.Layer) == 0) continue;
            if (renderer.WorldBounds.Overlaps(view)) order.Add(renderer, renderer.Transform.Depth);
        }

        order.Sort();
        for (var i = 0; i < order.Count; i++)
        {
            var renderer = order[i];
            List.Material = renderer.Material;
            try
            {
                renderer.Draw(List);
            }
            catch (Exception e)
            {
                Log.Exception(e, renderer);
            }
        }

        order.Clear();
    }

    /// <summary>While the camera rests, aligns whole pixels with the world's units, so that letters and edges are sharp.</summary>
    private Rect Steady(Rect view)
    {
        var rests = view == lastView;
        lastView = view;
        if (!rests) return view;
        var pixels = List.PixelsPerUnit;
        return view with { X = MathF.Round(view.X * pixels) / pixels, Y = MathF.Round(view.Y * pixels) / pixels };
    }
}
