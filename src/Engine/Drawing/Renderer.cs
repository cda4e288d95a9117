namespace Quellmarch.Engine.Drawing;

/// <summary>A component with a picture in the world. Cameras draw them by world z, high first.</summary>
public abstract class Renderer : Component
{
    /// <summary>Apart from <see cref="Component.Enabled"/>: what is invisible still works.</summary>
    [PerUse] public bool Visible = true;

    /// <summary>Null draws the picture as it is.</summary>
    public Material? Material;

    /// <summary>Where it is shown now; outside a camera's view it isn't asked to draw.</summary>
    public abstract Rect WorldBounds { get; }

    /// <summary>Its place among the renderers, kept by <see cref="RendererList"/>.</summary>
    internal int ListIndex { get; set; } = -1;

    /// <summary>Adds those of a kind that the camera shows, in the order in which they were switched on. Without a camera, all that are visible.</summary>
    public static void FindShown<T>(List<T> into, Camera? camera) where T : Renderer
    {
        var (mask, view) = camera == null ? (-1, default) : (camera.LayerMask, camera.View);
        foreach (var renderer in RendererList.All)
            if (renderer is T { Visible: true } found && (mask & 1 << found.Object.Layer) != 0 && (camera == null || found.WorldBounds.Overlaps(view)))
                into.Add(found);
    }

    /// <summary>Fills the list with what the camera would be given of it, without its material: for who wants to keep that.</summary>
    public void Trace(DrawList list, Camera? camera)
    {
        list.Clear();
        if (camera != null) (list.PixelsPerUnit, list.View) = (camera.PixelsPerUnit, camera.View);
        Draw(list);
    }

    internal override void WentLive() => RendererList.Add(this);

    internal override void WentDown() => RendererList.Remove(this);

    /// <summary>Called in painter's order, with the list set to this renderer's material. Use the places that are shown, not those of the rules.</summary>
    protected internal abstract void Draw(DrawList list);
}
