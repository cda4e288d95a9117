using static System.MathF;

namespace Quellmarch.Workshop.Puppets;

/// <summary>
/// The lord of the Raad: a hollow mountain with a crown of dripstone, and in its chest the warmth of the planets that it has
/// drunk empty. That is its weak point. Its hands float, and each calls a different power. Body, head and hands are separate
/// figures: all take the same pose, and each shows its own parts of it.
/// </summary>
internal static partial class Karst
{
    private const float Second = 24, Size = .85f; // drawings

    public static readonly Puppet BodyFigure = Figure("body", Limbs.Body, BodyParts, Trunk), HeadFigure = Figure("head", Limbs.Head, HeadParts, Face),
        LeftHand = Figure("left_hand", Limbs.Hands, HandParts, mood => Arm(mood, -1)),
        RightHand = Figure("right_hand", Limbs.Hands, HandParts, mood => Arm(mood, 1));

    [Flags]
    private enum Limbs { Body = 1, Head = 2, Hands = 4, Trunk = Body | Head, All = Trunk | Hands }

    /// <summary>One of his moves, and the limbs that take part in it.</summary>
    private sealed record Move(string Name, Limbs Limbs, int Frames, Func<float, Mood> Mood)
    {
        public bool Loops { get; init; }
        public Dictionary<int, string> Events { get; init; } = [];
    }

    /// <summary>All his figures are on the same sheet.</summary>
    public static Puppet OnHisSheet(this Puppet puppet) => (puppet with { Sheet = "puppet_karst", Family = "karst" }).Sized(Size);

    private static Puppet Figure(string name, Limbs limb, PuppetPart[] parts, Func<Mood, IEnumerable<Placement>> pose) => new Puppet("karst_" + name, parts,
    [
        .. Moves().Where(move => move.Limbs.HasFlag(limb)).Select(move =>
            new PuppetMove(move.Name, move.Frames, 1 / Second, time => pose(move.Mood(time))) { Loops = move.Loops, Events = move.Events })
    ]).OnHisSheet();

    private static IEnumerable<Move> Moves() =>
    [
        new("Idle", Limbs.All, 96, Standing) { Loops = true },
        new("Dead", Limbs.All, 1, static _ => new() { Up = 0, LeftOut = 0, RightOut = 0 }) { Loops = true },
        new("Spawn", Limbs.All, 86, Rising) { Events = new() { [14] = "left_lands", [25] = "right_lands" } },
        new("Death", Limbs.All, 126, Sinking),
        new("Charge_Damage", Limbs.Trunk, 32, Struck),
        new("Charge_damage", Limbs.Hands, 32, Struck),
        new("Repulsion_shoot", Limbs.Body, 36, Repelling) { Events = new() { [17] = "repulsion_spawn" } },
        new("Spark_shoot", Limbs.Body, 34, Sparking) { Events = new() { [17] = "spark_spawn" } },

        new("Rock_charge_start", Limbs.Hands, 40, static t => Calling(t, "rock")),
        new("Rock_charge_loop", Limbs.Hands, 36, static t => Holding(t, "rock")) { Loops = true },
        new("Rock_charge_shoot_loop", Limbs.Hands, 16, static t => Throwing(t, "rock")) { Loops = true },
        new("Rock_charge_end", Limbs.Hands, 30, static t => Lowering(t, "rock")),
        new("Rock_charge_interrupt", Limbs.Hands, 30, static t => Losing(t, "rock")),
        new("Fire_charge_start", Limbs.Hands, 40, static t => Calling(t, "fire")),
        new("Fire_charge_loop", Limbs.Hands, 36, static t => Holding(t, "fire")) { Loops = true },
        new("Fire_charge_shoot_loop", Limbs.Hands, 16, static t => Throwing(t, "fire")) { Loops = true },
        new("Fire_charge_end", Limbs.Hands, 30, static t => Lowering(t, "fire")),
        new("Fire_charge_interrupt", Limbs.Hands, 30, static t => Losing(t, "fire")),
        new("Quantum_charge", Limbs.Hands, 40, static t => Calling(t, "orb")),
        new("Quantum_charge_loop", Limbs.Hands, 36, static t => Holding(t, "orb")) { Loops = true },
        new("Quantum_charge_interrupt", Limbs.Hands, 30, static t => Losing(t, "orb")),
        new("Quantum_shoot_start", Limbs.Hands, 44, Hurling) { Events = new() { [19] = "quantum_spawn" } },
        new("Charges_spawn", Limbs.Hands, 34, static t => Kneading(0, Cut.Phase(t, .1f, .9f), -.15f * Bump(t, 0, .3f))),
        new("Charges_spawn_loop", Limbs.Hands, 36, static t => Kneading(t, 1, 0)) { Loops = true },
        new("Charges_spawn_endz", Limbs.Hands, 30, static t => Kneading(0, 1 - Cut.Phase(t, .2f, .8f), .2f * Bump(t, 0, .3f) - .12f * Bump(t, .7f, .96f))),

        new("Rage_start", Limbs.All, 44, Gathering),
        new("Rage_loop", Limbs.All, 24, static t => Raging(t, 1)) { Loops = true },
        new("Rage_end", Limbs.All, 40, static t => Raging(0, 1 - Cut.Phase(t, .15f, .8f)) with { Up = 1 - .05f * Bump(t, .5f, 1) }),

        new("Death_final_start", Limbs.All, 138, Falling) { Events = new() { [70] = "death_spawn_glows", [107] = "falls" } },
        new("Death_final_loop", Limbs.Head, 96, Lying) { Loops = true },
        new("Death_final_end", Limbs.Body | Limbs.Hands, 96, Lying) { Loops = true }
    ];

