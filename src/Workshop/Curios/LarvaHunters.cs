using Quellmarch.Workshop.Effects;
using Quellmarch.Workshop.Figures;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Curios;

/// <summary>A net for something as long as a mess hall, and the officer who explains to it that it has been caught.</summary>
internal static class LarvaHunters
{
    private const int Strands = 9, Rows = 5;

    private static readonly Figure officer = FigureBook.Sources.SelectMany(static source => source.Figures).First(static figure => figure.Name == "army_guard");

    public static IReadOnlyList<Effect> All { get; } =
    [
        new("stage7_cinematic_net", 12, 2, 130, static (brush, time) => Net(brush, 1 - (1 - time) * (1 - time))),
        Effect.Loop("stage7_cinematic_corvane_talk", 16, 4, 52, static (brush, time) => officer.Draw(brush.Canvas, new Pose
        {
            Breath = Sin(time * 2 * Tau), Raise = .55f + .45f * Sin(time * Tau), Muzzle = new SKPoint(12 + 5 * Sin(time * 2 * Tau), 30 + 8 * Sin(time * Tau))
        })),
    ];

    /// <summary>It opens in the air and comes down over a long back, with stones along its hem.</summary>
    private static void Net(Brush brush, float open)
    {
        float half = 24 + 86 * open, top = -104 + 34 * open, hem = top + 22 + 62 * open;
        brush.Solid(pencil =>
        {
            for (var i = 0; i < Strands; i++)
            {
                var side = i / (Strands - 1f) * 2 - 1;
                pencil.Cable(new SKPoint(side * half * .62f, top + 10 * side * side), new SKPoint(side * half * 1.02f, top + 12),
                    new SKPoint(side * half, hem - 14 * side * side), 2.2f, Bone);
            }
            for (var row = 0; row < Rows; row++)
            {
                float down = row / (Rows - 1f), width = half * (.62f + .38f * Sqrt(down)), y = top + (hem - top) * down;
                pencil.Cable(new SKPoint(-width, y - 14 * down + 10 * (1 - down)), new SKPoint(0, y + 14 * down - 10 * (1 - down)),
                    new SKPoint(width, y - 14 * down + 10 * (1 - down)), 2.2f, Bone);
            }
            for (var i = 0; i < Strands; i += 2)
            {
                var side = i / (Strands - 1f) * 2 - 1;
                pencil.Ball(side * half, hem - 14 * side * side + 3, 5, 5, Iron);
            }
        });
    }
}
