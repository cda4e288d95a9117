using static System.MathF;

namespace Quellmarch.Workshop.Puppets;

/// <summary>
/// The thing that digs under our bases: an old, grumpy mole of an insect with eyebrows, a mustache of mandibles, and shovels for
/// hands. A crystal grows on its back, and the receiver hums inside. That is its weak point.
/// </summary>
internal static partial class OldGrumble
{
    private const float Second = 24; // drawings

    /// <summary>How much of him is above the ground while he hides.</summary>
    private const float Low = .34f;

    public static readonly Puppet Puppet = new Puppet("old_grumble", Parts,
        [
            new("Idle", 72, 1 / Second, t => Pose(Standing(t))) { Loops = true },
            new("Hidden", 72, 1 / Second, t => Pose(Lurking(t))) { Loops = true },
            new("Show", 62, 1 / Second, t => Pose(Rising(t))) { Next = "Idle", Events = At((27, "spawn_particles")) },
            new("Hide", 40, 1 / Second, t => Pose(Digging(t))) { Next = "Hidden" },
            new("HideAndDeactivate", 52, 1 / Second, t => Pose(Leaving(t))),
            new("FireBomb", 30, 1 / Second, t => Pose(Coughing(t, Standing(0)))) { Next = "Idle", Events = At((14, "bomb_spawn")) },
            new("FellwrightBossHiddenShot", 30, 1 / Second, t => Pose(Coughing(t, Lurking(0)))) { Next = "Hidden", Events = At((14, "hidden_bomb_spawn")) },
            new("LeftHandAttackCharge", 96, 1 / Second, t => Pose(Reaching(t * 4, -1))),
            new("RigthHandAttackCharge", 96, 1 / Second, t => Pose(Reaching(t * 4, 1))),
            new("LeftHandAttackStomp", 34, 1 / Second, t => Pose(Striking(t, -1))) { Next = "Idle", Events = At((5, "left_hand_attack")) },
            new("RightHandAttackStomp", 34, 1 / Second, t => Pose(Striking(t, 1))) { Next = "Idle", Events = At((5, "right_hand_attack")) },
            new("BlastCharge", 36, 1 / Second, t => Pose(Gathering(t, 0))) { Next = "BlastGrowing" },
            new("BlastGrowing", 24, 1 / Second, t => Pose(Gathering(1, t))) { Loops = true },
            new("BlastAttack", 50, 1 / Second, t => Pose(Blasting(t))) { Next = "Idle", Events = At((12, "blast_attack")) },
            new("Death", 130, 1 / Second, t => Pose(Dying(t)))
            {
                Events = At((4, "Ray 0"), (10, "ExplosionMed 0"), (18, "Ray 1"), (26, "Explosion 1"), (34, "Ray 2"), (42, "ExplosionMed 2"), (50, "Ray 3"),
                    (58, "Explosion 3"), (66, "ExplosionBig 4"), (74, "TurnOffRays"), (75, "DoEndFlash"), (80, "Smoke 0"), (86, "Smoke 1"), (92, "Smoke 2"))
            }
        ]).Sized(.9f);

    private static PuppetPart[] Parts =>
    [
        new("pit", 318, 140, Pit), new("rim", 322, 128, Rim),
        new("back", 328, 332, Back), new("vent", 72, 148, Vent),
        new("crystal", 124, 196, pencil => Crystals(pencil, whole: true)),
            new("crystal_split", 128, 198, pencil => Crystals(pencil, whole: false)),
        new("head", 216, 134, Head), new("maw", 114, 92, Maw), new("jaw", 140, 74, Jaw), new("mandible", 156, 80, Mandible),
            new("nose", 48, 38, Nose),
        new("wounds", 196, 132, pencil => Wounds(pencil, 0)), new("wounds_1", 196, 132, pencil => Wounds(pencil, 1)),
            new("wounds_2", 196, 132, pencil => Wounds(pencil, 2)),
        new("eye", 54, 54, Eye), new("eye_out", 48, 42, Closed), new("brow", 156, 58, Eyebrow),
        new("arm", 80, 172, Arm), new("claw", 102, 122, Claw), new("shadow", 100, 34, pencil => pencil.Shadow(0, 46, 13)),
        new("ball", 240, 240, Ball),
        new("mask", 330, 150, MineMask), new("mask_1", 330, 150, WoodMask), new("mask_2", 330, 150, BaseMask)
    ];

