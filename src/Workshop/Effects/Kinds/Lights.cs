using SkiaSharp;
using static System.MathF;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>Lights on buildings while they work. The game fades them in and out.</summary>
internal static class Lights
{
    public static IReadOnlyList<Effect> All { get; } =
    [
        Effect.Still("army_reactor_ray", 60, static brush => brush.Column(0, 9, 52, Light.Amber, .9f)),
        Effect.Still("army_satcom_beam", 330, static brush =>
        {
            brush.Streak(new SKPoint(0, -320), default, 12, Light.Cyan, .9f);
            brush.Glow(0, 0, 34, Light.Cyan, .8f);
        }),
        Effect.Still("army_satcom_signal", 90, static brush =>
        {
            for (var i = 1; i < 4; i++) brush.Ring(0, -i * 20, 14 + i * 12, 4.5f - i, Light.Cyan, 1.1f - i * .25f);
        }),
        Effect.Still("army_deploy_structure_lights", 76, static brush =>
        {
            brush.Ring(0, 0, 58, 2, Light.Cyan, .6f);
            for (var i = 0; i < 8; i++) brush.Glow(Cos(i * PI / 4) * 58, Sin(i * PI / 4) * 58 * Brush.Slant, 8, Light.Cyan);
        }),
        Effect.Still("fellwright_lab_guardian", 62, static brush => brush.Glow(0, -24, 34, Light.Ice, .8f)),
        Effect.Still("fellwright_lab_captive", 62, static brush => brush.Glow(0, -24, 28, Light.Green, .5f))
    ];
}
