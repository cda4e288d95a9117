using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static Quellmarch.Workshop.Structures.Motions;
using static System.MathF;

namespace Quellmarch.Workshop.Structures.Enemies;

/// <summary>Dark stone with cold light in its cracks.</summary>
internal static class RaadStructures
{
    private const uint Cold = Pale;

    public static IReadOnlyList<Structure> All { get; } =
    [
        RaadPortals.Plain,
        Raised("raad_refinery", Refinery) with { Size = 1.2f, Foot = 62, Height = 104, Motions = [Loop("idle"), Build(), .. Death()] },
        Raised("raad_tower_holder", static (pencil, _) => Circle(pencil)) with { Foot = 54,
            Height = 30, Motions = [Still(), Build("born"), .. Death("destroy")] }
    ];

    public static Structure Gyrodrome { get; } = Raised("raad_structure_gyrodrome", DrawGyrodrome) with
    {
        Size = 1.3f, Foot = 68, Height = 130, Reach = 200,
        Motions = [Loop("idle", 8, 4), Build(), .. Birth(), Act("heal", "action"), .. Death()]
    };

    /// <summary>The ring of a Gyrodrome opens, and closes behind whatever came out of its star.</summary>
    private static Motion[] Birth() =>
    [
        new("open", 8, 3, ClipWrap.Once, static time => new Moment { Time = time, Open = time }),
        new("close", 8, 3, ClipWrap.Once, static time => new Moment { Time = time, Open = 1 - time })
    ];

    private static Structure Raised(string name, Action<Pencil, Moment> body) => new(name, body) { Rubble = Slate };

    private static void Circle(Pencil pencil)
    {
        pencil.At(5, 5, 0, () => pencil.Shadow(0, 60, 24));
        pencil.Hard(Night, -54, 2, -44, -15, -14, -24, 22, -22, 50, -10, 55, 6, 30, 20, -20, 22);
        pencil.Ring(-2, 30, Cold, 4);
        for (var i = 0; i < 7; i++)
        {
            var angle = i * Tau / 7 + .3f;
            pencil.Stone(Cos(angle) * 44, Sin(angle) * 18 - 5, 20, 20, Slate);
        }
    }

    private static void Refinery(Pencil pencil, Moment moment)
    {
        Circle(pencil);
        pencil.Halo(0, -62, 50, Cold, .45f);
        pencil.Gem(0, -8, 14, 74, new Tone(0xc89aff, 0xffffff, 0x7a48c0));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            pencil.Part(Shapes.Hard(side * 20, 4, side * 48, 2, side * 46, -44, side * 26, -92, side * 20, -60, side * 30, -34), Slate,
                () => pencil.Vein(Cold, 3, side * 38, -6, side * 34, -22, side * 40, -34, side * 32, -54));
            pencil.Stone(side * (34 + moment.Sway * 2), -104 - moment.Sway * side * 4, 15, 13, Night);
        }
        pencil.Stone(-4, 8, 40, 18, Slate);
    }

    /// <summary>
    /// Rings of stone that turn around a cold star. When it is open, they are far apart,
    /// and the star sends its light to the ground.
    /// </summary>
    private static void DrawGyrodrome(Pencil pencil, Moment moment)
    {
        var bright = Max(moment.Open, moment.Act);
        Circle(pencil);
        pencil.Halo(0, -72, 70 + 30 * bright, Cold, .5f + .4f * bright);
        pencil.Hard(Slate, -26, 0, -15, -26, 15, -26, 26, 0);
        Stones(false);
        if (moment.Open > .2f && !pencil.Inking)
        {
            using var beam = Shapes.Hard(-10, -74, 10, -74, 10 + 34 * moment.Open, 0, -10 - 34 * moment.Open, 0);
            using var light = new SKPaint { Blender = Additive.Blender, Color = Colour.Of(Cold, .7f * moment.Open) };
            pencil.Canvas.DrawPath(beam, light);
        }
        pencil.Glow(0, -74, 40 + 26 * bright, Cold, .6f + .3f * bright);
        pencil.Ball(0, -74, 19 + moment.Sway, 19 + moment.Sway, pencil.Lit(Cold));
        Stones(true);

        void Stones(bool front)
        {
            var wide = 62 + 24 * moment.Open;
            for (var i = 0; i < 8; i++)
            {
                var angle = (i + moment.Time) * Tau / 8;
                if (Sin(angle) > 0 == front)
                    pencil.At(Cos(angle) * wide, -74 + Sin(angle) * wide * .39f + Cos(angle) * 10, i * 45,
                        () => pencil.Stone(0, 0, 24, 21, i % 2 == 0 ? Slate : Night));
            }
        }
    }
}
