/*
 * Turns a mood, the handful of numbers that an animation computes for one moment, into placements
 * from back to front. Pose derives how far he is risen or sunk and hands that to Face and Limb,
 * which place their own pieces. The order of the yields is the depth, so moving one changes what
 * covers what. Nothing is kept between drawings.
 */
using System.Numerics;
using static System.MathF;

namespace Quellmarch.Workshop.Puppets;

// How his parts are put together.
internal static partial class OldGrumble
{
    /// <summary>
    /// The empty parentheses matter: they make new() run the initialisers, so Up and Pit start at 1
    /// and the hands at -1. A default value would have zeros instead.
    /// </summary>
    private readonly record struct Mood()
    {
        /// <summary>How much of him is above the ground.</summary>
        public float Up { get; init; } = 1;
        public float Breath { get; init; }
        /// <summary>
        /// At 10 the brows are level, because Face turns them by .8 of this less 8.
        /// </summary>
        public float Frown { get; init; }
        public float Jaw { get; init; }
        public float Blink { get; init; }
        /// <summary>Which way his eyes look: left or right.</summary>
        public float Look { get; init; }
        /// <summary>How high a hand is; 1 is above his head.</summary>
        public float Left { get; init; }
        public float Right { get; init; }
        /// <summary>How far a hand has come out of the pit.</summary>
        public float LeftOut { get; init; } = -1;
        /// <summary>
        /// Below 0 means not set, and OutOf then decides from the height. An exact 0 is a real
        /// value: no hand at all.
        /// </summary>
        public float RightOut { get; init; } = -1;
        public float Lean { get; init; }
        public float Sway { get; init; }
        public float Fall { get; init; }
        /// <summary>How far his chimney has swelled.</summary>
        public float Swell { get; init; }
        /// <summary>The size of the ball in his mouth.</summary>
        public float Ball { get; init; }
        public float Spin { get; init; }
        /// <summary>How much of his cover is on him while he hides.</summary>
        public float Mask { get; init; }
        public float Pit { get; init; } = 1;
        public bool Split { get; init; }
    }

    private static IEnumerable<Placement> Pose(Mood mood)
    {
        var (up, fall, breath) = (mood.Up, mood.Fall, mood.Breath);
        // Low divides the range: above it only rise changes, below it only sink. Up at .67 gives
        // rise .5 and sink 1; up at .17 gives rise 0 and sink .5.
        var rise = Math.Clamp((up - Low) / (1 - Low), 0, 1.2f); // out of his hiding place
        var sink = Math.Clamp(up / Low, 0, 1); // below it
        if (mood.Pit < .02f)
            yield break;

        yield return Cut.Put("pit", 0, 0, high: .4f + .6f * mood.Pit, alpha: mood.Pit);
        var high = up * (1 + .012f * breath - .34f * fall);
        // True while up is above about .04. Leaving ends at .02, so the body is gone before the
        // pit closes.
        if (sink > .12f)
        {
            yield return Cut.Put(mood.Split ? "crystal_split" : "crystal", -22 + mood.Sway, -146 * high + 4 + 22 * (1 - sink),
                mood.Lean * .4f - 8 + 16 * fall, high: sink);
            // Width and height work against each other: a swell of 1 makes the chimney 1.22 wide
            // and .84 high.
            yield return Cut.Put("vent", 62 + mood.Sway, -136 * high + 8 + 22 * (1 - sink), 20 + mood.Lean + 10 * fall, 1 + .22f * mood.Swell,
                high: sink * (1 - .16f * mood.Swell));
            yield return Cut.Put("back", mood.Sway * .6f, 0, mood.Lean * .12f, high: high);
            // Set by its own numbers, near the chimney's mouth: standing, (78, -168) against about
            // (75, -164). Move the two together.
            yield return Cut.Point("bomb_spawn", 78, -176 * high + 8);
            foreach (var placement in Face(mood, rise, sink))
                yield return placement;
        }
        // Hands less than half out come before the rim, which covers them. The others follow after
        // rim and mask.
        foreach (var side in Cut.Sides.Reverse())
            if (OutOf(mood, side, rise) is > 0 and < .5f and var way)
                foreach (var placement in Limb(mood, side, rise, way))
                    yield return placement;
        yield return Cut.Put("rim", 0, 0, high: .4f + .6f * mood.Pit, alpha: mood.Pit);
        if (mood.Mask > .01f)
            yield return Cut.Put("mask", 0, 34 * (1 - mood.Mask), high: .5f + .5f * mood.Mask, alpha: Min(1, mood.Mask * 1.6f));
        foreach (var side in Cut.Sides.Reverse())
            if (OutOf(mood, side, rise) is >= .5f and var way)
                foreach (var placement in Limb(mood, side, rise, way))
                    yield return placement;
    }

