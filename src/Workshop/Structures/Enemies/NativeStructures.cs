using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Structures.Army;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static Quellmarch.Workshop.Structures.Motions;
using static System.MathF;

namespace Quellmarch.Workshop.Structures.Enemies;

/// <summary>The natives of the ice: fur, wood, bone and a fire inside.</summary>
internal static class NativeStructures
{
    private static readonly Tone hide = new(0xb08658, 0xe6bc88, 0x755234);
    private static readonly Tone charred = new(0x5a4034, 0x8a6450, 0x33241e);

    public static IReadOnlyList<Structure> All { get; } =
    [
        Pitched("gaar_structure_house", static (pencil, moment) => Tent(pencil, moment, false)) with
        {
            Motions = [Loop("idle", 4, 5), .. Death()]
        },
        Pitched("gaar_structure_barracks", static (pencil, moment) => Tent(pencil, moment, true)) with { Size = 1.5f,
            Motions = [Loop("idle", 4, 5), .. Door(), Preview(), .. Death()] },
        Pitched("gaar_structure_harvester_house", Store) with { Size = 1.4f, Foot = 84, Motions = [Loop("idle", 4, 5)] },
        new("gaar_barrier", static (pencil, _) => Palisade(pencil)) { Foot = 150, Height = 90, Motions = [Still()] },
        Pitched("gaar_tower_holder", Ground) with { Foot = 50, Height = 30, Motions = [Loop()] }
    ];

    private static Structure Pitched(string name, Action<Pencil, Moment> body) => new(name, body)
    {
        Size = 1.2f, Foot = 68, Height = 118, Rubble = Wood, Ruin = Remains
    };

    /// <summary>Charred poles that lean against each other, with torn hides over them, and a last glow.</summary>
    private static void Remains(Pencil pencil, float size)
    {
        ReadOnlySpan<(float Foot, float Top, float Up)> poles = [(-52, -8, 54), (46, -14, 64), (-30, 34, 46), (14, 40, 58), (-62, -74, 30), (60, 78, 34)];
        foreach (var (foot, top, up) in poles)
            pencil.Limb(new SKPoint(foot, -4), new SKPoint(top, -up * size), 7, charred);
        for (var i = 0; i < 7; i++)
            pencil.Boulder(-57 + i * 19, i % 2 * 9, 10, i % 3 == 0 ? Bone : charred, i);
        pencil.Halo(-4, -6, 40, Amber, .5f * size);
        Torn(pencil, size, -66, 4, -56, -22, -38, -44, -8, -50, -2, -38, -14, -30, -8, -12, -20, -16, -24, 2, -34, -8, -42, 8, -50, -6);
        Torn(pencil, size, 6, 10, 12, -12, 18, -50, 40, -46, 62, -22, 70, -2, 58, -8, 54, 10, 44, -2, 34, 12, 28, -4, 16, 14);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            pencil.Limb(new SKPoint(side * 34 - 6, 12), new SKPoint(side * 12 - 4, 16), 6, Wood);
    }

    private static void Torn(Pencil pencil, float size, params ReadOnlySpan<float> corners)
    {
        var shape = corners.ToArray();
        for (var i = 1; i < shape.Length; i += 2) shape[i] *= size;
        pencil.Part(Shapes.Hard(shape), hide, () =>
        {
            float left = shape[0], right = shape[10], edge = -17 * size;
            pencil.Mark(0xc8452a, 8 * size, left, edge + 4, (left + right) / 2, edge - 4, right, edge + 4);
            pencil.Mark(0xf0dcb0, 2, left, edge - 2, (left + right) / 2, edge - 10, right, edge - 2);
            pencil.Mark(hide.Dark, 3, shape[6], shape[7], shape[6] - 8, shape[7] + 30 * size);
        });
    }

