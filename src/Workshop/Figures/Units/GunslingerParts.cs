using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Figures.Rigs;
using Quellmarch.Workshop.Pictures;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static Quellmarch.Workshop.Figures.Motions;

namespace Quellmarch.Workshop.Figures.Units;

/// <summary>The gunslinger runs in one direction and shoots in another, so his legs and his body are separate figures.</summary>
internal static class GunslingerParts
{
    private const float Speed = 3.3f, Step = 7, SideOfBack = 58;
    private const int Release = 5; // the drawing in which the bottle leaves his hand

    private static readonly float[] spin = [0, 50, 90, -90, -50, -15, 0]; // seen from behind, then from the front

    /// <summary>The path of his free hand: to the belt, back over the shoulder, and forward.</summary>
    private static readonly SKPoint[] throwing = [At(10, 18), At(-4, 28), At(-12, 40), At(-13, 42), At(4, 50), At(21, 41), At(24, 26), At(18, 18), At(12, 17)];

    private static readonly Func<Figure, Figure> plain = static figure => figure with
    {
        Rig = (pencil, shape, pose) => figure.Rig(pencil, shape, pose with { Flash = false, Wind = 0 })
    };

    private static readonly Func<Figure, Figure> nothing = static figure => figure with { Rig = static (_, _, _) => { } };

    private static readonly Func<Figure, Figure>[] shotLayers = [plain, Flash(Amber, 13), Flash(Lens, 20), Flash(Pale, 24)];

    // The bottles are above the flashes.
    private static readonly Func<Figure, Figure>[] throwLayers =
        [plain, nothing, nothing, nothing, .. Enumerable.Range(0, GunslingerBottles.Count).Select(static mixture => InHand(mixture))];

    private static readonly Figure body = new("hero_gunslinger_torso", Soldier.DrawBody, Leather, Crimson, Amber)
    {
        Face = HeroHead.Of("hero_gunslinger"), Weapon = Weapons.AimedPistols, Gear = Gear.Duster | Gear.Scarf | Gear.Sash,
        Size = 1.2f, Head = 1.15f, Muzzle = At(26, 19), Layers = [static figure => figure],
        Motions =
        [
            Idle() with { Layers = [AtRest] }, Walk(Speed, Step) with { Name = "run", Layers = [AtRest] },
            Shoot("side", 0, At(27, 19)), Shoot("down", -90, At(5, 5)), Shoot("down_angle", -45, At(18, 10)),
            Shoot("up_angle", 45, At(24, 33)), Shoot("up", 90, At(11, 41)),
            Reload("side", 0, At(27, 19)), Reload("down", -90, At(5, 5)), Reload("down_angle", -45, At(18, 10)),
            Reload("up_angle", 45, At(24, 33)) with { RestsAs = "hero_gunslinger_torso_layer1_0085" },
            Reload("up", 90, At(11, 41)) with { RestsAs = "hero_gunslinger_torso_layer1_0068" }
        ]
    };

    private static readonly Figure legs = body with
    {
        Name = "hero_gunslinger_legs", Rig = Soldier.DrawLegs, Layers = [],
        Motions =
        [
            Idle(), FromBehind(Idle(), "idle_up"), Walk(Speed, Step) with { Name = "run" }, FromBehind(Walk(Speed, Step), "run_up")
        ]
    };

    public static IReadOnlyList<Figure> All { get; } = [body, legs];

    /// <summary>These show his whole body.</summary>
    public static IReadOnlyList<Motion> WholeMotions { get; } =
    [
        Death() with { Layers = [static figure => figure] },
        new("dodge", spin.Length, 2, ClipWrap.Once, static t => new Pose { Phase = t, Go = 1, Sway = MathF.Sin(t * MathF.Tau) })
        {
            Layers = [static figure => figure with { Rig = Pirouette }]
        },
        new("throw", throwing.Length, 2, ClipWrap.Once, static t =>
        {
            var now = (int)MathF.Round(t * (throwing.Length - 1));
            return new Pose { Raise = 1, Muzzle = throwing[now], Wind = now < Release ? 1 : 0, Breath = now < Release ? -1 : 1 };
        })
        {
            Layers = throwLayers, Events = [new ClipEvent(Release, "throw")]
        }
    ];

    private static Figure AtRest(Figure figure) => figure with { Weapon = Weapons.Pistols };

    private static Func<Figure, Figure> Flash(uint light, float size) => figure => figure with
    {
        Glow = light, IsLight = true, Rig = (pencil, shape, pose) => Soldier.DrawFlash(pencil, shape, pose, size)
    };

    private static Func<Figure, Figure> InHand(int mixture) => figure => figure with
    {
        Rig = (pencil, shape, pose) =>
        {
            if (pose.Wind == 0)
                return;
            var hand = shape.InRig(pose.Muzzle!.Value);
            pencil.At(hand.X, hand.Y, hand.X * .8f, () =>
            {
                pencil.Canvas.Scale(1 / shape.Scale);
                GunslingerBottles.Draw(pencil, mixture);
            });
        }
    };

    /// <summary>Two shots, one from each pistol.</summary>
    private static Motion Shoot(string way, float heading, SKPoint muzzle) =>
        new("shoot_" + way, 7, 2, ClipWrap.Once, t =>
        {
            var now = (int)MathF.Round(t * 6);
            return new Pose
            {
                Aiming = true, Heading = heading, Muzzle = muzzle, Second = now >= 3, Flash = now is 0 or 3, Hit = now is 1 or 4 ? 1 : now is 2 or 5 ? .4f : 0
            };
        })
        {
            Events = [new ClipEvent(0, "fire"), new ClipEvent(3, "fire")], Layers = shotLayers
        };

    /// <summary>He spins them around his fingers.</summary>
    private static Motion Reload(string way, float heading, SKPoint muzzle) =>
        new("reload_" + way, 6, 2, ClipWrap.Once, t => new Pose { Aiming = true, Heading = heading, Muzzle = muzzle, Whirl = true, Phase = t % 1 });

    private static Motion FromBehind(Motion motion, string name) => motion with { Name = name, Pose = t => motion.Pose(t) with { Heading = SideOfBack } };

    /// <summary>Spins around once in the air.</summary>
    private static void Pirouette(Pencil pencil, Figure figure, Pose pose)
    {
        pencil.Shadow(0, 30, 10);
        pencil.CastsShadow = false;
        var heading = spin[(int)MathF.Round(pose.Phase * (spin.Length - 1))];
        pencil.At(0, -16 * MathF.Sin(pose.Phase * MathF.PI), 0, () => Soldier.Draw(pencil, figure, pose with { Heading = heading, Ground = 26, Phase = .25f }));
    }
}
