using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Structures.Army;

/// <summary>The army's buildings on control points and in its stages.</summary>
internal static class Buildings
{
    public const uint Ember = 0xff8a3c;

    /// <summary>Built on a control point, whose crystals it processes: the larger the point, the more tanks.</summary>
    public static void Refinery(Pencil pencil, int size, Moment moment)
    {
        var radius = 86 * (.62f + .36f * size);
        Foundations.Pad(pencil, radius, 9 + 3 * size, Steel);
        pencil.Ring(-9 - 3 * size, radius * .84f, Cyan, 4);
        if (size == 2)
        {
            Tank(-62, -16, 24, 40);
            Tank(62, -16, 24, 40);
        }
        if (size > 0)
        {
            pencil.Limb(new SKPoint(30, -26), new SKPoint(54 + size * 6, -26), 9, Iron);
            pencil.Limb(new SKPoint(54 + size * 6, -22), new SKPoint(54 + size * 6, -62), 10, Iron);
            pencil.Drum(54 + size * 6, -58, 9, 14, Iron);
        }
        var wide = 33 + size * 4;
        var high = 46 + size * 9;
        pencil.Halo(0, -high - 34, 44, Cyan, .45f);
        pencil.Drum(0, -13, wide, high, Blue);
        pencil.Part(Shapes.Oval(0, -13 - high, wide * .74f, wide * .74f * Solids.Slant), new Tone(0x20263a, 0x20263a, Colour.Ink));
        var gem = new Tone(0x6feaff, 0xf0ffff, 0x2fa4cc);
        var up = moment.Sway * 1.5f;
        pencil.Gem(-11, -9 - high + up, 8, 28, gem, -20);
        pencil.Gem(13, -9 - high + up, 8, 26, gem, 20);
        pencil.Gem(1, -6 - high + up, 10, 42, gem);
        pencil.Part(Rim(wide, -13 - high), Blue.Polished);
        pencil.Part(Shapes.Rounded(9, -15, -13, -15, -13 - high * .62f, 15, -13 - high * .62f, 15, -13), new Tone(0x1f4a68, 0x1f4a68, 0x18324a), () =>
        {
            var level = -30 + moment.Sway * 3;
            using SKPaint juice = Colour.Fill(pencil.Lit(Cyan).Base), shine = Colour.Fill(Colour.White, .5f);
            pencil.Canvas.DrawRect(-20, level, 40, 40, juice);
            pencil.Canvas.DrawRect(-11, -60, 5, 60, shine);
        });

        void Tank(float x, float y, float around, float tall)
        {
            pencil.Drum(x, y, around, tall, Steel);
            pencil.Box(x, y - tall * .42f, 12, 18, 5, pencil.Lit(Cyan));
        }

        // The front half of the tank's rim, in front of the crystals.
        static SKPath Rim(float wide, float y)
        {
            using var arc = new SKPathBuilder();
            arc.AddArc(new SKRect(-wide * .87f, y - wide * .87f * Solids.Slant, wide * .87f, y + wide * .87f * Solids.Slant), 8, 164);
            using var line = arc.Detach();
            using var pen = Colour.Line(0, 5);
            return pen.GetFillPath(line)!;
        }
    }

    public static void Radar(Pencil pencil, Moment moment)
    {
        Foundations.Pad(pencil, 42, 10, Steel);
        pencil.Box(0, -24, 42, 36, 8, Blue);
        pencil.Lamp(0, -22, 5.5f, Cyan);
        pencil.Limb(new SKPoint(0, -42), new SKPoint(0, -76), 9, Iron);
        float turn = Cos(moment.Time * Tau), wide = 12 + 46 * Abs(turn);
        var back = Sin(moment.Time * Tau) > 0 && Abs(turn) < .95f;
        pencil.Part(Shapes.Rounded(10, -wide, -113, 0, -103, wide, -113, wide, -76, 0, -66, -wide, -76), back ? Iron : Steel, () =>
        {
            for (var i = -2; i < 3; i++)
                pencil.Mark(Iron.Dark, 2.5f, i * wide * .38f, -120, i * wide * .38f, -60);
            pencil.Mark(Iron.Dark, 2.5f, -wide, -94, 0, -84, wide, -94);
        });
        pencil.Limb(new SKPoint(0, -84), new SKPoint(turn * 20, -104), 4, Iron);
        pencil.Lamp(turn * 20, -106, 5, Ember);
    }

