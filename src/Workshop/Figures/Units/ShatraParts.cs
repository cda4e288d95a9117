using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Figures.Rigs;
using Quellmarch.Workshop.Pictures;
using SkiaSharp;
using static Quellmarch.Workshop.Figures.Motions;

namespace Quellmarch.Workshop.Figures.Units;

/// <summary>Shatra's use of her glaive. It has a second, burning look, which the game shows as a separate layer.</summary>
internal static class ShatraParts
{
    private const uint Fire = 0xff6ad0;

    private static readonly Func<Figure, Figure> plain = static figure => figure;
    private static readonly Func<Figure, Figure> thrown = static figure => figure with { Weapon = Weapons.Glaive with { Use = WeaponUse.Throw } };

    public static IReadOnlyList<Func<Figure, Figure>> Layers { get; } = [plain, Ablaze];

    public static IReadOnlyList<Motion> Motions { get; } =
    [
        Strike(),
        Strike("throw", 7, text: "throw") with { Layers = [thrown, static figure => Ablaze(thrown(figure))] }, // at the end it is back in her hand
        Raise("call_mothership", At(12, 66), 9), // straight up to the sky
        Point("call_drones"),
        Death() with { Events = [new ClipEvent(4, "blast")], Layers = [plain] }
    ];

    /// <summary>Draws it back, then holds it forward.</summary>
    private static Motion Point(string name) =>
        new(name, 8, 3, ClipWrap.Once, static t => new Pose
        {
            Wind = .6f * Joints.Ease(t * 5) * (1 - Joints.Ease(t * 5 - 1)), Hit = .6f * Joints.Ease(t * 5 - 1.2f) * Joints.Ease(5 - t * 5)
        });

    private static Figure Ablaze(Figure figure) => figure with
    {
        IsLight = true, CastsShadow = false, Rig = (pencil, shape, pose) =>
        {
            if (FindGlaive(pencil.Canvas, shape, pose) is not { } place)
                return;
            pencil.Canvas.Save();
            pencil.Canvas.SetMatrix(place);
            pencil.At(4, 0, -8, () => Burn(pencil, pose));
            pencil.Canvas.Restore();
        }
    };

    /// <summary>Draws her invisibly, to find where her hand holds the glaive.</summary>
    private static SKMatrix? FindGlaive(SKCanvas canvas, Figure figure, Pose pose)
    {
        SKMatrix? place = null;
        using var nowhere = new SKNoDrawCanvas(1, 1);
        nowhere.SetMatrix(canvas.TotalMatrix);
        var watched = figure with { Weapon = figure.Weapon! with { Draw = (pencil, _) => place = pencil.Canvas.TotalMatrix } };
        Pencil.Draw(nowhere, pencil => Soldier.Draw(pencil, watched, pose));
        return place;
    }

    private static void Burn(Pencil pencil, Pose pose)
    {
        pencil.Halo(76, 0, 62, Fire, .9f);
        pencil.Soft(pencil.Hot(Fire), 44, 24, 60, 34, 88, 30, 108, -2, 95, -32, 68, -40, 84, -12, 72, 10);
        for (var flame = 0; flame < 4; flame++)
        {
            float along = flame / 3f, lick = 5 * MathF.Sin(flame * 2.1f + (pose.Phase + pose.Breath + pose.Hit) * 4);
            pencil.At(70 + 34 * MathF.Sin(along * MathF.PI), 34 - 68 * along, 50 - 100 * along,
                () => pencil.Hard(pencil.Hot(Fire), -3, -6, 16 + lick, -3, -3, 6));
        }
    }
}
