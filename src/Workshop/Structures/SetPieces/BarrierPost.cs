using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;

namespace Quellmarch.Workshop.Structures.SetPieces;

/// <summary>
/// A post with beams between it and the next. It can sink into the floor down to its cap. Open is how far it has risen. Act is
/// how strongly it burns: then its horns open, and its three lamps shine in its side's color.
/// </summary>
internal static class BarrierPost
{
    /// <summary>The heights above the ground, in game units, at which the beams end on a raised post.</summary>
    public static readonly float[] Beams = [14, 25, 36];

    private const float Height = 88;
    private static readonly Tone hollow = new(0x14283a, 0x1f3d56, 0x0e1c2a);

    public static IReadOnlyList<Structure> All { get; } = [Of("peripheral_barrier_post", Shell, Teal, 0xff6a3c), Of("peripheral_barrier_blue_post", Drill, Blue, Cyan)];

    private static Structure Of(string name, Tone body, Tone trim, uint light) => new(name, (pencil, moment) => Draw(pencil, moment, body, trim, light))
    {
        Reach = 124,
        Motions =
        [
            new("raise", 6, 2, ClipWrap.Once, static time => new Moment { Open = 1 - (1 - time) * (1 - time) }),
            new("hide", 6, 2, ClipWrap.Once, static time => new Moment { Open = 1 - time * time }),
            new("arm", 5, 2, ClipWrap.Once, static time => new Moment { Open = 1, Act = time }),
            new("disarm", 5, 2, ClipWrap.Once, static time => new Moment { Open = 1, Act = 1 - time }),
            new("on", 4, 4, ClipWrap.Loop, static time => new Moment { Open = 1, Act = 1, Time = time }),
            Motions.Still("off") with { At = static _ => new Moment { Open = 1 } },
            Motions.Still("hidden")
        ]
    };

    private static void Draw(Pencil pencil, Moment moment, Tone body, Tone trim, uint light)
    {
        float up = moment.Open, sunk = Height * (1 - up), burns = moment.Act;
        if (burns > .5f) pencil.Halo(0, -54, 48, light, .45f * burns);
        pencil.At(4, 5, 0, () => pencil.Shadow(0, 32, 13, .2f + .12f * up));
        pencil.Hard(trim, -29, 4, -20, -11, 20, -11, 29, 4, 18, 14, -18, 14);
        pencil.Ball(0, 0, 17, 8, hollow);
        pencil.Canvas.Save();
        using (var hole = Above()) pencil.Canvas.ClipPath(hole, antialias: true);
        pencil.Canvas.Translate(0, sunk);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            pencil.At(side * 9, -74, side * 24 * burns, () => pencil.Hard(trim, side * -3, 2, side * 9, 0, side * 7, -26));
        pencil.Hard(body, -13, 6, -11, -76, -5, -88, 5, -88, 11, -76, 13, 6);
        pencil.Mark(body.Dark, 2.4f, -10, -64, 10, -64);
        pencil.Mark(body.Dark, 2.4f, -11, -14, 11, -14);
        for (var lamp = 0; lamp < Beams.Length; lamp++)
        {
            var lit = burns > lamp / 3f;
            pencil.Ball(0, -Beams[lamp] * 2, 6.6f, 6, lit ? pencil.Lit(light) : hollow);
            if (lit && (int)(moment.Time * 4) == lamp) pencil.Glow(0, -Beams[lamp] * 2, 20, light, .8f);
        }
        pencil.Ball(0, -86, 6, 4, up > .5f ? pencil.Lit(light) : trim);
        pencil.Canvas.Restore();
        if (up < .3f) pencil.Part(Shapes.Oval(0, 1, 12, 5.4f), trim, () => pencil.Mark(Colour.Mix(light, Colour.Ink, .3f), 3, -4, 1, 4, 1));
    }

    /// <summary>The part that isn't in the floor.</summary>
    private static SKPath Above()
    {
        using var builder = new SKPathBuilder { FillType = SKPathFillType.Winding };
        builder.AddRect(new SKRect(-120, -240, 120, 0));
        builder.AddOval(new SKRect(-17, -8, 17, 8));
        return builder.Detach();
    }
}
