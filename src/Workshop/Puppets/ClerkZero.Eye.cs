using static System.MathF;

namespace Quellmarch.Workshop.Puppets;

internal static partial class ClerkZero
{
    /// <summary>The size of the eye when nothing covers it anymore.</summary>
    private const float Bare = 1.26f;

    private const float Dressed = 1.12f;

    /// <summary>How it looks at people: bored, busy, asleep, and down its nose.</summary>
    public static readonly Puppet EyeFigure = new Puppet("clerk_zero_eye",
        [
            new("ball", 82, 80, Eye), new("lens", 84, 84, Pupil), new("lens_off", 52, 52, PupilOut), new("lid", 96, 168, Lid),
                new("lid_shut", 84, 156, LidShut),
            new("eyeshade", 160, 42, Eyeshade)
        ],
        [
            new("Idle", 110, 1 / Second, static t => Look(new()
            {
                Lid = Blinking(t, .36f, .52f), X = Cut.Keys(t, (.08f, 0), (.16f, -11), (.4f, -11), (.5f, 10), (.8f, 10), (.9f, 0)), Y = 3
            })),
            new("IdleReading", 120, 1 / Second, static t => Look(new()
            {
                // It reads line by line, and the last one twice.
                Lid = Blinking(t, .28f, .86f), X = Cut.Keys(t, (0, 0), (.06f, -10), (.22f, 10), (.25f, -10), (.42f, 10), (.45f, -10), (.6f, 9), (.63f, 2),
                    (.78f, 10), (.92f, 0)),
                Y = 3 + Cut.Keys(t, (.04f, 0), (.24f, 2), (.44f, 5), (.62f, 8), (.8f, 8), (.92f, 0))
            })),
            new("IdleDozing", 130, 1 / Second, static t => Look(new()
            {
                Lid = Cut.Keys(t, (0, .36f), (.2f, .6f), (.26f, .45f), (.5f, 1), (.68f, 1), (.7f, .02f), (.8f, .02f), (.95f, .36f)),
                Y = 3 + Cut.Keys(t, (0, 0), (.5f, 7), (.7f, 0)),
                X = Cut.Keys(t, (.7f, 0), (.74f, -11), (.79f, -11), (.83f, 11), (.88f, 11), (.95f, 0)),
                Lens = Cut.Keys(t, (.69f, 1), (.71f, .66f), (.85f, .7f), (.96f, 1)),
                Shade = -5 * Cut.Keys(t, (.69f, 0), (.71f, 1), (.77f, 0))
            })),
            new("Taunt", 58, 1 / Second, static t => Look(new() // It narrows.
            {
                Lid = Cut.Keys(t, (0, .36f), (.2f, .5f), (.84f, .5f), (1, .36f)), Under = Cut.Keys(t, (.06f, 0), (.26f, .34f), (.84f, .34f), (1, 0)), Y = 3,
                X = Cut.Keys(t, (.2f, 0), (.34f, -8), (.46f, -8), (.66f, 8), (.8f, 8), (.95f, 0)), Tilt = Cut.Keys(t, (0, 0), (.25f, -9), (.8f, -9), (1, 0))
            })),
            new("TauntLaughing", 52, 1 / Second, static t => Look(new()
            {
                Lid = Cut.Keys(t, (0, .36f), (.12f, .42f), (.85f, .42f), (1, .36f)), Under = .44f * Merry(t), Shift = -5 * Abs(Sin(t * Tau * 4)) * Merry(t),
                Y = 3 - 3 * Merry(t),
                Shade = -5 * Abs(Sin(t * Tau * 4 - .5f)) * Merry(t), Lens = 1 - .12f * Merry(t)
            })),
            new("TauntRolling", 60, 1 / Second, static t => Look(new() // One roll of the eye, because nobody can be that slow.
            {
                Lid = Cut.Keys(t, (0, .36f), (.15f, .12f), (.7f, .12f), (.8f, 1), (.86f, 1), (1, .36f)),
                X = 13 * Sin(Cut.Phase(t, .12f, .7f) * Tau) * Merry(t), Y = 3 + 12 * (Cos(Cut.Phase(t, .12f, .7f) * Tau) - 1) / 2 * 1.7f, Tilt = 6 * Merry(t)
            })),
            new("DestroyArmor", 66, 1 / Second, static t => Look(new()
            {
                Lid = Cut.Keys(t, (0, .36f), (.1f, .5f), (.2f, 0), (.7f, 0), (.76f, 1), (.8f, .05f), (.84f, 1), (.96f, .36f)), Y = 3 * Cut.Phase(t, .8f, 1),
                X = Cut.Keys(t, (.3f, 0), (.36f, -12), (.44f, -12), (.5f, 12), (.6f, 12), (.66f, 0)),
                Lens = Cut.Keys(t, (.18f, 1), (.23f, .5f), (.6f, .55f), (.9f, 1)),
                Shade = Cut.Keys(t, (.18f, 0), (.3f, -46), (.42f, 3), (.48f, -7), (.54f, 0)), Tilt = Cut.Keys(t, (.18f, 0), (.3f, 34), (.42f, -8), (.9f, 0)),
                Shift = Cut.Keys(t, (.18f, 0), (.27f, 22), (.46f, -10), (.66f, 3), (.85f, 0))
            })),
            new("DestroyCore", 66, 1 / Second, static t => Look(new()
            {
                Lid = Cut.Keys(t, (0, .36f), (.1f, .7f), (.2f, 0)), Off = Math.Clamp((t - .2f) / .6f, 0, 1),
                Lens = Cut.Keys(t, (.18f, 1), (.24f, .4f), (.55f, .5f), (.8f, 1.3f), (1, 1.1f)),
                Size = Cut.Keys(t, (.2f, Dressed), (.3f, 1.4f), (.4f, 1.18f), (.5f, 1.3f), (.6f, Bare)),
                Shift = Cut.Keys(t, (.18f, 0), (.27f, 26), (.48f, -11), (.68f, 4), (.85f, 0)),
                X = Cut.Keys(t, (.3f, 0), (.4f, -12), (.5f, 12), (.6f, -12), (.7f, 9), (.9f, 9)),
                Y = Cut.Keys(t, (.3f, 0), (.4f, -6), (.5f, 6), (.6f, 4), (.7f, 0))
            })),
            new("IdleCrazy", 76, 1 / Second, static t => Look(new()
            {
                // Twice around one way, half a turn the other way, and it can't help it.
                Off = 1, Size = Bare + .02f * Sin(t * Tau * 4), Lens = 1.1f + .14f * Sin(t * Tau * 3), X = 9 * Cos(Rolling(t)), Y = 9 * Sin(Rolling(t)),
                Shift = 1.2f * Sin(t * Tau * 9)
            })) { Loops = true },
            new("Beaming", 24, 1 / Second, static t => Look(new()
            {
                Off = 1, Size = Bare + .03f * Sin(t * Tau * 4), Lens = 1.32f + .08f * Sin(t * Tau * 6), X = 1.5f * Sin(t * Tau * 5),
                Y = 6 + 1.2f * Cos(t * Tau * 7)
            })) { Loops = true },
            new("Death", 24, 1 / Second, static t => Look(new()
            {
                Off = 1, Size = Bare, Lens = 1.1f, X = 10 * Sin(t * 16) * (1 - t), Y = 6 * t + 7 * Cos(t * 13) * (1 - t),
                Dark = Sin(t * t * 34) > .4f || t > .75f, Shift = 2 * Sin(t * 60) * (1 - t)
            }))
        ]) { Sheet = Sheet }.Sized(Size);

