using Quellmarch.Workshop.Pictures;
using static System.MathF;

namespace Quellmarch.Workshop.Figures;

/// <summary>The king's two-handed actions.</summary>
internal static class FengarMotions
{
    private const int Bends = 3, Lifts = 4, Aims = 2, Recovers = 5, Bites = 8; // drawings

    /// <summary>Bends down, tears a rock out of the ground, lifts it to his belly and heaves it at somebody.</summary>
    public static Motion Heave(string name)
    {
        const int thrown = Bends + Lifts + Aims, drawings = thrown + 1 + Recovers;
        return new Motion(name, drawings, 3, ClipWrap.Once, static t => Heaving((int)Round(t * (drawings - 1)) - thrown))
        {
            Events = [new ClipEvent(thrown, "throw")]
        };
    }

    /// <summary>He takes out a leg of meat, bites into it twice, and puts it away.</summary>
    public static IEnumerable<Motion> Meal(string name) =>
    [
        new(name + "_start", 4, 3, ClipWrap.Once, static t => new Pose { Raise = Joints.Ease(t) }),
        new(name + "_middle", Bites, 3, ClipWrap.Once, static t =>
        {
            var bite = (int)Round(t * (Bites - 1)) % (Bites / 2);
            return new Pose { Raise = 1, Wind = bite is 0 or 1 ? 1 : .3f, Flash = bite == 1, Breath = bite == 2 ? 1 : 0 };
        })
        {
            Events = [new ClipEvent(1, "eat")]
        },
        new(name + "_end", 4, 3, ClipWrap.Once, static t => new Pose { Raise = 1 - Joints.Ease(t) })
    ];

    /// <summary>He holds out his horn, lifts it, blows with all his might, and lowers it.</summary>
    public static IEnumerable<Motion> Call(string name) =>
    [
        new(name + "_hold", 8, 5, ClipWrap.Loop, static t => new Pose { Sway = Sin(t * Tau), Breath = Sin(t * Tau) }),
        new(name + "_prepare", 7, 4, ClipWrap.Once, static t => new Pose { Raise = Joints.Ease(t), Breath = t, Wind = .5f * t }),
        new(name + "_blow", 12, 5, ClipWrap.Once, static t =>
            new Pose { Raise = 1, Breath = 1 - 2 * t, Wind = .5f + .5f * Sin(t * PI), Sway = Sin(t * Tau * 3) }),
        new(name + "_end", 7, 4, ClipWrap.Once, static t => new Pose { Raise = 1 - Joints.Ease(t), Breath = t - 1, Wind = .5f - .5f * t })
    ];

    /// <summary>Drawings are counted from the throw. Wind means that the rock is in his hands.</summary>
    private static Pose Heaving(int drawing)
    {
        var lifting = drawing + Aims + Lifts;
        return drawing switch
        {
            0 => new Pose { Raise = 1, Wind = .01f, Flash = true, Muzzle = Motions.At(0, 42) },
            > 0 => new Pose { Hit = 1 - Joints.Ease((drawing - 1f) / Recovers) },
            >= -Aims => new Pose { Raise = 1, Wind = .4f + .3f * (drawing + Aims) },
            _ when lifting >= 0 => new Pose { Lift = 1 - Joints.Ease((lifting + 1f) / Lifts), Raise = Joints.Ease((lifting + 1f) / Lifts), Wind = .1f },
            _ => new Pose { Lift = Joints.Ease((lifting + Bends + 1f) / Bends), Wind = lifting == -1 ? .01f : 0 }
        };
    }
}
