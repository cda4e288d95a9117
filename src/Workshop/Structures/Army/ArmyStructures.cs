using Quellmarch.Workshop.Drawing;
using static Quellmarch.Workshop.Structures.Motions;

namespace Quellmarch.Workshop.Structures.Army;

/// <summary>Every structure of the army, and the crystals that it fights for, under the names that the game uses.</summary>
internal static class ArmyStructures
{
    private static readonly string[] sizes = ["small", "normal", "large"];

    public static IReadOnlyList<Structure> All { get; } =
    [
        .. Crystals(), .. Refineries(), .. Towers(), .. Buildings(), .. Devices(), .. Landmarks(), .. DropGun.All, SpecialCannon.Structure
    ];

    private static IEnumerable<Structure> Crystals() =>
    [
        new("ether_crystals", static (pencil, moment) => Foundations.Crystals(pencil, (int)moment.Aim, moment.Open > 0))
        {
            Motions =
            [
                new("", 3, 1, ClipWrap.Single, static time => new Moment { Aim = MathF.Round(time * 2) }),
                new("depleted", 3, 1, ClipWrap.Single, static time => new Moment { Aim = MathF.Round(time * 2), Open = 1 })
            ]
        },
        new("ether_bed", static (pencil, moment) => Foundations.Bed(pencil, (int)moment.Aim))
        {
            Motions = [new("", 3, 1, ClipWrap.Single, static time => new Moment { Aim = MathF.Round(time * 2) })]
        }
    ];

    private static IEnumerable<Structure> Refineries() =>
        from size in Enumerable.Range(0, 3)
        select new Structure($"army_refinery_{sizes[size]}", (pencil, moment) => Army.Buildings.Refinery(pencil, size, moment))
        {
            Reach = 170 + size * 45, Foot = 54 + size * 31, Height = 106 + size * 9, Rubble = Tones.Blue,
            Motions = [Loop(), .. Death()]
        };

    private static IEnumerable<Structure> Towers() =>
    [
        new("army_tower_holder", static (pencil, moment) => Foundations.Holder(pencil, Side.Army, moment, true))
        {
            Reach = 100, Motions = [Loop(), Still("base") with { At = static _ => new Moment { Built = 1 } }]
        },
        GunTower("minigun", Guns.Minigun), Gun("minigun", Guns.Minigun),
        GunTower("laser", Guns.Laser), Gun("laser", Guns.Laser),
        new("army_tower_laser_gun_glow", Guns.LaserGlow) { Reach = 90, Motions = [Turn()] },
        new("army_tower_rocket", static (pencil, moment) => { Army.Towers.RocketMount(pencil, moment); if (moment.Aim != 0) Launchers(pencil); })
        {
            Rubble = Tones.Blue, Motions = [Loop(drawings: 2, hold: 15), Preview(), .. Death()]
        },
        Launcher("left", -1), Launcher("right", 1)
    ];

    private static Structure GunTower(string kind, Action<Pencil, Moment> gun) => new("army_tower_" + kind, (pencil, moment) =>
    {
        Army.Towers.Mount(pencil, moment);
        if (moment.Aim != 0) // only the preview shows the whole tower; otherwise the game puts the turning gun on the body
            pencil.At(0, -Army.Towers.GunHeight, 0, () => gun(pencil, moment));
    })
    {
        Rubble = Tones.Blue, Motions = [Loop(drawings: 3, hold: 10), Preview(), .. Death()]
    };

    private static Structure Gun(string kind, Action<Pencil, Moment> gun) =>
        new($"army_tower_{kind}_gun", gun) { Reach = 90, Motions = [Turn()] };

    private static Structure Launcher(string side, int way) =>
        new($"army_tower_rocket_cannon_{side}", (pencil, moment) => Guns.Launcher(pencil, moment, way)) { Reach = 90,
            Motions = [Still("idle"), Act("attack", "shoot")] };

    private static void Launchers(Pencil pencil)
    {
        pencil.At(-32, -64, 0, () => Guns.Launcher(pencil, new Moment(), -1));
        pencil.At(32, -64, 0, () => Guns.Launcher(pencil, new Moment(), 1));
    }

    private static IEnumerable<Structure> Buildings() =>
    [
        new("army_radar", Army.Buildings.Radar) { Foot = 44, Height = 116, Motions = [Loop(drawings: 10, hold: 4), Build()] },
        new("army_reactor", Army.Buildings.Reactor) { Foot = 62, Rubble = Tones.Orange, Motions = [Loop(), .. Death()] },
        new("", Army.Buildings.ReactorTop) { Motions = [Loop("army_reactor_top", 6, 3)] },
        new("army_structure_satcom", static (pencil, moment) => Army.Buildings.Satcom(pencil, moment, false))
        {
            Reach = 220, Foot = 66, Height = 140,
            Motions =
            [
                Loop("waiting", 8, 6) with { Events = [new(0, "signal")] }, Act("signal", "beam", 10, 6), Loop("uploading", 6, 4),
                Build("repair"), .. Death()
            ]
        },
        new("army_structure_satcom", static (pencil, moment) => Army.Buildings.Satcom(pencil, moment, true)) { Reach = 190, Motions = [Still("broken")] },
        .. from state in new (string Name, int Charge)[]
            {
                ("idle", 0), ("captured_idle", -1), ("complete_one", 0), ("complete_two", 1), ("complete_three", 2), ("complete", 4)
            }
           select new Structure("ship_battery", (pencil, moment) => Army.Buildings.Battery(pencil, moment, state.Charge)) { Motions = [Loop(state.Name, 4, 6)] },
        new("ship_battery", static (pencil, moment) => Army.Buildings.Battery(pencil, moment, -1))
        {
            Motions = [new("capture", 7, 4, ClipWrap.Once, static time => new Moment { Time = time, Open = 1 - time })]
        }
    ];

    private static IEnumerable<Structure> Devices() =>
    [
        new("army_switch", Army.Devices.Switch)
        {
            Reach = 120, Motions = [Loop("idle"), new("on", 6, 3, ClipWrap.Once, static time => new Moment { Open = time }), Loop("on_loop", open: 1)]
        },
        new("army_detonator", Army.Devices.Detonator)
        {
            Reach = 120,
            Motions =
            [
                Still("idle"), new("start_capturing", 6, 3, ClipWrap.Once, static time => new Moment { Open = time * .7f }),
                Loop("active_loop", open: .7f), Loop("ready", 4, 4, 1)
            ]
        },
        new("army_bomb", Army.Devices.Bomb) { Reach = 140, Motions = [Loop(drawings: 2, hold: 15)] },
        new("army_barrier", Barrier.Draw) { Reach = 240, Motions = [Still()] },
        new("army_deploy_structure", Platform.Draw)
        {
            Foot = 78, Height = 36, Reach = 180, Motions = [Loop("closed_loop", 2, 15), .. Door(), .. Death()]
        },
        new("army_pod", Army.Devices.Pod) { Motions = [Still("idle"), Still("open") with { At = static _ => new Moment { Open = 1 } }] },
        new("army_dropship", Army.Devices.Dropship)
        {
            Size = 1.3f, Reach = 270, Foot = 104, Height = 140, Motions = [Still("idle")]
        }
    ];

    /// <summary>Only the title, the comics and the briefings show these, so no battle loads them.</summary>
    private static IEnumerable<Structure> Landmarks() =>
    [
        new("army_watchtower", Army.Towers.Watch) { Foot = 42, Height = 140 }, new("army_barrier_post", Army.Devices.BarrierPost) { Foot = 26, Height = 88 }
    ];
}
