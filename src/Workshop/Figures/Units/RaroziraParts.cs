using Quellmarch.Workshop.Figures.Rigs;
using Quellmarch.Workshop.Pictures;
using static Quellmarch.Workshop.Drawing.Tones;
using static Quellmarch.Workshop.Figures.Motions;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Units;

/// <summary>The walking tower that hunts Karst: legs that walk in three directions, and a gun that turns on top.</summary>
internal static class RaroziraParts
{
    private const int Aims = 15, Drawings = 16, Hold = 2;
    private const float Speed = 1.3f; // the same as in her settings

    // Twice in each cycle. The event moves the gun.
    private static readonly (float Bob, string Text)[] lifts = [(0, "move_0"), (1, "move_1"), (0, "move_0"), (-1, "move_2")];

    private static readonly Figure legs = new("hero_special_rarozira", WalkingTower.DrawLegs, Blue, Crimson, Amber)
    {
        Size = 1.7f, Reach = 200, Motions = [Idle(), Walk("walk", 0), Walk("walk_up", 90), Walk("walk_down", -90), Fall(Death())]
    };

    public static IReadOnlyList<Figure> All { get; } =
    [
        legs,
        legs with { Rig = WalkingTower.DrawSocks, Motions = [Idle("socks")] },
        legs with
        {
            Rig = WalkingTower.DrawGun, CastsShadow = false,
            Motions = [new("gun", Aims, 1, ClipWrap.Single, static t => new Pose { Heading = -90 + t * 180 })]
        }
    ];

    /// <summary>The separate gun disappears with the first drawing, so that drawing must already include it.</summary>
    private static Motion Fall(Motion death) => death with { Pose = t => death.Pose(Max(t, .04f)) };

    private static Motion Walk(string name, float heading) =>
        new(name, Drawings, Hold, ClipWrap.Loop, t => new Pose
        {
            Go = 1, Ground = Speed * Drawings * Hold, Stance = .56f, Phase = t, Sway = Sin(t * Tau), Heading = heading,
            Bob = lifts[(int)Round(t * Drawings) / 2 % lifts.Length].Bob
        })
        {
            Events = [.. Enumerable.Range(0, Drawings / 2).Select(static lift => new ClipEvent(lift * 2, lifts[lift % lifts.Length].Text))]
        };
}
