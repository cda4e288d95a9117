using System.Numerics;
using static System.MathF;

namespace Quellmarch.Workshop.Puppets;

/// <summary>
/// The flying office that runs Tessera: a desk with one eye under an eyeshade, a stamp, a pen, a drawer full of minions and four
/// thinkers under glass. Act by act it loses its shell, then what holds its files, until only the eye is left. Eye and drawer are
/// separate figures; the origin of all three is where the eye is.
/// </summary>
internal static partial class ClerkZero
{
    private const float Second = 24; // drawings
    private const float Size = 1.1f;
    private const string Sheet = "clerk_zero_peripheral";

    public static readonly Puppet Body = new Puppet("clerk_zero",
        [
            new("files", 186, 104, Files), new("collar", 112, 106, Collar), new("clamp", 108, 66, Clamp),
            .. Enumerable.Range(0, 4).Select(static which => new PuppetPart("shell_" + which, 214, 128, pencil => Shard(pencil, which))),
                new("cracks", 220, 220, Cracks),
            new("eye_out", 82, 80, DeadEye), new("emitter", 130, 146, Emitter),
            .. Enumerable.Range(0, 4).Select(static who => new PuppetPart("jar_" + who, 46, 124, pencil => Jar(pencil, who))),
            new("pod", 62, 82, Pod), new("arm", 24, 90, Arm), new("stamp", 58, 86, Stamp), new("pen", 24, 104, Pen), new("cup", 46, 40, Cup),
                new("steam", 24, 36, Steam),
            new("slip", 28, 140, Slip), new("number", 50, 32, Number), new("leg", 66, 96, Leg), new("sheet", 24, 32, Form), new("bolt", 64, 64, Bolt),
            new("flame", 72, 90, Flame), new("shadow", 180, 60, static pencil => pencil.Shadow(0, 86, 26, .3f)) // shown separately, below him
        ],
        [
            new("Idle", 96, 1 / Second, static t => Pose(Working(t))) { Loops = true },
            new("Spawn", 36, 1 / Second, static t => Pose(Approving(t))) { Events = new Dictionary<int, string> { [18] = "Stamp" } },
            new("DestroyArmor", 64, 1 / Second, static t => Pose(LosingShell(t))) { Events = new Dictionary<int, string> { [13] = "ShellBreaks" } },
            new("DestroyCore", 64, 1 / Second, static t => Pose(LosingCore(t))) { Events = new Dictionary<int, string> { [13] = "CoreBreaks" } },
            new("Beaming", 24, 1 / Second, static t => Pose(Signing(t))) { Loops = true },
            new("Charging", 120, 1 / Second, static t => Pose(Pausing(t))) { Loops = true },
            new("Death", 168, 1 / Second, static t => Pose(Closing(t)))
            {
                Events = new Dictionary<int, string> { [20] = "LaserOff", [21] = "EyeOff", [26] = "Fall", [38] = "Crash", [80] = "JarsSink" }
            }
        ]) { Sheet = Sheet }.Sized(Size);

    private readonly record struct Mood()
    {
        /// <summary>For parts that never rest: runs from 0 to 1 and beyond.</summary>
        public float Time { get; init; }

        /// <summary>How high each hand is: 0 is at rest, 1 above the head.</summary>
        public float Stamp { get; init; }
        public float Pen { get; init; }
        public float Lean { get; init; }
        public float Shake { get; init; }
        public float Sink { get; init; }

        /// <summary>How far shell and collar have come off: 0 is not at all, 1 is gone.</summary>
        public float Shell { get; init; }
        public float Core { get; init; }
        public float Crack { get; init; }

        /// <summary>Forms that fly around. Nobody will ever find them again.</summary>
        public float Sheets { get; init; }

        /// <summary>Its own eye, dead, instead of the living one.</summary>
        public bool Dark { get; init; }
        public float Sparks { get; init; }
        public float Broken { get; init; }

        /// <summary>How far the thinkers have sunk into the files: 0 is not at all, 1 is all of them.</summary>
        public float Filed { get; init; }

        /// <summary>Replaces the pen from 0 on; at 1 the cup is empty.</summary>
        public float Cup { get; init; } = -1;
    }

    /// <summary>It taps its stamp on a desk that isn't there, and signs.</summary>
    private static Mood Working(float t) => new()
    {
        Time = t, Stamp = .14f * Cut.Keys(t, (.1f, 0), (.2f, 1), (.23f, -.3f), (.29f, .8f), (.32f, -.3f), (.4f, 0)),
        Pen = .1f * Sin(t * Tau * 5) * Cut.Keys(t, (.5f, 0), (.58f, 1), (.8f, 1), (.88f, 0))
    };

    /// <summary>Nobody leaves without a stamp.</summary>
    private static Mood Approving(float t) => new()
    {
        Stamp = Cut.Keys(t, (0, 0), (.36f, 1.15f), (.42f, 1.2f), (.5f, -.45f), (.62f, -.4f), (.9f, 0)), Pen = Cut.Keys(t, (0, 0), (.4f, .3f), (.9f, 0)),
        Lean = Cut.Keys(t, (0, 0), (.4f, 4), (.5f, -5), (.66f, 2), (.9f, 0)), Sink = Cut.Keys(t, (0, 0), (.4f, -5), (.5f, 9), (.7f, -2), (.9f, 0))
    };

