using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Figures.Rigs;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static Quellmarch.Workshop.Figures.Motions;

namespace Quellmarch.Workshop.Figures.Units;

/// <summary>Violet-black stone with cold violet light in the cracks.</summary>
internal static class RaadUnits
{
    private static readonly Figure ionTrooper = new("raad_ion_trooper", Soldier.Draw, Slate, Night, Pale)
    {
        Weapon = Weapons.Lance, Gear = Gear.Stone, Muzzle = At(20, 13),
        Motions =
        [
            Idle(), Walk(2.8f), Death(), Dissolve("pilot"), Gather("eject"),
            Shoot("attackSide", At(20, 13), 0, 1), Shoot("attack_back", At(-3, 23), 90, 1), Shoot("attack_down", At(17, 13), -45, 1)
        ]
    };

    private static readonly Figure pyronGuard = new("raad_unit_pyron_guard", Soldier.Draw, Slate, Night, Pale)
    {
        Weapon = Weapons.Mace, Gear = Gear.Stone | Gear.Shield, Size = 1.2f, Bulk = 1.2f, Reach = 220,
        Motions = [Idle(), Walk(1.8f, 6.5f), Raise("shoot", At(3, 45), text: "fire"), Writhe("death_loop"), Death("death_end"),
            Dissolve("pilot"), Gather("eject")]
    };

    private static readonly Figure tachyonElite = new("raad_unit_tachyon_elite", Soldier.Draw, Night, Slate, Pale)
    {
        Weapon = Weapons.Blade, Gear = Gear.Stone | Gear.Horns | Gear.Cape, Size = 1.2f, Bulk = .9f, Reach = 240,
        Motions = [Idle(), Walk(1.8f, 6.5f), Death(), Strike(text: "fire"), Blink("teleport"), Dissolve("pilot"), Gather("eject")]
    };

    private static readonly Figure geonEnforcer = new("raad_unit_geon_enforcer", Giant.Draw, Slate, Night, Pale)
    {
        Size = .96f, Reach = 210,
        Motions =
        [
            Idle(), Walk(1.8f, 7), Death() with { Events = [new(1, "floating_rocks_off"), new(4, "spawn_sphere")] }, Strike(drawings: 9, text: "fire"),
            Dissolve("pilot") with { Events = [new(5, "floating_rocks_off")] }, Gather("eject") with { Events = [new(0, "floating_rocks_off")] }
        ]
    };

    /// <summary>Its alternate form: stones have closed around it.</summary>
    private static readonly Figure geonRock = new("raad_unit_geon_enforcer_rockmode", Giant.Draw, Night, Slate, Pale)
    {
        Gear = Gear.Growth, Size = 1.08f, Head = .9f, Reach = 210,
        Motions = [Idle(), Walk(1.3f, 7), Death() with { Events = [new(4, "spawn_sphere")] }, Strike(drawings: 9)]
    };

    /// <summary>It turns into the hull of whoever climbs in.</summary>
    private static readonly Figure emptyVehicle = new("raad_idle_vehicle", Vehicle.Empty, Slate, Night, Pale)
    {
        CastsShadow = false, Reach = 200,
        Motions = [Still("idle"), Death(), Gather("appear"), Wake("wake")]
    };

    private static Motion[] Driving => [Idle(), Glide(), Death(), Fold("appear", 1, 0) with { Drawings = 8 }];

    private static readonly Figure ionVehicle = Driven("raad_ion_vehicle", Vehicle.Ion, Slate, Night, 0xe4f2ff, At(42, 40))
        with { Motions = Driving }; // its charge shows when it shoots

    private static readonly Figure pyronVehicle = Driven("raad_pyron_vehicle", Vehicle.Pyron, Night, Slate, 0xff8a2a, At(34, 40));

    private static readonly Figure gravityVehicle = Driven("raad_gravity_vehicle", Vehicle.Gravity, Slate, Night, 0xa060ff, At(6, 70));

    private static readonly Figure castingTrooper = ionTrooper with { Motions = [.. RaadMotions.Casting("shield")] };

    // Each sinks down in one form and rises in the other.
    private static readonly Figure closingEnforcer = geonEnforcer with { Motions = [RaadMotions.Sink("sink", "floating_rocks_off")] };
    private static readonly Figure closedEnforcer = geonRock with { Name = geonEnforcer.Name, Motions = [RaadMotions.Emerge("emerge", "floating_rocks_off")] };
    private static readonly Figure openingRock = geonRock with { Motions = [RaadMotions.Sink("sink")] };
    private static readonly Figure openedRock = geonEnforcer with { Name = geonRock.Name, Motions = [RaadMotions.Emerge("emerge")] };

    private static readonly Figure quantumVehicle = Driven("raad_quantum_vehicle", Vehicle.Quantum, Night, Slate, 0xff62c0, At(6, 70));

    public static IReadOnlyList<Figure> All { get; } =
    [
        ionTrooper, pyronGuard, tachyonElite, geonEnforcer, geonRock, emptyVehicle, quantumVehicle, gravityVehicle, ionVehicle, pyronVehicle,
        castingTrooper, closingEnforcer, closedEnforcer, openingRock, openedRock
    ];

    /// <summary>The game raises them by the height that an empty one gains when it starts.</summary>
    private static Figure Driven(string name, Rig rig, Tone main, Tone trim, uint light, SKPoint muzzle) => new(name, rig, main, trim, light)
    {
        Hover = 32, Muzzle = muzzle, Reach = 210,
        Motions = [.. Driving, Strike(text: "fire")]
    };
}
