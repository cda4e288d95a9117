using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Figures.Rigs;
using static Quellmarch.Workshop.Drawing.Tones;
using static Quellmarch.Workshop.Figures.Motions;

namespace Quellmarch.Workshop.Figures.Units;

/// <summary>The three masters and the creatures that they call.</summary>
internal static class MasterUnits
{
    private const uint Sunlight = 0xffd060;

    private static readonly Figure channeller = new("master_channeller", Soldier.Draw, Navy, Cloth, Sunlight)
    {
        Weapon = Weapons.Orb, Gear = Gear.Coat | Gear.Hood, Size = 1.08f, Bulk = .95f,
        Motions =
        [
            Idle(), Walk(1.8f), Death(), .. Armour(),
            Held("energy_ray", At(5, 32)), Raise("energy_shoot", At(0, 46), text: "fire")
        ]
    };

    private static readonly Figure guardian = new("master_guardian", Soldier.Draw, Blue, Cloth, Amber)
    {
        Weapon = Weapons.Blade, Gear = Gear.Crest | Gear.Cape, Size = 1.08f, Bulk = .92f, Reach = 240,
        Motions =
        [
            Idle(), Walk(2.3f, 6), Death(), .. Armour(), Strike(drawings: 6),
            Strike("deflect", 6, 2, "deflect"), Raise("deflect_high", hold: 2, text: "deflect"),
            Raise("dash", text: "dash"), Strike("dash_hit", 6), .. Phases("multidash", text: "hit")
        ]
    };

    private static readonly Figure diplomat = new("master_diplomat", Soldier.Draw, Blue, Cloth, Amber)
    {
        Weapon = Weapons.Pistol, Gear = Gear.Coat | Gear.Cap | Gear.Sash | Gear.Drone, Size = 1.08f, Bulk = .95f, Muzzle = At(21, 17),
        Motions =
        [
            Idle(), Walk(1.5f), Death(), .. Armour(), .. ShootAround("shoot", 1, At(6, 2), At(21, 17), At(12, 33)),
            .. Phases("shield"), Raise("tower", text: "build")
        ]
    };

    private static readonly Figure tower = new("master_diplomat_tower", Machines.Pylon, Blue, Cloth, Amber)
    {
        Motions = [Idle(), Death(), Strike(drawings: 6, text: "fire"), Rise("build")]
    };

    /// <summary>The spirit of a fallen master: light in the shape of a warrior.</summary>
    private static readonly Figure spirit = new("master_guardian_spirit", Soldier.Draw,
        new Tone(0xffd98a, 0xffffff, 0xd8963c), new Tone(0xfff2cf, 0xffffff, 0xe0b060), Colour.White)
    {
        Weapon = Weapons.Blade, Gear = Gear.Crest | Gear.Cape, Size = 1.6f, Reach = 250,
        Motions = [Idle(), Walk(3.3f, 9), .. Phases("attack", text: "hit")]
    };

    public static IReadOnlyList<Figure> All { get; } =
        [channeller, channeller.Upgraded(), guardian, guardian.Upgraded(), diplomat, diplomat.Upgraded(), tower, spirit];
}
