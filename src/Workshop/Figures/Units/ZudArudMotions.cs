using Quellmarch.Workshop.Figures.Rigs;
using Quellmarch.Workshop.Pictures;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Drawing.Tones;
using static Quellmarch.Workshop.Figures.Motions;

namespace Quellmarch.Workshop.Figures.Units;

/// <summary>Zud Arud's use of his pole, and the illusions that look like him.</summary>
internal static class ZudArudMotions
{
    private const int BlowDrawings = 8, BlowLands = 3;

    private static readonly SKPoint levelled = At(48, 26);

    public static IReadOnlyList<Motion> All { get; } =
    [
        Strike("attack_1"), Blow("attack_2", Twirled), Blow("attack_3", Turned),

        // He levels the pole, and it glows until the clip ends.
        new("laser", 12, 2, ClipWrap.Once, static t => new Pose
        {
            Raise = .01f, Muzzle = levelled, Flash = t > .25f && (int)Round(t * 11) % 2 == 1, Go = .15f, Sway = t > .25f ? .4f * Sin(t * Tau * 5) : 0
        })
        {
            Events = [new ClipEvent(3, "laser")]
        },
        new("dodge", 6, 2, ClipWrap.Once, static t => new Pose
        {
            Go = 1, Ground = 44, Phase = .1f + .12f * t, Fall = .26f * Swell(.2f + .8f * t), Sway = -1 + t
        }),

        // He spins the pole over his head, and there are more of him. He strikes the ground with it, and dragons hear that.
        new("call_clones", 9, 2, ClipWrap.Once, static t => new Pose
        {
            Raise = Swell(t), Whirl = true, Phase = 2 * t % 1, Breath = Swell(t), Flash = t is > .45f and < .6f
        }),
        new("call_dragons", 9, 2, ClipWrap.Once, static t => new Pose
        {
            Raise = t < .5f ? Joints.Ease(t * 2.4f) : Max(0, 1 - (t - .5f) * 5),
            Muzzle = At(14, 74 - 30 * Joints.Ease(t * 2 - 1)), Flash = t is > .55f and < .8f,
            Breath = t > .5f ? -2 * Swell(t * 2 - 1) : 1
        })
    ];

    /// <summary>Held upright, it shoots from its center.</summary>
    private static readonly Weapon staff = new(WeaponUse.Aim, 4, new SKPoint(20, 0), static (pencil, glow) =>
        pencil.At(6, -40, -104, () => Weapons.Pole.Draw(pencil, glow)));

    private static readonly Figure illusion = new("hero_zudarud_dodge_clone", Soldier.Draw, Aqua, Gold, Cyan)
    {
        Face = HeroHead.Of("hero_zudarud"), Weapon = Weapons.Pole, Size = 1.2f, Head = 1.15f, Reach = 240, Spirit = 0x8ff4ff,
        Motions =
        [
            Idle(), Walk(4.3f, 8) with { Name = "run" },
            new("death", 8, 2, ClipWrap.Once, static t => new Pose { Apart = Round(t * 100) / 100 }),
            new("vanish", 8, 2, ClipWrap.Once, static t => new Pose { Thin = t }) // nobody has hurt it: its time is over
        ]
    };

    public static IReadOnlyList<Figure> Illusions { get; } =
    [
        illusion, illusion with
        {
            Weapon = staff, Motions =
            [
                new("range_attack", 6, 3, ClipWrap.Once, static t => new Pose
                {
                    Aiming = true, Muzzle = At(13, 15), Flash = t is > .3f and < .5f, Hit = t > .5f ? 1 - t : 0, Wind = t < .3f ? 1 : 0
                })
                {
                    Events = [new ClipEvent(2, "fire")]
                }
            ]
        }
    ];

    private static Motion Blow(string name, Func<float, Pose> pose) =>
        new(name, BlowDrawings, 3, ClipWrap.Once, t => pose(t) with { Flash = (int)Round(t * (BlowDrawings - 1)) == BlowLands })
        {
            Events = [new ClipEvent(BlowLands, "hit")]
        };

    /// <summary>Both blades spin in front of him.</summary>
    private static Pose Twirled(float t) => new() { Hit = .75f * Swell(t), Whirl = true, Phase = 2 * t % 1, Go = .2f };

    /// <summary>He turns his back, and strikes as he comes around.</summary>
    private static Pose Turned(float t)
    {
        var now = (int)Round(t * (BlowDrawings - 1));
        return now < BlowLands
            ? new Pose { Heading = now == 1 ? 80 : 35, Wind = .6f, Bob = .5f }
            : new Pose { Hit = 1 - Joints.Ease((now - BlowLands) / (BlowDrawings - 1f - BlowLands)) };
    }

    private static float Swell(float t) => Sin(PI * Math.Clamp(t, 0, 1));
}
