using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>Everything that the Raad's infantry casts, throws and leaves behind. Each outburst has its own light.</summary>
internal static class RaadInfantryEffects
{
    private const float HealingRange = 100, VortexRange = 75, FireRange = 100;

    private static readonly Tone ash = new(0x4a4450, 0x746a76, 0x2e2a36);

    public static IReadOnlyList<Effect> All { get; } =
    [
        // Ion trooper
        new("raad_healing_wave", 16, 2, 112, static (brush, time) => HealingWave(brush, time)),
        Effect.Loop("raad_preshield", 10, 2, 74, static (brush, time) => Gathering(brush, time)),
        .. Shield("raad_shield", 28),

        .. Shield("raad_dome", 76), // around a structure

        // Pyron guard
        Effect.Loop("raad_ember", 6, 2, 26, static (brush, time) => Ember(brush, time)),
        new("raad_fire_wave", 14, 2, 116, static (brush, time) => FireWave(brush, time)),
        new("raad_flame", 16, 2, 46, static (brush, time) => Flame(brush, time)),

        // Geon enforcer
        Effect.Loop("raad_stones_front", 24, 2, 96, static (brush, time) => Stones(brush, time, 1)),
        Effect.Loop("raad_stones_behind", 24, 2, 96, static (brush, time) => Stones(brush, time, -1)),
        new("raad_tremor", 7, 2, 44, static (brush, time) => Tremor(brush, time)),
        new("raad_spikes", 13, 2, 56, static (brush, time) => Spikes(brush, time)),
        new("raad_shell", 13, 2, 84, static (brush, time) => Shell(brush, time)),
        new("raad_vortex_in", 8, 2, 104, static (brush, time) => Vortex(brush, time / 3, Ease(time))),
        Effect.Loop("raad_vortex", 12, 2, 104, static (brush, time) => Vortex(brush, time, 1)),
        new("raad_vortex_out", 15, 2, 120, static (brush, time) => Crush(brush, time)),
        Effect.Still("raad_vortex_floor", 84, static brush => BrokenGround(brush)),
    ];

    private static IEnumerable<Effect> Shield(string name, float radius) =>
    [
        new(name + "_on", 7, 2, radius * 2.2f, (brush, time) => Aids.Shield(brush, radius * (.5f + .5f * Ease(time * 1.4f)), Light.Violet, Part(time, 0, .4f))),
        Effect.Loop(name, 8, 4, radius * 2.2f, (brush, time) => Aids.Shield(brush, radius, Light.Violet, .9f + .1f * Sin(time * Tau))),
        new(name + "_break", 9, 2, radius * 2.8f, (brush, time) => Aids.Broken(brush, time, radius, Light.Violet))
    ];

    /// <summary>A ring of white light runs over the ground. Green crosses rise where it has passed.</summary>
    private static void HealingWave(Brush brush, float time)
    {
        var radius = HealingRange * Ease(time * 1.15f);
        brush.Glow(0, -8, 46 * (1 - time), Light.White, .8f * (1 - time));
        brush.Ring(0, 0, radius, 9 * (1 - time), Light.Ice);
        brush.Ring(0, 0, radius * .8f, 4 * (1 - time), Light.Green, 1 - time);
        for (var i = 0; i < 14; i++)
        {
            float angle = i * 2.4f, far = HealingRange * (.25f + .65f * Chance(i, 3)), born = far / HealingRange * .55f;
            var life = Part(time, born, born + .45f);
            if (life is <= 0 or >= 1) continue;
            var place = Brush.Polar(0, 0, far, angle);
            Cross(brush, place.X, place.Y * Brush.Slant - 26 * life, 6.5f * Min(1, Swell(life) * 1.6f));
        }
    }

    private static void Cross(Brush brush, float x, float y, float size)
    {
        if (size < 1) return;
        brush.Glow(x, y, size * 2, Light.Green, .4f);
        brush.Beam(new SKPoint(x - size, y), new SKPoint(x + size, y), size * .75f, Light.Green);
        brush.Beam(new SKPoint(x, y - size), new SKPoint(x, y + size), size * .75f, Light.Green);
    }

    /// <summary>Splinters of light fly to the unit that calls them.</summary>
    private static void Gathering(Brush brush, float time)
    {
        brush.Ring(0, 0, 20 + 2 * Sin(time * Tau), 2, Light.Violet, .8f);
        brush.Glow(0, -18, 30, Light.Violet, .3f + .1f * Sin(time * Tau));
        for (var i = 0; i < 9; i++)
        {
            float come = Fraction(time + i * .37f), angle = i * 2.4f + come * .7f;
            var (from, to) = (Brush.Polar(0, -20, 42 * (1 - come) + 6, angle - .1f), Brush.Polar(0, -20, 34 * (1 - come) + 4, angle));
            brush.Streak(from, to, 3.4f * Swell(come), Light.Violet);
        }
    }

