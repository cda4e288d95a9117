using Quellmarch.Workshop.Pictures;
using static System.MathF;

namespace Quellmarch.Workshop.Figures;

/// <summary>How a heavy machine strikes, rises on its jets, lands and falls.</summary>
internal static class OverseerMotions
{
    /// <summary>Rises on its legs and throws itself down.</summary>
    public static Motion Slam(string name) =>
        new(name, 9, 3, ClipWrap.Once, static t =>
        {
            const float strike = 3 / 8f;
            var up = Joints.Ease(t / strike);
            var down = 1 - Joints.Ease((t - strike) / (1 - strike));
            return t < strike - .01f ? new Pose { Wind = up, Kneel = -.7f * up } : new Pose { Hit = down, Kneel = .8f * down, Flash = t < strike + .01f };
        })
        {
            Events = [new ClipEvent(3, "hit")]
        };

    /// <summary>Ducks, fires its jets and takes off.</summary>
    public static Motion TakeOff(string name) =>
        new(name, 16, 2, ClipWrap.Once, static t =>
        {
            const float leaps = .3f;
            var risen = Math.Clamp((t - leaps) / (1 - leaps), 0, 1);
            return new Pose
            {
                Kneel = t < leaps ? Sin(t / leaps * PI * .7f) : .8f * Max(0, 1 - risen * 4),
                Raise = Max(t < leaps * .5f ? 0 : .02f, risen * risen * (3 - 2 * risen)), Sway = Sin(t * Tau * 3)
            };
        });

    /// <summary>Comes down faster and faster. The event is on the drawing in which it hits the ground.</summary>
    public static Motion Land(string name) =>
        new(name, 14, 2, ClipWrap.Once, static t =>
        {
            const float down = 7 / 13f;
            if (t < down - .01f)
                return new Pose { Raise = 1 - t / down * (t / down), Sway = Sin(t * Tau * 3) };
            var up = (t - down) / (1 - down);
            return new Pose { Kneel = Cos(up * PI / 2) * (1 - .4f * up), Hit = .4f * (1 - up) };
        })
        {
            Events = [new ClipEvent(7, "land")]
        };

    /// <summary>Staggers and breaks down. Its load explodes when the hull is on the ground.</summary>
    public static Motion BreakDown(string name) =>
        new(name, 12, 3, ClipWrap.Once, static t =>
        {
            var down = Math.Clamp((t - .25f) / .6f, 0, 1);
            return new Pose { Fall = down * down, Hurt = Abs(Sin(t * Tau * 1.5f)) * (1 - t) };
        })
        {
            Events = [new ClipEvent(0, "death_start"), new ClipEvent(10, "explosion")]
        };

    /// <summary>Calls others while in the air: its light reaches down to the ground, stays there and goes out.</summary>
    public static IEnumerable<Motion> Calling(string name) =>
    [
        new(name + "_start", 5, 3, ClipWrap.Once, static t => new Pose { Wind = Joints.Ease(t), Breath = Sin(t * Tau) * .5f })
        {
            Events = [new ClipEvent(4, "call")]
        },
        new(name, 6, 3, ClipWrap.Loop, static t => new Pose { Wind = 1, Breath = Sin(t * Tau) * .5f, Sway = Sin(t * Tau) }),
        new(name + "_end", 4, 3, ClipWrap.Once, static t => new Pose { Wind = 1 - Joints.Ease(t), Breath = -Sin(t * Tau) * .5f })
    ];
}