    /// <summary>Sharpened trunks, tied together. Nobody gets through while the house is still there.</summary>
    private static void Palisade(Pencil pencil)
    {
        pencil.Shadow(0, 152, 20);
        for (var i = 0; i < 13; i++)
        {
            float x = -138 + i * 23, top = -78 - i * 5 % 3 * 7 - (i % 4 == 0 ? 12 : 0);
            pencil.Part(Shapes.Hard(x - 11, 4 + i % 2 * 5, x - 11, top + 16, x, top - 6, x + 11, top + 16, x + 11, 4 + i % 2 * 5), i % 4 == 0 ? Wood : Wood.Far,
                () => pencil.Mark(Wood.Dark, 2.5f, x + 3, top + 20, x + 2, -4));
        }
        foreach (var up in (ReadOnlySpan<float>)[-24, -56])
        {
            pencil.Limb(new SKPoint(-146, up + 3), new SKPoint(146, up - 3), 8, Leather);
            for (var i = 0; i < 7; i++) pencil.Mark(Bone.Base, 3, -130 + i * 43, up - 6, -122 + i * 43, up + 6);
        }
        pencil.Box(0, -44, 34, 36, 10, Bone);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            pencil.Cable(new SKPoint(side * 13, -54), new SKPoint(side * 36, -58), new SKPoint(side * 32, -80), 8, Bone);
            pencil.Ball(side * 7, -47, 4.5f, 5, pencil.Lit(0xff8a2a));
        }
    }

    /// <summary>The harvesters' house: a round hut of hides on a ring of stones, with roots in baskets and more on a rack.</summary>
    private static void Store(Pencil pencil, Moment moment)
    {
        pencil.At(6, 4, 0, () => pencil.Shadow(0, 104, 32));
        Rack(pencil, moment, -84);
        for (var i = 0; i < 9; i++)
            pencil.Boulder(-56 + i * 14, -4 + 5 * Sin(i * PI / 8), 13, Pelt, i);
        pencil.Part(Shapes.Soft(-62, -10, -64, -42, -44, -80, -14, -98, 14, -98, 44, -80, 64, -42, 62, -10, 0, -2), hide, () =>
        {
            foreach (var x in (ReadOnlySpan<float>)[-46, -24, 24, 46])
                pencil.Mark(hide.Dark, 3, x * .3f, -96, x, -58, x * 1.15f, -8);
            pencil.Mark(Orange.Base, 7, -64, -46, -32, -40, 0, -38, 32, -40, 64, -46);
        });
        pencil.Part(Shapes.Rounded(4, -20, -90, -12, -108, 12, -108, 20, -90), Wood);
        Entrance(pencil, moment, 18, 46);
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(62, 4), (88, 10), (74, 22)])
        {
            foreach (var aside in (ReadOnlySpan<float>)[-7, 7, 0])
                pencil.Ball(x + aside, y - 23 - (aside == 0 ? 4 : 0), 6.5f, 6.5f, Orange);
            pencil.Part(Shapes.Rounded(3, x - 10, y, x - 14, y - 20, x + 14, y - 20, x + 10, y), Wood,
                () => pencil.Mark(Wood.Dark, 2.5f, x - 13, y - 11, x + 13, y - 11));
        }
    }

    /// <summary>Roots hang there to dry, and sway.</summary>
    private static void Rack(Pencil pencil, Moment moment, float x)
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            pencil.Limb(new SKPoint(x + side * 24, 6), new SKPoint(x + side * 20, -62), 6, Wood);
        pencil.Limb(new SKPoint(x - 28, -58), new SKPoint(x + 28, -60), 6, Wood);
        for (var i = -1; i < 2; i++)
        {
            var sway = moment.Sway * (2 + i);
            pencil.Mark(Colour.Ink, 2, x + i * 14, -58, x + i * 14 + sway, -44);
            pencil.Ball(x + i * 14 + sway, -37, 5.5f, 9, Orange);
        }
    }

    private static void Ground(Pencil pencil, Moment moment)
    {
        pencil.Halo(0, -36, 46, Side.Army.Light, .4f);
        pencil.At(4, 4, 0, () => pencil.Shadow(0, 54, 21));
        pencil.Part(new Rough(3).Blob(0, 0, 50, 20, 11, .06f), new Tone(0x8a6a4c, 0xb08a66, 0x5e4630));
        for (var i = 0; i < 9; i++)
        {
            var angle = i * Tau / 9 + .2f;
            pencil.Boulder(Cos(angle) * 46, Sin(angle) * 19 + 3, 9, Pelt, i);
        }
        Foundations.Plus(pencil, Side.Army.Light, moment);
    }

    private static void Tent(Pencil pencil, Moment moment, bool large)
    {
        if (large)
        {
            pencil.At(0, 0, 0, () => Hall(pencil, moment));
            return;
        }
        pencil.At(6, 4, 0, () => pencil.Shadow(0, 78, 27));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            pencil.Limb(new SKPoint(side * -6, -84), new SKPoint(side * 15, -118), 6, Wood);
        pencil.Part(Shapes.Rounded(10, -64, 2, -47, -40, -12, -97, 12, -97, 47, -40, 64, 2), hide, () =>
        {
            pencil.Mark(hide.Dark, 2.5f, -24, -84, -40, -46);
            pencil.Mark(hide.Dark, 2.5f, 20, -88, 32, -52);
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

    /// <summary>The warriors' hall: a roof like a ship's keel, tusks around the gate, and a horned skull above it.</summary>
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
        pencil.Part(Shapes.Rounded(10, -108, -36, -70, -98, -96, -132, -40, -112, 40, -112, 96, -132, 70, -98, 108, -36, 60, -46, -60, -46), hide, () =>
        {
            foreach (var x in (ReadOnlySpan<float>)[-66, -34, 34, 66])
                pencil.Mark(hide.Dark, 3, x * .72f, -112, x * 1.25f, -42);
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

    /// <summary>A dark opening with a fire behind it. Its flaps part for anyone who comes out.</summary>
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
