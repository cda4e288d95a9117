using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>A soldier with a mortar: on his back while he walks, and on the ground in front of him once he is dug in.</summary>
internal static class MortarMan
{
    private const float Steep = -62; // degrees

    public static void Draw(Pencil pencil, Figure figure, Pose pose)
    {
        var (up, down) = (Part(pose.Buried, 0, .35f), Part(pose.Buried, .3f, 1));
        if (down <= 0 && pose.Fall <= 0)
            pencil.At(-17, -52 - 26 * up - 2 * pose.Bob, -74 - 40 * up, () => Tube(pencil, 0));
        Soldier.Draw(pencil, figure, pose with { Buried = 0, Raise = Max(pose.Raise, .8f * Sin(PI * pose.Buried)) });
        if (down <= 0)
            return;
        var (foot, kick) = (new SKPoint(36, -4 - 26 * (1 - down)), pose.Hit * 7);
        pencil.Limb(new SKPoint(foot.X + 10, foot.Y - 24), new SKPoint(foot.X + 24, foot.Y + 4 * down), 5, Iron);
        pencil.Lid(foot.X - 3, foot.Y + 2, 17 * down, Steel);
        pencil.At(foot.X, foot.Y - 4, Steep, () => pencil.At(-kick, 0, 0, () => Tube(pencil, pose.Flash ? 1 : 0)));
    }

    /// <summary>Drawn to the right, with its base at 0, 0.</summary>
    private static void Tube(Pencil pencil, float fire)
    {
        pencil.Box(24, 0, 56, 17, 5, Steel);
        pencil.Box(4, 0, 13, 21, 4, Iron);
        pencil.Box(49, 0, 9, 21, 3, Gold);
        if (fire > 0)
            pencil.Shot(56, 0, 17, 0xffb040);
    }

    private static float Part(float value, float from, float to) => Math.Clamp((value - from) / (to - from), 0, 1);
}
