using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Puppets;

/// <summary>The parts of Clerk Zero.</summary>
internal static partial class ClerkZero
{
    private static readonly Tone shade = new(0x2fc08a, 0xb8ffe0, 0x17785c), paper = new(0xf4f6fa, 0xffffff, 0xb9c4d4),
        glass = new(0x6fd8ee, 0xe8fdff, 0x2f8fb4), thinker = new(0xf0d9c8, 0xffffff, 0xcaa6a8), hair = new(0xf0f0f4, 0xffffff, 0xc4c4d0);

    /// <summary>Under the shell there are pigeonholes.</summary>
    private static void Files(Pencil pencil)
    {
        pencil.Plate(0, 0, 178, 96, 20, Iron);
        for (var i = 0; i < 14; i++)
        {
            float x = -72 + i % 7 * 24, y = i < 7 ? -24 : 22;
            if (Abs(x) < 30)
                continue;
            pencil.Box(x, y, 20, 30, 3, Cut.Flat(0x1c2032));
            for (var k = 0; k < 3; k++)
                pencil.Inlay(Shapes.Box(x - 5 + k * 5, y + 3 + k * i % 3, 4, 20, 1), (k + i) % 4 == 0 ? Cut.Flat(0x2fc0a0) : paper);
        }
        pencil.Mark(pencil.Lit(Cyan).Base, 4, -82, -2, -44, -2);
        pencil.Mark(pencil.Lit(Cyan).Base, 4, 44, -2, 82, -2);
    }

    private static void Casing(Pencil pencil)
    {
        foreach (var side in Cut.Sides)
            pencil.Hard(Teal, side * 60, -56, side * 92, -34, side * 102, 4, side * 88, 40, side * 62, 48);
        pencil.Part(Shapes.Rounded(14, -84, -28, -58, -60, 58, -60, 84, -28, 84, 26, 58, 50, -58, 50, -84, 26), Shell, () =>
        {
            using var seam = Colour.Line(Shell.Dark, 3);
            pencil.Canvas.DrawLine(-84, 14, 84, 14, seam);
            pencil.Canvas.DrawLine(-50, 14, -50, 50, seam);
            pencil.Canvas.DrawLine(50, 14, 50, 50, seam);
        });
        pencil.Plate(-66, -16, 18, 9, 3, Teal);
        pencil.Plate(66, -16, 18, 9, 3, Teal);
        for (var k = 0; k < 3; k++)
            pencil.Ball(-74 + k * 9, 30, 3, 3, pencil.Lit(k == 1 ? Lens : Cyan));
        pencil.Ball(0, -4, 50, 48, Teal);
        pencil.Ball(0, -4, 44, 42, Night);
    }

    /// <summary>The shell breaks into four pieces along a jagged line. Side by side they look whole.</summary>
    private static void Shard(Pencil pencil, int which)
    {
        int right = which % 2 * 2 - 1, low = which / 2 * 2 - 1;
        float x = -right, y = -low; // each extends slightly over the line, which would otherwise be visible
        using var piece = Shapes.Hard(x, y, x + 7, y + low * 24, x - 5, y + low * 42, x + 4, low * 90, right * 130, low * 90, right * 130, y + 3,
            right * 88, y - 6, right * 68, y + 7, right * 44, y - 4, right * 22, y + 5);
        pencil.Canvas.Save();
        pencil.Canvas.ClipPath(piece, antialias: false);
        Casing(pencil);
        pencil.Canvas.Restore();
    }

    /// <summary>They spread over the shell before it breaks.</summary>
    private static void Cracks(Pencil pencil)
    {
        foreach (var side in Cut.Sides)
        {
            pencil.Vein(Cyan, 5, side * 48, -22, side * 60, -34, side * 56, -44, side * 74, -52);
            pencil.Vein(Cyan, 5, side * 52, 8, side * 66, 2, side * 80, 10, side * 98, 4);
            pencil.Vein(Cyan, 4, side * 36, 36, side * 46, 40, side * 44, 50);
        }
        pencil.Glow(0, 0, 100, Cyan, .4f);
    }

