using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>
/// Where Karst's missiles will come down. His fire is aimed at the Rarozira, so its ring is restless and points outward: leave. So do those of his orbs
/// and of stones from the sky. Nothing else there is orange and black; the ring of a place that the enemy holds is red, and asks the player to come. No
/// rock falls where she stands, so its mark is a dark slab that lies still: don't come. If she does, it glows, and waves run outward from it. All are as
/// large as the area that is hit.
/// </summary>
internal static class KarstWarnings
{
    private const float GroundSlant = .75f; // as for all ranges
    private const float Fire = 60, Rock = 31;
    private const float Band = 9; // the width of the fire's ring
    private const int Stripes = 12;
    private const float Stripe = 360f / Stripes; // degrees from one to the next
    private const uint Orange = 0xff8c00;

    public static IReadOnlyList<Effect> All { get; } =
    [
        Effect.Loop("karst_fire_warning", 8, 3, 70, static (brush, time) => Ring(brush, 1, time, 1, Flame)),
        new("karst_fire_warning_start", 8, 2, 80, static (brush, time) => Ring(brush, 1 + .25f * (1 - Ease(time * 1.3f)), time, Part(time, 0, .4f), Flame)),
        Effect.Loop("karst_blast_warning", 8, 3, 70, static (brush, time) => Ring(brush, 1, time, 1, Call)),
        new("karst_blast_warning_start", 8, 2, 80, static (brush, time) => Ring(brush, 1 + .25f * (1 - Ease(time * 1.3f)), time, Part(time, 0, .4f), Call)),
        Effect.Loop("karst_rock_warning", 1, 1, 42, static (brush, _) => Slab(brush, 1, 1, 1)),
        new("karst_rock_warning_start", 8, 2, 60, static (brush, time) =>
            Slab(brush, 1 + .5f * (1 - Ease(time * 1.3f)), Ease(Part(time, .2f, .5f)), Ease(Part(time, .5f, .8f)))),
        Effect.Loop("karst_rock_alarm", 8, 2, 84, static (brush, time) => Alarm(brush, time)),
    ];

    private static void Ring(Brush brush, float size, float time, float power, Action<Brush, float> sign) => brush.Faded(power, () =>
    {
        brush.Among(0, 0, 0, size, size * GroundSlant, () =>
        {
            using (var fill = Colour.Fill(Orange, .32f + .1f * Sin(time * Tau))) brush.Canvas.DrawCircle(0, 0, Fire, fill);
            const float middle = Fire - Band / 2;
            Marks.Inked(brush, Shapes.Oval(0, 0, middle, middle), Orange, Band);
            using (var ink = Colour.Line(Colour.Ink, Band))
            {
                ink.StrokeCap = SKStrokeCap.Butt;
                var box = new SKRect(-middle, -middle, middle, middle);
                for (var i = 0; i < Stripes; i++) brush.Canvas.DrawArc(box, (i + time) * Stripe, Stripe * .45f, false, ink);
            }
            var far = 22 + 16 * time;
            for (var i = 0; i < 8; i++)
                brush.At(0, 0, () => brush.Faded(Sin(time * PI), () =>
                    Marks.Inked(brush, Shapes.Hard(far + 9, 0, far - 3, -8, far, 0, far - 3, 8), Orange, 0)), i * 45 + 22.5f);
        });
        sign(brush, time);
    });

    private static void Flame(Brush brush, float time)
    {
        var lick = Sin(time * Tau);
        brush.Flame(0, 9, 24 - 2 * lick, 32 + 4 * lick, 2 * lick, Light.Fire);
    }

    private static void Call(Brush brush, float time)
    {
        Marks.Inked(brush, Shapes.Hard(-5, -19, 5, -19, 3, 5, -3, 5), Colour.White, 0);
        Marks.Inked(brush, Shapes.Oval(0, 13, 4.4f, 4.4f), Colour.White, 0);
    }

    /// <summary>The waves are wider than she is, who stands on the slab.</summary>
    private static void Alarm(Brush brush, float time)
    {
        brush.Among(0, 0, 0, 1, GroundSlant, () =>
        {
            for (var i = 0; i < 2; i++)
            {
                var wave = Fraction(time + i * .5f);
                brush.Faded(1 - wave * wave, () => Marks.Inked(brush, Shapes.Oval(0, 0, Rock + 46 * wave, Rock + 46 * wave), Colour.White, 5));
            }
        });
        Slab(brush, 1, 1, 1, Light.Red.Rim, .7f + .3f * Sin(time * Tau));
    }

    private static void Slab(Brush brush, float size, float firstBar, float secondBar, uint colour = Colour.Ink, float power = .8f)
    {
        brush.Among(0, 0, 0, size, size * GroundSlant, () =>
        {
            var slab = Shapes.Hard(-Rock, 4, -26, -17, -11, -28, 10, -Rock, 25, -18, Rock, 2, 23, 20, 5, Rock, -15, 26);
            using (var fill = Colour.Fill(colour, power)) brush.Canvas.DrawPath(slab, fill);
            Marks.Inked(brush, slab, Colour.White, 2);
            Bar(brush, 45, firstBar);
            Bar(brush, -45, secondBar);
        });
    }

    private static void Bar(Brush brush, float turn, float length)
    {
        if (length <= 0) return;
        var end = 19 * length;
        brush.At(0, 0, () => Marks.Inked(brush, Shapes.Hard(-end, -4, end, -4, end, 4, -end, 4), Colour.White, 0), turn);
    }
}