    private static Dictionary<int, string> At(params ReadOnlySpan<(int Drawing, string Event)> events)
    {
        var all = new Dictionary<int, string>();
        foreach (var (drawing, happens) in events)
            all.Add(drawing, happens);
        return all;
    }

    private static Mood Standing(float t) => new()
    {
        Breath = Sin(t * Tau), Frown = 10 + 3 * Sin(t * Tau * 2), Blink = Cut.Keys(t, (.6f, 0), (.63f, 1), (.67f, 0)),
        Right = -.04f * Cut.Keys(t, (.2f, 0), (.24f, 1), (.28f, 0), (.32f, 1), (.36f, 0)) // he drums on the ground
    };

    private static Mood Lurking(float t) => new()
    {
        Up = Low, Breath = Sin(t * Tau), Frown = 4, Mask = 1, Look = Cut.Keys(t, (.1f, 0), (.18f, -5), (.42f, -5), (.52f, 5), (.8f, 5), (.9f, 0)),
        Blink = Cut.Keys(t, (.44f, 0), (.47f, 1), (.51f, 0))
    };

    /// <summary>The ground bulges, one shovel comes over the edge, then the other, and he heaves himself up and roars.</summary>
    private static Mood Rising(float t) => new()
    {
        Up = Cut.Keys(t, (0, Low), (.1f, .27f), (.36f, .4f), (.56f, 1.09f), (.66f, .95f), (.78f, 1.02f), (.9f, 1)),
        RightOut = Cut.Phase(t, .08f, .26f), LeftOut = Cut.Phase(t, .2f, .38f),
        Mask = 1 - Cut.Phase(t, .3f, .5f), Frown = Cut.Keys(t, (0, 4), (.1f, 22), (.8f, 24), (1, 10)),
        Jaw = Cut.Keys(t, (.46f, 0), (.6f, 1), (.84f, .9f), (.98f, 0)), Sway = Sin(t * 50) * 2.5f * Cut.Keys(t, (.54f, 0), (.62f, 1), (.82f, 1), (.92f, 0))
    };

    /// <summary>He takes a deep breath, and pulls whatever is around over himself like a blanket.</summary>
    private static Mood Digging(float t) => new()
    {
        Up = Cut.Keys(t, (0, 1), (.16f, 1.06f), (.6f, .27f), (.75f, Low)), LeftOut = 1 - Cut.Phase(t, .2f, .52f), RightOut = 1 - Cut.Phase(t, .3f, .62f),
        Mask = Cut.Phase(t, .5f, .86f), Frown = Cut.Keys(t, (0, 10), (.2f, 24), (1, 4)), Jaw = Cut.Keys(t, (0, 0), (.14f, .3f), (.3f, 0))
    };

    /// <summary>He leaves, and the pit collapses behind him.</summary>
    private static Mood Leaving(float t) => new()
    {
        Up = Cut.Keys(t, (0, 1), (.14f, 1.06f), (.44f, .3f), (.52f, Low), (.74f, .02f)), LeftOut = 1 - Cut.Phase(t, .14f, .4f),
        RightOut = 1 - Cut.Phase(t, .22f, .48f), Frown = 20, Pit = 1 - Cut.Phase(t, .72f, .97f)
    };

    /// <summary>His chimney swells, and out comes a bomb.</summary>
    private static Mood Coughing(float t, Mood calm) => calm with
    {
        Swell = Cut.Keys(t, (0, 0), (.36f, 1), (.46f, 1.1f), (.5f, -.7f), (.62f, .25f), (.75f, 0)),
        Up = calm.Up * Cut.Keys(t, (0, 1), (.4f, .95f), (.5f, 1.04f), (.62f, .99f), (.8f, 1)),
        Frown = calm.Frown + Cut.Keys(t, (0, 0), (.3f, 12), (.6f, 12), (1, 0)),
        Blink = Cut.Keys(t, (.1f, 0), (.3f, .7f), (.5f, .7f), (.6f, 0))
    };

