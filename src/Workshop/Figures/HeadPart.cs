namespace Quellmarch.Workshop.Figures;

/// <summary>What a part of a head is made of. The first three are colours of the hero.</summary>
public enum HeadPaint
{
    Suit,
    Accent,
    Third,
    White,
    Metal,

    /// <summary>In the accent's colour, and it shines.</summary>
    Lamp,

    /// <summary>Filled with ink.</summary>
    Ink,

    /// <summary>A line of ink.</summary>
    Line,

    /// <summary>A reflection.</summary>
    Glint
}

/// <summary>One outline of a head. Those that belong to its face are gone when we see the back.</summary>
public sealed record HeadPart(HeadPaint Paint, string Outline, bool IsFace = false)
{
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
