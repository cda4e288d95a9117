using Quellmarch.Workshop.Figures.Rigs;
using static Quellmarch.Workshop.Drawing.Tones;
using static Quellmarch.Workshop.Figures.Motions;

namespace Quellmarch.Workshop.Figures.Units;

/// <summary>The parts of the tank, and the crew that it throws out.</summary>
internal static class TankParts
{
    private const int Aims = 15;

    // As the game chooses between them, from down to up. The outer ones are used for both sides.
    private static readonly float[] headings = [-90, -52, -26, 0, 26, 52, 90];

    private static readonly Figure whole = new("hero_tank", Tank.Draw, Olive, Gold, Amber) { Size = 1.05f };

    private static readonly Figure infantry = new("hero_tank_infantry", Soldier.Draw, Olive, Leather, Amber)
    {
        Weapon = Weapons.Carbine, Gear = Gear.Goggles | Gear.Pack, Muzzle = At(21, 14),
        Motions =
        [
            Idle(), Walk(2.8f), Death(), Raise("grenade", text: "throw"), Rise("landing"), Leap("jump"),
            Shoot("shoot_side", At(21, 14)), Shoot("shoot_up", At(13, 27), 90), Shoot("shoot_down", At(4, 5), -90),
        ]
    };

    public static IReadOnlyList<Figure> All { get; } =
    [
        whole with { Rig = Tank.DrawHull, Motions = [.. headings.Select(Wheels)] },
        whole with { Rig = Tank.DrawTurret, CastsShadow = false, Motions = [Turret()] },
        infantry,
    ];

    /// <summary>The distance of one cleat, at the speed of the tracks when the tank drives.</summary>
    private static Motion Wheels(float heading, int index) =>
        new($"wheels_{index:D2}", 4, 1, ClipWrap.Loop, t => new Pose { Go = 1, Phase = t, Heading = heading });

    private static Motion Turret() => new("turret", Aims, 1, ClipWrap.Single, static t => new Pose { Heading = -90 + t * 180 });
}
