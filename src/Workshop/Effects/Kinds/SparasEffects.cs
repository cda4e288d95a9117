using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Figures.Units;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>Everything that Sparas throws, and how his pets appear, change and disappear.</summary>
internal static class SparasEffects
{
    private const float SheepHeight = 14; // from the ground to its center

    private static readonly Light acid = Light.Green;
    private static readonly Light weak = new(0xe4ff8a, 0x8fa81f);
    private static readonly Tone dust = new(0xb08a64, 0xdcbc94, 0x7c5c42);
    private static readonly Tone fume = new(0x7fb04a, 0xc8f08a, 0x4c7a34);
    private static readonly Tone wool = new(0xe9e4d8, 0xffffff, 0xa9a6ac);
    private static readonly Tone rope = new(0xc8a868, 0xf0dca0, 0x8a6c3a);

    public static IReadOnlyList<Effect> All { get; } =
    [
        // From his gun. Flying things are drawn around their center.
        Effect.Loop("hero_sparas_scrap", 8, 1, 22, static (brush, time) => Scrap(brush, time)),
        new("hero_sparas_scrap_hit", 8, 2, 46, static (brush, time) => ScrapHit(brush, time)),
        Effect.Loop("hero_sparas_net_flying", 6, 2, 34, static (brush, time) => NetInFlight(brush, time)),
        new("hero_sparas_net_hit", 6, 2, 48, static (brush, time) => NetOpens(brush, time)),
        Effect.Loop("hero_sparas_net", 6, 4, 44, static (brush, time) => Net(brush, time)),
        Effect.Loop("hero_sparas_flask", 8, 1, 24, static (brush, time) => Flask(brush, time)),
        new("hero_sparas_weakness", 14, 2, 74, static (brush, time) => Weakness(brush, time)),

        new("hero_sparas_notadog_change", 10, 2, 62, static (brush, time) => Change(brush, time, dust, Light.Amber)),
        new("hero_sparas_acidrat_change", 10, 2, 62, static (brush, time) => Change(brush, time, fume, acid)),
        Effect.Loop("hero_sparas_acid", 6, 2, 22, static (brush, time) => Drop(brush, time)),
        new("hero_sparas_acid_hit", 10, 2, 60, static (brush, time) => Splash(brush, time)),

        Effect.Still("hero_sparas_sheep_flying", 46, static brush => brush.At(0, SheepHeight, () => SparasPets.DrawFlyingSheep(brush.Canvas))),
        Effect.Still("hero_sparas_sheep_look", 60, static brush =>
        {
            brush.Glow(0, 0, 34, Light.Gold, .7f);
            brush.At(0, SheepHeight, () => brush.Faded(.8f, () => SparasPets.DrawFlyingSheep(brush.Canvas)));
        }),
        new("hero_sparas_sheep_landing", 10, 2, 62, static (brush, time) => Landing(brush, time)),
        new("hero_sparas_sheep_burst", 10, 2, 62, static (brush, time) => Burst(brush, time))
    ];

    /// <summary>A ball of old screws and plates.</summary>
    private static void Scrap(Brush brush, float time) => brush.At(0, 0, () => brush.Solid(static pencil =>
    {
        pencil.Hard(Tones.Iron, -11, -3, -5, -11, 6, -10, 11, -1, 7, 9, -4, 11);
        pencil.Box(-3, -4, 9, 6, 1, Tones.Steel);
        pencil.Ball(4, 4, 4, 4, Tones.Gold);
    }), time * 360);

    private static void ScrapHit(Brush brush, float time)
    {
        brush.Flash(0, 0, .05f + time, 22, Light.Amber);
        brush.Debris(time, 8, 3, 38, 30, 3.6f, Tones.Steel, Brush.Piece.Plate);
        brush.Sparks(time, 8, 5, 36, 24, 3.2f, Light.Fire);
    }

    private static void Mesh(Brush brush, float width, float top, float bottom, float shift, float thick)
    {
        for (var strand = -2; strand < 3; strand++)
        {
            float from = strand * width / 2.2f, to = from * .45f;
            Cord(brush, thick, to + shift * 3, top, (from + to) * .62f, (top + bottom) / 2, from, bottom);
        }
        for (var row = 0; row < 3; row++)
        {
            float y = top + (bottom - top) * (row + .7f) / 3.2f, half = width * (.48f + .5f * (row + .7f) / 3) * .94f;
            Cord(brush, thick, -half, y - 2, 0, y + 5 + shift, half, y - 2);
        }
    }

    private static void Cord(Brush brush, float thick, params ReadOnlySpan<float> points)
    {
        using var path = Shapes.Open(true, points);
        using SKPaint ink = Colour.Line(Colour.Ink, thick + 2), cord = Colour.Line(rope.Base, thick), light = Colour.Line(rope.Light, thick * .4f);
        brush.Canvas.DrawPath(path, ink);
        brush.Canvas.DrawPath(path, cord);
        brush.Canvas.DrawPath(path, light);
    }

    private static void NetInFlight(Brush brush, float time) => brush.At(0, 0, () =>
    {
        Mesh(brush, 21, -12, 12, 2 * Sin(time * Tau), 1.6f);
        for (var weight = 0; weight < 4; weight++)
        {
            var place = Brush.Polar(0, 2, 20, weight * Tau / 4 + .6f);
            brush.Solid(pencil => pencil.Ball(place.X, place.Y * .8f, 4, 4, Tones.Iron));
        }
    }, time * 360);

    private static void NetOpens(Brush brush, float time)
    {
        brush.Faded(1 - time * .7f, () => Mesh(brush, 12 + 26 * Ease(time), -24, 8 + 4 * time, 0, 1.8f));
        brush.Cloud(Enumerable.Range(0, 6).Select(i => new Brush.Puff((i - 2.5f) * 12 * Ease(time), 6 - 5 * time, 6 * Swell(.15f + time * .85f))),
            dust, .7f * (1 - time));
    }

