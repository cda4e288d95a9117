using Quellmarch.Workshop.Menus;
using Quellmarch.Workshop.Pictures;
using Quellmarch.Workshop.Puppets;
using Quellmarch.Workshop.Structures;

namespace Quellmarch.Workshop.Tutorials;

/// <summary>
/// Units that the player meets for the first time, in the size of their explanation: "card_fellwright_vilerunner". Each planet
/// has its own sheet, which a battle loads when the first of them is due.
/// </summary>
public sealed class CardPictures : IPictureSource
{
    private const int Side = 176;
    private const float Room = 164;

    private static readonly (string Sheet, string Figure, string Motion, int Drawing)[] cards =
    [
        ("cards_fellwright", "fellwright_vilerunner", "attack", 1),
        ("cards_fellwright", "fellwright_fellplague", "shoot", 1),
        ("cards_fellwright", "fellwright_fellswarm", "attack", 2),
        ("cards_fellwright", "fellwright_spitterbug", "shoot", 1),
        ("cards_fellwright", "fellwright_fellwing", "walk", 2),
        ("cards_fellwright", "fellwright_hammergrub", "attack", 2),
        ("cards_fellwright", "fellwright_grimcrusher", "attack", 2),
        ("cards_fellwright", "fellwright_direbomber", "shoot", 1),
        ("cards_fellwright", "fellwright_mindbane", "attack", 1),
        ("cards_fellwright", "fellwright_blight_mother", "walk", 3),
        ("cards_fellwright", "fellwright_etherleech", "walk", 2),
        ("cards_fellwright", "fellwright_larva", "attack", 2),

        ("cards_peripheral", "peripherals_slavebot", "walk", 2),
        ("cards_peripheral", "peripherals_shocker", "walk", 2),
        ("cards_peripheral", "peripherals_spammer", "walk", 1),
        ("cards_peripheral", "peripherals_oculus", "walk", 1),
        ("cards_peripheral", "peripherals_access_control", "attack", 2),
        ("cards_peripheral", "peripherals_surgeprotector", "walk", 2),
        ("cards_peripheral", "peripherals_supressor", "walk", 2),
        ("cards_peripheral", "peripherals_taskmaster", "attack", 1),
        ("cards_peripheral", "peripherals_system_monitor", "walk", 0),
        ("cards_peripheral", "peripheral_overseer", "walk", 2),

        ("cards_raad", "raad_ion_trooper", "walk", 2),
        ("cards_raad", "raad_unit_pyron_guard", "walk", 3),
        ("cards_raad", "raad_unit_geon_enforcer", "attack", 2),
        ("cards_raad", "raad_unit_tachyon_elite", "idle", 0),
        ("cards_raad", "raad_idle_vehicle", "idle", 0),
        ("cards_raad", "raad_ion_vehicle", "walk", 1),
        ("cards_raad", "raad_pyron_vehicle", "walk", 1),
        ("cards_raad", "raad_gravity_vehicle", "walk", 1),
        ("cards_raad", "raad_quantum_vehicle", "walk", 1),
        ("cards_raad", "fenrir_wolf", "walk", 2),
        ("cards_raad", "fenrir_wolf_alpha", "howl", 1),
        ("cards_raad", "gaar_icethrower", "idle", 0),
        ("cards_raad", "gaar_warrior", "attack", 2),

        ("cards_army", "army_sniper", "idle", 0),
        ("cards_army", "army_gunner", "idle", 0),
        ("cards_army", "mecha_shellstorm", "idle", 0),
        ("cards_army", "mecha_brawler", "attack", 2),
        ("cards_army", "master_guardian", "idle", 0),
        ("cards_army", "master_diplomat", "idle", 0),
        ("cards_army", "master_channeller", "idle", 0),
    ];

    /// <summary>Complete, with their guns.</summary>
    private static readonly string[] towers = ["army_tower_rocket", "army_tower_laser"];

    private static readonly (string Sheet, string Name, Puppet[] Figures)[] bosses =
    [
        ("cards_fellwright", "old_grumble", [OldGrumble.Puppet]),
        ("cards_peripheral", "clerk_zero", [ClerkZero.Body, ClerkZero.EyeFigure]),
        ("cards_raad", "karst", [Karst.BodyFigure, Karst.HeadFigure, Karst.LeftHand, Karst.RightHand]),
        ("cards_raad", "karst_portal", [KarstPortal.Ring]),
    ];

    public IEnumerable<string> DrawsWith => ["Figures", "Structures", "Menus", "Puppets"];

    public IEnumerable<Picture> Pictures() => cards.Select(static card => new Picture(card.Sheet, "card_" + card.Figure, Side, Side,
            canvas => Cast.Portrait(canvas, card.Figure, card.Motion, card.Drawing, Room)))
        .Concat(towers.Select(static tower => new Picture("cards_army", "card_" + tower, Side, Side,
            canvas => Cast.Portrait(canvas, tower, new Moment { Aim = -35 }, Room))))
        .Concat(bosses.Select(static boss => new Picture(boss.Sheet, "card_" + boss.Name, Side, Side,
            canvas => Cast.Portrait(canvas, boss.Figures, Room))));

    public IEnumerable<Clip> Clips() => [];
}