    /// <summary>Up and down again between two moments.</summary>
    private static float Bump(float t, float from, float to) => Sin(PI * Math.Clamp((t - from) / (to - from), 0, 1));

    private static float Tremble(float t, float often) => Sin(t * Tau * often);

    /// <summary>He breathes as slowly as a mountain.</summary>
    private static Mood Standing(float t) => new() { Breath = Sin(t * Tau), Drift = t, Tilt = 1.5f * Sin(t * Tau + 1) };

    /// <summary>One hand comes down on the ring of stones, then the other, and he heaves himself up between them in two attempts.</summary>
    private static Mood Rising(float t) => new()
    {
        LeftOut = Cut.Phase(t, 0, .16f), RightOut = Cut.Phase(t, .13f, .29f),
        Left = Cut.Keys(t, (.08f, .5f), (.16f, -.42f), (.62f, -.42f), (.74f, .95f), (.86f, .9f), (.98f, 0)),
        Right = Cut.Keys(t, (.21f, .5f), (.29f, -.42f), (.62f, -.42f), (.74f, .95f), (.86f, .9f), (.98f, 0)),
        Up = Cut.Keys(t, (.24f, 0), (.42f, .52f), (.49f, .46f), (.66f, 1.05f), (.74f, .98f), (.8f, 1)),
        Lean = Cut.Keys(t, (.24f, 0), (.4f, -4), (.5f, -3), (.62f, 3), (.72f, 0)), Glare = .5f * Bump(t, .6f, .98f), Nod = -9 * Bump(t, .64f, .96f),
        Jaw = Bump(t, .66f, .96f), Sway = 2 * Tremble(t, 26) * Bump(t, .68f, .9f), Warmth = 1 + .25f * Bump(t, .64f, .94f)
    };

    /// <summary>
    /// He loses his hold on the world, but clings to the ring of stones. Once he almost heaves himself up again. Then one hand slips, and the other.
    /// </summary>
    private static Mood Sinking(float t) => new()
    {
        Up = Cut.Keys(t, (0, 1), (.06f, 1.03f), (.17f, .56f), (.24f, .6f), (.42f, .46f), (.54f, .74f), (.6f, .72f), (.68f, .4f), (.8f, .36f), (.95f, 0)),
        Lean = Cut.Keys(t, (0, 0), (.07f, 7), (.2f, -4), (.54f, 3), (.68f, 9), (.8f, 10), (.95f, 0)),
        Left = Cut.Keys(t, (0, 0), (.07f, .9f), (.14f, -.42f), (.6f, -.42f), (.66f, .7f), (.74f, .1f)),
        Right = Cut.Keys(t, (.02f, 0), (.09f, 1), (.17f, -.42f), (.82f, -.42f), (.88f, .5f)),
        LeftOut = 1 - Cut.Phase(t, .68f, .78f), RightOut = 1 - Cut.Phase(t, .86f, .97f), Hurt = 1 - Cut.Phase(t, .6f, .9f),
        Jaw = Bump(t, 0, .25f) + Bump(t, .42f, .66f),
        Tilt = Cut.Keys(t, (0, 0), (.07f, -12), (.2f, 8), (.54f, -6), (.7f, 14)), Nod = -10 * Bump(t, 0, .2f) - 8 * Bump(t, .42f, .64f),
        Sway = 1.6f * Tremble(t, 42) * (Bump(t, .2f, .62f) + Bump(t, .68f, .86f)), Warmth = 1 + .3f * Bump(t, .42f, .64f) - .5f * Cut.Phase(t, .66f, .95f)
    };

