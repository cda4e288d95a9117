using System.Numerics;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Text;

namespace Quellmarch.Engine.Interface;

/// <summary>A text in a canvas, laid out in the object's rectangle.</summary>
public sealed class Label : Graphic
{
    public string Text = "";

    public TextStyle Style = new();

    private readonly TextLayout layout = new();
    private readonly TextPicture picture = new();
    private TextLayout? measured; // only for labels that somebody asks for their height, which can be in every frame

    public Label() => TakesPointer = false;

    /// <summary>The lines, size and chosen glyphs of the current text.</summary>
    public TextLayout Layout
    {
        get
        {
            layout.Arrange(Text, Style, Rect.Size);
            return layout;
        }
    }

    /// <summary>The width that the text needs if its lines aren't broken.</summary>
    public float PreferredWidth => TextLayout.Measure(Text, Style).X;

    /// <summary>The height that the text needs at the width of its rectangle.</summary>
    public float PreferredHeight
    {
        get
        {
            measured ??= new TextLayout();
            measured.Arrange(Text, Style, new Vector2(Rect.Width, float.PositiveInfinity));
            return measured.Size.Y;
        }
    }

    protected internal override void Draw(DrawList list, in Rect area, in Matrix3x2 place, Color color)
    {
        layout.Arrange(Text, Style, area.Size);
        picture.Draw(list, layout, Matrix3x2.CreateTranslation(area.X, area.Top) * place, Style, color);
    }
}
