using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Figures.Rigs;
using Quellmarch.Workshop.Pictures;
using static System.MathF;
using static Quellmarch.Workshop.Figures.Joints;
using static Quellmarch.Workshop.Figures.Motions;

namespace Quellmarch.Workshop.Figures.Units;

/// <summary>He has two looks as overlapping layers: green and cheerful, or red with his hair on end. The game shows one of them.</summary>
internal static class DrDiradLooks
{
    private const float Switches = .62f; // how far into the change he turns into the other one

    private static readonly HeroHead merry = HeroHead.Of("hero_dr_dirad");

    private static readonly HeroHead furious = merry with
    {
        Close = null,
        Parts =
        [
            .. merry.Parts.Select(static (part, i) => i switch
            {
                0 => HeadPart.White("M-30,4 L-76,-6 L-50,-26 L-86,-52 L-46,-50 L-56,-94 L-24,-60 L-10,-104 L8,-58 L36,-92 L34,-44 L-4,-34Z"),
                2 => HeadPart.Line("M6,38 C14,28 30,28 40,36"),
                _ => part
            })
        ]
    };

    public static IReadOnlyList<Func<Figure, Figure>> Layers { get; } = [Shades.Only, Happy, Angry];

    public static IReadOnlyList<Motion> All { get; } =
    [
        Idle(), Walk(1.3f, 6), Death(), Splash(), Raise("launch", At(20, 44), drawings: 9, text: "launch"),
        ArmShot("side", 0), ArmShot("front", -90), ArmShot("back", 90),
        Drink("switch_to_angry") with { Layers = [Shades.Only, Change(Happy, Angry), Angry] },
        Drink("switch_to_happy") with { Layers = [Shades.Only, Happy, Change(Angry, Happy)] }
    ];

    /// <summary>Only one of his three hands flashes: the one that does something.</summary>
    public static void Draw(Pencil pencil, Figure figure, Pose pose)
    {
        Soldier.Draw(pencil, figure, pose with { Flash = false });
        if (!pose.Flash || pose.Muzzle is not { } hand)
            return;
        var place = figure.InRig(hand);
        pencil.Burst(place.X, place.Y, 19, figure.Glow);
    }

    private static Figure Happy(Figure figure) => figure with { CastsShadow = false };

    private static Figure Angry(Figure figure) => figure with { CastsShadow = false, Face = furious, Glow = Tones.Lens, Trim = Tones.Crimson };

    private static Func<Figure, Figure> Change(Func<Figure, Figure> from, Func<Figure, Figure> to) => figure => figure with
    {
        CastsShadow = false,
        Rig = (pencil, shape, pose) => Draw(pencil, (pose.Phase < Switches ? from : to)(shape), pose with { Phase = 0 })
    };

    /// <summary>Shakes something out of his flask.</summary>
    private static Motion Splash() => new("attack", 5, 2, ClipWrap.Once, static t => new Pose
    {
        Raise = t < .3f ? .5f : 1 - .7f * Ease((t - .3f) / .7f), Muzzle = At(25, 26), Flash = t is > .2f and < .4f, Hit = t > .2f ? 1 - t : 0
    })
    {
        Events = [new ClipEvent(1, "fire")]
    };

    /// <summary>The steel arm aims, fires and swings back.</summary>
    private static Motion ArmShot(string name, float heading) => new("attack_angry_" + name, 9, 2, ClipWrap.Once, t => new Pose
    {
        Aiming = true, Heading = heading, Muzzle = At(34, 35), Flash = t is > .3f and < .4f, Hit = t > .3f ? Ease(1.3f - t * 1.3f) : 0,
        Wind = Ease(t * 3) * (t < .3f ? 1 : 0)
    })
    {
        Events = [new ClipEvent(3, "fire")]
    };

    /// <summary>He drinks, shudders, and is someone else.</summary>
    private static Motion Drink(string name) => new(name, 14, 2, ClipWrap.Once, static t => new Pose
    {
        Phase = t,
        Raise = t < Switches ? Ease(t * 3) : Ease((1 - t) * 3),
        Muzzle = At(14, 38),
        Flash = Abs(t - Switches) < .045f,
        Sway = t is > .3f and < .85f ? Sin(t * Tau * 9) : 0,
        Breath = t > .3f ? 2.5f * Sin(t * Tau * 6) * (1 - t) : -Ease(t * 3)
    });
}
