using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static Quellmarch.Workshop.Structures.Motions;

namespace Quellmarch.Workshop.Structures.Enemies;

/// <summary>The machines' structures: white shells, teal plates, one red lens.</summary>
internal static class PeripheralStructures
{
    private const uint Mint = 0x7cf0e0;
    private static readonly Tone hollow = new(0x14283a, 0x14283a, 0x0e1c2a);

    public static IReadOnlyList<Structure> All { get; } =
    [
        Made("peripheral_spawner", Factory) with { Size = 1.5f, Foot = 84, Height = 124,
            Reach = 220, Motions = [Loop("idle"), .. Door(), Loop("open_loop", open: 1), Build(), .. Death()] },
        Made("peripheral_refinery", Refinery) with { Size = 1.2f, Foot = 66, Motions = [Loop("idle"), Build(), .. Death()] },
        Made("peripheral_structures_switch", Terminal) with
        {
            Foot = 40, Height = 80, Reach = 120,
            Motions =
            [
                Loop("idle"), new("opening", 6, 3, ClipWrap.Once, static t => new Moment { Open = t }),
                Loop("blue_idle", open: 1), Loop("red_idle") with { At = static t => new Moment { Time = t, Open = 1, Act = 1 } },
                new("transition", 6, 3, ClipWrap.Once, static t => new Moment { Open = 1, Act = t }),
                new("closing", 6, 3, ClipWrap.Once, static t => new Moment { Open = 1 - t })
            ]
        },
        Made("peripherals_structures_door", Gate) with
        {
            Size = 1.4f, Foot = 72, Height = 100, Reach = 130,
            Motions =
            [
                new("open", 7, 3, ClipWrap.Once, static t => new Moment { Open = t }), Still("opened") with { At = static _ => new Moment { Open = 1 } },
                new("close", 7, 3, ClipWrap.Once, static t => new Moment { Open = 1 - t }), Still("closed"),
                Loop("incoming_wave", 4, 4) with { At = static t => new Moment { Time = t, Open = 1, Act = 1 } }
            ]
        },
        PeripheralGuns.Pod(), .. PeripheralGuns.Turrets()
    ];

    internal static Structure Made(string name, Action<Pencil, Moment> body) => new(name, body) { Rubble = Shell };

    private static void Socket(Pencil pencil)
    {
        pencil.At(5, 5, 0, () => pencil.Shadow(0, 62, 24));
        pencil.Hard(Shell, -56, 0, -38, -20, 38, -20, 56, 0, 38, 20, -38, 20);
        pencil.Hard(Teal, -40, 0, -27, -13, 27, -13, 40, 0, 27, 13, -27, 13);
        pencil.Hard(hollow, -24, 0, -16, -7, 16, -7, 24, 0, 16, 7, -16, 7);
        pencil.Lamp(-47, 0, 3.5f, Lens);
        pencil.Lamp(47, 0, 3.5f, Lens);
    }

