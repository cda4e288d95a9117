using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Pictures;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>Steel bells that come down over a mecha and take it away, or bring one.</summary>
internal static class Capsules
{
    private const float Sky = 150, Caught = .28f, Landed = .45f; // when they touch the ground
    private const float Last = .95f; // of the last drawing, which may stay for a while

    public static IReadOnlyList<Effect> All { get; } =
    [
        new("mecha_capsule_in", 20, 2, 246, static (brush, time) => Fetch(brush, time)),
        new("mecha_capsule_out", 20, 2, 246, static (brush, time) => Bring(brush, time)) { Events = [new ClipEvent(9, "open")] }
    ];

    private static void Fetch(Brush brush, float time)
    {
        var risen = Part(time, .65f, 1);
        Bell(brush, Height(time, Caught) + Sky * risen * risen, 0, fire: risen > 0 ? 1 : 0, alpha: Appearing(time) * (1 - Part(time, .8f, Last)));
        Dust(brush, Part(time, Caught, Caught + .3f));
    }

    private static void Bring(Brush brush, float time)
    {
        var opened = Part(time, Landed, .85f);
        Bell(brush, Height(time, Landed), opened, fire: 0, alpha: Appearing(time) * (1 - Part(time, .7f, Last)));
        Dust(brush, Part(time, Landed, Landed + .3f));
    }

    private static float Appearing(float time) => Part(time, -.05f, .1f);

    /// <summary>It falls faster and faster.</summary>
    private static float Height(float time, float landed)
    {
        var fallen = Part(time, 0, landed);
        return Sky * (1 - fallen * fallen);
    }

    /// <summary>Its halves tip over when it opens.</summary>
    private static void Bell(Brush brush, float height, float opened, float fire, float alpha)
    {
        brush.Shadow(0, 0, 44 * (1 - height / Sky * .6f), .32f * alpha);
        brush.Faded(alpha, () =>
        {
            if (fire > 0)
                for (var i = -1; i < 2; i++)
                    brush.Streak(new SKPoint(i * 22, -height - 4), new SKPoint(i * 24, -height + 30), 11, Light.Fire);
            brush.Solid(pencil =>
            {
                Half(pencil, -1, height, opened);
                Half(pencil, 1, height, opened);
            });
        });
    }

    private static void Half(Pencil pencil, int side, float height, float opened) =>
        pencil.At(side * 34, -height, side * 80 * Ease(opened), () =>
        {
            pencil.Part(Shapes.Hard(0, 0, -side * 34, 8, -side * 34, -92, -side * 14, -88, 0, -62), side < 0 ? Tones.Blue : Tones.Navy, () =>
            {
                pencil.Mark(Tones.Gold.Base, 5, 0, -14, -side * 34, -8);
                pencil.Mark(Tones.Cyan, 3, -side * 8, -50, -side * 26, -56);
            });
            pencil.Box(-side * 2, -2, 12, 12, 3, Tones.Iron);
        });

    private static void Dust(Brush brush, float time)
    {
        if (time is <= 0 or >= 1)
            return;
        brush.Ring(0, 0, 66 * Ease(time), 5 * (1 - time), Light.Amber);
        brush.Cloud(Enumerable.Range(0, 8).Select(i =>
        {
            var place = Brush.Polar(0, 0, 34 + 26 * Ease(time), i * Tau / 8);
            return new Brush.Puff(place.X, place.Y * Brush.Slant - 4 * time, 8 * (1 - time * .6f));
        }), new Tone(0x9f8263, 0xcdb08c, 0x745a45), .8f * (1 - time));
    }
}
