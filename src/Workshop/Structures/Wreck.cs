using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Effects;
using Quellmarch.Workshop.Effects.Kinds;
using SkiaSharp;
using static System.MathF;

namespace Quellmarch.Workshop.Structures;

/// <summary>The end of every structure: it explodes and collapses, and a heap of its own material stays.</summary>
internal static class Wreck
{
    private static readonly Tone smokeTone = new(0x5d5868, 0x8d8797, 0x3d3947);
    private static readonly Tone slime = new(0x5c6a44, 0x8a9a62, 0x3c482e);

    public static void Draw(SKCanvas canvas, Structure structure, Moment moment)
    {
        var scale = Structure.Unit * structure.Size;
        float fall = moment.Fall, foot = structure.Foot;
        var heap = Math.Clamp((fall - .3f) / .35f, 0, 1);

        using (var scorch = Colour.Fill(0x14101a, .42f * heap))
            canvas.DrawOval(0, foot * .04f * scale, foot * 1.12f * scale, foot * .52f * scale, scorch);
        if (fall < .72f)
            Sink(canvas, structure, moment, scale);
        if (heap > 0)
            Pencil.Draw(canvas, pencil => (structure.Ruin ?? ((p, size) => Heap(p, structure, size)))(pencil, heap), scale, 0);
        if (fall < 1)
            Blasts(canvas, structure, scale, fall);
    }

    private static void Sink(SKCanvas canvas, Structure structure, Moment moment, float scale)
    {
        var gone = Max(0, (moment.Fall - .25f) / .47f);
        canvas.Save();
        using (var ground = Above(structure.Reach * scale, structure.Foot * scale * Max(0, 1 - gone * 3)))
            canvas.ClipPath(ground, antialias: true);
        canvas.Translate(Sin(moment.Fall * 60) * 1.5f, gone * gone * structure.Height * scale);
        canvas.RotateDegrees(gone * 9);
        structure.Whole(canvas, moment with { Fall = 0 }, Max(0, 1 - moment.Fall * 4));
        canvas.Restore();
    }

    /// <summary>Everything above the ground, and the round base while it still exists. Whatever sinks lower disappears.</summary>
    private static SKPath Above(float reach, float foot)
    {
        using var builder = new SKPathBuilder { FillType = SKPathFillType.Winding };
        builder.AddRect(new SKRect(-reach, -reach, reach, 0));
        builder.AddOval(new SKRect(-foot * 1.25f, -foot * .64f, foot * 1.25f, foot * .64f));
        return builder.Detach();
    }

    private static void Heap(Pencil pencil, Structure structure, float size)
    {
        var rough = new Rough(structure.Name.Length * 7 + (int)structure.Foot);
        var foot = structure.Foot * (.6f + .4f * size);
        ReadOnlySpan<float> places =
            [-.45f, -.22f, .1f, -.26f, .5f, -.16f, -.72f, .02f, .74f, .06f, -.2f, .02f, .26f, .08f, -.5f, .24f, .02f, .28f, .48f, .26f];
        for (var i = 0; i < places.Length; i += 2)
        {
            float x = places[i] * foot, y = places[i + 1] * foot, width = foot * rough.Between(.4f, .62f), high = width * rough.Between(.5f, .9f) * size;
            var tone = rough.Pick(3) switch { 0 => structure.Rubble, 1 => structure.Alive
                ? structure.Rubble.Far : Tones.Steel, _ => structure.Alive ? structure.Rubble : Tones.Iron };
            if (structure.Alive)
                pencil.Part(rough.Blob(x, y - high * .4f, width * .5f, high * .55f, 8, .16f), tone);
            else if (i % 6 == 4)
                pencil.Limb(new SKPoint(x - width * .2f, y), new SKPoint(x + width * rough.Between(-.3f, .5f), y - high * 1.25f), foot * .08f, tone);
            else
                pencil.At(x, y, rough.Between(-16, 16),
                    () => pencil.Hard(tone, -width * .5f, 4, -width * .42f, -high * .7f, -width * .05f, -high, width * .36f, -high * .62f, width * .5f, 4));
        }
    }

    /// <summary>The same as all our explosions, one after the other: star, fireball, dark smoke.</summary>
    private static void Blasts(SKCanvas canvas, Structure structure, float scale, float fall)
    {
        const float lasts = .48f;
        ReadOnlySpan<(float X, float Up, float Start, float Size)> blasts =
            [(.34f, .16f, .06f, .4f), (-.5f, .24f, .2f, .46f), (.42f, .5f, .36f, .34f), (0, .3f, .5f, .6f)];
        var brush = new Brush(canvas);
        var (light, smoke, pieces) = structure.Alive ? (Light.Green, slime, structure.Rubble) : (Light.Fire, smokeTone, Tones.Iron);
        for (var i = 0; i < blasts.Length; i++)
        {
            var (x, up, start, size) = blasts[i];
            var age = (fall - start) / lasts;
            if (age is < 0 or >= 1)
                continue;
            var seed = i + 3;
            brush.At(x * structure.Foot * scale, -up * structure.Height * scale, () =>
                Explosions.Burst(brush, age, size * structure.Foot * scale, light, smoke, pieces, seed, grounded: false));
        }
    }
}
