using Quellmarch.Workshop.Figures.Units;
using Quellmarch.Workshop.Pictures;

namespace Quellmarch.Workshop.Figures;

/// <summary>Every figure of the game, by sheet.</summary>
public static class FigureBook
{
    public static IReadOnlyList<FigurePictures> Sources { get; } =
    [
        new("figures_army", ArmyUnits.All),
        new("figures_mechas", [.. MechaUnits.All, .. MasterUnits.All]),
        new("figures_heroes", HeroUnits.All),
        new("figures_fellwright", FellwrightUnits.All)
    ];
}
