using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects;

/// <summary>Things that are thrown, blown and spilled.</summary>
public sealed partial class Brush
{
    /// <summary>One ball of a cloud.</summary>
    public readonly record struct Puff(float X, float Y, float Radius);

    public enum Piece
    {
        Rock,
        Plate,
        Splinter
    }

    /// <summary>Balls with one common outline.</summary>
    public void Cloud(IEnumerable<Puff> puffs, Tone tone, float alpha = 1)
    {
        var seen = puffs.Where(static puff => puff.Radius > .7f).ToArray();
        if (seen.Length == 0)
            return;
        Faded(alpha, () =>
        {
            Balls(0, 1, Colour.Ink, Pencil.InkWidth / 2);
            Balls(0, 1, tone.Dark, 0);
            Balls(.13f, .82f, tone.Base, 0);
            Balls(.34f, .4f, tone.Light, 0);
        });

        void Balls(float aside, float size, uint colour, float more)
        {
            using var fill = Colour.Fill(colour);
            foreach (var puff in seen)
                Canvas.DrawCircle(puff.X - puff.Radius * aside * .8f, puff.Y - puff.Radius * aside, puff.Radius * size + more, fill);
        }
    }

    /// <summary>A low cloud that swirls without moving away.</summary>
    public void Vapour(float time, float radius, int balls, Tone tone, float alpha) => Cloud(Enumerable.Range(0, balls).Select(i =>
    {
        float angle = i * 2.4f, far = radius * .8f * Sqrt((i + .3f) / balls), stir = time * Tau + i * 2;
        return new Puff(Cos(angle) * far + Sin(stir) * 2, Sin(angle) * far * Slant - radius * .2f + Cos(stir) * 1.5f,
            radius * (.36f - .14f * far / radius) + Sin(stir + 1));
    }), tone, alpha);

    /// <summary>Pieces that fly, fall and vanish. If they have light in their <paramref name="crack"/>, they are living stone.</summary>
    public void Debris(float time, int count, int seed, float reach, float height, float size, Tone tone, Piece kind = Piece.Rock, Light? crack = null)
    {
        for (var i = 0; i < count; i++)
        {
            var place = Thrown(i, seed, time, reach, height);
            var radius = size * (.65f + .5f * Chance(i, seed + 5)) * (1 - Part(time, .8f, 1));
            if (radius < .8f)
                continue;
            var turn = (i + time * 9 * (Chance(i, 2) - .5f)) * 180 / PI;
            var piece = i;
            Solid(pencil => pencil.At(place.X, place.Y, turn, () => pencil.Part(Shape(kind, radius, piece), tone)));
            if (crack is { } light)
                At(place.X, place.Y,
                    () => Beam(new SKPoint(-radius * .5f, -radius * .2f), new SKPoint(radius * .3f, radius * .25f), radius * .22f, light), turn);
        }
    }

    /// <summary>A liquid that flies and falls. Its speed stretches the drops, so that they cover little.</summary>
    public void Spray(float time, int count, int seed, float reach, float height, float width, Tone tone)
    {
        foreach (var (colour, more) in (ReadOnlySpan<(uint, float)>)[(tone.Dark, .9f), (tone.Base, 0)])
            for (var i = 0; i < count; i++)
            {
                var radius = width / 2 * (.55f + .6f * Chance(i, seed + 6)) * (1 - Part(time, .6f, 1));
                if (radius > .4f)
                    Drop(Thrown(i, seed, Max(0, time - .1f), reach, height), Thrown(i, seed, time, reach, height), radius + more, colour);
            }
    }

    /// <summary>A drop stretched by its speed.</summary>
    public void Drop(SKPoint tail, SKPoint head, float radius, uint colour)
    {
        var way = head - tail;
        var half = radius / Max(.1f, way.Length);
        using var shape = Shapes.Hard(tail.X, tail.Y, head.X - way.Y * half, head.Y + way.X * half, head.X + way.Y * half, head.Y - way.X * half);
        Fill(shape, colour, 1);
        Dot(head.X, head.Y, radius, colour);
    }