    private static Mood LosingShell(float t) => new()
    {
        Time = Wound(t), Crack = Cut.Phase(t, 0, .2f) * (1 - Cut.Phase(t, .2f, .26f)), Shell = Max(0, (t - .2f) / .8f), Sheets = Max(0, (t - .2f) / .8f),
        Shake = Shiver(t, .22f), Stamp = Startled(t), Pen = Startled(t) * .9f, Lean = Reeling(t, 9),
        Sink = Cut.Keys(t, (.18f, 0), (.27f, 20), (.46f, -9), (.66f, 3), (.85f, 0))
    };

    private static Mood LosingCore(float t) => new()
    {
        Time = Wound(t), Shell = 1, Core = Max(0, (t - .2f) / .8f), Sheets = Max(0, (t - .18f) / .82f), Shake = Shiver(t, .24f),
        Sparks = Cut.Keys(t, (0, 0), (.1f, 1), (.5f, 1), (.7f, 0)),
        Stamp = Startled(t), Pen = Startled(t) * .9f, Lean = Reeling(t, -11), Sink = Cut.Keys(t, (.18f, 0), (.27f, 24), (.48f, -10), (.68f, 4), (.85f, 0))
    };

    private static float Wound(float t) => t * .6f + .4f * t * t; // ends where the idle animation begins

    private static float Shiver(float t, float until) => 4 * Cut.Keys(t, (0, 0), (until, 1), (until + .2f, .2f), (.7f, 0));

    private static float Startled(float t) => Cut.Keys(t, (.16f, 0), (.25f, 1.1f), (.5f, .8f), (.9f, 0));

    private static float Reeling(float t, float far) => far * Cut.Keys(t, (.18f, 0), (.3f, 1), (.5f, -.6f), (.7f, .25f), (.88f, 0));

    /// <summary>It signs with fire, and has to hold on to itself.</summary>
    private static Mood Signing(float t) => new()
    {
        Time = t, Stamp = .75f + .05f * Sin(t * Tau * 2), Pen = .75f + .05f * Cos(t * Tau * 2), Shake = 1.3f, Sink = 2 * Sin(t * Tau), Shell = 1, Core = 1
    };

    private static Mood Pausing(float t) => new()
    {
        Time = t, Shell = 1, Core = 1, Sink = 1.5f * Sin(t * Tau * 2), Cup = Cut.Keys(t, (.3f, 0), (.45f, 1), (.62f, 1), (.75f, 0)),
        Pen = Cut.Keys(t, (.2f, 0), (.42f, .62f), (.64f, .62f), (.8f, 0)), Stamp = .05f * Sin(t * Tau)
    };

    /// <summary>Its lamps go out, it drops like a cupboard, and its thinkers sink with their jars, the way a clerk files a finished case.</summary>
    private static Mood Closing(float t)
    {
        var drawing = t * 168;
        return new()
        {
            Time = t * 4, Shell = 1, Core = 1, Shake = drawing < 26 ? 3.5f : 0, Sparks = 1 - Cut.Phase(drawing, 60, 110), Dark = drawing >= 21,
            Stamp = Cut.Keys(drawing, (0, 0), (8, 1), (16, .5f), (24, 1), (38, 1.2f), (44, -.5f)),
            Pen = Cut.Keys(drawing, (0, 0), (10, .9f), (18, .4f), (25, 1), (38, 1.1f), (45, -.5f)),
            Lean = Cut.Keys(drawing, (0, 0), (12, -4), (24, 5), (38, 9), (42, 16), (48, 11), (54, 13)),
            Sink = Cut.Keys(drawing, (36, 0), (39, 12), (44, 4), (50, 10)), Sheets = Math.Clamp((drawing - 37) / 90, 0, 1),
            Broken = drawing >= 38 ? 1 : 0, Filed = Cut.Phase(drawing, 80, 140)
        };
    }