    /// <summary>Holds the eye in place among the files, and keeps the files closed.</summary>
    private static void Clamp(Pencil pencil)
    {
        pencil.Limb(new SKPoint(0, 0), new SKPoint(32, 15), 13, Teal);
        pencil.Plate(35, 17, 24, 20, 5, Steel);
        pencil.Ball(35, 17, 5, 5, pencil.Lit(Cyan));
    }

    private static void Collar(Pencil pencil)
    {
        pencil.Ball(0, 0, 53, 50, Teal);
        pencil.Ball(0, 0, 45, 43, Night);
        for (var k = 0; k < 8; k++)
            pencil.Inlay(Shapes.Oval(49 * Cos(k * PI / 4 + .4f), 46.5f * Sin(k * PI / 4 + .4f), 2.6f, 2.6f), Cut.Flat(0x1b6068));
    }

    /// <summary>The drawer is also its mouth, and the corners turn down.</summary>
    private static void Skirt(Pencil pencil)
    {
        pencil.Hard(Teal, -64, -8, 64, -8, 46, 20, -46, 20);
        pencil.Part(Shapes.Hard(-40, 12, -34, -1, 34, -1, 40, 12, 30, 14, 26, 8, -26, 8, -30, 14), Shell);
        pencil.Box(0, 3, 18, 4, 2, Steel);
    }

    private static void Eye(Pencil pencil) => Eyeball(pencil, new Tone(0xf3f6fa, 0xffffff, 0xb4c0d4));

    private static void DeadEye(Pencil pencil)
    {
        Eyeball(pencil, new Tone(0xc6cede, 0xe9eef6, 0x8d98b2));
        pencil.At(0, 5, 0, () => PupilOut(pencil));
    }

    private static void Eyeball(Pencil pencil, Tone tone) => pencil.Part(Shapes.Oval(0, 0, 36, 35), tone, () =>
    {
        foreach (var side in Cut.Sides)
        {
            pencil.Mark(0xe8808a, 2, side * 35, 4, side * 27, 2, side * 23, 8);
            pencil.Mark(0xe8808a, 2, side * 31, -14, side * 25, -10);
        }
    });

    private static void Pupil(Pencil pencil)
    {
        pencil.Ball(0, 0, 21, 21, Night);
        pencil.Ball(0, 0, 15, 15, pencil.Lit(Lens));
        pencil.Inlay(Shapes.Oval(0, 0, 6, 6), Cut.Flat(0x7a1020));
        pencil.Inlay(Shapes.Oval(-6, -7, 4, 4), Cut.Flat(Colour.White));
        pencil.Glow(0, 0, 42, Lens, .45f);
    }

    private static void PupilOut(Pencil pencil)
    {
        pencil.Ball(0, 0, 21, 21, Night);
        pencil.Mark(0x6c7390, 4, -9, -9, 9, 9);
        pencil.Mark(0x6c7390, 4, -9, 9, 9, -9);
    }

    /// <summary>Hangs from the top of the eye, as far down as it is stretched.</summary>
    private static void Lid(Pencil pencil) => pencil.Part(Shapes.Soft(-30, -3, 30, -3, 42, 26, 38, 66, 0, 78, -38, 66, -42, 26), Teal, () =>
        pencil.Mark(Teal.Light, 4, -32, 58, 0, 66, 32, 58));

    private static void LidShut(Pencil pencil) => pencil.Part(Shapes.Oval(0, 36, 38, 37), Teal, () => pencil.Mark(Teal.Dark, 3, -34, 50, 0, 58, 34, 50));

    /// <summary>The eye is visible through it.</summary>
    private static void Eyeshade(Pencil pencil)
    {
        using var brim = Shapes.Soft(-58, -12, 58, -12, 76, -2, 52, 11, 0, 17, -52, 11, -76, -2);
        using (SKPaint line = Colour.Line(Colour.Ink, 2.4f), green = Colour.Fill(shade.Base, .8f), light = Colour.Line(shade.Light, 4, .9f))
        {
            pencil.Canvas.DrawPath(brim, line);
            if (!pencil.Inking)
            {
                pencil.Canvas.DrawPath(brim, green);
                pencil.Canvas.DrawArc(new SKRect(-54, -18, 54, 11), 100, 52, false, light);
            }
        }
        pencil.Box(0, -11, 112, 10, 4, Teal);
    }

