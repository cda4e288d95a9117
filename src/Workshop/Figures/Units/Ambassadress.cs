using Quellmarch.Workshop.Figures.Rigs;
using static Quellmarch.Workshop.Drawing.Tones;
using static Quellmarch.Workshop.Figures.Motions;

namespace Quellmarch.Workshop.Figures.Units;

/// <summary>She walks slowly, knows why the swarm came, and strikes with her case.</summary>
internal static class Ambassadress
{
    private static readonly Figure She = new("special_ambassadress", Soldier.Draw, Aqua, Gold, Cyan)
    {
        Face = HeroHead.Of("hero_special_ambassadress"), Weapon = Weapons.Case, Gear = Gear.Coat | Gear.Sash | Gear.Cape,
        Size = 1.2f, Bulk = .86f, Head = 1.2f, Reach = 240,
        Motions = [Idle(), Walk(1.3f, 5), Hit(), Death(), Strike(drawings: 8), Raise("shield")]
    };

    public static IReadOnlyList<Figure> All { get; } = [She];
}
