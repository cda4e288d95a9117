using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Figures.Rigs;
using Quellmarch.Workshop.Pictures;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Figures.Joints;
using static Quellmarch.Workshop.Figures.Motions;

namespace Quellmarch.Workshop.Figures.Units;

/// <summary>He has two forms as overlapping layers: one with orange quills, one that shines from inside. The game shows one of them.</summary>
internal static class RizerarForms
{
    private const float Switches = .55f; // how far into the change he turns into the other one

    private static readonly Tone deep = new(0x2f8fa6, 0x9eeaf4, 0x1c5470);

    public static IReadOnlyList<Func<Figure, Figure>> Layers { get; } = [Shades.Only, Charged, Bristling];

    public static IReadOnlyList<Motion> All { get; } =
    [
        Idle(), Walk(2.8f, 8), Death(),
        Volley("Side", 0, At(34, 31)), Volley("Up", 50, At(31, 47)), Volley("Down", -50, At(29, 11)),
        Breath("Side", 0, At(37, 16)), Breath("Up", 50, At(28, 40)), Breath("Down", -90, At(0, 0)),
        .. Spit(At(20, 48)), Dizzy(), Recover(), Eat(),
        Shudder("Switch_To_Energy") with { Layers = [Shades.Only, Charged, Change(Bristling, Charged)] },
        Shudder("Switch_To_Bullets") with { Layers = [Shades.Only, Change(Charged, Bristling), Bristling] }
    ];

    private static Figure Bristling(Figure figure) => figure with { CastsShadow = false, Rig = Dragon.Of() };

    private static Figure Charged(Figure figure) => figure with
    {
        CastsShadow = false, IsLight = true, Rig = Dragon.Of(charged: true), Main = deep, Glow = Tones.Cyan, Face = figure.Face! with
        {
            Suit = deep, Parts = [.. figure.Face.Parts.Select(static part => part.Paint == HeadPaint.Accent ? part with { Paint = HeadPaint.Lamp } : part)]
        }
    };

    private static Figure BristlingEats(Figure figure) => Bristling(figure) with { Rig = Dragon.Of(eats: true) };

    private static Figure ChargedEats(Figure figure) => Charged(figure) with { Rig = Dragon.Of(charged: true, eats: true) };

    /// <summary>Blinding light hides the moment between the two forms.</summary>
    private static Func<Figure, Figure> Change(Func<Figure, Figure> from, Func<Figure, Figure> to) => figure => figure with
    {
        CastsShadow = false,
        Rig = (pencil, shape, pose) =>
        {
            var looks = (pose.Phase < Switches ? from : to)(shape);
            var light = Max(0, 1 - Abs(pose.Phase - Switches) * 4);
            pencil.Halo(4, -56, 120 * light, Tones.Cyan, light);
            looks.Rig(pencil, looks, pose with { Phase = 0 });
            pencil.Glow(4, -56, 96 * light, Tones.Cyan, light);
        }
    };

    private static Motion Volley(string name, float heading, SKPoint mouth) =>
        Shot("Bullet_Shot_" + name, 8, heading, mouth) with { Layers = [Shades.Only, Bristling, Bristling] };

    private static Motion Breath(string name, float heading, SKPoint mouth) =>
        Shot("Energy_Shot_" + name, 9, heading, mouth) with { Layers = [Shades.Only, Charged, Charged] };

    /// <summary>Fills his lungs, then breathes out.</summary>
    private static Motion Shot(string name, int drawings, float heading, SKPoint mouth)
    {
        const int fires = 4;
        return new Motion(name, drawings, 2, ClipWrap.Once, t =>
        {
            var now = (int)Round(t * (drawings - 1));
            return new Pose
            {
                Aiming = now >= fires - 1, Heading = heading, Muzzle = mouth, Flash = now is fires or fires + 1,
                Wind = now < fires ? Ease((now + 1) / (float)fires) : 0, Hit = now < fires ? 0 : 1 - (now - fires) / (float)(drawings - fires)
            };
        })
        {
            Events = [new ClipEvent(fires, "fire")]
        };
    }

    /// <summary>Something comes back up: he gulps, throws back his head and lets fly.</summary>
    private static IEnumerable<Motion> Spit(SKPoint mouth) =>
    [
        new("Spit_Start", 5, 3, ClipWrap.Once, static t => new Pose { Hurt = .4f * Sin(t * PI), Wind = t, Breath = Sin(t * Tau * 2) }),
        new("Spit", 4, 3, ClipWrap.Once, t => new Pose
        {
            Aiming = true, Heading = 55, Muzzle = mouth, Second = true, Flash = t is > .2f and < .4f, Wind = t < .2f ? 1 : 0, Hit = 1 - t
        })
        {
            Events = [new ClipEvent(1, "spit")]
        },
        new("Spit_End", 3, 3, ClipWrap.Once, static t => new Pose { Hit = .5f * (1 - t) })
    ];

    private static Motion Dizzy() =>
        new("Stun", 8, 3, ClipWrap.Loop, static t => new Pose { Kneel = 1, Phase = t, Sway = Sin(t * Tau), Breath = Cos(t * Tau) });

    /// <summary>He gets up, shakes himself and roars.</summary>
    private static Motion Recover() =>
        new("Stun_Recover", 14, 3, ClipWrap.Once, static t => new Pose
        {
            Kneel = 1 - Ease(t * 2.4f), Sway = t is > .3f and < .6f ? Sin(t * Tau * 8) : 0, Raise = Ease((t - .55f) * 6) * Ease((1 - t) * 6),
            Aiming = t is > .6f and < .95f, Breath = t > .6f ? .8f * Sin(t * Tau * 6) : 0
        });

    /// <summary>Up to his mouth, bitten, chewed and swallowed.</summary>
    private static Motion Eat()
    {
        const float bite = .34f, swallow = .76f;
        return new Motion("Eat", 16, 3, ClipWrap.Once, static t => new Pose
        {
            Lift = t < bite ? Max(.05f, Ease(t / bite * 1.5f)) : 0, // the crystal, and the mouth that waits for it
            Buried = t < bite ? Ease(t / bite) : 1 - Ease((t - bite) * 6),
            Raise = t < bite ? .5f * Ease(t / bite) : t > swallow - .1f && t < swallow + .05f ? .7f : 0,
            Breath = t is > bite and < swallow ? 2 * Sin((t - bite) * Tau * 8) : 0,
            Hit = t < swallow ? 0 : 1 - (t - swallow) / (1 - swallow) * .9f
        })
        {
            Layers = [Shades.Only, ChargedEats, BristlingEats]
        };
    }

    private static Motion Shudder(string name) =>
        new(name, 14, 2, ClipWrap.Once, static t => new Pose
        {
            Phase = t, Raise = Ease(t * 3) * Ease((1 - t) * 4), Sway = Sin(t * Tau * 7) * (1 - t), Breath = 2 * Sin(t * Tau * 5) * (1 - t),
            Aiming = t is > .4f and < .8f
        });
}
