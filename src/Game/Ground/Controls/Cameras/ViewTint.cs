using Quellmarch.Engine.Drawing;

namespace Quellmarch.Controls;

/// <summary>A color over the whole view. On a layer drawn by the interface's camera, it covers the interface too.</summary>
public sealed class ViewTint : Renderer, ITinted
{
    private Camera? worldCamera, guiCamera;

    [Authored] private Color color = Color.White;

    public Color Tint { get => color; set => color = value; }

    public override Rect WorldBounds => Camera is { Exists: true } camera ? camera.View : default;

    private Camera? Camera => worldCamera != null && guiCamera != null && (worldCamera.LayerMask >> Object.Layer & 1) == 0 ? guiCamera : worldCamera;

    protected override void OnCreate() => (worldCamera, guiCamera) = (UniqueGameObjects.GetWorldCamera(), UniqueGameObjects.GetGuiCamera());

    protected override void Draw(DrawList list)
    {
        if (color.A > 0) list.Fill(WorldBounds, color.Premultiplied());
    }
}
