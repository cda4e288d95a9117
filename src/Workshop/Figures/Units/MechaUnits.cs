using Quellmarch.Workshop.Figures.Rigs;
using static Quellmarch.Workshop.Drawing.Tones;
using static Quellmarch.Workshop.Figures.Motions;

namespace Quellmarch.Workshop.Figures.Units;

/// <summary>The player's walking suits, their pilot and what they launch.</summary>
internal static class MechaUnits
{
    private static readonly Figure flamewalker = new("mecha_flamewalker", Mecha.Draw, Blue, Orange, Amber)
    {
        Gear = Gear.Flamer, Muzzle = At(40, 20), Reach = 240,
        Motions =
        [
            Idle(), Walk(1.4f, 8), Death(), .. Armour(),
            .. BurnAround("shoot", At(22, 13), At(38, 16), At(40, 20), At(15, 50), At(-5, 50)),
            Raise("handbomb", text: "launch"), Raise("flashbang", text: "launch")
        ]
    };

    private static readonly Figure shellstorm = new("mecha_shellstorm", Mecha.Draw, Blue, Crimson, Amber)
    {
        Gear = Gear.Missiles, Reach = 240,
        Motions =
        [
            Idle(), Walk(1.4f, 8), Death(), .. Armour(),
            Strike("shoot_left", 6, text: "fire"), Strike("shoot_right", 6, text: "fire", second: true),
            .. Phases("toxic_barrel", At(0, 55), "_special", "throw"), Raise("drone_launch", text: "launch")
        ]
    };

    private static readonly Figure brawler = new("mecha_brawler", Mecha.Draw, Blue, Gold, Amber)
    {
        Gear = Gear.Fists, Reach = 240,
        Motions =
        [
            Idle(), Walk(1.4f, 8), Death(), .. Armour(), Strike(drawings: 9),
            .. Drilling("collect"), .. Phases("drone_launch", text: "launch")
        ]
    };

    private static readonly Figure pilot = new("mecha_pilot", Soldier.Draw, Enamel, Crimson, Cyan)
    {
        Weapon = Weapons.Carbine, Gear = Gear.Goggles | Gear.Scarf, Muzzle = At(29, 18), Bulk = .95f, Reach = 420,
        Motions =
        [
            Idle(), Walk(2.8f), Death(), SoftDeath(), Parachute("parachute", 50), Call("call"), Leap("jump"),
            .. ShootAround("shoot", 1, At(12, 0), At(29, 18), At(15, 34)), .. ReloadAround(At(12, 0), At(29, 18), At(15, 34))
        ]
    };

    private static readonly Figure handBomb = new("mecha_flamewalker_handbomb", Machines.Hand, Blue, Orange, Amber)
    {
        Size = .8f, Motions = [Idle(), Walk(4, 6), Death(), Flight("fly")]
    };

    private static readonly Figure brawlerDrone = new("mecha_brawler_drone", Machines.Drone, Blue, Gold, Amber)
    {
        Muzzle = At(10, 40), Motions = [Idle(), Glide(), Death(), Shoot("attack", At(10, 40)), Fold("off", 1, 1), Fold("on", 1, 0)]
    };

    private static readonly Figure shellstormDrone = new("mecha_shellstorm_drone", Machines.Drone, Blue, Crimson, Amber)
    {
        Muzzle = At(3, 20), Motions = [Idle(), Glide(), Death(), Shoot("attack", At(3, 20))]
    };

    /// <summary>Shot down, on their knees and empty.</summary>
    public static IReadOnlyList<Figure> Wrecks { get; } = [.. ((Figure[])[flamewalker, shellstorm, brawler]).Select(static mecha => mecha with
    {
        Main = new(0x46587a, 0x7e94b8, 0x2a3448), Glow = 0x2c3040, Motions = [new Motion("wreck", 1, 1, ClipWrap.Loop, static _ => new Pose { Fall = .4f })]
    })];

    public static IReadOnlyList<Figure> All { get; } =
    [
        flamewalker, flamewalker.Upgraded(), shellstorm, shellstorm.Upgraded(), brawler, brawler.Upgraded(),
        pilot, handBomb, brawlerDrone, shellstormDrone
    ];
}
