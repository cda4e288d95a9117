using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Effects;
using Quellmarch.Workshop.Pictures;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Curios;

/// <summary>A worm who has found a helmet and a bag of grenades, and has chosen a side: ours.</summary>
internal static class HelpfulWorm
{
    private const float Size = .8f, Reach = 56;
    private const float Thrown = .5f, NextGrenade = .8f; // of the clip

    private static readonly Tone skin = new(0xe08a6c, 0xffc8a8, 0xa0564a), fruit = new(0x6f9a44, 0xb8e07a, 0x42602a);

    public static IReadOnlyList<Effect> All { get; } =
    [
        Effect.Loop("decos_worm_idle", 12, 4, Reach, static (brush, time) =>
            Draw(brush, new() { High = 1 + .05f * Sin(time * Tau), Nod = 4 * Sin(time * Tau) })),

        // He contracts and stretches: two steps.
        Effect.Loop("decos_worm_walk", 8, 2, Reach, static (brush, time) => Draw(brush, new()
        {
            High = .86f + .16f * Sin(time * 2 * Tau), Stretch = 6 * Cos(time * 2 * Tau), Nod = 7 * Sin(time * 2 * Tau)
        })) with { Events = [new ClipEvent(1, "step"), new ClipEvent(5, "step")] },

        new("decos_worm_explosion", 14, 2, Reach, static (brush, time) => Draw(brush, Throw(time))) { Events = [new ClipEvent(7, "throw")] },
    ];

    private static Pose Throw(float time)
    {
        var wind = time < Thrown ? Sin(time / Thrown * PI / 2) : 1 - Min(1, (time - Thrown) * 8);
        return new Pose
        {
            High = 1 - .22f * wind + (time > Thrown ? .16f * Max(0, 1 - (time - Thrown) * 5) : 0), Wind = wind, Nod = -10 * wind,
            Grenade = time < Thrown ? 1 : Math.Clamp((time - NextGrenade) * 6, 0, 1)
        };
    }

    private static void Draw(Brush brush, Pose pose) => Pencil.Draw(brush.Canvas, pencil =>
    {
        pencil.Shadow(-3, 24, 7);
        var tail = new SKPoint(-21 - 5 * pose.Wind - pose.Stretch * .6f, -9 - 20 * pose.Wind);
        pencil.Cable(tail, new SKPoint(-9, 3), new SKPoint(4, -4), 11, skin);
        Body(pencil, pose);
        if (pose.Grenade > 0) Grenade(pencil, tail.X - 1, tail.Y - 6, pose.Grenade);
        pencil.At(4 + pose.Stretch * .4f, -31 * pose.High, pose.Nod - 6, () =>
        {
            pencil.Soft(Blue, -15, 4, -14, -12, 0, -18, 14, -12, 15, 4);
            pencil.Box(1, 2, 34, 5, 2, Navy);
        });
    }, Size);

    private static void Body(Pencil pencil, Pose pose)
    {
        float top = -38 * pose.High, lean = pose.Stretch * .4f;
        pencil.Part(Shapes.Soft(-7, 2, -7 + lean, top + 8, 4 + lean, top, 16 + lean, top + 8, 15, 2, 4, 4), skin, () =>
        {
            pencil.Mark(skin.Dark, 2, -8, -7 * pose.High, 16, -7 * pose.High);
            pencil.Mark(skin.Dark, 2, -8, -13 * pose.High, 16, -13 * pose.High);
        });
        foreach (var x in (ReadOnlySpan<float>)[3 + lean, 11 + lean])
        {
            pencil.Ball(x, -23 * pose.High, 4.4f, 5, Cloth);
            pencil.Inlay(Shapes.Oval(x + 1.2f, -22 * pose.High, 2, 2.4f), new Tone(Colour.Ink, Colour.Ink, Colour.Ink));
        }
    }

    private static void Grenade(Pencil pencil, float x, float y, float size) => pencil.At(x, y, -20, () =>
    {
        pencil.Box(1, -8 * size, 5 * size, 5 * size, 1, Steel);
        pencil.Ball(0, 0, 7 * size, 7 * size, fruit);
    });

    private readonly record struct Pose()
    {
        public float High { get; init; } = 1;

        /// <summary>The head moves forward, the tail backward.</summary>
        public float Stretch { get; init; }

        /// <summary>How far the helmet tips, in degrees.</summary>
        public float Nod { get; init; }

        /// <summary>0 to 1: how far the tail is drawn back to throw.</summary>
        public float Wind { get; init; }

        /// <summary>0 is none, 1 is ready in his tail.</summary>
        public float Grenade { get; init; } = 1;
    }
}
