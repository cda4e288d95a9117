using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Pictures;
using static Quellmarch.Workshop.Drawing.Tones;
using static Quellmarch.Workshop.Structures.Motions;

namespace Quellmarch.Workshop.Structures.Army;

/// <summary>Things that squads find and take with them.</summary>
internal static class Pickups
{
    private static readonly Tone crystal = new(0x6feaff, 0xf0ffff, 0x2fa4cc);

    public static IReadOnlyList<Structure> All { get; } =
    [
        new("army_chest", Chest)
        {
            Reach = 120, Motions = [new("captured", 10, 3, ClipWrap.Once, static time => new Moment { Open = time }) { Events = [new ClipEvent(5, "reward")] }]
        },
        new("army_chest_light", static (pencil, _) => pencil.Lamp(0, -27, 5, Amber)) { Reach = 70, Motions = [Still()] },
        new("pickup_light", static (pencil, _) => { pencil.Halo(0, 0, 52, Cyan, .4f); pencil.Ring(0, 44, Cyan, 3); }) { Reach = 70, Motions = [Still()] },
        new("pickup_energy", static (pencil, _) => Heap(pencil, 1)) { Reach = 90, Motions = [Still()] },
        new("pickup_energy_small", static (pencil, _) => Heap(pencil, .68f)) { Reach = 70, Motions = [Still()] },
        new("pickup_energy_ground", static (pencil, _) => pencil.Shadow(0, 40, 18, .35f)) { Reach = 60, Motions = [Still()] },
        new("pickup_command_point", static (pencil, _) => Token(pencil)) { Reach = 90, Motions = [Still()] },
        new("pickup_repair", ToolCase)
        {
            Reach = 130,
            Motions =
            [
                new("land", 6, 2, ClipWrap.Once, static time => new Moment { Act = 1 - time }), Loop("idle"),
                new("use", 9, 2, ClipWrap.Once, static time => new Moment { Open = time })
            ]
        },
        new("pickup_repair_fly", static (pencil, moment) => pencil.At(0, 0, 360 * moment.Time, () => pencil.At(0, 24, 0, () => Case(pencil, 0))))
        {
            Reach = 110, Motions = [Loop(drawings: 10, hold: 2)]
        },
    ];

    /// <summary>Blue with an amber lock. Light comes out of it as it opens.</summary>
    private static void Chest(Pencil pencil, Moment moment)
    {
        var lid = -44 - 16 * moment.Open;
        pencil.Shadow(0, 48, 18);
        pencil.Box(0, -18, 74, 36, 6, Blue);
        if (moment.Open > 0)
        {
            pencil.Part(Shapes.Oval(0, -37, 31, 9), pencil.Lit(Amber));
            pencil.Halo(0, -48, 30 + 40 * moment.Open, Amber, .8f * moment.Open);
        }
        pencil.Box(0, lid, 80, 20 - 7 * moment.Open, 7, Blue.Polished);
        foreach (var x in (ReadOnlySpan<int>)[-25, 25])
        {
            pencil.Box(x, -18, 9, 36, 2, Steel);
            pencil.Box(x, lid, 9, 20 - 7 * moment.Open, 2, Steel);
        }
        pencil.Box(0, -28, 16, 16, 3, Iron);
    }

    private static void Heap(Pencil pencil, float grow)
    {
        pencil.Halo(0, -18 * grow, 46 * grow, Cyan, .5f);
        ReadOnlySpan<(int, int, int, int)> gems = [(-20, -4, 26, -30), (19, -4, 28, 28), (-7, -2, 44, -9), (9, 2, 36, 12), (0, 6, 20, 0)];
        foreach (var (x, y, high, lean) in gems)
            pencil.Gem(x * grow, y * grow, 10 * grow, high * grow, crystal, lean);
    }

    /// <summary>It lands hard, waits, and opens for anyone who may use it.</summary>
    private static void ToolCase(Pencil pencil, Moment moment)
    {
        pencil.Shadow(0, 48, 17, .34f * (1 - moment.Open));
        pencil.Halo(0, -26, 50 + 40 * moment.Open, Green, .45f + .1f * moment.Sway + .3f * MathF.Sin(moment.Open * MathF.PI));
        if (moment.Open >= 1) return;
        pencil.Canvas.Save();
        var size = 1 - moment.Open * moment.Open;
        pencil.Canvas.Scale(size * (1 + .22f * moment.Act), size * (1 - .35f * moment.Act));
        Case(pencil, MathF.Min(1, 2 * moment.Open));
        pencil.Canvas.Restore();
    }

    private static void Case(Pencil pencil, float open)
    {
        var lid = -38 - 16 * open;
        pencil.Box(0, lid - 12, 30, 14, 6, Iron);
        pencil.Box(0, -17, 76, 34, 6, Mint);
        if (open > 0) pencil.Part(Shapes.Oval(0, -36, 30, 8), pencil.Lit(Green));
        pencil.Box(0, lid, 82, 15, 6, Enamel);
        foreach (var x in (ReadOnlySpan<int>)[-27, 27]) pencil.Box(x, -30, 9, 12, 2, Gold);
        pencil.At(0, -14, 55, () =>
        {
            pencil.Box(0, 0, 6, 22, 2, Enamel);
            pencil.Ball(0, -11, 7, 6, Enamel);
            pencil.Ball(0, 11, 7, 6, Enamel);
        });
    }

    private static void Token(Pencil pencil)
    {
        pencil.Halo(0, -42, 46, Amber, .45f);
        pencil.Part(Shapes.Oval(0, -42, 27, 27), Gold);
        pencil.Part(Shapes.Oval(0, -42, 20, 20), Blue);
        var star = new float[20];
        for (var i = 0; i < 10; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 5);
            (star[2 * i], star[2 * i + 1]) = (sin * (i % 2 == 0 ? 16 : 7), -42 - cos * (i % 2 == 0 ? 16 : 7));
        }
        pencil.Part(Shapes.Hard(star), pencil.Lit(Amber));
    }
}