    private static void Emitter(Pencil pencil)
    {
        for (var i = 0; i < 3; i++)
            pencil.At(0, 0, i * 120, () =>
            {
                pencil.Hard(Steel, -13, -44, 13, -44, 8, -64, -8, -64);
                pencil.Ball(0, -62, 7, 7, pencil.Lit(Lens));
            });
        pencil.Ball(0, 0, 51, 51, Steel);
        pencil.Ball(0, 0, 45, 45, Night);
    }

    private static void Jar(Pencil pencil, int who)
    {
        pencil.Box(0, 6, 38, 14, 3, Teal);
        pencil.Part(Shapes.Rounded(10, -19, 2, -19, -46, 19, -46, 19, 2), glass, () =>
        {
            Face(pencil, who);
            pencil.Mark(Colour.White, 3.4f, -15, -40, -15, -12);
        });
        pencil.Box(0, -47, 30, 8, 3, Steel);
        pencil.Ball(0, -53, 4, 4, pencil.Lit(Cyan));
    }

    /// <summary>A professor, a great thinker, a singer, and someone who was only visiting.</summary>
    internal static void Face(Pencil pencil, int who)
    {
        var brow = who == 1 ? 34 : 28;
        pencil.Soft(thinker, -13, -8, -15, -brow, 0, -brow - 8, 15, -brow, 13, -8, 0, -1);
        if (who == 0)
            pencil.Inlay(Shapes.Oval(0, -5, 11, 6), hair);
        if (who == 2)
            pencil.Ball(0, -33, 14, 6, Flesh);
        if (who == 3)
            pencil.Hard(Orange, -17, -25, -10, -28, -8, -38, 8, -38, 10, -28, 17, -25);
        foreach (var side in Cut.Sides)
        {
            if (who == 0)
                pencil.Inlay(Shapes.Oval(side * 6, -18, 5.5f, 5.5f), Cut.Flat(0x5a78a0));
            pencil.Inlay(Shapes.Oval(side * 6, -18, who == 0 ? 4 : 3, who == 1 ? 1.2f : 4), Cut.Flat(who == 0 ? Colour.White : Colour.Ink));
            if (who == 0)
                pencil.Inlay(Shapes.Oval(side * 6, -18, 2, 2), Cut.Flat(Colour.Ink));
        }
        if (who > 1)
            pencil.Inlay(Shapes.Oval(0, -9, 3, who == 2 ? 4 : 1.5f), Cut.Flat(0x8c3040));
    }

    /// <summary>The jars of the thinkers, who dance before they beam home.</summary>
    private static void Pod(Pencil pencil)
    {
        pencil.Box(-16, 0, 20, 16, 3, Steel);
        pencil.Part(Shapes.Rounded(8, -17, -28, 17, -28, 21, 18, 11, 32, -11, 32, -21, 18), Teal);
        pencil.Part(Shapes.Rounded(6, -14, -36, 14, -36, 18, -12, -18, -12), Shell);
        pencil.Box(0, 30, 26, 8, 2, Night);
    }

    private static void Flame(Pencil pencil)
    {
        if (pencil.Inking)
            return;
        pencil.Glow(0, 10, 34, 0x3fc8ff, .8f);
        using SKPath wide = Shapes.Soft(-11, -2, 11, -2, 8, 22, 0, 44, -8, 22), core = Shapes.Soft(-6, -2, 6, -2, 4, 14, 0, 28, -4, 14);
        using SKPaint blue = Colour.Fill(0x6fe4ff, .9f), white = Colour.Fill(Colour.White);
        pencil.Canvas.DrawPath(wide, blue);
        pencil.Canvas.DrawPath(core, white);
    }

    private static void Arm(Pencil pencil)
    {
        pencil.Limb(new SKPoint(0, 0), new SKPoint(0, 36), 11, Steel);
        pencil.Ball(0, 0, 8, 8, Shell);
    }

