using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Figures;

/// <summary>A hero's face, both in his portrait and on his figure.</summary>
public sealed record HeroHead(string Name, Tone Suit, Tone Accent, Tone Third, IReadOnlyList<HeadPart> Parts)
{
    private const float Bold = 1.5f; // the width of the outline among icons
    private const float Unit = .34f; // a head is about 100 high
    private const float Worn = .37f; // the same in a rig's units

    private const string BackOfHead = "M-46,0 C-46,-36 -26,-52 4,-52 C34,-52 48,-32 48,-2 C48,30 36,50 6,50 C-30,50 -46,32 -46,0Z";

    private static readonly string[] shoulders =
    [
        "M-44,112 V66 C-44,48 -30,40 -12,40 H24 C42,40 54,50 54,66 V112Z", "M-16,44 H30 L22,62 H-8Z",
        "M-84,112 C-88,74 -76,54 -54,54 C-36,54 -30,70 -32,112Z", "M46,112 C42,76 50,58 66,58 C84,58 92,78 88,112Z"
    ];

    public static HeroHead Of(string name) => HeroHeads.All.First(head => head.Name == name);

    /// <summary>Whether the portrait includes shoulders.</summary>
    public bool HasShoulders { get; init; } = true;

    /// <summary>The parts for large pictures, if the normal ones aren't detailed enough.</summary>
    public IReadOnlyList<HeadPart>? Close { get; init; }

    /// <summary>Draws the portrait.</summary>
    public void Draw(SKCanvas canvas)
    {
        canvas.Save();
        canvas.Translate(-1, 3);
        canvas.Scale(Bold);
        for (var i = 0; i < shoulders.Length && HasShoulders; i++)
            Solid(canvas, i == 1 ? Tones.Steel : Suit, shoulders[i]);
        foreach (var part in Close ?? Parts)
        {
            if (ToneOf(part.Paint) is { } tone)
            {
                Solid(canvas, tone, part.Outline);
                continue;
            }
            canvas.Save();
            canvas.Scale(Unit / Bold);
            Flat(canvas, part);
            canvas.Restore();
        }
        canvas.Restore();
    }

    /// <summary>Draws the same head on a figure's neck, <paramref name="size"/> times as large as a helmet.</summary>
    public void Draw(Pencil pencil, Turn turn, uint glow, float size = 1)
    {
        size *= Worn;
        if (turn.Back)
            pencil.Part(Scaled(BackOfHead, size), Suit);
        foreach (var part in pencil.IsFine && Close is not null ? Close : Parts)
        {
            if (turn.Back && part.IsFace)
                continue;
            if (ToneOf(part.Paint) is { } tone)
            {
                pencil.Part(Scaled(part.Outline, size), part.Paint == HeadPaint.Lamp ? pencil.Lit(glow) : tone);
                continue;
            }
            if (pencil.Inking || part.Paint == HeadPaint.Glint && pencil.Power < .5f)
                continue;
            pencil.Canvas.Save();
            pencil.Canvas.Scale(size);
            Flat(pencil.Canvas, part);
            pencil.Canvas.Restore();
        }
    }

    /// <summary>Null for ink and reflections, which are flat on top of the rest.</summary>
    private Tone? ToneOf(HeadPaint paint) => paint switch
    {
        HeadPaint.Suit => Suit,
        HeadPaint.Accent or HeadPaint.Lamp => Accent,
        HeadPaint.Third => Third,
        HeadPaint.White => Tones.Enamel,
        HeadPaint.Metal => Tones.Steel,
        _ => null
    };

    private void Flat(SKCanvas canvas, HeadPart part)
    {
        using var shape = SKPath.ParseSvgPathData(part.Outline);
        using var paint = part.Paint switch
        {
            HeadPaint.Line => Colour.Line(Colour.Ink, 4.5f),
            HeadPaint.Ink => Colour.Fill(Colour.Ink),
            HeadPaint.Tint when part.Width > 0 => Colour.Line(part.Colour, part.Width, part.Alpha),
            HeadPaint.Tint => Colour.Fill(part.Colour, part.Alpha),
            _ => Colour.Fill(Colour.Mix(Accent.Light, Colour.White, .4f))
        };
        canvas.DrawPath(shape, paint);
    }

    private static SKPath Scaled(string outline, float size)
    {
        var shape = SKPath.ParseSvgPathData(outline);
        shape.Transform(SKMatrix.CreateScale(size, size));
        return shape;
    }

    private static void Solid(SKCanvas canvas, Tone tone, string outline) =>
        Pencil.Draw(canvas, pencil => pencil.Part(SKPath.ParseSvgPathData(outline), tone), Unit / Bold, isFine: true);
}
