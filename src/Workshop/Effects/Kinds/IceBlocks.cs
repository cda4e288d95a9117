/*
 * Draws blocks of ice, their bursting, and a sheet of ice on the ground. Block puts together
 * leaning copies of Slab, and its two clips are mirrored versions of one arrangement. Burst reuses
 * the tones Clear and Powder, so the pieces match the block that they come from. Floor is a single
 * still picture, drawn as a circle and flattened by FloorSlant.
 */
using Quellmarch.Workshop.Drawing;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>Ice that blocks a way, its remains, and ice that units slip on.</summary>
internal static class IceBlocks
{
    internal static readonly Tone Clear = new(0x9fdcf4, 0xeefcff, 0x4f98c6);
    internal static readonly Tone Powder = new(0xdfeaf6, 0xffffff, 0x9db6d2);

    /// <summary>
    /// FloorRadius is measured before the flattening: the sheet is about as wide as the radius
    /// says, but only .75 of that in depth.
    /// </summary>
    private const float FloorRadius = 100, FloorSlant = .75f; // as far as the ice slows units at a range of 100

    public static IReadOnlyList<Effect> All { get; } =
    [
        Effect.Still("borealis_ice_block_1", 64, static brush => brush.Solid(static pencil => Block(pencil, 1))),
        Effect.Still("borealis_ice_block_2", 64, static brush => brush.Solid(static pencil => Block(pencil, -1))),
        new("borealis_ice_block_burst", 9, 2, 90, static (brush, time) => Burst(brush, time)),
        Effect.Still("borealis_icy_floor", FloorRadius + 6, Floor)
    ];

    /// <summary>Three slabs frozen together, too high to climb.</summary>
    private static void Block(Pencil pencil, float way)
    {
        // Way is 1 or -1 and mirrors the place and lean of the slabs, but not the shadow or the
        // snow at the foot. Later slabs cover earlier ones, so the tallest comes third, in front
        // of its two neighbours, then the small one at the side, and the snow last to hide where
        // they stand.
        pencil.At(4, 3, 0, () => pencil.Shadow(0, 40, 15, .3f));
        Slab(pencil, -15 * way, -5, 15, 46, -7 * way);
        Slab(pencil, 15 * way, -3, 16, 39, 8 * way);
        Slab(pencil, 1 * way, 6, 18, 52, 2 * way);
        Slab(pencil, -22 * way, 8, 9, 20, -12 * way);
        pencil.Part(Shapes.Soft(-36, 8, -22, 3, -4, 7, 14, 4, 35, 9, 22, 16, -2, 17, -24, 15), Powder);
    }

    /// <summary>
    /// The origin is the middle of the foot, and up is negative. The corners are fractions of half
    /// and height, so one shape serves for all the slabs.
    /// </summary>
    private static void Slab(Pencil pencil, float x, float y, float half, float height, float lean) => pencil.At(x, y, lean, () =>
    {
        // The outline gets one colour for all three shades, because the faces are painted by hand
        // inside it: a dark right side and a light top, which share the outline's corners.
        pencil.Part(Shapes.Hard(-half, 0, -half * .92f, -height * .82f, -half * .2f, -height, half * .9f, -height * .8f, half, 0, half * .2f, 5),
            new Tone(Clear.Base, Clear.Base, Clear.Base), () =>
            {
                using var side = Shapes.Hard(half * .22f, 6, half * .2f, -height * .66f, half * .92f, -height * .82f, half * 1.1f, 0);
                using var top = Shapes.Hard(-half * .92f, -height * .82f, -half * .2f, -height, half * .9f, -height * .8f, half * .2f, -height * .64f);
                using var dark = Colour.Fill(Clear.Dark, .8f);
                using var light = Colour.Fill(Clear.Light);
                pencil.Canvas.DrawPath(side, dark);
                pencil.Canvas.DrawPath(top, light);
                pencil.Mark(Colour.White, 2, -half * .62f, -height * .6f, -half * .5f, -height * .24f);
                pencil.Mark(Clear.Dark, 1.4f, -half * .1f, -height * .5f, half * .05f, -height * .3f, half * .05f, -height * .3f, -half * .2f, -height * .16f);
            });
        // The snow cap comes after the faces and reaches 3 above the slab's highest corner, so it
        // covers that edge.
        pencil.Part(Shapes.Soft(-half * .98f, -height * .8f, -half * .2f, -height - 3, half * .5f, -height * .9f, half * .1f, -height * .76f,
            -half * .3f, -height * .8f), Powder);
    });

