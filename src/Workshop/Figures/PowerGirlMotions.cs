using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Figures.Rigs;
using Quellmarch.Workshop.Pictures;
using static System.MathF;

namespace Quellmarch.Workshop.Figures;

/// <summary>Motions that only Salva has.</summary>
internal static class PowerGirlMotions
{
    private const int Missiles = 6;

    /// <summary>Missiles leave her pods alternately, one at each event. Seen from the side and from behind.</summary>
    public static IEnumerable<Motion> Volleys(string name) => [Volley(name, 0), Volley(name + "_up", 90)];

    /// <summary>Crouches before her whirlwind, and is dizzy after it.</summary>
    public static IEnumerable<Motion> AroundWhirlwind(string name) =>
    [
        new(name + "_start", 4, 2, ClipWrap.Once, static t => new Pose { Kneel = .45f * Joints.Ease(t), Heading = -30 * Joints.Ease(t), Wind = t }),
        new(name + "_end", 6, 3, ClipWrap.Once, static t => new Pose { Kneel = .4f * (1 - t), Sway = Sin(t * Tau * 1.5f) * (1 - t), Hurt = .3f * (1 - t) })
    ];

    /// <summary>One turn; the game plays it again for each.</summary>
    public static Motion Whirlwind(string name) =>
        new(name + "_loop", 8, 2, ClipWrap.Once, static t => new Pose { Whirl = true, Phase = t * 7 / 8, Sway = Sin(t * Tau) });

    /// <summary>Her suit without her: the pods have fallen off on both sides and are smoking.</summary>
    public static void DrawWreck(Pencil pencil, Figure figure, Pose pose)
    {
        var fall = Joints.Ease(pose.Fall);
        pencil.Shadow(0, 30 + 26 * fall, 11);
        for (var side = -1; side < 2; side += 2)
        {
            var height = 94 - 80 * pose.Fall * pose.Fall + 14 * Sin(pose.Fall * PI);
            pencil.At(side * (34 + 24 * fall), -height, side * (15 + 88 * fall), () => Soldier.Pod(pencil, figure));
        }
        if (pose.Fall < .5f)
            pencil.Burst(0, -46, 34 * (1 - pose.Fall * 2), 0xffb340);
        pencil.Smoke(-6, -16, pose.Fall);
    }

    private static Motion Volley(string name, float heading) =>
        new(name, Missiles * 2 + 2, 2, ClipWrap.Once, t =>
        {
            var beat = (int)Round(t * (Missiles * 2 + 1)) - 1;
            var shoots = beat is >= 0 and < Missiles * 2;
            return new Pose
            {
                Aiming = true, Heading = heading, Flash = shoots && beat % 2 == 0, Second = beat / 2 % 2 == 0, Hit = shoots && beat % 2 == 1 ? .6f : 0
            };
        })
        {
            Events = [.. Enumerable.Range(0, Missiles).Select(static missile => new ClipEvent(1 + missile * 2, "fire"))]
        };
}
