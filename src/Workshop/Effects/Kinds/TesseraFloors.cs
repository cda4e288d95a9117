/*
 * Builds still pictures: three strips in different directions, and the floor and glow of a
 * sanctuary. Strip runs once per direction and yields two effects, the plate and its light. Both
 * get their points from the same local functions, which keeps the light exactly on the grooves and
 * arrows of the plate. Mandala works alone and flattens its own points.
 */
using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>The floors of the machines' planet: the strips that push units along, and the light of a sanctuary.</summary>
internal static class TesseraFloors
{
    /// <summary>
    /// Measured before the direction is applied. The vectors shorten it: the strip of kind 2
    /// reaches 104 * .62, about 64, up and down.
    /// </summary>
    private const float Long = 104, Wide = 30; // half of a strip
    private static readonly Tone strip = new(0x53668a, 0x56698e, 0x4c5e80);

    public static IReadOnlyList<Effect> Lines { get; } =
    [
        .. Strip(1, new SKPoint(1, 0), new SKPoint(0, .62f)),
        .. Strip(2, new SKPoint(0, -.62f), new SKPoint(1, 0)),
        .. Strip(3, new SKPoint(.74f, -.46f), new SKPoint(.74f, .46f))
    ];

    public static IReadOnlyList<Effect> Sanctuary { get; } =
    [
        Effect.Still("stage_13_vestral_floor", 170, Mandala),
        Effect.Still("stage_13_vestral_glow", 100, static brush => brush.Glow(0, 0, 96, Light.Cyan, .5f))
    ];

    /// <summary>Horizontal, vertical or diagonal: the plates, and the light that comes on while someone is pushed. Scenes mirror them.</summary>
    private static IEnumerable<Effect> Strip(int kind, SKPoint along, SKPoint aside)
    {
        // The drawing code keeps this call's along and aside, so each strip draws in its own
        // direction whenever it is run later.
        yield return Effect.Still($"peripherals_speedline_back_{kind}", 120, brush =>
        {
            brush.Solid(pencil =>
            {
                pencil.Part(Quad(-Long, Long, Wide), strip, () =>
                {
                    foreach (var side in (ReadOnlySpan<float>)[-.78f, .78f])
                    {
                        // The grooves lie at .78 of the half width, 23.4 from the middle line. The
                        // beams of the light use the same share.
                        SKPoint from = At(-Long, Wide * side), to = At(Long, Wide * side);
                        pencil.Mark(0x8ea4c8, 2, from.X, from.Y, to.X, to.Y);
                    }
                });
                // Five arrows, 38 apart, reach from -90 to 88 and so stay inside the plate. The
                // loop in the light effect repeats these numbers and must change with them.
                for (var arrow = -2; arrow < 3; arrow++) pencil.Inlay(Arrow(arrow * 38), new Tone(0x2b3650, 0x2b3650, 0x2b3650));
            });
        });
        yield return Effect.Still($"peripherals_speedline_light_{kind}", 130, brush =>
        {
            foreach (var side in (ReadOnlySpan<float>)[-.78f, .78f]) brush.Beam(At(-Long + 6, Wide * side), At(Long - 6, Wide * side), 2.6f, Light.Cyan);
            for (var arrow = -2; arrow < 3; arrow++)
            {
                using var shape = Arrow(arrow * 38);
                using SKPaint fill = Colour.Fill(Light.Cyan.Colour, .9f);
                brush.Canvas.DrawPath(shape, fill);
                // Glint gets a path of its own, because shape is disposed at the end of this pass.
                brush.Glint(Arrow(arrow * 38), 1.6f, Light.Cyan);
            }
        });

        // Turns strip coordinates, far along it and side across it, into a point of the picture.
        // For kind 3, At(104, 30) is 76.96 + 22.2 = 99.16 and -47.84 + 13.8 = -34.04.
        SKPoint At(float far, float side) => new(along.X * far + aside.X * side, along.Y * far + aside.Y * side);

        SKPath Quad(float from, float to, float half)
        {
            // The corners go around the plate in order, as any other order would make the outline
            // cross itself.
            SKPoint a = At(from, -half), b = At(to, -half), c = At(to, half), d = At(from, half);
            return Shapes.Rounded(6, a.X, a.Y, b.X, b.Y, c.X, c.Y, d.X, d.Y);
        }

        SKPath Arrow(float middle)
        {
            const float wing = 15;
            // An outline that points along the strip, with its tip 12 ahead of middle and a notch
            // at the back that reaches middle itself.
            SKPoint a = At(middle - 14, -wing), b = At(middle - 2, -wing), c = At(middle + 12, 0), d = At(middle - 2, wing),
                e = At(middle - 14, wing), f = At(middle, 0);
            return Shapes.Hard(a.X, a.Y, b.X, b.Y, c.X, c.Y, d.X, d.Y, e.X, e.Y, f.X, f.Y);
        }
    }

    private static void Mandala(Brush brush)
    {
        brush.Among(0, 0, 0, 1, Brush.Slant, () => brush.Glow(0, 0, 160, Light.Cyan, .35f));
        foreach (var (radius, width) in (ReadOnlySpan<(float, float)>)[(150, 3.4f), (118, 2), (64, 3)]) brush.Ring(0, 0, radius, width, Light.Cyan, .9f);
        for (var leaf = 0; leaf < 12; leaf++)
        {
            float angle = leaf * Tau / 12;
            // A leaf spans the gap between the rings of 64 and 118, so these radii must follow the
            // ones above. It bulges by .2 radians to each side, less than half the step of about
            // .52, so neighbours don't touch.
            SKPoint root = Flat(64, angle), tip = Flat(118, angle), left = Flat(94, angle - .2f), right = Flat(94, angle + .2f);
            brush.Glint(Shapes.Open(true, root.X, root.Y, left.X, left.Y, tip.X, tip.Y), 2, Light.Cyan, .85f);
            brush.Glint(Shapes.Open(true, root.X, root.Y, right.X, right.Y, tip.X, tip.Y), 2, Light.Cyan, .85f);
            // Half a step further puts the bead between two leaves, and 134 is midway between the
            // rings of 118 and 150.
            var bead = Flat(134, angle + PI / 12);
            brush.Glow(bead.X, bead.Y, 10, Light.Cyan, .9f);
        }

        static SKPoint Flat(float radius, float angle) => new(Cos(angle) * radius, Sin(angle) * radius * Brush.Slant);
    }
}
