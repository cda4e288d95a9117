namespace Quellmarch.Engine.Text;

/// <summary>How a text is set: letters, size, place in its box, outline.</summary>
public sealed class TextStyle
{
    /// <summary>Null is <see cref="Fonts.ExtraBold"/>.</summary>
    public Font? Font;

    public float Size = 24;

    public TextAlign Align = TextAlign.Center;
    public TextAnchor Anchor = TextAnchor.Middle;

    /// <summary>Begins a new line where the box ends.</summary>
    public bool Wraps = true;

    /// <summary>Distance of the lines; 1 is what the font proposes.</summary>
    public float LineSpacing = 1;

    /// <summary>Takes the largest whole size between the two limits at which the text fits its box.</summary>
    public bool BestFit;

    public float MinSize = 10;
    public float MaxSize = 40;

    /// <summary>Width of the line around the letters, in the unit of the size; 0 is none.</summary>
    public float Outline;

    public Color OutlineColor = Color.FromHex(0x1b1d2b);
}

public enum TextAlign
{
    Left,
    Center,
    Right,
}

/// <summary>Where the lines stand in a box that is higher than they are.</summary>
public enum TextAnchor
{
    Top,
    Middle,
    Bottom,
}
