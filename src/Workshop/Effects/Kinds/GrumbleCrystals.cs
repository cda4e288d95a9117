/*
 * Draws the crystals that mark where Old Grumble will appear, their bursting, and the cave, sprout
 * and loose shards that go with them. The table calls Cluster three times, each time with another
 * seed and another of the methods Props, Mushrooms and Sandbags, which Cluster runs last, inside
 * its own solid drawing. Pieces are painted from back to front, so the order of the calls decides
 * what hides what. Only Burst depends on time.
 */
using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>Grows out of the ground where Old Grumble will come up, until he does.</summary>
internal static class GrumbleCrystals
{
    /// <summary>
    /// Shared by the crystals of the clusters, the cave, the sprout and the shards. Their light is
    /// Light.Cyan and does not follow a change here.
    /// </summary>
    private static readonly Tone blue = new(0x4fd2f0, 0xdcfcff, 0x2584bc);

    public static IReadOnlyList<Effect> All { get; } =
    [
        Effect.Still("grumble_crystal_0", 190, static brush => Cluster(brush, 3, Props)),
        Effect.Still("grumble_crystal_1", 190, static brush => Cluster(brush, 11, Mushrooms)),
        Effect.Still("grumble_crystal_2", 190, static brush => Cluster(brush, 19, Sandbags)),
        new("grumble_crystal_burst", 9, 3, 190, static (brush, time) => Burst(brush, time)),
        Effect.Still("grumble_cave", 104, static brush => Cave(brush)),
        Effect.Still("grumble_path", 54, static brush => Sprout(brush)),
        .. Enumerable.Range(1, 4).Select(static i => Effect.Still($"grumble_shard_{i}", 26, brush => Shard(brush, i)))
    ];

    /// <summary>The receiver's red eye glows in the tallest crystal. Around it are the stones that he will pull over himself.</summary>
    private static void Cluster(Brush brush, int seed, Action<Pencil> around)
    {
        brush.Shadow(0, 8, 96);
        brush.Glow(0, -46, 100, Light.Cyan, .55f);
        // Made anew from the seed for each drawing, so the irregularities belong to the seed and
        // not to the moment of drawing.
        var rough = new Rough(seed);
        brush.Solid(pencil =>
        {
            // The back row, highest in the middle: the sine makes the outer gems about 66 high and
            // the third one 90. The last argument runs from -32 to 32, which mirrors the row
            // around its centre.
            for (var i = 0; i < 5; i++)
                pencil.Gem(-62 + i * 31 + rough.Between(-5, 5), -10, 14 + 4 * rough.Next(), 56 + 34 * Sin(PI * (i + .5f) / 5), blue, -32 + i * 16);
            pencil.Gem(3, 4, 28, 128, blue, 3);
            pencil.Gem(-36, 10, 20, 82, blue, -17);
            pencil.Gem(40, 11, 21, 90, blue, 19);
            pencil.Gem(14, 18, 13, 46, blue, 10);
            // Shell, lens and glow share one centre on the tallest crystal. They have to move
            // together and stay in this order.
            pencil.Ball(4, -54, 12, 12, Tones.Shell);
            pencil.Ball(4, -54, 7.5f, 7.5f, pencil.Lit(Tones.Lens));
            pencil.Glow(4, -54, 28, Tones.Lens, .6f);
            for (var i = 0; i < 13; i++)
            {
                // The half step keeps both ends off 0 and PI. The sine stays positive, so the
                // stones lie in an arc in front of the crystals.
                var angle = PI * (i + .5f) / 13;
                // i * 7 % 9 gives 0, 7, 5, 3, 1, 8 and so on, so the sizes jump between 11 and 19
                // without using up numbers from rough.
                pencil.Boulder(Cos(angle) * 90, 8 + Sin(angle) * 24, 11 + i * 7 % 9, Tones.Basalt, i + seed);
            }
            // Last, so that the additions stand in front of the stones.
            around(pencil);
        });
    }

    private static void Props(Pencil pencil)
    {
        pencil.Limb(new SKPoint(-92, 30), new SKPoint(-22, 40), 10, Tones.Wood);
        pencil.Limb(new SKPoint(20, 42), new SKPoint(98, 20), 10, Tones.Wood);
        pencil.Limb(new SKPoint(-70, 38), new SKPoint(-96, -24), 9, Tones.Wood);
    }

