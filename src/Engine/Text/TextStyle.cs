namespace Quellmarch.Engine.Text;

/// <summary>How a text is laid out: font, size, place in its box, outline.</summary>
public sealed class TextStyle
{
    /// <summary>If null, <see cref="Fonts.ExtraBold"/> is used.</summary>
    public Font? Font;

    public float Size = 24;

    public TextAlign Align = TextAlign.Center;
    public TextAnchor Anchor = TextAnchor.Middle;

    /// <summary>Starts a new line at the edge of the box.</summary>
    public bool Wraps = true;

    /// <summary>Makes all lines about equally long, so that no word is alone in the last one. In a text that still grows, words would jump.</summary>
    public bool EvenLines = true;

    /// <summary>The distance between lines; 1 is the font's own.</summary>
    public float LineSpacing = 1;

    /// <summary>Uses the largest whole size between the two limits at which the text fits its box.</summary>
    public bool BestFit;

    public float MinSize = 10;
    public float MaxSize = 40;

    /// <summary>The width of the line around the letters, in the same unit as the size; 0 means none.</summary>
    public float Outline;

    public Color OutlineColor = Color.FromHex(0x1b1d2b);
}

public enum TextAlign
{
    Left,
    Center,
    Right,
}

/// <summary>Where the lines are in a box that is higher than they are.</summary>
public enum TextAnchor
{
    Top,
    Middle,
    Bottom,
}
