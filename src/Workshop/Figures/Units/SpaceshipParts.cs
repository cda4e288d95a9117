using Quellmarch.Workshop.Figures.Rigs;
using static Quellmarch.Workshop.Drawing.Tones;
using static Quellmarch.Workshop.Figures.Motions;

namespace Quellmarch.Workshop.Figures.Units;

/// <summary>The ship from all sides, and its pilot outside of it.</summary>
internal static class SpaceshipParts
{
    private const int Aims = 15;

    /// <summary>The game adds a shadow that stays on the ground.</summary>
    private static readonly Figure hull = new("hero_spaceship", Starship.Draw, Enamel, Blue, Amber)
    {
        Reach = 260, CastsShadow = false,
        Motions = [new("hull", Aims, 1, ClipWrap.Single, static t => new Pose { Go = .6f, Heading = Starship.HeadingTo(-90 + t * 180) })]
    };

    private static readonly Figure pilot = new("hero_spaceship_pilot", Soldier.Draw, Blue, Gold, Cyan)
    {
        Gear = Gear.Goggles | Gear.Scarf | Gear.Pack, Head = 1.1f, CastsShadow = false,
        Motions =
        [
            Walk(6) with { Name = "run" }, Leap("flying"),
            new("turning", 1, 1, ClipWrap.Loop, static _ => new Pose { Go = 1, Phase = .1f, Ground = 6, Bob = 1, Raise = .5f }),
            new("thrown", 4, 3, ClipWrap.Loop, static t => new Pose { Go = 1, Phase = t, Ground = 22, Raise = 1, Hurt = .6f, Sway = MathF.Sin(t * MathF.Tau) }),
        ]
    };

    public static IReadOnlyList<Figure> All { get; } = [hull, pilot];
}
