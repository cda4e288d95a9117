using Quellmarch.Workshop.Figures.Rigs;
using static Quellmarch.Workshop.Drawing.Tones;
using static Quellmarch.Workshop.Figures.Motions;

namespace Quellmarch.Workshop.Figures.Units;

/// <summary>The companions of Sparas.</summary>
internal static class SparasPets
{
    private static readonly Figure notADog = new("hero_sparas_notadog", Pet.DrawNotADog, Fur, Orange, Green)
    {
        Motions = [Idle(), Walk(3, 7), Death(), Strike()]
    };

    private static readonly Figure acidRat = new("hero_sparas_acidrat", Pet.DrawRat, Pelt, Leather, Green)
    {
        Motions = [Idle(), Walk(2, 5), Death(), Strike(text: "fire", at: At(6, 20))]
    };

    private static readonly Figure sheep = new("hero_sparas_sheep", Pet.DrawSheep, Cloth, Night, Amber)
    {
        Motions = [Idle(), Walk(3.5f, 6), Death()]
    };

    public static IReadOnlyList<Figure> All { get; } = [notADog, acidRat, sheep];

    /// <summary>The sheep in the air, with its legs apart.</summary>
    public static void DrawFlyingSheep(SkiaSharp.SKCanvas canvas) =>
        (sheep with { CastsShadow = false }).Draw(canvas, new Pose { Hit = .9f, Sway = 1 });

    /// <summary>His gestures when he shouts: arms up, and at the event the sheep flies.</summary>
    public static IReadOnlyList<Motion> MastersMotions { get; } =
    [
        Raise("call", At(8, 46), 9),
        Raise("throw", At(14, 47), 8, text: "throw")
    ];
}