    /// <summary>Over a captive who struggles.</summary>
    private static void Net(Brush brush, float time)
    {
        Mesh(brush, 25 + 1.4f * Sin(time * Tau), -30 + Sin(time * Tau * 2), 9, 1.6f * Sin(time * Tau), 1.8f);
        for (var weight = -2; weight < 3; weight++)
            brush.Solid(pencil => pencil.Ball(weight * 12, 11 - Abs(weight) * 2, 4, 4, Tones.Iron));
    }

    private static void Flask(Brush brush, float time)
    {
        brush.Glow(0, 0, 20, weak, .8f);
        brush.At(0, 0, () => brush.Solid(static pencil =>
        {
            pencil.Ball(0, 3, 9, 8, pencil.Lit(0xd8f070));
            pencil.Box(0, -8, 7, 9, 2, Tones.Enamel);
            pencil.Box(0, -13, 9, 4, 1.5f, Tones.Wood);
        }), time * 360);
    }

    /// <summary>A yellow cloud with sinking arrows: units in it do less damage.</summary>
    private static void Weakness(Brush brush, float time)
    {
        brush.Ring(0, 0, 46 * Ease(time * 2), 4 * (1 - time), weak);
        brush.At(0, 0, () => brush.Vapour(time, 42 * Ease(.3f + time), 11, new Tone(0xb4bc54, 0xecf09a, 0x7c8434), .78f * (1 - Part(time, .45f, 1))));
        for (var arrow = 0; arrow < 5; arrow++)
        {
            float x = (arrow - 2) * 17, sunk = Part(time, arrow % 3 * .1f, .75f + arrow % 3 * .1f), y = -44 + 36 * sunk;
            if (sunk is <= 0 or >= 1)
                continue;
            brush.Glint(Shapes.Open(false, x - 6, y - 6, x, y, x + 6, y - 6), 3.2f * Swell(sunk), weak);
        }
    }

    /// <summary>Whirling dust that hides everyone in it, thickest in the middle.</summary>
    private static void Change(Brush brush, float time, Tone tone, Light light)
    {
        var thick = Swell(.08f + time * .92f);
        brush.Ring(0, 0, 40 * Ease(time), 4 * (1 - time), light);
        brush.Glow(0, -14, 38 * thick, light, .7f * thick);
        brush.Cloud(Enumerable.Range(0, 11).Select(i =>
        {
            float angle = i * 2.4f + time * 5, far = (8 + 17 * Chance(i)) * (.5f + .7f * time);
            return new Brush.Puff(Cos(angle) * far, -14 + Sin(angle) * far * .75f, (8 + 5 * Chance(i, 2)) * thick);
        }), tone, Min(1, 2.4f * (1 - time)));
        for (var star = 0; star < 5; star++)
        {
            var place = Brush.Polar(0, -16, 16 + 28 * Ease(time), star * Tau / 5 + time * 3);
            brush.Star(place.X, place.Y * .9f, 8 * thick, 5, light, time * 4 + star);
        }
    }

    private static void Drop(Brush brush, float time)
    {
        brush.Glow(0, 0, 18, acid, .7f);
        brush.Solid(pencil =>
        {
            pencil.Ball(0, 0, 8 + Sin(time * Tau), 8 - Sin(time * Tau), fume);
            pencil.Ball(-10, 1, 4, 3.4f, fume);
        });
        brush.Dot(2, -3, 2.4f, Colour.White, .9f);
    }

    private static void Splash(Brush brush, float time)
    {
        brush.Flash(0, 0, .08f + time, 24, acid);
        brush.Ring(0, 0, 42 * Ease(time), 5 * (1 - time), acid);
        for (var drop = 0; drop < 11; drop++)
        {
            var place = Brush.Thrown(drop, 4, time, 44, 32);
            var size = (5 - 2 * Chance(drop)) * (1 - Part(time, .6f, 1));
            if (size > .7f)
                brush.Solid(pencil => pencil.Ball(place.X, place.Y, size, size, fume));
        }
    }

    private static void Landing(Brush brush, float time)
    {
        brush.Cloud(Enumerable.Range(0, 9).Select(i =>
        {
            var place = Brush.Polar(0, -4, (10 + 34 * Ease(time)) * (.6f + .4f * Chance(i)), i * Tau / 9);
            return new Brush.Puff(place.X, place.Y * Brush.Slant - 9 * time, 10 * Swell(.2f + time * .8f));
        }), dust, .95f * (1 - Part(time, .4f, 1)));
        Flocks(brush, time, 7, 38);
    }

    /// <summary>It bursts into wool and light.</summary>
    private static void Burst(Brush brush, float time)
    {
        brush.Flash(0, 0, .04f + time, 34, Light.Gold);
        brush.Ring(0, 8, 46 * Ease(time), 6 * (1 - time), Light.Gold);
        Flocks(brush, time, 12, 50);
        brush.Sparks(time, 8, 6, 48, 34, 4, Light.Fire);
    }

    private static void Flocks(Brush brush, float time, int count, float reach)
    {
        for (var flock = 0; flock < count; flock++)
        {
            var place = Brush.Thrown(flock, 9, time, reach, 38);
            var size = (3.4f + 2.4f * Chance(flock, 3)) * (1 - Part(time, .65f, 1));
            if (size > .7f)
                brush.Cloud([new Brush.Puff(place.X, place.Y, size), new Brush.Puff(place.X + size, place.Y + 1, size * .8f)], wool);
        }
    }
}
