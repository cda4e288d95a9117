using Quellmarch.Workshop.Figures.Rigs;
using static Quellmarch.Workshop.Drawing.Tones;
using static Quellmarch.Workshop.Figures.Motions;

namespace Quellmarch.Workshop.Figures.Units;

/// <summary>Violet-black stone with cold violet light in the cracks.</summary>
internal static class RaadUnits
{
    private static readonly Figure IonTrooper = new("raad_ion_trooper", Soldier.Draw, Slate, Night, Pale)
    {
        Weapon = Weapons.Lance, Gear = Gear.Stone, Muzzle = At(20, 13),
        Motions =
        [
            Idle(), Walk(2.8f), Hit(), Death(), Fold("pilot", 0, 1), Fold("eject", 1, 0),
            Shoot("attackSide", At(20, 13), 0, 1), Shoot("attack_back", At(-3, 23), 90, 1), Shoot("attack_down", At(17, 13), -45, 1)
        ]
    };

    private static readonly Figure PyronGuard = new("raad_unit_pyron_guard", Soldier.Draw, Slate, Night, Pale)
    {
        Weapon = Weapons.Mace, Gear = Gear.Stone | Gear.Shield, Size = 1.2f, Bulk = 1.2f, Reach = 220,
        Motions = [Idle(), Walk(1.8f, 6.5f), Hit(), Death(), Raise("shoot", At(3, 45), text: "fire"), Writhe("death_loop"), Death("death_end")]
    };

    private static readonly Figure TachyonElite = new("raad_unit_tachyon_elite", Soldier.Draw, Night, Slate, Pale)
    {
        Weapon = Weapons.Blade, Gear = Gear.Stone | Gear.Horns | Gear.Cape, Size = 1.2f, Bulk = .9f, Reach = 240,
        Motions = [Idle(), Walk(1.8f, 6.5f), Hit(), Death(), Strike(text: "fire"), Blink("teleport")]
    };

    private static readonly Figure GeonEnforcer = new("raad_unit_geon_enforcer", Giant.Draw, Slate, Night, Pale)
    {
        Size = .96f, Reach = 210,
        Motions = [Idle(), Walk(1.8f, 7), Hit(), Death() with { Events = [new(4, "spawn_sphere")] }, Strike(drawings: 9, text: "fire")]
    };

    /// <summary>Its alternate form: the stones have closed around it.</summary>
    private static readonly Figure GeonRock = new("raad_unit_geon_enforcer_rockmode", Giant.Draw, Night, Slate, Pale)
    {
        Gear = Gear.Growth, Size = 1.08f, Head = .9f, Reach = 210, Motions = [Idle(), Walk(1.3f, 7), Hit(), Death(), Strike(drawings: 9), Rise("transform")]
    };

    private static readonly Figure QuantumVehicle = new("raad_quantum_vehicle", Vehicle.Draw, Slate, Night, Pale)
    {
        Gear = Gear.Crown, Size = .95f, Muzzle = At(6, 70), Reach = 270,
        Motions = [Idle(), Glide(), Hit(), Death(), Strike(text: "fire")]
    };

    private static readonly Figure GravityVehicle = new("raad_gravity_vehicle", Vehicle.Draw, Night, Slate, 0xb48cff)
    {
        Gear = Gear.Dish, Size = 1.05f, Muzzle = At(6, 70), Reach = 270,
        Motions = [Idle(), Glide(), Hit(), Death(), Strike(text: "fire")]
    };

    private static readonly Figure IonVehicle = new("raad_ion_vehicle", Vehicle.Draw, Slate, Night, Pale)
    {
        Size = .9f, Motions = [Idle(), Glide(), Hit(), Death(), Strike(text: "fire")]
    };

    private static readonly Figure PyronVehicle = new("raad_pyron_vehicle", Vehicle.Draw, Night, Slate, 0xff9a4a)
    {
        Gear = Gear.Mortar, Size = .9f, Motions = [Idle(), Glide(), Hit(), Death(), Strike(text: "fire")]
    };

    public static IReadOnlyList<Figure> All { get; } =
        [IonTrooper, PyronGuard, TachyonElite, GeonEnforcer, GeonRock, QuantumVehicle, GravityVehicle, IonVehicle, PyronVehicle];
}
