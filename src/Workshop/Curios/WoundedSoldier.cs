using Quellmarch.Workshop.Effects;
using Quellmarch.Workshop.Figures;
using SkiaSharp;
using static System.MathF;

namespace Quellmarch.Workshop.Curios;

/// <summary>One of the player's rangers, who can't continue alone.</summary>
internal static class WoundedSoldier
{
    private const float Reach = 52;

    private static readonly Figure ranger =
        FigureBook.Sources.SelectMany(static source => source.Figures).First(static figure => figure is { Name: "army_marine", Postfix: "" });

    public static IReadOnlyList<Effect> All { get; } =
    [
        // Waves, then catches his breath.
        Effect.Loop("army_wounded_call", 24, 3, Reach, static (brush, time) =>
            Draw(brush, .42f, time < .7f ? Min(1, Sin(time / .7f * PI) * 2) : 0, time * 5, Sin(time * 2 * Tau))),
        new("army_wounded_saved", 16, 3, Reach, static (brush, time) =>
            Draw(brush, .42f * (1 - Min(1, time * 2)), Min(1, Sin(Max(0, time - .4f) / .6f * PI) * 2), time * 4, 0)),
    ];

    private static void Draw(Brush brush, float down, float hand, float waves, float breath) => ranger.Draw(brush.Canvas, new Pose
    {
        Gentle = true, Fall = down, Breath = breath, Raise = Max(.01f, hand), Muzzle = new SKPoint(5 + 7 * Sin(waves * Tau), 39 - 16 * down)
    });
}
