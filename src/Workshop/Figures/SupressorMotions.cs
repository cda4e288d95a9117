using Quellmarch.Workshop.Pictures;
using static System.MathF;

namespace Quellmarch.Workshop.Figures;

/// <summary>Digging in and out, with a gun that looks out of the hole while the machine is in it.</summary>
internal static class SupressorMotions
{
    private const int Digging = 7, Looking = 4; // drawings

    /// <summary>Sinks into the ground, then the gun comes up. The event opens the hatch.</summary>
    public static Motion DigIn(string name) =>
        new(name, Digging + Looking + 1, 3, ClipWrap.Once, static t => At(t)) { Events = [new ClipEvent(1, "hatch")] };

    /// <summary>The same in reverse. The event closes the hatch behind it.</summary>
    public static Motion DigOut(string name) =>
        new(name, Digging + Looking + 1, 3, ClipWrap.Once, static t => At(1 - t)) { Events = [new ClipEvent(Digging + Looking - 1, "hatch")] };

    private static Pose At(float time)
    {
        var drawing = time * (Digging + Looking);
        return drawing <= Digging + .01f
            ? new Pose { Buried = Joints.Ease(drawing / Digging), Sway = Sin(time * Tau * 3) }
            : new Pose { Buried = 1, Aiming = true, Muzzle = Motions.At(28, 23), Kneel = 1 - (drawing - Digging) / Looking };
    }
}
