using Quellmarch.Workshop.Figures.Rigs;
using static Quellmarch.Workshop.Drawing.Tones;
using static Quellmarch.Workshop.Figures.Motions;

namespace Quellmarch.Workshop.Figures.Units;

/// <summary>White and teal machines with hard edges and one red lens. Most of them explode into a wreck; the others fall over.</summary>
internal static class PeripheralUnits
{
    private static readonly Figure slaveBot = new("peripherals_slavebot", Walker.Draw, Shell, Teal, Lens)
    {
        Gear = Gear.Claw, Size = 1.05f,
        Motions = [Idle(), Walk(2.8f, 6), Strike("attack_shoot", 6, text: "fire", at: At(6, 34)), .. Charging("attack", At(6, 34))]
    };

    private static readonly Figure shocker = new("peripherals_shocker", Walker.Draw, Shell, Teal, Lens)
    {
        Gear = Gear.Coils,
        Motions = [Idle(), Walk(3.8f, 7), Strike(), Dig("dig", 0, 1), Dig("come_out", 1, 0), Tunnel("movement")]
    };

    private static readonly Figure oculus = new("peripherals_oculus", Hoverer.Draw, Shell, Teal, Lens)
    {
        Size = .85f, Hover = 25,
        Motions = [Idle(), Glide(), Death(), Strike(drawings: 5, hold: 2, text: "fire"), Held("heal_movement", At(0, 0))]
    };

    private static readonly Figure overseer = new("peripheral_overseer", Walker.Draw, Shell, Teal, Lens)
    {
        Gear = Gear.Pods | Gear.Quad, Size = 1.3f, Reach = 230, CastsShadow = false, // its shadow changes with its height
        Motions =
        [
            Idle(), Walk(1.5f, 5), OverseerMotions.BreakDown("death"), OverseerMotions.Slam("attack"),
            OverseerMotions.TakeOff("take_off"), OverseerMotions.Land("land")
        ]
    };

    private static readonly Figure flyingOverseer = overseer with
    {
        Gear = Gear.Pods | Gear.Quad | Gear.Airborne,
        Motions = [Glide("fly"), OverseerMotions.BreakDown("fly_death"), .. OverseerMotions.Calling("call")]
    };

    private static readonly Figure supressor = new("peripherals_supressor", Walker.Draw, Shell, Teal, Lens)
    {
        Gear = Gear.Dish | Gear.Quad, Size = 1.1f,
        Motions =
        [
            Idle(), Walk(1.8f, 5), SupressorMotions.DigIn("bury"), SupressorMotions.DigOut("out"),
            .. AimClips("aim", At(0, 6), At(6, 7), At(11, 8), At(14, 8), At(18, 11), At(22, 14), At(24, 19), At(28, 23),
                At(27, 28), At(24, 31), At(21, 35), At(19, 38), At(11, 41), At(5, 43), At(0, 44)),
            DugShot("shoot_45", At(19, 2), -45), DugShot("shoot_side", At(28, 22), 0), DugShot("shoot_back", At(19, 36), 45)
        ]
    };

    private static readonly Figure taskMaster = new("peripherals_taskmaster", Walker.Draw, Shell, Teal, Lens)
    {
        Gear = Gear.Whips | Gear.Tall | Gear.Quad, Size = 1.05f, Reach = 220,
        Motions = [Idle(), Walk(0.8f, 6), Strike(), Raise("spawn_drone", text: "spawn")]
    };

    private static readonly Figure systemMonitor = new("peripherals_system_monitor", Hoverer.Draw, Shell, Teal, Lens)
    {
        Gear = Gear.Screens, Size = 1.02f, Muzzle = At(17, 13),
        Motions =
        [
            Idle(), Glide(), Strike(text: "fire"),
            Fold("repair_start", 0, 1), Held("repair", At(0, 0)), Fold("repair_end", 1, 0), Raise("heal", drawings: 9, text: "heal")
        ]
    };

    private static readonly Figure surgeProtector = new("peripherals_surgeprotector", Walker.Draw, Shell, Teal, Lens)
    {
        Gear = Gear.Mortar | Gear.Quad, Size = 1.2f, Muzzle = At(29, 60), Reach = 210,
        Motions = [Idle(), Walk(1.8f, 6),
            Strike("shoot_anticipation", 8, text: "fire", at: At(29, 60)), Raise("shield", drawings: 9)]
    };

    private static readonly Figure accessControl = new("peripherals_access_control", Walker.Draw, Shell, Teal, Lens)
    {
        Gear = Gear.Ram, Size = 1.3f, Motions = [Idle(), Walk(1.3f, 7), Strike(drawings: 9), .. Pounding("slam")]
    };

    private static readonly Figure spammer = new("peripherals_spammer", Hoverer.Draw, Teal, Shell, Lens)
    {
        Gear = Gear.Mortar, Size = 1.02f,
        Motions =
        [
            Idle(), Glide(), Strike("attack_shoot", 6, text: "fire", at: At(0, 50)), .. Charging("attack", At(0, 50))
        ]
    };

    public static IReadOnlyList<Figure> All { get; } =
    [
        slaveBot, shocker, oculus, overseer, flyingOverseer, supressor, taskMaster, systemMonitor, surgeProtector, accessControl, spammer
    ];
}