    /// <summary>
    /// Matter that an impact drives out of the ground, with one common outline: jets that shoot up, lean outward and sink back.
    /// Soil tapers off, liquid ends in drops.
    /// </summary>
    public void Fountain(float time, float radius, float height, Tone tone, int seed, bool liquid = false, float alpha = 1)
    {
        const int jets = 7;
        float risen = Ease(time * 3 + .15f) * (1 - Part(time, .3f, 1)), open = .35f + .65f * Ease(time * 1.8f);
        if (risen > .03f)
            Faded(alpha, () =>
            {
                Jets(0, 1, Pencil.InkWidth / 2, Colour.Ink);
                Jets(0, 1, 0, tone.Dark);
                Jets(.22f, .62f, 0, tone.Base);
                Jets(.42f, .2f, 0, tone.Light);
            });

        void Jets(float aside, float size, float more, uint colour)
        {
            using var fill = Colour.Fill(colour);
            for (var i = 0; i < jets; i++)
            {
                float way = (i - jets / 2) / (jets / 2f) + .2f * (Chance(i, seed) - .5f), foot = way * radius * .5f, lean = way * radius * open * .8f;
                float tall = height * risen * (1 - .5f * way * way) * (.5f + .65f * Chance(i, seed + 1)), wide = radius * (liquid ? .17f : .27f);
                var tip = liquid ? radius * .09f : radius * .03f;
                using var jet = Jet(foot - wide * aside, lean, tall, wide * size + more, tip * size + more);
                Canvas.DrawPath(jet, fill);
                if (liquid)
                    Canvas.DrawCircle(foot + lean - tip * aside, -tall, tip * 1.5f * size + more, fill);
            }
        }
    }

    /// <summary>Bends outward on its way up, from a wide base to a narrow tip.</summary>
    private static SKPath Jet(float foot, float lean, float tall, float wide, float tip)
    {
        const int steps = 6;
        Span<float> rim = stackalloc float[(steps + 1) * 4];
        for (var i = 0; i <= steps; i++)
        {
            float along = i / (float)steps, half = tip + (wide - tip) * (1 - along) * (1 - along * .4f);
            float x = foot + lean * along * along, y = -tall * along * (1.35f - .35f * along);
            (rim[i * 2], rim[i * 2 + 1]) = (x - half, y);
            (rim[^(i * 2 + 2)], rim[^(i * 2 + 1)]) = (x + half, y);
        }
        return Shapes.Soft(rim);
    }

    public void Sparks(float time, int count, int seed, float reach, float height, float width, Light light)
    {
        for (var i = 0; i < count; i++)
            Streak(Thrown(i, seed, Max(0, time - .13f), reach, height), Thrown(i, seed, time, reach, height), width * (1 - time * time), light);
    }

    /// <summary>One piece at rest.</summary>
    public void Piled(Piece kind, float radius, int index, float turn, Tone tone) =>
        Solid(pencil => pencil.At(0, 0, turn, () => pencil.Part(Shape(kind, radius, index), tone)));

    private static SKPath Shape(Piece kind, float radius, int index)
    {
        switch (kind)
        {
            case Piece.Plate:
                return Shapes.Hard(-radius, -radius * .6f, radius * .7f, -radius * .7f, radius, radius * .5f, -radius * .8f, radius * .7f);
            case Piece.Splinter:
                return Shapes.Hard(-radius, radius * .6f, 0, -radius * 1.2f, radius * .8f, radius * .5f);
            default:
                Span<float> corners = stackalloc float[10];
                for (var i = 0; i < 5; i++)
                {
                    var corner = Polar(0, 0, radius * (.7f + .45f * Chance(i, index)), i * Tau / 5);
                    (corners[i * 2], corners[i * 2 + 1]) = (corner.X, corner.Y);
                }
                return Shapes.Hard(corners);
        }
    }
}
