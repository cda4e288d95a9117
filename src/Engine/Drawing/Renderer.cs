using System.Numerics;

namespace Quellmarch.Engine.Drawing;

/// <summary>A component with a picture in the world. Cameras draw them by world z, highest first.</summary>
public abstract class Renderer : Component
{
    /// <summary>Independent of <see cref="Component.Enabled"/>: an invisible renderer still works.</summary>
    [PerUse] public bool Visible = true;

    /// <summary>If null, the picture is drawn unchanged.</summary>
    public Material? Material;

    /// <summary>Where it is shown now. It is only asked to draw when this is in a camera's view.</summary>
    public abstract Rect WorldBounds { get; }

    /// <summary>Its place among the renderers, kept by <see cref="RendererList"/>.</summary>
    internal int ListIndex { get; set; } = -1;

    /// <summary>
    /// Adds the renderers of one kind that the camera shows, in the order in which they were switched on. Without a camera, adds
    /// all visible ones.
    /// </summary>
    public static void FindShown<T>(List<T> into, Camera? camera) where T : Renderer
    {
        var (mask, view) = camera == null ? (-1, default) : (camera.LayerMask, camera.View);
        foreach (var renderer in RendererList.All)
            if (renderer is T { Visible: true } found && (mask & 1 << found.Object.Layer) != 0 && (camera == null || found.WorldBounds.Overlaps(view)))
                into.Add(found);
    }

    /// <summary>Fills the list with what this renderer would draw for the camera, without its material, for code that keeps the result.</summary>
    public void Trace(DrawList list, Camera? camera)
    {
        list.Clear();
        if (camera != null) (list.PixelsPerUnit, list.View) = (camera.PixelsPerUnit, camera.View);
        Draw(list);
    }

    /// <summary>Shows the same picture once more as a part of a different renderer, moved and with the material that the list has now.</summary>
    public void DrawAgain(DrawList list, Vector2 shift)
    {
        var first = list.VertexCount;
        Draw(list);
        list.Move(first, shift);
    }

    internal override void WentLive() => RendererList.Add(this);

    internal override void WentDown() => RendererList.Remove(this);

    /// <summary>Called from back to front, with the list set to this renderer's material. Use the shown places, not those for rules.</summary>
    protected internal abstract void Draw(DrawList list);
}
