using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static Quellmarch.Workshop.Structures.Motions;
using static System.MathF;

namespace Quellmarch.Workshop.Structures.Enemies;

/// <summary>The natives of the ice: fur, wood, bone and a fire inside.</summary>
internal static class NativeStructures
{
    private static readonly Tone Hide = new(0xb08658, 0xe6bc88, 0x755234);

    public static IReadOnlyList<Structure> All { get; } =
    [
        Pitched("gaar_structure_house", static (pencil, moment) => Tent(pencil, moment, false)) with { Motions = [Loop("idle", 4, 5), .. Door(), .. Death()] },
        Pitched("gaar_structure_barracks", static (pencil, moment) => Tent(pencil, moment, true)) with { Size = 1.5f,
            Motions = [Loop("idle", 4, 5), .. Door(), Preview(), .. Death()] },
        Pitched("gaar_tower_holder", static (pencil, _) => Ground(pencil)) with { Foot = 50,
            Height = 30, Motions = [Still(), Build("born"), .. Death("destroy")] }
    ];

    private static Structure Pitched(string name, Action<Pencil, Moment> body) => new(name, body) { Size = 1.2f, Foot = 68, Height = 118, Rubble = Wood };

    private static void Ground(Pencil pencil)
    {
        pencil.At(4, 4, 0, () => pencil.Shadow(0, 54, 21));
        pencil.Part(new Rough(3).Blob(0, 0, 50, 20, 11, .06f), new Tone(0x8a6a4c, 0xb08a66, 0x5e4630));
        for (var i = 0; i < 9; i++)
        {
            var angle = i * Tau / 9 + .2f;
            pencil.Boulder(Cos(angle) * 46, Sin(angle) * 19 + 3, 9, Pelt, i);
        }
    }

    private static void Tent(Pencil pencil, Moment moment, bool large)
    {
        if (large)
        {
            Hall(pencil, moment);
            return;
        }
        pencil.At(6, 4, 0, () => pencil.Shadow(0, 78, 27));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            pencil.Limb(new SKPoint(side * -6, -84), new SKPoint(side * 15, -118), 6, Wood);
        pencil.Part(Shapes.Rounded(10, -64, 2, -47, -40, -12, -97, 12, -97, 47, -40, 64, 2), Hide, () =>
        {
            pencil.Mark(Hide.Dark, 2.5f, -24, -84, -40, -46);
            pencil.Mark(Hide.Dark, 2.5f, 20, -88, 32, -52);
            pencil.Mark(Wood.Dark, 3, -52, -34, -26, -31, 0, -30, 26, -31, 52, -34);
            for (var i = -3; i < 4; i++)
            {
                using var flag = Shapes.Hard(i * 15 - 7, -32, i * 15, -19, i * 15 + 7, -32);
                using var dye = Colour.Fill(i % 2 == 0 ? 0xc8452au : 0xf0dcb0u);
                pencil.Canvas.DrawPath(flag, dye);
            }
        });
        foreach (var i in (ReadOnlySpan<int>)[-4, -3, -2, 2, 3, 4])
            pencil.Part(Shapes.Rounded(3, i * 14 - 9, -7, i * 14, 10, i * 14 + 9, -7), Bone);
        Entrance(pencil, moment, 21, 55);
        pencil.Limb(new SKPoint(75, 3), new SKPoint(75, -52), 7, Wood);
        pencil.Box(75, -61, 25, 28, 8, Bone);
        pencil.Ball(69, -63, 3.5f, 4, new Tone(Colour.Ink, Colour.Ink, Colour.Ink));
        pencil.Ball(81, -63, 3.5f, 4, new Tone(Colour.Ink, Colour.Ink, Colour.Ink));
        pencil.Mark(Colour.Ink, 2, 70, -52, 80, -52);
    }

    /// <summary>The hall of the warriors: a ship's keel of a roof, tusks around the gate, a horned skull above it.</summary>
    private static void Hall(Pencil pencil, Moment moment)
    {
        pencil.Canvas.Scale(.84f);
        pencil.At(7, 5, 0, () => pencil.Shadow(0, 116, 34));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            pencil.Limb(new SKPoint(side * 88, 2), new SKPoint(side * 88, -66), 9, Wood);
            pencil.Hard(Crimson, side * 92, -62, side * 116, -54 + moment.Sway * 2, side * 108, -42, side * 114, -28 - moment.Sway * 2, side * 92, -34);
        }
        pencil.Part(Shapes.Rounded(6, -84, 2, -80, -46, 80, -46, 84, 2), Wood, () =>
        {
            for (var plank = -4; plank < 5; plank++)
                pencil.Mark(Wood.Dark, 3, plank * 18, -50, plank * 18, 4);
        });
        pencil.Part(Shapes.Rounded(10, -108, -36, -70, -98, -96, -132, -40, -112, 40, -112, 96, -132, 70, -98, 108, -36, 60, -46, -60, -46), Hide, () =>
        {
            foreach (var x in (ReadOnlySpan<float>)[-66, -34, 34, 66])
                pencil.Mark(Hide.Dark, 3, x * .72f, -112, x * 1.25f, -42);
            pencil.Mark(0xc8452a, 6, -104, -44, -60, -56, 60, -56, 104, -44);
        });
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            pencil.Cable(new SKPoint(side * 36, 6), new SKPoint(side * 58, -54), new SKPoint(side * 14, -86), 11, Bone);
        Entrance(pencil, moment, 27, 66);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            pencil.Cable(new SKPoint(side * 12, -100), new SKPoint(side * 40, -102), new SKPoint(side * 36, -130), 8, Bone);
        pencil.Box(0, -94, 32, 34, 10, Bone);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            pencil.Ball(side * 7, -97, 4.5f, 5, pencil.Lit(0xff8a2a));
        pencil.Mark(Colour.Ink, 2.5f, -7, -83, 7, -83);
    }

    /// <summary>A dark opening with a fire behind it; its flaps part for whoever comes out.</summary>
    private static void Entrance(Pencil pencil, Moment moment, float half, float height)
    {
        var flap = moment.Open * 8;
        pencil.Part(Shapes.Rounded(4, -half - flap, 5, -2, -height - flap, 2, -height - flap, half + flap, 5), new Tone(0x3a2418, 0x3a2418, 0x28180f), () =>
        {
            var flame = Sin(moment.Time * Tau) * 3;
            pencil.Glow(0, 0, 38, Amber, .6f + .3f * moment.Act);
            using SKPath wide = Shapes.Soft(-15, 8, -13, -10, 2 + flame, -34, 14, -10, 15, 8),
                core = Shapes.Soft(-8, 8, -7, -3, -1 - flame * .6f, -19, 8, -3, 8, 8);
            using SKPaint outer = Colour.Fill(pencil.Lit(0xff8a2a).Base), inner = Colour.Fill(pencil.Lit(0xfff0b0).Base);
            pencil.Canvas.DrawPath(wide, outer);
            pencil.Canvas.DrawPath(core, inner);
        });
    }
}
