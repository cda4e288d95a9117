using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>How the one-eyed machine shows that it is about to wake a wreck.</summary>
internal static class OculusEffects
{
    private const float EyeHeight = 25;
    private const int RingCount = 4;

    public static IReadOnlyList<Effect> All { get; } =
    [
        new("peripherals_oculus_rings", 12, 2, 56, static (brush, time) => Rings(brush, time)),
    ];

    /// <summary>Rings leave the eye one after another and sink to the ground.</summary>
    private static void Rings(Brush brush, float time)
    {
        brush.Flash(0, 0, time * 2.2f, 17, Light.Cyan);
        for (var i = 0; i < RingCount; i++)
        {
            var way = Part(time, i * .13f, .55f + i * .15f);
            if (way is <= 0 or >= 1) continue;
            brush.Ring(0, EyeHeight * way * way, 9 + 22 * Ease(way), 3.4f * (1 - way) + .8f, Light.Cyan, 1 - way * way);
        }
    }
}
