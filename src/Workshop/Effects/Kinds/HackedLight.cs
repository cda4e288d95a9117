using static System.MathF;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>
/// The wave that runs out from a processor that has lost its password, and the light
/// that stays around it. Scenes make the wave grow.
/// </summary>
internal static class HackedLight
{
    public static IReadOnlyList<Effect> All { get; } =
    [
        Effect.Still("stage_12_cinematic_wave", 130, static brush =>
        {
            brush.Among(0, 0, 0, 1, Brush.Slant, () => brush.Glow(0, 0, 122, Light.Cyan, .5f));
            brush.Ring(0, 0, 104, 9, Light.Cyan);
            for (var ray = 0; ray < 24; ray++)
            {
                SkiaSharp.SKPoint near = Brush.Polar(0, 0, 76, ray * Tau / 24), far = Brush.Polar(0, 0, ray % 2 == 0 ? 100 : 90, ray * Tau / 24);
                brush.Streak(new(near.X, near.Y * Brush.Slant), new(far.X, far.Y * Brush.Slant), 5, Light.Cyan, .8f);
            }
        }),
        Effect.Still("stage_12_cinematic_glow", 120, static brush => brush.Among(0, -20, 0, 1, .7f, () => brush.Glow(0, 0, 116, Light.Cyan, .7f)))
    ];
}