    private static void Factory(Pencil pencil, Moment moment)
    {
        pencil.At(6, 4, 0, () => pencil.Shadow(0, 94, 33));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            pencil.Limb(new SKPoint(side * 29, -96), new SKPoint(side * 38, -122), 5, Shell);
            pencil.Lamp(side * 38, -124, 4, (int)(moment.Time * 2) == (side + 1) / 2 ? Lens : Mint);
            pencil.Hard(Teal, side * 40, 0, side * 48, -73, side * 74, -60, side * 84, 0);
            pencil.Mark(Teal.Light, 3, side * 62, -52, side * 68, -14);
        }
        pencil.Hard(Shell, -59, 0, -51, -84, -34, -99, 34, -99, 51, -84, 59, 0);
        pencil.Part(Shapes.Hard(-33, 1, -33, -43, -21, -55, 21, -55, 33, -43, 33, 1), hollow, () =>
        {
            pencil.Glow(0, 0, 56, Mint, .35f + .45f * moment.Open + .2f * moment.Act);
            var light = pencil.Lit(Mint);
            for (var i = 0; i < 3; i++)
                pencil.Mark((int)(moment.Time * 3) == i ? Colour.White : light.Base, 4, -22 + i * 3, -10 - i * 13, 22 - i * 3, -10 - i * 13);
            if (moment.Open >= 1)
                return;
            using SKPaint door = Colour.Fill(0x2a7f84), seam = Colour.Line(0x8aeae0, 2);
            var up = -58 * moment.Open;
            pencil.Canvas.DrawRect(-34, -58 + up, 68, 60, door);
            for (var i = 0; i < 4; i++)
                pencil.Canvas.DrawLine(-34, -46 + i * 14 + up, 34, -46 + i * 14 + up, seam);
        });
        pencil.Hard(Steel, -34, 0, 34, 0, 45, 15, -45, 15);
        pencil.Lamp(0, -75, 10 + moment.Act * 2, Lens);
    }

    private static void Refinery(Pencil pencil, Moment moment)
    {
        Socket(pencil);
        pencil.Halo(0, -64, 46, Mint, .45f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            pencil.Hard(Shell, side * 28, -4, side * 52, -12, side * 44, -74, side * 22, -92, side * 30, -60);
        var lift = moment.Sway * 3;
        pencil.Gem(0, -22 + lift, 13, 60, new Tone(0x6fe8dc, 0xf0ffff, 0x2a9a98));
        pencil.Hard(Teal, -30, -4, -22, -26, 22, -26, 30, -4);
        pencil.Lamp(0, -15, 6, Lens);
        pencil.Mark(pencil.Lit(Mint).Base, 3, -40, -30, -37, -62);
        pencil.Mark(pencil.Lit(Mint).Base, 3, 40, -30, 37, -62);
    }

    /// <summary>Opens like a flower. Act turns its heart from the army's blue to the machines' red.</summary>
    private static void Terminal(Pencil pencil, Moment moment)
    {
        var heart = Colour.Mix(0x5fc0ff, Lens, moment.Act);
        var open = moment.Open;
        if (open > 0)
            pencil.Halo(0, -52, 46, heart, .5f * open);
        pencil.At(4, 4, 0, () => pencil.Shadow(0, 44, 17));
        pencil.Hard(Teal, -40, 0, -27, -14, 27, -14, 40, 0, 27, 13, -27, 13);
        if (open > 0)
            pencil.Lamp(0, -36 - open * 14 + moment.Sway * 2, 6 + 8 * open, heart);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            pencil.At(side * 14, -8, side * open * 34, () => pencil.Hard(Shell, side * -14, 0, side * -14, -46, side * 2, -58, side * 12, -40, side * 14, 0));
        pencil.Box(0, -6, 26, 12, 3, Steel);
        pencil.Lamp(0, -6, 4, open > .5f ? heart : 0x6a7890);
    }

    private static void Gate(Pencil pencil, Moment moment)
    {
        pencil.At(5, 3, 0, () => pencil.Shadow(0, 78, 22));
        pencil.Hard(Shell, -70, 4, -66, -82, -46, -100, 46, -100, 66, -82, 70, 4);
        pencil.Part(Shapes.Hard(-46, 5, -46, -66, -34, -78, 34, -78, 46, -66, 46, 5), hollow, () =>
        {
            pencil.Glow(0, -10, 60, Mint, .5f * moment.Open);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                var away = side * 46 * moment.Open;
                using var leaf = Shapes.Hard(away, 8, away, -82, side * 52 + away, -82, side * 52 + away, 8);
                using SKPaint plate = Colour.Fill(side < 0 ? Teal.Base : Colour.Mix(Teal.Base, Teal.Dark, .5f)), edge = Colour.Line(Colour.Ink, 3);
                pencil.Canvas.DrawPath(leaf, plate);
                pencil.Canvas.DrawPath(leaf, edge);
                pencil.Mark(Teal.Light, 3, side * 12 + away, -60, side * 12 + away, -12);
                pencil.Mark(Teal.Light, 3, side * 28 + away, -56, side * 28 + away, -16);
            }
        });
        var alarm = moment.Act > 0 && (int)(moment.Time * 4) % 2 == 0;
        pencil.Glow(0, -89, alarm ? 40 : 14, Lens, .6f);
        pencil.Lamp(0, -89, 8, alarm ? 0xffb0a0 : Lens);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            pencil.Lamp(side * 57, -48, 4, moment.Act > 0 ? Lens : Mint);
    }
}
