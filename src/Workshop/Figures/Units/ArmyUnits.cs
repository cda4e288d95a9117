using Quellmarch.Workshop.Figures.Rigs;
using static Quellmarch.Workshop.Drawing.Tones;
using static Quellmarch.Workshop.Figures.Motions;

namespace Quellmarch.Workshop.Figures.Units;

/// <summary>The player's soldiers. All are blue; in a crowd, he tells the kinds of squads apart by the color of their trim.</summary>
internal static class ArmyUnits
{
    private static readonly Figure ranger = new("army_marine", Soldier.Draw, Blue, Aqua, Amber)
    {
        Weapon = Weapons.Rifle, Gear = Gear.Pack, Muzzle = At(20, 12),
        Motions =
        [
            Idle(), Walk(2.8f), Death(), .. Armour(), SoftDeath(),
            .. ShootAround("shoot", 3, At(3, -1), At(18, 2), At(20, 12), At(21, 21), At(11, 28)),
            Raise("armor_buff"), Raise("granade", text: "throw")
        ]
    };

    private static readonly Figure sniper = new("army_sniper", Soldier.Draw, Navy, Olive, Amber)
    {
        Weapon = Weapons.Long, Gear = Gear.Hood | Gear.Cape, Muzzle = At(30.2f, 12.85f), Bulk = .86f,
        Motions =
        [
            Idle(), Walk(2.3f), Death(), .. Armour(), SoftDeath(),
            AimFrames("gun", At(-6.35f, -5.3f), At(-3.6f, -4.3f), At(-1.1f, -4.05f), At(4.15f, -4.15f), At(9.35f, -.97f),
                At(12.75f, 4.25f), At(22.85f, 5.85f), At(30.2f, 12.85f), At(28.55f, 19.75f), At(21.85f, 22.1f), At(18.7f, 25.5f),
                At(15.45f, 28.7f), At(11.95f, 30.05f), At(8.2f, 31.6f), At(4.65f, 32.4f)),
            .. ReloadAround(At(-6.35f, -5.3f), At(30.2f, 12.85f), At(4.65f, 32.4f))
        ]
    };

    private static readonly Figure gunner = new("army_gunner", Soldier.Draw, Blue, Steel, Amber)
    {
        Weapon = Weapons.Minigun, Gear = Gear.Drum, Muzzle = At(27, 17), Size = 1.1f, Bulk = 1.25f, Head = .95f,
        Motions =
        [
            Idle(), Walk(1.8f, 6), Death(), .. Armour(), SoftDeath(),
            .. ShootAround("shoot", 3, At(0, -4), At(17, -4), At(27, 17), At(20, 29), At(10, 36)),
            .. ShootAround("rayattack", 2, At(5, 9), At(13, 17), At(18, 20)),
            .. ReloadAround(At(0, -4), At(27, 17), At(10, 36)),
            .. Phases("cannon_bomb", At(0, 40), "_launch", "throw"), .. Phases("repair")
        ]
    };

    private static readonly Figure recruit = new("army_marine_basic", Soldier.Draw, Drill, Blue, Amber)
    {
        Weapon = Weapons.Carbine, Gear = Gear.Pot, Muzzle = At(15, 14), Size = .96f,
        Motions =
        [
            Idle(), Walk(2.8f), Death(), SoftDeath(),
            .. ShootAround("shoot", 1, At(5, -6), At(15, 14), At(11, 27)), .. ReloadAround(At(5, -6), At(15, 14), At(11, 27))
        ]
    };

    private static readonly Figure guard = new("army_guard", Soldier.Draw, Navy, Cloth, Amber)
    {
        Weapon = Weapons.Carbine, Gear = Gear.Cap | Gear.Plates, Muzzle = At(19, 14), Bulk = 1.1f,
        Motions = [Idle(), Walk(2.8f), Death(), .. ShootAround("shoot", 1, At(3, -1), At(19, 14), At(11, 28))]
    };

    private static readonly Figure technician = new("army_technician", Soldier.Draw, Orange, Gold, Cyan)
    {
        Gear = Gear.Cap | Gear.Drum | Gear.Sash, Bulk = 1.12f,
        Motions = [Idle(), Walk(1.7f), Death(), SoftDeath(), Tinker("work")]
    };

    /// <summary>Two brothers who come when the player calls them.</summary>
    private static readonly Figure mortarBrother = new("power_mortarbros", MortarMan.Draw, Blue, Gold, Amber)
    {
        Gear = Gear.Pot | Gear.Plates, Size = 1.14f, Bulk = 1.36f, Head = .94f,
        Motions = [Idle(), Walk(1.5f), Death(), SetUp("install"), Ready("ready"), Lob("launch")]
    };

    /// <summary>Runs a refinery, and only appears when it blows up.</summary>
    private static readonly Figure refineryOperator = new("army_operator", Soldier.Draw, Navy, Steel, Cyan)
    {
        Gear = Gear.Cap | Gear.Goggles, Size = .95f, Motions = [Death()]
    };

    /// <summary>Someone on Sienna who prefers music.</summary>
    private static readonly Figure dancer = new("army_dancer", Soldier.Draw, Purple, Gold, Cyan)
    {
        Gear = Gear.Goggles | Gear.Scarf, Size = .96f, Motions = [Idle(), Dance("dance", 1), Dance("dance_reverse", -1)]
    };

    /// <summary>People who walk with a convoy.</summary>
    private static readonly Figure convoyMan = new("convoy_soldier_man", Soldier.Draw, Olive, Leather, Amber)
    {
        Weapon = Weapons.Carbine, Gear = Gear.Pack, Size = .96f, Motions = [Idle(), Walk(1.2f), Death(), SoftDeath()]
    };

    private static readonly Figure convoyMale = convoyMan with { Name = "convoy_soldier_male", Gear = Gear.Pack | Gear.Goggles, Trim = Steel };

    private static readonly Figure convoyWoman = convoyMan with { Name = "convoy_soldier_woman", Gear = Gear.Cap | Gear.Sash, Trim = Crimson, Bulk = .88f };

    /// <summary>Recruits who got lost. In the convoy's green, nobody takes them for the player's own.</summary>
    private static readonly Figure lostSoldier = recruit with { Name = "lost_soldier", Main = Olive, Trim = Leather };

    public static IReadOnlyList<Figure> All { get; } =
        [ranger, ranger.Upgraded(), sniper, sniper.Upgraded(), gunner, gunner.Upgraded(), recruit, guard, technician, refineryOperator, mortarBrother, dancer];

    public static IReadOnlyList<Figure> Convoy { get; } = [convoyMan, convoyMale, convoyWoman, lostSoldier];
}