    private static float OutOf(Mood mood, int side, float rise) => (side < 0 ? mood.LeftOut : mood.RightOut) is >= 0 and var way ? way : rise > .5f ? 1 : 0;

    private static IEnumerable<Placement> Face(Mood mood, float rise, float sink)
    {
        float fall = mood.Fall, breath = mood.Breath, heavy = mood.Right - mood.Left;
        var x = -12 * heavy + mood.Sway;
        var y = 2 - 70 * rise + breath * 1.5f + 34 * fall - 8 * Max(mood.Left, mood.Right) + 26 * (1 - sink);
        // Squashed first, then turned and moved, so the head flattens along its own axis.
        // Everything put through this matrix follows.
        var head = Matrix3x2.CreateScale(1, .3f + .7f * sink) * Cut.At(x, y, mood.Lean * .4f - 5 * heavy + 11 * fall);
        yield return head.On(Cut.Put("head", 0, 0));
        foreach (var side in Cut.Sides)
            yield return head.On(Cut.Put(fall > .6f ? "eye_out" : "eye", side * 38 + mood.Look, -14, side: side, high: 1 - .8f * mood.Blink));
        var open = Cut.Phase(rise, .2f, .7f);
        if (open > 0)
        {
            yield return head.On(Cut.Put("maw", 0, 28, high: open * (.5f + .6f * mood.Jaw)));
            yield return head.On(Cut.Put("jaw", 0, 34 + 26 * mood.Jaw, high: open));
            // The ball also sits 44 below the head's middle, but this point skips the matrix and
            // so ignores lean and squash.
            yield return Cut.Point("blast_attack", x, y + 44);
        }
        foreach (var side in Cut.Sides)
        {
            yield return head.On(Cut.Put("mandible", side * 8, 17, side * (-16 * mood.Jaw + 3 * breath), side, high: .6f + .4f * open));
            yield return head.On(Cut.Put("brow", side * 15, -33 + mood.Frown * .2f, side * (mood.Frown * .8f - 8), side));
        }
        yield return head.On(Cut.Put("nose", 0, 8));
        yield return head.On(Cut.Put("wounds", 0, 0));
        if (mood.Ball > .02f)
            yield return head.On(Cut.Put("ball", 0, 44, mood.Spin, size: mood.Ball));
    }

    private static IEnumerable<Placement> Limb(Mood mood, int side, float rise, float way)
    {
        float raise = side < 0 ? mood.Left : mood.Right, fall = mood.Fall;
        Vector2 shoulder = new(side * (70 + 28 * rise) + mood.Sway, 8 - 86 * rise * (1 - .4f * fall)), down = new(side * (150 + 8 * fall - 16 * raise),
            12 - 190 * raise + mood.Breath);
        // Out of the pit, over its edge, and down on the ground.
        Vector2 inside = new(side * 78, -4), edge = new(side * 118, -62);
        // A curve pulled towards the edge. Halfway, with the hand lowered, it is at about (116,
        // -29), high enough to pass in front of the rim.
        var hand = way >= 1 ? down : (1 - way) * (1 - way) * inside + 2 * way * (1 - way) * edge + way * way * down;
        if (way >= .5f)
            yield return Cut.Put("shadow", hand.X, 48, alpha: Math.Clamp(1 - .5f * raise, 0, 1) * (way - .5f) * 2);
        // The elbow is pushed outwards from the middle, fully once way passes .71, and drops from
        // 20 above it to 10 below as the hand goes up.
        var elbow = (shoulder + hand) / 2 + new Vector2(side * 36 * Min(1, way * 1.4f), 30 * raise - 20);
        yield return Cut.Bone("arm", 70, shoulder, elbow, side);
        yield return Cut.Bone("arm", 70, elbow, hand, side);
        yield return Cut.Put("claw", hand.X, hand.Y, side * (-24 * raise + 14 * fall - 30 * (1 - way)), side, Min(1, .5f + way));
    }
}