    /// <summary>When one of his charges breaks, something breaks in him.</summary>
    private static Mood Struck(float t)
    {
        var blow = Cut.Keys(t, (0, 0), (.1f, 1), (.3f, .8f), (.62f, -.12f), (.8f, 0));
        return new()
        {
            Lean = 8 * blow, Sway = 9 * blow + 3 * Tremble(t, 9) * (1 - Cut.Phase(t, 0, .5f)), Up = 1 - .06f * blow, Tilt = 16 * blow, Nod = -7 * blow,
            Left = .42f * blow, Right = .62f * blow, Hurt = Cut.Keys(t, (0, 0), (.05f, 1), (.4f, 1), (.9f, 0)), Flare = .7f * Bump(t, 0, .3f), Jaw = blow,
            Warmth = 1 - .2f * blow
        };
    }

    /// <summary>Only the chest moves: it draws everything in, then throws it out. Head and hands continue what they are doing.</summary>
    private static Mood Repelling(float t) => new()
    {
        Warmth = Cut.Keys(t, (0, 1), (.42f, .45f), (.5f, 1.6f), (.66f, 1.3f), (.95f, 1)), Flare = Cut.Keys(t, (.42f, 0), (.49f, 1.5f), (.9f, 0)),
        Sway = 2 * Tremble(t, 16) * Bump(t, .1f, .55f), Hurt = .8f * Bump(t, .1f, .8f)
    };

    private static Mood Sparking(float t) => new()
    {
        Sparks = Cut.Phase(t, 0, .3f) * (1 - Cut.Phase(t, .6f, .95f)) * (.7f + .3f * Tremble(t, 9)), SparkTurn = (int)(t * 17) % 3,
        Sway = 1.4f * Tremble(t, 16) * Bump(t, .1f, .7f), Warmth = 1 - .25f * Bump(t, 0, .7f)
    };

    /// <summary>The hand reaches down for it, as if it were deep below, and carries it up.</summary>
    private static Mood Calling(float t, string power) => Both(Cut.Keys(t, (0, 0), (.24f, -.34f), (.72f, 1.07f), (.86f, .98f), (1, 1))) with
    {
        Power = power, Charge = Cut.Keys(t, (.26f, 0), (.7f, .7f), (.84f, 1.12f), (1, 1))
    };

    private static Mood Holding(float t, string power) => Both(1 + .035f * Sin(t * Tau)) with { Power = power, Charge = 1 + .08f * Sin(t * Tau * 2) };

    /// <summary>Pieces of it fly off again and again, and each makes him jerk.</summary>
    private static Mood Throwing(float t, string power) => Both(Cut.Keys(t, (0, 1), (.3f, 1.16f), (.5f, .8f), (1, 1))) with
    {
        Power = power, Charge = Cut.Keys(t, (0, .9f), (.3f, 1.2f), (.5f, .55f), (1, .9f)), Wrist = Cut.Keys(t, (0, 0), (.3f, -12), (.5f, 22), (1, 0))
    };

    private static Mood Lowering(float t, string power) => Both(Cut.Keys(t, (0, 1), (.12f, 1.04f), (.7f, -.12f), (1, 0))) with
    {
        Power = power, Charge = .9f * (1 - Cut.Phase(t, 0, .34f))
    };

    /// <summary>It bursts in his hand.</summary>
    private static Mood Losing(float t, string power) => Both(Cut.Keys(t, (0, 1), (.12f, 1.2f), (.34f, 1.05f), (.8f, -.1f), (1, 0))) with
    {
        Power = power, Charge = Cut.Keys(t, (0, 1), (.08f, 1.7f), (.2f, 0)),
        Wrist = Cut.Keys(t, (0, 0), (.12f, 34), (.4f, 20), (.8f, 0)), Spread = 22 * Bump(t, 0, .7f)
    };