    private readonly record struct Glance()
    {
        /// <summary>How far the lids are closed, from above and from below.</summary>
        public float Lid { get; init; }
        public float Under { get; init; }

        /// <summary>The direction in which it looks.</summary>
        public float X { get; init; }
        public float Y { get; init; }
        public float Lens { get; init; } = 1;
        public float Size { get; init; } = Dressed;
        public float Shift { get; init; }

        /// <summary>The position of the eyeshade.</summary>
        public float Shade { get; init; }
        public float Tilt { get; init; }

        /// <summary>How far the lid and eyeshade have flown off; 1 is gone.</summary>
        public float Off { get; init; }
        public bool Dark { get; init; }
    }

    private static float Blinking(float t, float lid, float at) => lid + (1 - lid) * Cut.Keys(t, (at - .03f, 0), (at, 1), (at + .02f, 1), (at + .06f, 0));

    private static float Merry(float t) => Cut.Keys(t, (0, 0), (.14f, 1), (.84f, 1), (1, 0));

    private static float Rolling(float t) => Tau * Cut.Keys(t, (0, 0), (.55f, 2), (.68f, 1.6f), (1, 3));

    private static IEnumerable<Placement> Look(Glance glance)
    {
        var eye = Cut.At(0, -4 + glance.Shift, 0);
        var size = glance.Size;
        yield return eye.On(Cut.Put("ball", 0, 0, size: size));
        yield return eye.On(Cut.Put(glance.Dark ? "lens_off" : "lens", glance.X, glance.Y, size: glance.Lens));
        if (glance.Off >= 1)
            yield break;
        if (glance.Off > 0)
        {
            yield return Off("lid", 0, -44, glance.Off, -120, 190, -200, high: .4f);
            yield return Off("eyeshade", 0, -38, glance.Off, 110, 260, 320);
            yield break;
        }
        if (glance.Under > .02f)
            yield return eye.On(Cut.Put("lid", 0, 37 * size, 180, 1, size, glance.Under));
        var shut = glance.Lid > .8f;
        yield return eye.On(Cut.Put(shut ? "lid_shut" : "lid", 0, -37 * size, shut ? 0 : glance.Tilt * .5f, 1, size,
            shut ? glance.Lid : .12f + .88f * glance.Lid));
        yield return eye.On(Cut.Put("eyeshade", 0, -34 + glance.Shade, glance.Tilt));
    }
}
