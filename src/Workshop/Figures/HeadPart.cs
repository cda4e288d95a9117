namespace Quellmarch.Workshop.Figures;

/// <summary>The material of a part of a head. The first three are the hero's colors.</summary>
public enum HeadPaint
{
    Suit,
    Accent,
    Third,
    White,
    Metal,

    /// <summary>Shines in the accent's color.</summary>
    Lamp,

    /// <summary>Filled with ink.</summary>
    Ink,

    /// <summary>A line of ink.</summary>
    Line,

    /// <summary>A reflection.</summary>
    Glint,

    /// <summary>In its own color, without an outline: details that are only visible up close.</summary>
    Tint
}

/// <summary>One outline of a head. Outlines that belong to the face disappear when the head is seen from behind.</summary>
public sealed record HeadPart(HeadPaint Paint, string Outline, bool IsFace = false)
{
    public uint Colour { get; private init; }

    public float Alpha { get; private init; }

    /// <summary>The width of a line; 0 fills the outline.</summary>
    public float Width { get; private init; }

    public static HeadPart Tint(uint colour, float alpha, string outline) =>
        new(HeadPaint.Tint, outline, IsFace: true) { Colour = colour, Alpha = alpha };

    public static HeadPart Stroke(uint colour, float width, string outline, float alpha = 1) => Tint(colour, alpha, outline) with { Width = width };

    public static HeadPart Suit(string outline) => new(HeadPaint.Suit, outline);

    public static HeadPart Accent(string outline) => new(HeadPaint.Accent, outline);

    public static HeadPart Third(string outline) => new(HeadPaint.Third, outline);

    public static HeadPart White(string outline) => new(HeadPaint.White, outline);

    public static HeadPart Metal(string outline) => new(HeadPaint.Metal, outline);

    public static HeadPart Lamp(string outline) => new(HeadPaint.Lamp, outline, IsFace: true);

    public static HeadPart Ink(string outline) => new(HeadPaint.Ink, outline, IsFace: true);

    public static HeadPart Line(string outline) => new(HeadPaint.Line, outline, IsFace: true);

    public static HeadPart Glint(string outline) => new(HeadPaint.Glint, outline, IsFace: true);

    public HeadPart OnlyInFront() => this with { IsFace = true };
}
