using Quellmarch.Workshop.Figures.Units;

namespace Quellmarch.Workshop.Figures;

/// <summary>Every figure of the game, by sheet.</summary>
public static class FigureBook
{
    public static IReadOnlyList<FigurePictures> Sources { get; } =
    [
        new("figures_army", [.. ArmyUnits.All, .. Undressed.All, .. MechaUnits.All, .. MasterUnits.All]),
        // A battle only loads its own hero.
        .. HeroUnits.All.Select(static hero => new FigurePictures("figures_" + hero.Name, [hero, .. hero.Parts], nameof(HeroUnits))),
        new("figures_fellwright", FellwrightUnits.All),
        new("figures_peripheral", PeripheralUnits.All),
        new("figures_raad", RaadUnits.All),
        new("figures_natives", NativeUnits.All),
        new("figures_king", NativeUnits.Kings),
        new("figures_old_alpha", NativeUnits.OldAlphas),
        new("figures_rarozira", RaroziraParts.All),
        new("figures_convoy", ArmyUnits.Convoy),
        new("mecha_wrecks", MechaUnits.Wrecks),
        new("figures_ambassadress", Ambassadress.All),
        new("captives_peripheral", Ambassadress.Others)
    ];
}