    /// <summary>He reaches far back, and then throws all of it together.</summary>
    private static Mood Hurling(float t) => Both(Cut.Keys(t, (0, 1), (.3f, 1.28f), (.38f, 1.28f), (.48f, -.3f), (.64f, -.34f), (.92f, 0))) with
    {
        Power = t < .43f ? "orb" : "", Charge = Cut.Keys(t, (0, 1), (.34f, 1.35f)), Wrist = Cut.Keys(t, (0, 0), (.32f, 26), (.46f, -18), (.9f, 0))
    };

    /// <summary>Both hands pull something out of the ground that isn't near them.</summary>
    private static Mood Kneading(float t, float up, float push) => new()
    {
        Left = up * (.72f + .09f * Sin(t * Tau)) + push, Right = up * (.72f + .09f * Sin(t * Tau + PI)) + push, Spread = 12 * up,
        Wrist = up * 14 * Sin(t * Tau), Power = "fire", Charge = .5f * up * (1 + .12f * Sin(t * Tau * 2))
    };

    private static Mood Both(float up) => new() { Left = up, Right = up };

    /// <summary>He bends over the rest of his power, and then it bursts out.</summary>
    private static Mood Gathering(float t)
    {
        var burst = Cut.Phase(t, .58f, .74f);
        return Raging(0, burst) with
        {
            Up = Cut.Keys(t, (0, 1), (.5f, .86f), (.7f, 1.06f), (.86f, 1)), Left = Cut.Keys(t, (0, 0), (.5f, -.4f), (.72f, 1.28f), (.9f, 1.15f)),
            Right = Cut.Keys(t, (0, 0), (.5f, -.4f), (.72f, 1.28f), (.9f, 1.15f)), Nod = Cut.Keys(t, (0, 0), (.5f, 14), (.72f, -14), (.95f, -8)),
            Hurt = Cut.Phase(t, .1f, .6f), Sway = 2.4f * Tremble(t, 13) * Bump(t, .2f, 1), Flare = 1.2f * Bump(t, .58f, .95f)
        };
    }

    private static Mood Raging(float t, float much) => new()
    {
        Left = much * (1.15f + .1f * Tremble(t, 2)), Right = much * (1.15f - .1f * Tremble(t, 2)), Hurt = much, Glare = much, Nod = -8 * much, Jaw = much,
        Lean = 2.4f * much * Tremble(t, 2), Sway = 1.6f * much * Tremble(t, 6), Breath = much * Tremble(t, 2), Warmth = 1 + .15f * much
    };

    /// <summary>
    /// Something from the depths throws him up once more. He reels, he holds on to the stones, and the warmth that he has drunk
    /// goes home. Without it he is only a hill, and sits down like one.
    /// </summary>
    private static Mood Falling(float t) => new()
    {
        LeftOut = Cut.Phase(t, .02f, .1f), RightOut = Cut.Phase(t, .04f, .12f),
        Up = Cut.Keys(t, (0, 0), (.1f, 1.1f), (.16f, .95f), (.26f, 1), (.4f, .95f), (.54f, 1.05f), (.66f, 1)),
        Lean = Cut.Keys(t, (0, 0), (.14f, 8), (.26f, -8), (.4f, 6), (.5f, 0)),
        Left = Cut.Keys(t, (0, 1), (.14f, .9f), (.26f, -.4f), (.46f, -.3f), (.57f, .9f), (.72f, 0)),
        Right = Cut.Keys(t, (0, 1), (.14f, .8f), (.26f, .7f), (.4f, -.4f), (.46f, -.3f), (.57f, .9f), (.72f, 0)),
        Hurt = 1, Sway = 2.4f * Tremble(t, 50) * Bump(t, .1f, .66f), Tilt = Cut.Keys(t, (0, 0), (.14f, 16), (.28f, -12), (.41f, 8), (.5f, 0)),
        Nod = -14 * Bump(t, .46f, .7f), Jaw = Bump(t, .04f, .26f) + Bump(t, .44f, .72f), Flare = Cut.Keys(t, (.46f, 0), (.53f, 1.5f), (.64f, .8f), (.82f, 0)),
        Warmth = Cut.Keys(t, (0, 1), (.46f, 1.2f), (.53f, 1.5f), (.69f, .4f)), Fall = Cut.Keys(t, (.65f, 0), (.78f, 1.06f), (.83f, .96f), (.88f, 1))
    };

    private static Mood Lying(float t) => new() { Hurt = 1, Fall = 1, Warmth = .4f, Drift = t, Breath = .5f * Sin(t * Tau) };
}
