using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static Quellmarch.Workshop.Structures.Motions;

namespace Quellmarch.Workshop.Structures.Army;

/// <summary>Dr Dirad's masterpiece, as large as a refinery. It looks east, and its coils light up while it charges.</summary>
internal static class SpecialCannon
{
    private const float Rise = -17, Pivot = -96; // degrees; the height of the barrel's pivot
    private const int Coils = 4;

    public static Structure Structure { get; } = new("army_cannon", Draw)
    {
        Reach = 350, Foot = 100, Height = 190,
        Motions =
        [
            Loop("idle", 4, 8),
            new("charge", 12, 4, ClipWrap.Once, static time => new Moment { Time = time * 3 % 1, Open = time }),
            new("shoot", 8, 2, ClipWrap.Once, static time => new Moment { Time = time, Open = 1 - time * .3f, Act = (1 - time) * (1 - time) })
            {
                Events = [new(1, "shot")]
            },
        ]
    };

    private static void Draw(Pencil pencil, Moment moment)
    {
        var charge = moment.Open;
        Cord(pencil, charge);
        Foundations.Pad(pencil, 96, 14, Steel);
        pencil.Ring(-14, 80, charge > 0 ? Cyan : 0x4f9fc0, 4);
        pencil.Drum(0, -16, 58, 14, Iron);
        Cheek(pencil, -8, Blue.Far);
        pencil.At(0, Pivot, Rise, () => Barrel(pencil, moment));
        Cheek(pencil, 6, Blue);
        pencil.Ball(0, Pivot + 6, 15, 15, Steel);
        pencil.Lamp(0, Pivot + 6, 6, charge > 0 ? Cyan : Amber);
        for (var i = -1; i < 2; i++) pencil.Lamp(i * 22, -24, 4.5f, (int)(moment.Time * 3) == i + 1 ? Colour.White : Cyan);
    }

    /// <summary>He has found the plug.</summary>
    private static void Cord(Pencil pencil, float charge)
    {
        pencil.Cable(new SKPoint(-70, -8), new SKPoint(-128, -34), new SKPoint(-134, 8), 7, Iron);
        pencil.Box(-134, 18, 24, 22, 5, Gold);
        pencil.Box(-134, 34, 34, 14, 4, Steel);
        if (charge > 0) pencil.Glow(-134, 26, 30, Cyan, .4f + charge * .4f);
    }

    /// <summary>One of the two walls between which the barrel is mounted.</summary>
    private static void Cheek(Pencil pencil, float y, Tone tone) =>
        pencil.Part(Shapes.Rounded(10, -46, -22 + y, -26, -108 + y, 26, -108 + y, 46, -22 + y), tone, () =>
        {
            pencil.Mark(tone.Dark, 4, -34, -44 + y, 34, -44 + y);
            pencil.Mark(Cyan, 3, -14, -34 + y, 14, -34 + y);
        });

    /// <summary>Its x points forward. A shot makes it recoil.</summary>
    private static void Barrel(Pencil pencil, Moment moment)
    {
        float kick = -26 * moment.Act, charge = moment.Open;
        pencil.Halo(150 + kick, 0, 60 + charge * 40, Cyan, charge * .6f);
        pencil.Box(-62 + kick, 0, 60, 74, 14, Iron);
        pencil.Box(-66 + kick, 0, 34, 44, 9, pencil.Lit(charge > 0 ? Cyan : 0x3f88a8));
        pencil.Part(Shapes.Rounded(12, -36 + kick, -36, 70 + kick, -30, 70 + kick, 30, -36 + kick, 36), Blue, () =>
            pencil.Mark(Blue.Dark, 4, -40 + kick, 16, 74 + kick, 13));
        pencil.Box(136 + kick, 0, 150, 30, 6, Steel);
        for (var i = 0; i < Coils; i++)
        {
            var lit = charge * Coils > i + .5f;
            var x = 82 + i * 30 + kick;
            if (lit) pencil.Glow(x, 0, 40, Cyan, .5f);
            pencil.Box(x, 0, 13, 50 - i * 3, 5, Iron);
            pencil.Box(x, 0, 6, 34 - i * 3, 3, pencil.Lit(lit ? Cyan : 0x35506a));
        }
        pencil.Part(Shapes.Rounded(6, 196 + kick, -20, 226 + kick, -28, 226 + kick, 28, 196 + kick, 20), Blue);
        pencil.Part(Shapes.Oval(226 + kick, 0, 9, 24), new Tone(0x20263a, 0x20263a, Colour.Ink));
        if (charge > .2f) pencil.Glow(226 + kick, 0, 20 + charge * 44, Cyan, charge);
        pencil.Pin("muzzle", 232 + kick, 0);
        if (moment.Act > .3f) pencil.Shot(228 + kick, 0, 34 * moment.Act, 0x8ff4ff);
    }
}