    /// <summary>One shovel goes up, slowly enough to run away from it, and trembles there.</summary>
    private static Mood Reaching(float seconds, int side)
    {
        var up = Cut.Keys(seconds, (0, 0), (.18f, -.07f), (.9f, 1.03f), (1.1f, 1)) + Cut.Phase(seconds, .9f, 1.2f) * .012f * Sin(seconds * 34);
        return new()
        {
            Left = side < 0 ? up : 0, Right = side > 0 ? up : 0, Lean = -side * 7 * Math.Clamp(up, 0, 1), Frown = 10 + 14 * Cut.Phase(seconds, 0, .7f),
            Jaw = .3f * Cut.Phase(seconds, .3f, 1), Up = Cut.Keys(seconds, (0, 1), (.2f, .97f), (1, 1.04f))
        };
    }

    /// <summary>Down it comes in a fifth of a second, with all his weight behind it.</summary>
    private static Mood Striking(float t, int side)
    {
        var up = Cut.Keys(t, (0, 1), (.05f, 1.08f), (.145f, -.1f), (.3f, -.1f), (.5f, .06f), (.64f, 0));
        return new()
        {
            Left = side < 0 ? up : 0, Right = side > 0 ? up : 0, Lean = side * Cut.Keys(t, (0, -7), (.145f, 9), (.34f, 8), (.8f, 0)),
            Up = Cut.Keys(t, (0, 1.04f), (.05f, 1.06f), (.16f, .86f), (.36f, .9f), (.7f, 1.02f), (.9f, 1)), Frown = Cut.Keys(t, (0, 24), (.5f, 24), (1, 10)),
            Jaw = Cut.Keys(t, (0, .3f), (.12f, 1), (.4f, .8f), (.7f, 0))
        };
    }

    /// <summary>He opens his mouth, and something grows in it.</summary>
    private static Mood Gathering(float t, float beat) => new()
    {
        Jaw = Cut.Phase(t, .1f, .6f), Frown = 10 + 16 * Cut.Phase(t, 0, .4f), Lean = -6 * Cut.Phase(t, 0, .7f),
        Ball = Cut.Phase(t, .35f, 1) * (.62f + .1f * Sin(beat * Tau * 2)), Spin = beat * 45,
        Breath = Sin(beat * Tau * 4) * .6f * t, Sway = Sin(beat * Tau * 6) * 1.2f * t, Up = 1 + .04f * Cut.Phase(t, 0, .7f)
    };

    /// <summary>He almost swallows it, then spits it out.</summary>
    private static Mood Blasting(float t) => new()
    {
        Jaw = Cut.Keys(t, (0, 1), (.16f, .7f), (.26f, 1.15f), (.5f, 1), (.8f, 0)), Frown = Cut.Keys(t, (0, 26), (.5f, 26), (1, 10)),
        Lean = Cut.Keys(t, (0, -6), (.16f, -14), (.26f, 10), (.5f, 6), (.9f, 0)),
        Up = Cut.Keys(t, (0, 1.04f), (.17f, 1.1f), (.27f, .86f), (.5f, .92f), (.8f, 1)),
        Ball = t < .25f ? Cut.Keys(t, (0, .62f), (.2f, 1.1f)) : 0, Spin = t * 180
    };

    /// <summary>He rears up, light bursts out of his crystal, he reels left and right and falls on his chin.</summary>
    private static Mood Dying(float t) => new()
    {
        Up = Cut.Keys(t, (0, 1), (.07f, 1.1f), (.16f, 1), (.48f, 1.04f), (.56f, 1.1f), (.66f, .98f)), Split = true,
        Fall = Cut.Keys(t, (.55f, 0), (.66f, 1.08f), (.71f, .94f), (.76f, 1)), Frown = Cut.Keys(t, (0, 10), (.05f, -12), (.5f, 24), (.7f, -14)),
        Jaw = Cut.Keys(t, (0, 0), (.06f, 1), (.16f, .5f), (.3f, 1), (.4f, .5f), (.55f, 1), (.7f, .4f), (.95f, .1f)),
        Lean = Cut.Keys(t, (0, 0), (.08f, -5), (.22f, 13), (.37f, -13), (.5f, 8), (.6f, 0)), Sway = Sin(t * 160) * 2 * (1 - Cut.Phase(t, .5f, .6f)),
        Left = Cut.Keys(t, (.1f, 0), (.24f, .75f), (.34f, .1f), (.48f, .7f), (.62f, 0)),
        Right = Cut.Keys(t, (.04f, 0), (.12f, .7f), (.22f, .1f), (.38f, .8f), (.6f, 0))
    };
}