    private static void Mushrooms(Pencil pencil)
    {
        // The position is the foot of the mushroom, and everything grows upward from it by size.
        // The cap starts at 14 and the stem ends at 18, so the cap, drawn second, hides the stem's
        // top.
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-88, 24, 1.3f), (-66, 38, 1), (84, 28, 1.4f), (60, 40, 1), (6, 44, .9f)])
        {
            pencil.Soft(Tones.Bone, x - 5 * size, y, x - 4 * size, y - 18 * size, x + 4 * size, y - 18 * size, x + 5 * size, y);
            pencil.Soft(Tones.Flesh, x - 16 * size, y - 14 * size, x - 10 * size, y - 28 * size, x + 10 * size, y - 28 * size, x + 16 * size, y - 14 * size);
        }
    }

    private static void Sandbags(Pencil pencil)
    {
        var sack = new Tone(0xb99a6c, 0xe2cb9c, 0x7d6444);
        for (var i = -3; i < 4; i++)
        {
            // Sacks 28 wide at steps of 28 just touch. The row bends back at its ends: y is 44 in
            // the middle and 29 at the outermost sacks.
            float x = i * 28, y = 44 - Abs(i) * 5;
            pencil.Soft(sack, x - 14, y, x - 13, y - 13, x + 13, y - 13, x + 14, y);
        }
    }

    private static void Burst(Brush brush, float time)
    {
        float rest = 1 - time, spread = Ease(time);
        brush.Glow(0, -30, 108 * rest, Light.Cyan, rest);
        brush.Ring(0, 0, 128 * spread, 12 * rest, Light.Cyan, rest);
        brush.Sparks(time, 16, 5, 130, 90, 7, Light.Cyan);
        // time * 2.5 reaches 1 at .4, so the star finishes its growth just as it disappears.
        if (time < .4f) brush.Star(0, -40, 110 * Ease(time * 2.5f), 11, Light.White, 12, .3f);
    }

    /// <summary>A hollow in the rock, lined with crystal.</summary>
    private static void Cave(Brush brush)
    {
        brush.Shadow(0, 4, 84);
        brush.Solid(pencil =>
        {
            pencil.Boulder(-58, -14, 32, Tones.Basalt, 3);
            pencil.Boulder(58, -12, 34, Tones.Basalt, 7);
            pencil.Boulder(-28, -46, 33, Tones.Basalt, 12);
            pencil.Boulder(30, -48, 32, Tones.Basalt, 15);
            // The dark hollow covers the inner sides of the boulders, and the crystals that follow
            // stand in front of it. The last two grow on the outer boulders instead.
            pencil.Soft(Tones.Night, -40, 14, -34, -28, 0, -46, 34, -28, 40, 14);
            pencil.Gem(-24, 10, 9, 36, blue, -12);
            pencil.Gem(22, 11, 10, 40, blue, 13);
            pencil.Gem(0, 14, 11, 30, blue, 2);
            pencil.Gem(-62, -38, 9, 34, blue, -26);
            pencil.Gem(58, -40, 10, 38, blue, 24);
        });
        // After the solid shapes, so the light spills over the hollow. In Cluster the glow comes
        // first and stays behind.
        brush.Glow(0, -6, 46, Light.Cyan, .7f);
    }

    private static void Sprout(Brush brush)
    {
        brush.Shadow(0, 2, 34);
        brush.Solid(pencil =>
        {
            pencil.Gem(-13, 2, 8, 30, blue, -22);
            pencil.Gem(14, 3, 8, 34, blue, 20);
            pencil.Gem(0, 5, 11, 46, blue, 2);
            pencil.Boulder(-22, 7, 8, Tones.Basalt, 2);
            pencil.Boulder(20, 9, 9, Tones.Basalt, 5);
        });
        brush.Glow(0, -18, 34, Light.Cyan, .45f);
    }

    private static void Shard(Brush brush, int which)
    {
        // Higher numbers give smaller shards: 1 is 21 by 8 and 4 is 12 by 5. The length is above
        // zero only for numbers below 8.
        float length = 24 - which * 3, width = 9 - which;
        brush.Glow(0, 0, length, Light.Cyan, .5f);
        brush.Solid(pencil => pencil.At(0, 0, which * 40, () =>
        {
            pencil.Hard(blue, -length, -width * .2f, -length * .3f, -width, length, 0, -length * .2f, width);
            // Drawn inside the turn, so the highlight stays on the same facet whatever the angle.
            pencil.Mark(Colour.White, 1.6f, -length * .5f, -width * .3f, length * .4f, -width * .1f);
        }));
    }
}
