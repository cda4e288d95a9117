using Quellmarch.Workshop.Pictures;

namespace Quellmarch.Workshop.Figures;

/// <summary>How the Raad call their shields, and how stones close around one of them and fall off again.</summary>
internal static class RaadMotions
{
    /// <summary>On one knee, with a hand raised to the sky and light in it. He gets up again with the light.</summary>
    public static IEnumerable<Motion> Casting(string name) =>
    [
        new(name + "_start", 6, 3, ClipWrap.Once, static t => new Pose { Kneel = Joints.Ease(t), Raise = .02f + .7f * Joints.Ease(t * 1.4f - .4f) }),
        new(name + "_middle", 8, 3, ClipWrap.Once, static t => new Pose
        {
            Kneel = 1, Raise = .78f + .06f * MathF.Sin(t * MathF.Tau), Wind = .6f + .4f * MathF.Sin(t * MathF.Tau * 2), Breath = MathF.Sin(t * MathF.Tau)
        }),
        new(name + "_end", 8, 3, ClipWrap.Once, static t =>
        {
            const float bursts = 2 / 7f;
            var up = Math.Clamp((t - bursts) / (1 - bursts), 0, 1);
            return new Pose
            {
                Kneel = 1 - Joints.Ease(up), Raise = Math.Max(.02f, t < bursts ? .8f + t : 1 - up), Wind = t < bursts ? 1 : 0,
                Flash = Math.Abs(t - bursts) < .01f
            };
        })
        {
            Events = [new ClipEvent(2, "action")]
        }
    ];

    /// <summary>Collapses under the stones that come down on him.</summary>
    public static Motion Sink(string name, string? text = null) =>
        new(name, 6, 2, ClipWrap.Once, static t => new Pose { Kneel = Joints.Ease(t), Hurt = .4f * MathF.Sin(t * MathF.PI) })
        {
            Events = text == null ? [] : [new ClipEvent(2, text)]
        };

    /// <summary>Rises in a different form, which takes his place at the end.</summary>
    public static Motion Emerge(string name, string? text = null) =>
        new(name, 10, 3, ClipWrap.Once, static t => new Pose
        {
            Kneel = t < .35f ? 1 - .1f * MathF.Sin(t * 40) : 1 - Joints.Ease((t - .35f) / .5f), Breath = -3 * MathF.Sin(Math.Max(0, t - .5f) * MathF.Tau)
        })
        {
            Events = text == null ? [new ClipEvent(9, "action")] : [new ClipEvent(0, text), new ClipEvent(9, "action")]
        };
}