    private static IEnumerable<Placement> Pose(Mood mood)
    {
        var wave = mood.Time * Tau;
        var body = Cut.At(mood.Shake * Sin(mood.Time * 190), mood.Sink + mood.Shake * .5f * Cos(mood.Time * 230), mood.Lean);
        if (mood.Broken > 0)
            foreach (var side in Cut.Sides)
                yield return body.On(Cut.Put("leg", side * 52, 26, side * 20, side, high: .36f));
        foreach (var side in Cut.Sides)
            yield return body.On(Cut.Put("pod", side * 104, 4 + 1.5f * Sin(wave + side), side * 22 * mood.Broken, side));
        for (var i = 0; i < 4; i++)
        {
            var filed = Cut.Phase(mood.Filed, i * .2f, i * .2f + .4f);
            if (filed < 1)
                yield return body.On(Cut.Put("jar_" + i, -72 + i * 48, ((i is 1 or 2 ? -58 : -49) - 1.5f * Sin(wave * 2 + i)) * (1 - filed),
                    -12 + i * 8 + 2 * Sin(wave + i * 1.7f) - mood.Lean * .5f, high: 1 - .4f * filed));
        }
        yield return body.On(Cut.Put("files", 0, 0));
        if (mood.Core < 1)
            foreach (var part in FallingCore(mood.Core))
                yield return body.On(part);
        if (mood.Shell < 1)
            foreach (var part in FallingShell(mood.Shell, wave))
                yield return body.On(part);
        if (mood.Crack > 0)
            yield return body.On(Cut.Put("cracks", 0, 0, alpha: mood.Crack));
        if (mood.Dark)
        {
            yield return body.On(Cut.Put("emitter", 0, -4, 24));
            yield return body.On(Cut.Put("eye_out", 0, -4, size: Bare));
        }
        for (var i = 0; i < 5 * mood.Sparks; i++)
            if (Sin(mood.Time * 90 + i * 2.3f) > .2f)
                yield return body.On(Cut.Put("bolt", 74 * Sin(i * 2.6f + Floor(mood.Time * 40)), 34 * Cos(i * 1.9f + Floor(mood.Time * 40)),
                    i * 70 + mood.Time * 900));
        foreach (var part in Hands(mood, wave))
            yield return body.On(part);
        foreach (var part in Flying(mood.Sheets))
            yield return part;
    }

    private static IEnumerable<Placement> Hands(Mood mood, float wave)
    {
        foreach (var side in Cut.Sides)
        {
            var up = side < 0 ? mood.Stamp : mood.Pen;
            Vector2 shoulder = new(side * 66, 44), hand = new(side * (100 + 24 * up), 66 - 66 * up + 3 * Sin(wave + side));
            if (side > 0 && mood.Cup >= 0)
                hand.X -= 26 * mood.Cup;
            var elbow = Cut.Elbow(shoulder, hand, 34, -side);
            yield return Cut.Bone("arm", 36, shoulder, elbow, side);
            yield return Cut.Bone("arm", 36, elbow, hand, side);
            if (side > 0 && mood.Cup >= 0)
            {
                for (var i = 0; i < 2; i++)
                    yield return Cut.Put("steam", hand.X - 4 + i * 8, hand.Y - 30 - 4 * Sin(wave * 3 + i), 8 * Sin(wave * 2 + i),
                        alpha: .5f + .4f * Sin(wave * 4 + i * 3));
                yield return Cut.Put("cup", hand.X, hand.Y, -38 * mood.Cup);
            }
            else
                yield return Cut.Put(side < 0 ? "stamp" : "pen", hand.X, hand.Y, side < 0 ? 24 * up : -18 - 20 * up);
        }
    }

    /// <summary>Parts that fly off start slowly, turn, and fall.</summary>
    private static Placement Off(string part, float x, float y, float way, float right, float up, float turn, float side = 1, float high = 1)
    {
        var gone = Math.Clamp(way, 0, 1);
        return Cut.Put(part, x + right * gone, y - up * gone + 330 * gone * gone, turn * gone, side, 1 + .16f * gone, high, 1 - Cut.Phase(gone, .6f, .95f));
    }

    private static IEnumerable<Placement> FallingShell(float off, float wave)
    {
        for (var i = 0; i < 4; i++)
        {
            int right = i % 2 * 2 - 1, low = i / 2;
            yield return Off("shell_" + i, 0, 0, off == 0 ? 0 : off * 1.5f - (1 - low) * .12f - i % 2 * .07f, right * 190, 150 - 90 * low,
                right * (70 + 50 * low));
        }
        yield return off == 0 ? Cut.Put("slip", 60, 30, 5 * Sin(wave)) : Off("slip", 60, 30, off * 1.4f, 90, 40, 200);
        yield return Off("number", 0, -63, off * 1.5f - .42f, -14, 70, -260); // it hangs there for a moment
    }

    private static IEnumerable<Placement> FallingCore(float off)
    {
        foreach (var side in Cut.Sides)
            foreach (var low in Cut.Sides)
                yield return Off("clamp", side * 42, -4 + low * 24, off * 1.6f - (side + 1) * .05f - (low + 1) * .07f, side * 200, 150, side * 300, side, low);
        yield return Off("collar", 0, -4, off * 1.5f - .2f, 30, 110, 80);
    }

    /// <summary>Out of the files, up, and slowly down on all sides.</summary>
    private static IEnumerable<Placement> Flying(float time)
    {
        if (time is <= 0 or >= 1)
            yield break;
        for (var i = 0; i < 14; i++)
        {
            float far = Sin(i * 2.4f) * 190, swing = Sin(time * 14 + i * 1.3f), rise = 1 - Pow(1 - Min(1, time * 2), 3);
            yield return Cut.Put("sheet", far * Sqrt(time) + 12 * swing, -20 - rise * (90 + i * 31 % 60) + time * time * 190, i * 50 + 46 * swing, size: .95f,
                high: .5f + .5f * Abs(swing), alpha: Cut.Phase(time, 0, .05f) * (1 - Cut.Phase(time, .8f, 1)));
        }
    }
}