    /// <summary>A burning lump of stone with its tail to the left.</summary>
    private static void Ember(Brush brush, float time)
    {
        brush.Glow(0, 0, 22, Light.Fire, .7f);
        for (var i = 0; i < 4; i++)
            brush.At(-2, (i - 1.5f) * 3, () => brush.Flame(0, 0, 9, 16 + 5 * Sin(time * Tau + i * 2), 2 * Sin(time * Tau + i), Light.Fire), -90);
        brush.Solid(pencil => pencil.At(1, 0, time * 60, () => pencil.Stone(0, 0, 13, 12, Tones.Night)));
        brush.Beam(new SKPoint(-3, -2), new SKPoint(4, 2), 1.8f, Light.Fire);
    }

    private static void FireWave(Brush brush, float time)
    {
        var radius = FireRange * Ease(time * 4);
        brush.Flash(0, -8, time * 2.2f + .02f, 34, Light.Fire);
        brush.Glow(0, 0, radius + 10, Light.Fire, .55f * (1 - time));
        brush.Ring(0, 0, radius, 10 * (1 - time), Light.Fire);
        for (var i = 0; i < 26; i++)
        {
            var angle = i * Tau / 26 + .1f * Chance(i);
            var place = Brush.Polar(0, 0, radius * (.93f + .1f * Chance(i, 2)), angle);
            var height = (24 + 12 * Chance(i, 5)) * Swell(time * .8f + .2f);
            brush.Flame(place.X, place.Y * Brush.Slant + 2, 13 * (1 - time * .7f), height, Cos(angle) * 5, Light.Fire, 1 - time * .3f);
        }
        brush.Sparks(time, 12, 7, FireRange, 34, 3, Light.Amber);
    }

    private static void Flame(Brush brush, float time)
    {
        var burn = Min(1, time * 6) * (1 - Part(time, .55f, 1));
        brush.Glow(0, -6, 22, Light.Fire, .5f * burn);
        for (var i = 0; i < 3; i++)
            brush.Flame((i - 1) * 5.5f, i % 2 * 2, 12 * burn, (18 + i % 2 * 8 + 4 * Sin(time * 26 + i * 2)) * burn, Sin(time * 20 + i) * 3, Light.Fire);
        if (time > .6f) brush.Cloud([new(-2, -10 - 18 * time, 4 * Swell(time)), new(4, -15 - 20 * time, 3 * Swell(time))], ash, .55f * (1 - time));
    }

    /// <summary>Stones in a ring around a giant's shoulders: either those in front of him or those behind.</summary>
    private static void Stones(Brush brush, float time, int side)
    {
        const int stones = 6;
        for (var i = 0; i < stones; i++)
        {
            var angle = (time / stones + i / (float)stones) * Tau; // each ends where the next one began
            if (Sin(angle) * side <= 0) continue;
            float x = Cos(angle) * 37, y = Sin(angle) * 11 - 45 + 2 * Sin(angle * 3), size = 8.5f + 1.5f * Sin(angle);
            brush.Glow(x, y, 11, Light.Violet, .4f);
            var tone = side > 0 ? Tones.Slate : Tones.Slate.Far;
            brush.Solid(pencil => pencil.At(x, y, 15 * Cos(angle * 2), () => pencil.Stone(0, 0, size * 1.3f, size * 1.15f, tone)));
            brush.Beam(new SKPoint(x - 2.6f, y - 1), new SKPoint(x + 2, y + 1.4f), 1.4f, Light.Violet, .9f);
        }
    }

    /// <summary>The ground glows in its cracks before it breaks open.</summary>
    private static void Tremor(Brush brush, float time)
    {
        brush.Glow(0, 0, 30, Light.Violet, .6f * time);
        Cracks(brush, 30 * Ease(time * 1.3f), 3 * (.5f + time * .5f), 6, Light.Violet);
        for (var i = 0; i < 5; i++)
            brush.Dot((Chance(i) - .5f) * 40, -Abs(Sin(time * 9 + i)) * 6, 1.8f, ash.Base);
    }

    private static void Spikes(Brush brush, float time)
    {
        float up = Ease(time * 4) * (1 - Part(time, .55f, .95f));
        brush.Ring(0, 0, 34 * Ease(time * 1.5f), 5 * (1 - time), Light.Violet);
        brush.Glow(0, -6, 34, Light.Violet, .6f * (1 - time));
        if (up > .05f)
            foreach (var i in (ReadOnlySpan<int>)[4, 2, 0, 1, 3])
            {
                float x = (i - 2) * 10, lean = (i - 2) * 6, y = i % 2 == 0 ? -1 : 4, height = (36 - Abs(i - 2) * 7) * up;
                brush.Solid(pencil => pencil.Hard(i % 2 == 0 ? Tones.Slate : Tones.Night, x - 6, y, x + lean, y - height, x + 6, y, x, y + 3));
                brush.Beam(new SKPoint(x, y - 2), new SKPoint(x + lean * .6f, y - height * .6f), 1.5f, Light.Violet);
            }
        brush.Debris(time, 8, 5, 40, 30, 5, Tones.Slate);
    }

