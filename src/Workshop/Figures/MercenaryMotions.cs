using Quellmarch.Workshop.Pictures;
using SkiaSharp;
using static System.MathF;

namespace Quellmarch.Workshop.Figures;

/// <summary>Motions that only the mercenary has.</summary>
internal static class MercenaryMotions
{
    private static readonly (string Way, float Heading)[] ways = [("_down", -90), ("", 0), ("_up", 90)];

    /// <summary>Two flashes, but one hit, on the first flash. The muzzles are for down, side and up.</summary>
    public static IEnumerable<Motion> Bursts(string name, params SKPoint[] muzzles) =>
        ways.Zip(muzzles, (way, muzzle) => new Motion(name + way.Way, 5, 3, ClipWrap.Once, t =>
        {
            var beat = (int)Round(t * 4);
            return new Pose { Aiming = true, Heading = way.Heading, Muzzle = muzzle, Flash = beat is 1 or 3, Hit = beat == 0 ? 0 : beat % 2 == 1 ? .4f : 1 };
        })
        {
            Events = [new ClipEvent(1, "fire")]
        });

    /// <summary>Kneels, puts something on the ground, and gets up again.</summary>
    public static Motion Plant(string name) =>
        new(name, 9, 2, ClipWrap.Once, static t =>
        {
            var down = Joints.Ease(Min(1, Sin(t * PI) * 1.35f));
            return new Pose { Kneel = down, Raise = Max(.01f, down), Wind = t < .49f ? 1 : 0, Muzzle = new SKPoint(17, 5) };
        })
        {
            Events = [new ClipEvent(4, "plant")]
        };
}
