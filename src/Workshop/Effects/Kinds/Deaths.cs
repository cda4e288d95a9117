using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>The remains of a body, shown for a moment, by faction and size, and single pieces for fountains of debris.</summary>
internal static class Deaths
{
    private static readonly Tone blood = new(0xa8323a, 0xe86a62, 0x6a1c2a);

    public static IReadOnlyList<Effect> Army { get; } =
    [
        new("army_blood", 7, 2, 32, static (brush, time) => Drops(brush, time, 14, blood)),
        new("army_machine_death", 11, 2, 74, static (brush, time) => Machine(brush, time, 30, Tones.Blue, Tones.Steel, Light.Amber)),
        .. Pieces("debris_metal", Tones.Steel, Brush.Piece.Plate),
        .. Pieces("debris_blue", Tones.Blue, Brush.Piece.Plate),
        .. Pieces("debris_rock", Tones.Basalt, Brush.Piece.Rock),
        .. Pieces("army_tower_particles", Tones.Iron, Brush.Piece.Plate, 10, "D2"),
    ];

    public static IReadOnlyList<Effect> Enemies { get; } =
    [
        new("fellwright_blood", 7, 2, 36, static (brush, time) => Drops(brush, time, 16, Elements.Slime)),
        .. Sizes("fellwright_death", static (brush, time, size) => Insect(brush, time, size)),
        Sized("peripheral_death_small", 15, static (brush, time, size) => Machine(brush, time, size, Tones.Shell, Tones.Teal, Light.Amber)),
        Sized("peripheral_death_big", 36, static (brush, time, size) => Machine(brush, time, size, Tones.Shell, Tones.Teal, Light.Amber)),
        Sized("raad_death_medium", 23, static (brush, time, size) => Stone(brush, time, size)),
        Sized("raad_death_big", 36, static (brush, time, size) => Stone(brush, time, size)),
        new("native_blood", 7, 2, 32, static (brush, time) => Drops(brush, time, 14, new Tone(0xc2502e, 0xf0946a, 0x7c2c1c))),
        .. Pieces("debris_fellwright", Tones.Purple, Brush.Piece.Splinter),
        .. Pieces("debris_peripheral", Tones.Shell, Brush.Piece.Plate),
        .. Pieces("debris_raad", Tones.Night, Brush.Piece.Rock),
    ];

    private static Effect[] Sizes(string name, Action<Brush, float, float> draw) =>
        [Sized(name + "_small", 15, draw), Sized(name + "_medium", 23, draw), Sized(name + "_big", 36, draw)];

    private static Effect Sized(string name, float radius, Action<Brush, float, float> draw) =>
        new(name, 11, 2, radius * 2.6f + 8, (brush, time) => draw(brush, time, radius));

    /// <summary>Sprites "name_0001" and so on, each a different piece.</summary>
    private static IEnumerable<Effect> Pieces(string name, Tone tone, Brush.Piece kind, int count = 4, string digits = "D4") =>
        Enumerable.Range(1, count).Select(i => Effect.Still($"{name}_{i.ToString(digits)}", 16,
            brush => brush.Piled(kind, 4.5f + i % 4 * 1.2f, i, i * 47, tone)));

    /// <summary>Already apart when they first appear, so that they never hide the wound.</summary>
    private static void Drops(Brush brush, float time, float radius, Tone tone) =>
        brush.Spray(.16f + .84f * time, 7, 3, radius * 1.9f, radius * .9f, radius * .19f, tone);

    private static void Insect(Brush brush, float time, float radius)
    {
        var tone = Elements.Slime;
        float left = 1 - Part(time, .65f, 1), wide = Ease(time * 2);
        brush.Glow(0, -radius * .3f, radius * 1.3f, Light.Green, .7f * (1 - Part(time, 0, .6f)));
        using (SKPaint dark = Colour.Fill(tone.Dark, .8f * left), body = Colour.Fill(tone.Base, .8f * left))
        {
            brush.Canvas.DrawOval(0, 0, radius * .9f * wide, radius * .34f * wide, dark);
            brush.Canvas.DrawOval(-radius * .1f, 0, radius * .6f * wide, radius * .2f * wide, body);
        }
        if (time < .6f)
            brush.Fountain(time * 1.5f, radius * .9f, radius * 1.1f, tone, 4, liquid: true, .9f * (1 - Part(time, .3f, .6f)));
        brush.Spray(time, 12, 3, radius * 2, radius * 1.1f, radius * .2f, tone);
        brush.Debris(time, 6, 8, radius * 1.9f, radius * 1.4f, radius * .14f, Tones.Purple, Brush.Piece.Plate);
        if (time < .06f)
            brush.Star(0, -radius * .3f, radius * .9f, 8, Light.Green);
    }

    private static void Machine(Brush brush, float time, float radius, Tone shell, Tone trim, Light light)
    {
        brush.Glow(0, -radius * .3f, radius * 1.6f, light, 1 - time * 1.4f);
        brush.Ring(0, 0, radius * 1.5f * Ease(time * 1.6f), radius * .14f * (1 - Part(time, .05f, .5f)), light);
        brush.Cloud([new(-radius * .2f, -radius * (.4f + time), radius * .3f * Swell(.1f + time * .9f)),
            new(radius * .2f, -radius * (.6f + time), radius * .36f * Swell(.1f + time * .9f))],
            new Tone(0x5d5868, 0x8d8797, 0x3d3947), .8f * (1 - Part(time, .5f, 1)));
        brush.Debris(time, 5, 2, radius * 1.8f, radius * 1.5f, radius * .2f, shell, Brush.Piece.Plate);
        brush.Debris(time, 4, 5, radius * 1.6f, radius * 1.2f, radius * .16f, trim, Brush.Piece.Plate);
        brush.Sparks(time, 12, 4, radius * 2, radius * 1.4f, radius * .17f, light);
        if (time < .6f)
            brush.Bolt(new SKPoint(-radius * .55f, 2), new SKPoint(radius * .55f, -radius * .5f), 2, 8, (int)(time * 8), Light.Cyan);
        if (time < .12f)
            brush.Star(0, -radius * .4f, radius * 1.2f, 8, light);
    }

    private static void Stone(Brush brush, float time, float radius)
    {
        brush.Glow(0, -radius * .35f, radius * 1.4f, Light.Violet, .9f - time * 1.3f);
        brush.Debris(time, 8, 6, radius * 1.5f, radius * 1.5f, radius * .3f, Tones.Night, Brush.Piece.Rock, Light.Violet);
        brush.Sparks(time, 6, 2, radius * 1.4f, radius, radius * .12f, Light.Violet);
    }
}
