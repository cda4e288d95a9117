using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;
using Quellmarch.Foundation;

namespace Quellmarch.Controls;

/// <summary>A colour over everything that the world's camera shows.</summary>
public sealed class ViewTint : Renderer, ITinted
{
    private Camera? worldCamera;

    [Authored] private Color color = Color.White;

    public Color Tint { get => color; set => color = value; }

    public override Rect WorldBounds => worldCamera == null ? default : worldCamera.View;

    protected override void OnCreate() => worldCamera = UniqueGameObjects.GetWorldCamera();

    protected override void Draw(DrawList list)
    {
        if (color.A > 0) list.Fill(WorldBounds, color.Premultiplied());
    }
}