    private static void Burst(Brush brush, float time)
    {
        brush.Glow(0, -18, 60, Light.Ice, .7f * (1 - time));
        // The star is a short glint for the first .3 of the clip, and shrinks from 44 to about 31
        // in that time.
        if (time < .3f) brush.Star(0, -18, 44 * (1 - time), 9, Light.Ice, time);
        brush.Cloud(Enumerable.Range(0, 7).Select(i =>
        {
            // Seven puffs stand .9 radians apart, which nearly closes the circle. Halving y lays
            // it flat, and i % 3 gives base sizes of 12, 16 and 20.
            var far = 30 * Ease(time);
            return new Brush.Puff(Cos(i * .9f) * far, Sin(i * .9f) * far * .5f - 12, (12 + i % 3 * 4) * Swell(.25f + time * .75f));
        }), Powder, .85f * (1 - Part(time, .5f, 1)));
        brush.Debris(time, 11, 5, 72, 42, 10, Clear, Brush.Piece.Splinter);
        brush.Debris(time, 6, 8, 56, 30, 7, Clear);
        brush.Sparks(time, 9, 3, 74, 40, 2.6f, Light.Ice);
    }

    /// <summary>Swept bare by the wind: darker than the snow around it, and it reflects the sky.</summary>
    private static void Floor(Brush brush) => brush.Among(0, 0, 0, 1, FloorSlant, () =>
    {
        var rough = new Rough(41);
        using var rim = rough.Blob(0, 0, FloorRadius * .93f, FloorRadius * .93f, 15, .05f);
        // A second Rough with the same number is made because the first has already been used for
        // the rim. Both outlines so start alike, and the smaller one leaves a pale border of about
        // 6.
        using var bare = new Rough(41).Blob(0, 1, FloorRadius * .87f, FloorRadius * .87f, 15, .05f);
        using var edge = Colour.Fill(0xffffff, .75f);
        using var ice = Colour.Fill(0x7cc4e6, .8f);
        brush.Canvas.DrawPath(rim, edge);
        brush.Canvas.DrawPath(bare, ice);
        brush.Canvas.Save();
        // Gleams and scratches are drawn longer than they need to be and are cut at the edge of
        // the bare ice. The Restore at the end must stay paired with the Save above.
        brush.Canvas.ClipPath(bare, antialias: true);
        for (var stripe = -3; stripe < 4; stripe++)
        {
            using var gleam = Colour.Line(0xf2fcff, stripe % 2 == 0 ? 9 : 3.5f, .55f);
            // Stripes are 30 apart and shifted by up to 6. They draw on the Rough that made the
            // rim, so another call on it before this point would change them.
            float x = stripe * 30 + rough.Between(-6, 6), half = rough.Between(22, 54);
            brush.Canvas.DrawLine(x - half * .6f, half, x + half * .6f, -half, gleam);
        }
        using var scratch = Colour.Line(0x4a90bc, 1.8f, .7f);
        foreach (var (x, y, wide) in (ReadOnlySpan<(float, float, float)>)[(-40, 22, 26), (18, -34, 34), (30, 36, 20)])
        {
            using var skid = Shapes.Open(true, x - wide, y + 5, x, y - 4, x + wide, y + 2);
            brush.Canvas.DrawPath(skid, scratch);
        }
        brush.Canvas.Restore();
    });
}