    /// <summary>Stones burst off someone, or close around him. Through the dust, both look alike.</summary>
    private static void Shell(Brush brush, float time)
    {
        brush.Flash(0, -28, time * 1.7f + .02f, 30, Light.Violet);
        brush.Ring(0, 0, 52 * Ease(time), 6 * (1 - time), Light.Violet);
        brush.Cloud(Enumerable.Range(0, 14).Select(i =>
        {
            var place = Brush.Polar(0, 0, 26 + 14 * Chance(i, 6) + 22 * Ease(time), i * Tau / 14 + .3f * Chance(i));
            return new Brush.Puff(place.X, place.Y * Brush.Slant - 6 * time, (8 + 10 * Chance(i, 4)) * Swell(.15f + time * .85f));
        }), ash, .7f * (1 - time));
        brush.Debris(time, 12, 9, 70, 56, 7, Tones.Slate, Brush.Piece.Rock, Light.Violet);
    }

    /// <summary>Arms of light that turn inward, with stones riding on them.</summary>
    private static void Vortex(Brush brush, float time, float open)
    {
        const int arms = 4;
        brush.Glow(0, 0, VortexRange * open, Light.Violet, .45f);
        brush.Among(0, 0, 0, open, Brush.Slant * open, () =>
        {
            for (var i = 0; i < arms; i++)
                brush.Glint(Arm(VortexRange, (time / arms + i / (float)arms) * Tau), 9, Light.Violet);
            using var heart = Colour.Fill(0x1a1028, .95f);
            brush.Canvas.DrawCircle(0, 0, 13, heart);
            brush.Ring(0, 0, 14, 3, Light.Violet, 1, 1);
        });
        for (var i = 0; i < 12; i++)
        {
            float come = Fraction(time + i * .29f), far = VortexRange * (1 - come) * open;
            var place = Brush.Polar(0, 0, far, i * 2.4f - come * 3.4f);
            var size = 4.6f * Min(1, Swell(come) * 2);
            brush.At(place.X, place.Y * Brush.Slant - 12 * Swell(come), () => brush.Piled(Brush.Piece.Rock, size, i, come * 300, Tones.Slate));
        }
    }

    private static SKPath Arm(float radius, float from)
    {
        const int points = 14;
        Span<float> places = stackalloc float[points * 2];
        for (var i = 0; i < points; i++)
        {
            var part = i / (points - 1f);
            var place = Brush.Polar(0, 0, 14 + (radius - 14) * part * part, from - 2.6f * (1 - part));
            (places[i * 2], places[i * 2 + 1]) = (place.X, place.Y);
        }
        return Shapes.Open(true, places);
    }

    /// <summary>It collapses, and everything in it is crushed.</summary>
    private static void Crush(Brush brush, float time)
    {
        if (time < .2f)
        {
            Vortex(brush, time * 2, 1 - time * 3.2f);
            return;
        }
        var after = Part(time, .2f, 1);
        brush.Flash(0, -10, after * 1.5f + .02f, 52, Light.Violet);
        brush.Ring(0, 0, 96 * Ease(after), 13 * (1 - after), Light.Violet);
        brush.Ring(0, 0, 60 * Ease(after), 6 * (1 - after), Light.White, 1 - after);
        brush.Debris(after, 16, 3, 92, 74, 8, Tones.Slate, Brush.Piece.Rock, Light.Violet);
    }

    private static void BrokenGround(Brush brush)
    {
        brush.Among(0, 0, 0, 1, Brush.Slant, () =>
        {
            using var shader = SKShader.CreateRadialGradient(new SKPoint(0, 0), VortexRange,
                [Colour.Of(0x1c1630, .8f), Colour.Of(0x1c1630, .45f), Colour.Of(0x1c1630, 0)], [0, .6f, 1], SKShaderTileMode.Clamp);
            using var dark = new SKPaint { IsAntialias = true, Shader = shader };
            brush.Canvas.DrawCircle(0, 0, VortexRange, dark);
        });
        Cracks(brush, VortexRange * .95f, 2.4f, 7, null);
    }

    private static void Cracks(Brush brush, float radius, float width, int count, Light? light)
    {
        for (var i = 0; i < count; i++)
        {
            float angle = i * Tau / count + .4f * Chance(i, 8), far = radius * (.65f + .35f * Chance(i, 4));
            var (middle, end) = (Brush.Polar(0, 0, far * .5f, angle + .22f * (Chance(i, 6) - .5f) * 4), Brush.Polar(0, 0, far, angle));
            SKPath Line() => Shapes.Open(false, 0, 0, middle.X, middle.Y * Brush.Slant, end.X, end.Y * Brush.Slant);
            using (var path = Line())
            using (var ink = Colour.Line(Colour.Ink, width, .8f))
                brush.Canvas.DrawPath(path, ink);
            if (light is { } glow) brush.Glint(Line(), width * .5f, glow);
        }
    }
}
