using System.Numerics;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Engine.Text;

/// <summary>A text in the world, among the sprites: damage numbers, names, timers.</summary>
public sealed class TextMesh : Renderer, ITinted
{
    public string Text = "";

    public TextStyle Style = new();

    public Color Color = Color.White;

    /// <summary>
    /// The text is laid out in a box of this size around the object. A side of 0 has no
    /// limit, and the text is aligned to the object.
    /// </summary>
    public Vector2 Box;

    private readonly TextLayout layout = new();
    private readonly TextPicture picture = new();

    /// <summary>The lines, size and chosen glyphs of the current text.</summary>
    public TextLayout Layout
    {
        get
        {
            layout.Arrange(Text, Style, new Vector2(Box.X > 0 ? Box.X : float.PositiveInfinity, Box.Y > 0 ? Box.Y : float.PositiveInfinity));
            return layout;
        }
    }

    public override Rect WorldBounds
    {
        get
        {
            // A circle around everything that the text can cover, however it is aligned and rotated.
            var reach = (Layout.Size + Box / 2).Length() + Style.Outline;
            var scale = Vector3.Abs(Transform.WorldScale);
            var place = Transform.Shown;
            return new Rect(place.X, place.Y, 0, 0).Grown(reach * Math.Max(scale.X, scale.Y));
        }
    }

    Color ITinted.Tint
    {
        get => Color;
        set => Color = value;
    }

    protected internal override void Draw(DrawList list) =>
        picture.Draw(list, Layout, Matrix3x2.CreateTranslation(-Box.X / 2, Box.Y / 2) * Transform.ShownMatrix, Style, Color);
}