    /// <summary>The great dish. Act is the strength of its signal. When broken, it hangs down and is dark.</summary>
    public static void Satcom(Pencil pencil, Moment moment, bool broken)
    {
        if (broken)
            pencil.Power = 0;
        Foundations.Pad(pencil, 62, 12, Steel);
        pencil.Part(Shapes.Rounded(6, -34, -10, -22, -58, 22, -58, 34, -10), Blue);
        for (var i = -1; i < 2; i++)
            pencil.Lamp(i * 16, -24, 4, moment.Act > 0 && (int)(moment.Time * 6) % 3 == i + 1 ? Colour.White : Cyan);
        pencil.At(2, -88, broken ? 74 : 28 + moment.Sway * 5 - moment.Act * 10, () =>
        {
            pencil.Limb(new SKPoint(0, 0), new SKPoint(0, 30), 14, Iron);
            pencil.Ball(0, 6, 68, 38, Steel);
            pencil.Part(Shapes.Oval(0, 0, 68, 36), Tone.From(0xc0c6d2), () =>
            {
                using SKPaint ring = Colour.Line(0x9098ac, 3), hollow = Colour.Fill(0x8a92a8, .45f);
                pencil.Canvas.DrawOval(8, 6, 50, 24, hollow);
                pencil.Canvas.DrawOval(0, 2, 44, 22, ring);
                if (broken)
                    pencil.Mark(Colour.Ink, 5, -40, 20, -18, 4, -28, -8, -4, -30);
            });
            pencil.Limb(new SKPoint(-36, 5), new SKPoint(0, -44), 4, Iron);
            pencil.Limb(new SKPoint(36, 5), new SKPoint(0, -44), 4, Iron);
            pencil.Glow(0, -46, 26 + 34 * moment.Act, Cyan, .5f + .4f * moment.Act);
            pencil.Lamp(0, -46, 8, Cyan);
        });
    }

    public static void Reactor(Pencil pencil, Moment moment)
    {
        pencil.Halo(0, -52, 74, Ember, .5f + .12f * moment.Sway);
        Foundations.Pad(pencil, 62, 14, Iron);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            pencil.Limb(new SKPoint(side * 49, -14), new SKPoint(side * 49, -66), 9, Steel);
            pencil.Limb(new SKPoint(side * 49, -66), new SKPoint(side * 24, -76), 9, Steel);
        }
        var core = pencil.Lit(Colour.Mix(Ember, Amber, .5f + .5f * moment.Sway));
        pencil.Drum(0, -18, 31, 56, core with { Dark = Colour.Mix(core.Dark, 0xa83a20, .5f * pencil.Power) });
        for (var i = 0; i < 3; i++)
            pencil.Box(0, -32 - i * 17, 70, 7, 3, Iron);
        pencil.Drum(0, -73, 38, 14, Blue);
        ReactorTop(pencil, moment);
    }

    /// <summary>The turning cap, which is also a separate picture.</summary>
    public static void ReactorTop(Pencil pencil, Moment moment)
    {
        pencil.Drum(0, -86, 21, 9, Steel);
        for (var i = 0; i < 4; i++)
        {
            var angle = (i + moment.Time) * Tau / 4;
            pencil.Mark(Iron.Dark, 3, Cos(angle) * 8, -95 + Sin(angle) * 3.5f, Cos(angle) * 17, -95 + Sin(angle) * 7.5f);
        }
        pencil.Lamp(0, -98, 6, Ember);
    }

    /// <summary>Its bars show how far it is charged; -1 is the enemy's battery, whose bars light up from the top as it opens for him.</summary>
    public static void Battery(Pencil pencil, Moment moment, int charge)
    {
        var light = charge < 0 ? Lens : charge > 3 ? Green : Cyan;
        pencil.Halo(0, -52, 60, light, .3f + .08f * Math.Max(0, charge));
        Foundations.Pad(pencil, 62, 12, Steel);
        pencil.Drum(0, -14, 38, 66, charge < 0 ? Crimson : Blue);
        pencil.Box(0, -44, 44, 52, 7, Iron);
        for (var i = 0; i < 3; i++)
        {
            var lit = charge < 0 ? i >= moment.Open * 3 : i < charge || (i == charge && moment.Sway > 0);
            pencil.Box(0, -29 - i * 15, 32, 10, 3, lit ? pencil.Lit(light) : new Tone(0x262c42, 0x262c42, 0x1c2032));
        }
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            pencil.Drum(side * 18, -80, 7, 14, Steel);
            pencil.Lamp(side * 18, -97, 4, light);
        }
    }
}
