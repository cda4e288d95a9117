using Quellmarch.Workshop.Pictures;
using static System.MathF;

namespace Quellmarch.Workshop.Figures;

/// <summary>Motions that only the Paragon has.</summary>
internal static class ParagonMotions
{
    /// <summary>The sword goes up and stays there while his ghosts leave him.</summary>
    public static Motion Release(string name) =>
        new(name, 16, 3, ClipWrap.Once, static t =>
        {
            var up = Joints.Ease(t / .25f) * (1 - Joints.Ease((t - .85f) / .15f));
            return new Pose { Raise = Max(.01f, up), Breath = up * Sin(t * Tau * 2), Sway = up * Sin(t * Tau * 3) };
        })
        {
            Events = [new ClipEvent(4, "release")]
        };

    /// <summary>Kneels with the sword raised.</summary>
    public static Motion Vow(string name) =>
        new(name, 11, 3, ClipWrap.Once, static t =>
        {
            var down = Joints.Ease(Min(1, Sin(t * PI) * 1.5f));
            return new Pose { Kneel = .8f * down, Raise = Max(.01f, down), Breath = -down };
        })
        {
            Events = [new ClipEvent(4, "shield")]
        };
}
