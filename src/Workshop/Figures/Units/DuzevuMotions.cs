using Quellmarch.Workshop.Pictures;
using static System.MathF;
using static Quellmarch.Workshop.Figures.Joints;
using static Quellmarch.Workshop.Figures.Motions;

namespace Quellmarch.Workshop.Figures.Units;

/// <summary>On the ground he fights with his fists. His jetpack takes him wherever else he is needed.</summary>
internal static class DuzevuMotions
{
    /// <summary>Game units above the ground.</summary>
    private const float FlyingHeight = 34;

    public static IReadOnlyList<Motion> All { get; } =
    [
        Idle(), Walk(1.8f, 6.5f), Strike(drawings: 9), Leap(), Throw(), Roar(),
        Flight("hover", 1), Flight("burn", 2), TakeOff(), Landing(), Slam(), RunsWild(), Crash()
    ];

    private static Motion Flight(string name, float thrust) => new(name, 8, thrust > 1 ? 2 : 3, ClipWrap.Loop, t => new Pose
    {
        Height = FlyingHeight + 2 * Sin(t * Tau), Go = thrust, Phase = t * .49f, Sway = .5f * Sin(t * Tau + 1), Raise = .12f * thrust
    });

    /// <summary>The event is at the moment when he leaves the ground.</summary>
    private static Motion TakeOff() => new("hover_up", 9, 2, ClipWrap.Once, static t =>
    {
        const float crouched = .3f;
        var up = Ease((t - crouched) / (1 - crouched));
        return t < crouched
            ? new Pose { Breath = 6 * t / crouched, Sway = .4f }
            : new Pose { Height = 1 + (FlyingHeight - 1) * up, Go = 2 - up, Raise = .12f, Breath = 3 * (1 - up) };
    })
    {
        Events = [new ClipEvent(3, "dust")]
    };

    private static Motion Landing() => new("hover_down", 9, 2, ClipWrap.Once, static t =>
    {
        const float landed = .65f;
        return t < landed
            ? new Pose { Height = 1 + FlyingHeight * (1 - Ease(t / landed)), Go = 1.3f, Raise = .12f, Breath = 2 * t }
            : new Pose { Breath = 6 * (1 - t) / (1 - landed) };
    })
    {
        Events = [new ClipEvent(6, "dust")]
    };

    /// <summary>He rises once more and comes down fist first.</summary>
    private static Motion Slam() => new("hover_down_slam", 13, 2, ClipWrap.Once, static t =>
    {
        const float top = .34f, landed = .49f;
        if (t < top)
            return new Pose { Height = FlyingHeight + 18 * Ease(t / top), Go = 1.6f, Wind = Ease(t / top) };
        return t < landed
            ? new Pose { Height = 1 + (FlyingHeight + 17) * (1 - (t - top) / (landed - top)), Go = 2.4f, Hit = .5f }
            : new Pose { Hit = Ease((1 - t) / (1 - landed) * 1.5f), Flash = t < landed + .05f, Breath = 8 * Ease((1 - t) / (1 - landed) * 1.3f) };
    })
    {
        Events = [new ClipEvent(6, "slam")]
    };

    /// <summary>After the event, the game carries him through the air for six frames.</summary>
    private static Motion Leap() => new("jump", 10, 2, ClipWrap.Once, static t =>
    {
        const float off = .3f, landed = .66f;
        if (t < off)
            return new Pose { Breath = 6 * Ease(t / off * 1.5f), Wind = Ease(t / off) };
        return t < landed
            ? new Pose { Height = 1, Go = 2, Phase = .2f, Wind = 1 }
            : new Pose { Hit = Ease((1 - t) / (1 - landed) * 1.4f), Flash = t < landed + .06f, Breath = 7 * Ease((1 - t) / (1 - landed)) };
    })
    {
        Events = [new ClipEvent(3, "leap")]
    };

    private static Motion Throw() => new("grenade", 9, 3, ClipWrap.Once, static t =>
    {
        const float thrown = .45f;
        return t < thrown ? new Pose { Wind = Ease(t / thrown * 1.4f), Sway = -1 } : new Pose { Hit = 1 - Ease((t - thrown) / (1 - thrown)), Sway = 1 - t };
    })
    {
        Events = [new ClipEvent(4, "throw")]
    };

    /// <summary>Takes a deep breath, then shakes his fist and roars.</summary>
    private static Motion Roar() => new("character_taunt", 14, 3, ClipWrap.Once, static t =>
    {
        const float breath = .25f;
        var loud = Ease((1 - t) * 5);
        return t < breath
            ? new Pose { Breath = -3 * Ease(t / breath), Hurt = .25f * Ease(t / breath), Raise = .8f * Ease(t / breath) }
            : new Pose { Breath = 2 + Sin(t * Tau * 7), Raise = .01f + loud * (.42f + .16f * Sin(t * Tau * 5)), Hit = .25f * loud };
    })
    {
        Events = [new ClipEvent(4, "roar")]
    };

    /// <summary>His jetpack lifts him, whether he wants to or not.</summary>
    private static Motion RunsWild() => new("death", 12, 2, ClipWrap.Once, static t => new Pose
    {
        Height = t < .3f ? 0 : .5f + FlyingHeight * Ease((t - .3f) / .7f), Go = t < .3f ? 0 : 1 + Ease(t * 1.5f),
        Hurt = 1 - .6f * t, Sway = Sin(t * Tau * 3), Breath = Cos(t * Tau * 3), Raise = .4f * t
    });

    /// <summary>Head over heels until he is on the ground. The game moves him meanwhile.</summary>
    private static Motion Crash() => new("death_end", 16, 2, ClipWrap.Once, static t =>
    {
        const float down = .76f;
        return t < down
            ? new Pose { Whirl = true, Phase = t / down * 2.25f, Go = 2.2f, Raise = .6f }
            : new Pose { Fall = .9f + .1f * Ease((t - down) / (1 - down)) };
    });
}
