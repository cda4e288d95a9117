using Quellmarch.Workshop.Figures.Rigs;
using static Quellmarch.Workshop.Drawing.Tones;
using static Quellmarch.Workshop.Figures.Motions;

namespace Quellmarch.Workshop.Figures.Units;

/// <summary>Heroes are a head taller than their soldiers, and each has a colour of its own.</summary>
internal static class HeroUnits
{
    private static readonly Figure Marine = new("heroMarine", Soldier.Draw, Gold, Crimson, Cyan)
    {
        Weapon = Weapons.Rifle, Gear = Gear.Cap | Gear.Cape | Gear.Aerial, Size = 1.2f, Bulk = 1.08f, Muzzle = At(23, 19),
        Motions =
        [
            Idle(), Walk(), Hit(), Death(),
            .. ShootAround("shoot", 3, At(4, 7), At(15, 13), At(23, 19), At(23, 32), At(12, 39)),
            .. ReloadAround(At(4, 7), At(15, 13), At(23, 19), At(23, 32), At(12, 39)),
            Raise("special"), Raise("shield"), Raise("call_of_valor"), Raise("orbital_strike")
        ]
    };

    public static IReadOnlyList<Figure> All { get; } = [Marine];
}