    private static void Stamp(Pencil pencil)
    {
        pencil.Ball(0, 0, 11, 10, Wood);
        pencil.Limb(new SKPoint(0, 6), new SKPoint(0, 18), 9, Wood);
        pencil.Box(0, 26, 44, 15, 4, Wood);
        pencil.Box(0, 36, 48, 8, 2, Crimson);
    }

    private static void Pen(Pencil pencil)
    {
        pencil.Limb(new SKPoint(0, -26), new SKPoint(0, 22), 13, Teal);
        pencil.Box(0, 18, 16, 5, 2, Gold);
        pencil.Hard(Gold, -7, 22, 7, 22, 0, 48);
        pencil.Mark(Colour.Ink, 1.6f, 0, 30, 0, 46);
    }

    private static void Drawer(Pencil pencil, bool full)
    {
        pencil.Box(0, 0, 66, 24, 4, Steel);
        pencil.Box(0, -2, 58, 16, 3, Night);
        for (var k = -1; k < 2 && full; k++)
        {
            pencil.Ball(k * 19, -7, 9, 9, Shell);
            pencil.Ball(k * 19, -6, 4, 4, pencil.Lit(Lens));
        }
        pencil.Box(0, 8, 70, 18, 4, Shell);
        pencil.Box(0, 8, 20, 5, 2, Steel);
    }

    /// <summary>A form, to be filled out in triplicate.</summary>
    private static void Slip(Pencil pencil) => pencil.Part(Shapes.Soft(-9, 0, 9, 0, 11, 26, 5, 46, 12, 64, -4, 68, -10, 48, -7, 26), paper, () =>
    {
        for (var k = 0; k < 6; k++)
            pencil.Mark(0x8b96ac, 2, -4, 9 + k * 8, 5 - k % 2 * 3, 9 + k * 8);
    });

    private static void Form(Pencil pencil)
    {
        pencil.Hard(paper, -8, -11, 5, -11, 9, -6, 8, 11, -8, 11);
        for (var k = 0; k < 3; k++)
            pencil.Mark(0x8b96ac, 1.6f, -4, -4 + k * 5, 4, -4 + k * 5);
    }

    private static void Number(Pencil pencil)
    {
        pencil.Box(0, 0, 40, 22, 4, Steel);
        pencil.Box(0, 0, 32, 15, 2, Night);
        if (pencil.Inking)
            return;
        using var amber = Colour.Line(Amber, 2.6f);
        for (var k = -1; k < 2; k++)
            pencil.Canvas.DrawRoundRect(k * 10 - 2.6f, -4.6f, 5.2f, 9.2f, 2, 2, amber);
    }

    /// <summary>It has its coffee while it recharges.</summary>
    private static void Cup(Pencil pencil)
    {
        pencil.Ball(13, 0, 8, 8, Enamel);
        pencil.Ball(13, 0, 4, 4, Night);
        pencil.Part(Shapes.Rounded(4, -12, -13, 12, -13, 10, 13, -10, 13), Enamel, () => pencil.Mark(Crimson.Base, 5, -14, 1, 14, 1));
        pencil.Ball(0, -13, 12, 4, Wood);
    }

    private static void Steam(Pencil pencil)
    {
        if (pencil.Inking)
            return;
        using var path = Shapes.Open(true, 0, 12, -6, 4, 5, -5, -2, -14);
        using var line = Colour.Line(Colour.White, 4, .55f);
        pencil.Canvas.DrawPath(path, line);
    }

    /// <summary>Takes a free thinker home.</summary>
    private static void Bolt(Pencil pencil)
    {
        pencil.Halo(0, 0, 30, Cyan, .6f);
        pencil.Vein(Cyan, 4.5f, -22, -10, -9, 3, -3, -8, 9, 6, 13, -5, 24, 8);
    }

    private static void Leg(Pencil pencil)
    {
        pencil.Limb(new SKPoint(0, 0), new SKPoint(12, 28), 10, Steel);
        pencil.Hard(Teal, 0, 26, 22, 26, 30, 44, -6, 44);
    }
}
