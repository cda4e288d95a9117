using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;

namespace Quellmarch.Workshop.Structures.Enemies;

/// <summary>Three rings of flesh between horns, with a mouth that releases the brood. All its parts are relative to the same ground point.</summary>
internal static class Nest
{
    public const int Rings = 3;
    private const uint Slime = 0x9bf05a;
    private static readonly Tone horn = new(0xb583ea, 0xf0dcff, 0x7a49b0), hole = new(0x2a1038, 0x2a1038, 0x2a1038);

    public static void Draw(Pencil pencil, Moment moment)
    {
        float breath = moment.Sway * 2 + moment.Act * 5;
        Ground(pencil, moment.Act);
        for (var i = 0; i < Rings; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1]) DrawHorn(pencil, i, side, breath);
        for (var i = 0; i < Rings; i++) Ring(pencil, i, breath);
        Crown(pencil, breath);
        Mouth(pencil, moment.Open * 6 + moment.Act * 4, moment.Open + moment.Act);
        Lamps(pencil, moment.Sway);
        Feet(pencil);
    }

    public static void Ground(Pencil pencil, float light)
    {
        pencil.At(6, 4, 0, () => pencil.Shadow(0, 96, 36));
        pencil.Halo(0, -108, 36, Slime, .5f + .3f * light);
    }

    /// <param name="i">Counted from 0, the lowest.</param>
    /// <param name="side">-1 is left.</param>
    public static void DrawHorn(Pencil pencil, int i, int side, float breath) =>
        pencil.Part(Shapes.Rounded(6, side * (62 - i * 20), -8 - i * 28, side * (90 - i * 18), -18 - i * 32, side * (102 - i * 22 + breath * .5f), -58 - i * 30,
            side * (76 - i * 20), -38 - i * 32, side * (50 - i * 18), -28 - i * 30), horn);

    public static void Ring(Pencil pencil, int i, float breath) => pencil.Part(i switch
    {
        0 => new Rough(4).Blob(0, -22, 76, 30, 12, .05f),
        1 => new Rough(5).Blob(2, -54, 54, 28 + breath, 12, .05f),
        _ => new Rough(6).Blob(-1, -84, 32, 22 + breath, 12, .05f),
    }, Purple);

    public static void Crown(Pencil pencil, float breath)
    {
        pencil.Ball(0, -97 - breath, 16, 7, hole);
        pencil.Ball(0, -95 - breath, 9, 3.5f, pencil.Lit(Slime));
    }

    public static void Mouth(Pencil pencil, float gape, float light)
    {
        pencil.Part(Shapes.Rounded(14, -35 - gape * .4f, 5, -31 - gape * .5f, -38, 0, -55 - gape, 31 + gape * .5f, -38, 35 + gape * .4f, 5), Flesh);
        pencil.Part(Shapes.Rounded(12, -23 - gape * .5f, 5, -20 - gape * .6f, -29, 0, -42 - gape, 20 + gape * .6f, -29, 23 + gape * .5f, 5),
            new Tone(0x1c1024, 0x1c1024, 0x120a18), () => Depth(pencil, light));
    }

    public static void Lamps(Pencil pencil, float sway)
    {
        foreach (var (x, y, r) in (ReadOnlySpan<(int, int, int)>)[(-54, -20, 7), (55, -20, 6), (-33, -62, 6), (34, -58, 7), (50, -38, 4)])
            pencil.Lamp(x, y, r + sway * .6f, Slime);
    }

    public static void Feet(Pencil pencil)
    {
        pencil.Ball(-63, 2, 11, 14, Flesh);
        pencil.Ball(59, 3, 11, 13, Flesh);
    }

    /// <summary>The spores that it breathes out.</summary>
    public static void Spore(Pencil pencil) => pencil.Ball(0, 0, 6, 6, pencil.Lit(Slime));

    /// <summary>Green light from deep inside.</summary>
    private static void Depth(Pencil pencil, float strength)
    {
        var canvas = pencil.Canvas;
        using SKPaint far = Colour.Fill(0x2f5a34, pencil.Power), near = Colour.Fill(0x5fae48, pencil.Power), core = Colour.Fill(0xb8f078, pencil.Power);
        canvas.DrawOval(0, 4, 20 + strength * 4, 27 + strength * 6, far);
        canvas.DrawOval(0, 6, 15 + strength * 4, 18 + strength * 7, near);
        canvas.DrawOval(0, 8, 10 + strength * 4, 9 + strength * 7, core);
    }
}
