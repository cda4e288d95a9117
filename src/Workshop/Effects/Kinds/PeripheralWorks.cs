using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>Parts of the machines' buildings: bridges, the light around a factory, and how they rebuild it.</summary>
internal static class PeripheralWorks
{
    private const float Thickness = 8;
    // Evenly lit, so that the plates become one deck.
    private static readonly Tone deck = new(0xa9b4c6, 0xa9b4c6, 0x8d99ae), head = new(0x2f9c9e, 0x2f9c9e, 0x27858a);

    public static IReadOnlyList<Effect> All { get; } =
    [
        .. Bridge("vertical", new SKPoint(0, -10), new SKPoint(56, 0)),
        .. Heads("down", new SKPoint(0, 10), new SKPoint(56, 0)),
        .. Bridge("horizontal", new SKPoint(12, 0), new SKPoint(0, 42)),
        .. Bridge("diagonal", new SKPoint(7.5f, -7.5f), new SKPoint(45, 25.3f)),

        Effect.Still("peripherals_floor_light", 130, FloorLight),
        Effect.Still("peripheral_spawner_ruins_glow", 90, RuinsGlow),
        Effect.Loop("peripherals_repair_light", 8, 3, 90, Repair),
        new("peripherals_rebuild_burst", 12, 2, 150, Rebuild),
    ];

    /// <summary>Seen from above: half a plate along the bridge, and half its width.</summary>
    private static IEnumerable<Effect> Bridge(string name, SKPoint along, SKPoint aside) =>
        Heads(name, along, aside).Append(Effect.Still($"peripherals_bridge_{name}_step", 80, brush => Step(brush, along, aside)));

    private static IEnumerable<Effect> Heads(string name, SKPoint along, SKPoint aside)
    {
        yield return Effect.Still($"peripherals_bridge_{name}_start", 90, brush => Plate(brush, along, aside, -1.6f, .4f, 1.1f, head, lamps: true));
        yield return Effect.Still($"peripherals_bridge_{name}_end", 90, brush => Plate(brush, along, aside, .9f, 2.1f, 1.06f, head, lamps: true));
    }

    private static void Step(Brush brush, SKPoint along, SKPoint aside)
    {
        Plate(brush, along, aside, -1.1f, 1.1f, 1, deck, lamps: false);
        foreach (var side in (ReadOnlySpan<float>)[-.88f, .88f])
            brush.Beam(At(along, aside, -.6f, side), At(along, aside, .6f, side), 2.4f, Light.Cyan, .9f);
    }

    private static void Plate(Brush brush, SKPoint along, SKPoint aside, float from, float to, float width, Tone tone, bool lamps)
    {
        SKPoint a = At(along, aside, from, -width), b = At(along, aside, to, -width), c = At(along, aside, to, width), d = At(along, aside, from, width);
        brush.Solid(pencil =>
        {
            pencil.Hard(Tones.Iron, a.X, a.Y + Thickness, b.X, b.Y + Thickness, c.X, c.Y + Thickness, d.X, d.Y + Thickness);
            pencil.Hard(tone, a.X, a.Y, b.X, b.Y, c.X, c.Y, d.X, d.Y);
            if (lamps)
                foreach (var side in (ReadOnlySpan<float>)[-width * .9f, width * .9f])
                {
                    var lamp = At(along, aside, (from + to) / 2, side);
                    pencil.Lamp(lamp.X, lamp.Y - 2, 4, Tones.Cyan);
                }
            else
                foreach (var part in (ReadOnlySpan<float>)[-.5f, 0, .5f])
                {
                    SKPoint seam = At(along, aside, -.7f, part), end = At(along, aside, .7f, part);
                    pencil.Mark(tone.Dark, 1.6f, seam.X, seam.Y, end.X, end.Y);
                }
        });
    }

    private static SKPoint At(SKPoint along, SKPoint aside, float far, float side) =>
        new(along.X * far + aside.X * side, along.Y * far + aside.Y * side);

    /// <summary>Lines of light in the floor that lead away from the factory.</summary>
    private static void FloorLight(Brush brush)
    {
        brush.Among(0, 0, 0, 1, Brush.Slant, () => brush.Glow(0, 0, 124, Light.Cyan, .5f));
        brush.Ring(0, 0, 78, 3, Light.Cyan, .9f);
        brush.Ring(0, 0, 104, 1.8f, Light.Cyan, .7f);
        for (var i = 0; i < 12; i++)
        {
            SKPoint near = Brush.Polar(0, 0, 78, i * Tau / 12 + .13f), far = Brush.Polar(0, 0, i % 3 == 0 ? 122 : 104, i * Tau / 12 + .13f);
            brush.Beam(new SKPoint(near.X, near.Y * Brush.Slant), new SKPoint(far.X, far.Y * Brush.Slant), 2.6f, Light.Cyan, .9f);
        }
    }

    private static void RuinsGlow(Brush brush)
    {
        brush.Among(0, -6, 0, 1, .7f, () => brush.Glow(0, 0, 84, Light.Cyan, .9f));
        brush.Ring(0, 0, 66, 3, Light.Cyan);
        ReadOnlySpan<float> bolts = [-58, -4, -20, -26, -20, -26, 16, -8, 16, -8, 54, -20, -34, 10, 30, 8];
        for (var i = 0; i < bolts.Length; i += 4)
            brush.Bolt(new SKPoint(bolts[i], bolts[i + 1]), new SKPoint(bolts[i + 2], bolts[i + 3]), 2.6f, 9, i, Light.Cyan);
    }

    /// <summary>Rings run inward over the remains, and welding sparks fly.</summary>
    private static void Repair(Brush brush, float time)
    {
        brush.Among(0, -8, 0, 1, .7f, () => brush.Glow(0, 0, 66, Light.Cyan, .35f + .15f * Sin(time * Tau)));
        for (var i = 0; i < 2; i++)
        {
            var age = Fraction(time + i * .5f);
            brush.Ring(0, 0, 72 - 50 * age, 3.4f * Swell(age), Light.Cyan);
        }
        for (var i = 0; i < 3; i++)
        {
            var age = Fraction(time + i / 3f);
            brush.At(-34 + i * 33, -12 - 8 * (i % 2), () =>
            {
                brush.Flash(0, 0, .1f + age * .9f, 9, Light.White);
                brush.Sparks(age, 5, i * 7, 20, 24, 2.2f, Light.Amber);
            });
        }
    }

    /// <summary>Hides the moment in which the building reappears.</summary>
    private static void Rebuild(Brush brush, float time)
    {
        brush.Column(0, 120 * (1 - time * time), 140, Light.Cyan, 1 - time);
        brush.Among(0, -40, 0, 1, .9f, () => brush.Glow(0, 0, 130, Light.White, 1 - Part(time, .1f, .7f)));
        brush.Ring(0, 0, 60 + 80 * Ease(time), 9 * (1 - time), Light.Cyan);
        brush.Sparks(time, 16, 3, 100, 80, 3.4f, Light.Cyan);
    }
}
