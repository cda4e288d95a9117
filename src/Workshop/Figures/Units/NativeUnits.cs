using Quellmarch.Workshop.Figures.Rigs;
using static Quellmarch.Workshop.Drawing.Tones;
using static Quellmarch.Workshop.Figures.Motions;

namespace Quellmarch.Workshop.Figures.Units;

/// <summary>Fur, wood and warm earth in the cold.</summary>
internal static class NativeUnits
{
    private static readonly Figure wolf = new("fenrir_wolf", Beast.Draw, Pelt, Snow, 0xffd34d)
    {
        Size = .95f, Motions = [Idle(), Walk(3.8f, 8), Death(), Strike(drawings: 6)]
    };

    private static readonly Figure alpha = new("fenrir_wolf_alpha", Beast.Draw, Night, Pelt, Cyan)
    {
        Gear = Gear.Crown, Size = 1.18f, Bulk = 1.2f, Head = 1.1f, Motions = [Idle(), Walk(2.8f, 8), Death(), Strike(), Raise("howl", text: "howl")]
    };

    private static readonly Figure oldAlpha = new("fenrir_old_alpha", Beast.Draw, Night, Snow, Lens)
    {
        Gear = Gear.Crown, Size = 2.5f, Bulk = 1.35f, Head = 1.15f,
        Motions = [Idle(), Walk(2.2f, 8), Death(), Strike(), Raise("howl", drawings: 9, hold: 5, text: "howl")]
    };

    private static readonly Figure warrior = new("gaar_warrior", Soldier.Draw, Leather, Fur, 0xc83c28)
    {
        Weapon = Weapons.Axe, Gear = Gear.Fur | Gear.Horns | Gear.Shield, Size = 1.05f, Bulk = 1.1f, Reach = 220,
        Motions = [Idle(), Walk(1.3f, 5.5f), Death(), Strike(drawings: 9)]
    };

    private static readonly Figure iceThrower = new("gaar_icethrower", Soldier.Draw, Fur, Snow, 0x2f7fc0)
    {
        Weapon = Weapons.SnowBall, Gear = Gear.Fur, Size = 1.05f, Motions = [Idle(), Walk(2.3f), Death(), Strike(text: "throw")]
    };

    private static readonly Figure harvester = new("gaar_harvester", Soldier.Draw, Leather, Pelt, 0xc83c28)
    {
        Weapon = Weapons.Axe, Gear = Gear.Fur | Gear.Load, Size = .95f, Reach = 220, Motions = [Idle(), Walk(1.1f), Death(), Chop("harvest")]
    };

    private static readonly Figure king = new("gaar_king", Chieftain.Draw, Fur, Crimson, 0x6fc8ff)
    {
        Weapon = Weapons.Mace, Size = 1.38f, Reach = 285, Motions = [Idle(), Walk(1.3f, 11), Death(), Strike(drawings: 10)]
    };

    private static readonly Figure throwing = king with { Weapon = Weapons.Boulder, Motions = [FengarMotions.Heave("attack_ranged")] };
    private static readonly Figure eating = king with { Weapon = Weapons.Haunch, Motions = [.. FengarMotions.Meal("eat")] };
    private static readonly Figure calling = king with { Weapon = Weapons.GreatHorn, Motions = [.. FengarMotions.Call("horn")] };

    public static IReadOnlyList<Figure> All { get; } = [wolf, alpha, warrior, iceThrower, harvester];

    /// <summary>Only one stage has him.</summary>
    public static IReadOnlyList<Figure> OldAlphas { get; } = [oldAlpha];

    /// <summary>He is as large as all the others together, and few stages have him.</summary>
    public static IReadOnlyList<Figure> Kings { get; } = [king, throwing, eating, calling];
}
