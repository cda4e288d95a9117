using Quellmarch.Workshop.Drawing;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>
/// A soldier whose jetpack lifts him off the ground, as high as the pose says. His shadow
/// is a separate object, which stays on the ground.
/// </summary>
internal static class Rocketeer
{
    private const float Waist = 48; // the point around which he tumbles

    public static void Draw(Pencil pencil, Figure figure, Pose pose)
    {
        var height = pose.Height / figure.Scale;
        if (pose.Whirl)
            pencil.At(0, -Waist, pose.Phase * 360, () => pencil.At(0, Waist, 0, () => Body(pencil, figure, pose)));
        else if (height > 0)
            pencil.At(0, -height, pose.Go * 9 + 7 * pose.Sway, () => Body(pencil, figure, pose));
        else
            Soldier.Draw(pencil, figure, pose);
    }

    /// <summary>Except in calm flight, two plumes of fire reach down from his back.</summary>
    private static void Body(Pencil pencil, Figure figure, Pose pose)
    {
        var plume = Math.Max(0, pose.Go - 1);
        for (var side = 0; side < 2 && plume > 0; side++)
            pencil.At(-44 + side * 19, -22 - side * 3, 92 - side * 3, () =>
                pencil.Jet(0, 0, (70 + 16 * Sin(pose.Phase * Tau + side * 2)) * plume, 24));
        Soldier.Draw(pencil, figure, pose with { Whirl = false });
    }
}
