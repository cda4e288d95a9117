using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static Quellmarch.Workshop.Structures.Motions;
using static System.MathF;

namespace Quellmarch.Workshop.Structures.Enemies;

/// <summary>The insects' structures: horn, flesh and green light.</summary>
internal static class FellwrightStructures
{
    private const uint Slime = 0x9bf05a;
    private static readonly Tone horn = new(0xb583ea, 0xf0dcff, 0x7a49b0);

    /// <summary>Small structures that insects grow wherever they capture a place.</summary>
    public static IReadOnlyList<Structure> Outposts { get; } =
    [
        Grown("fellwright_refinery", Well) with { Size = 1.2f, Foot = 62, Motions = [Loop("idle"), Build("grow"), .. Death()] },
        Grown("fellwright_tower_holder", static (pencil, _) => Mound(pencil)) with { Foot = 50,
            Height = 40, Motions = [Still(), Build("born"), .. Death("destroy")] },
        Grown("fellwright_tower_cannon", Cannon) with { Height = 120, Motions = [Loop("idle"), Act("shoot", "shoot"), Build("grow"), .. Death()] },
    ];

    /// <summary>Large pictures that only some stages have.</summary>
    public static IReadOnlyList<Structure> Nests { get; } =
    [
        Grown("fellwright_spawner", Nest.Draw) with { Size = 1.5f, Foot = 86, Reach = 220,
            Motions = [Loop("idle", 6, 6), .. Door(), Spawn(), .. Death()] },
        Grown("fellwright_main_nest", MainNest) with { Size = 1.5f, Foot = 150, Height = 190, Reach = 300,
            Motions = [Loop("idle", 6, 6), Build("grow"), .. Death()] },
        Grown("fellwright_laboratory", Laboratory) with { Size = 1.4f, Foot = 74, Height = 120, Reach = 200, Motions = [Loop("idle", 8, 4), .. Death()] },
        Grown("fellwright_egg", Egg) with { Foot = 26, Height = 50, Reach = 110, Motions = [Loop("idle"), .. Death("death", "dead")] },
        Grown("", Egg) with { Size = 1.3f, Foot = 26, Height = 50, Reach = 110,
            Motions = [new("larva_egg_dead", 1, 1, ClipWrap.Loop, static _ => new Moment { Fall = 1 })] },
        Grown("fellwright_lab_extension", Pod) with { Foot = 34, Height = 70, Reach = 120, Motions = [Loop("idle", 8, 4), .. Death()] },
        Prison.Structure,
        .. GreatEgg.All
    ];

    /// <summary>The laboratory halfway through a siege.</summary>
    public static IReadOnlyList<Structure> Besieged { get; } =
    [
        Grown("fellwright_laboratory", Laboratory) with { Size = 1.4f, Reach = 200,
            Motions = [new("burst", 8, 4, ClipWrap.Loop, static time => new Moment { Time = time, Open = 1 })] }
    ];

    /// <summary>Stays open and lets one insect out after the other.</summary>
    private static Motion Spawn() =>
        new("spawn_loop", 6, 3, ClipWrap.Loop, static time => new Moment { Open = 1, Act = Sin(time * PI), Time = time });

    private static Structure Grown(string name, Action<Pencil, Moment> body) => new(name, body) { Alive = true, Rubble = Purple };

    /// <summary>A large nest between two others that have grown together with it, crowned with stolen crystals.</summary>
    private static void MainNest(Pencil pencil, Moment moment)
    {
        void Part(float x, float y, float size)
        {
            pencil.Canvas.Save();
            pencil.Canvas.Translate(x, y);
            pencil.Canvas.Scale(size);
            Nest.Draw(pencil, moment);
            pencil.Canvas.Restore();
        }

        pencil.At(8, 6, 0, () => pencil.Shadow(0, 160, 50));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1]) Part(side * 104, -16, .66f);
        pencil.Halo(0, -150, 74, Slime, .5f);
        for (var i = 0; i < 5; i++)
            pencil.Gem(i * 15 - 30, -118 + Abs(i - 2) * 6, 11, 62 - Abs(i - 2) * 15, new Tone(0x9be86a, 0xf0ffd0, 0x4c9a4a), i * 13 - 26);
        Part(0, 0, 1.18f);
        for (var i = 0; i < 4; i++)
        {
            var (side, high) = (i % 2 == 0 ? -1 : 1, i < 2);
            var swell = i == (int)(moment.Time * 4) ? 5 : 0;
            pencil.Cable(new SKPoint(side * (high ? 112 : 96), high ? -74 : 14), new SKPoint(side * 84, high ? -118 : -8),
                new SKPoint(side * (high ? 38 : 52), high ? -92 : 8), 12 + swell, high ? Purple : Flesh);
        }
    }

    /// <summary>Pumping roots around a control point's crystals.</summary>
    private static void Well(Pencil pencil, Moment moment)
    {
        pencil.At(5, 4, 0, () => pencil.Shadow(0, 70, 27));
        pencil.Halo(0, -62, 52, Slime, .45f);
        Mound(pencil);
        for (var i = 0; i < 3; i++)
            pencil.Gem(i * 16 - 16, -22, 9, 46 - Abs(i - 1) * 14, new Tone(0x9be86a, 0xf0ffd0, 0x4c9a4a), i * 16 - 16);
        for (var i = 0; i < 4; i++)
        {
            var side = i % 2 == 0 ? -1 : 1;
            float foot = i < 2 ? 54 : 30, swell = i == (int)(moment.Time * 4) ? 4 : 0;
            pencil.Cable(new SKPoint(side * foot, i < 2 ? -2 : 12), new SKPoint(side * (foot + 12), -44),
                new SKPoint(side * (i < 2 ? 22 : 12), i < 2 ? -62 : -36), 13 + swell, i < 2 ? Purple : Flesh);
        }
        pencil.Lamp(-30, 4, 6, Slime);
        pencil.Lamp(34, 2, 5, Slime);
    }

    private static void Mound(Pencil pencil)
    {
        pencil.At(4, 4, 0, () => pencil.Shadow(0, 56, 22));
        pencil.Part(new Rough(9).Blob(0, -4, 54, 22, 12, .06f), Plum);
        pencil.Part(new Rough(10).Blob(0, -11, 38, 14, 11, .05f), Purple);
        pencil.Ball(0, -13, 24, 8, new Tone(0x2a1038, 0x2a1038, 0x1c0a26));
        for (var i = 0; i < 6; i++)
        {
            var angle = i * Tau / 6 + .5f;
            pencil.Part(Shapes.Rounded(3, Cos(angle) * 46 - 7, Sin(angle) * 17 - 2,
                Cos(angle) * 56, Sin(angle) * 17 - 30, Cos(angle) * 46 + 7, Sin(angle) * 17), horn);
        }
    }

    /// <summary>A throat on a stalk that spits upward.</summary>
    private static void Cannon(Pencil pencil, Moment moment)
    {
        Mound(pencil);
        var squash = moment.Act * 10 + moment.Sway * 1.5f;
        for (var i = 0; i < 3; i++)
            pencil.Ball(i % 2 * 3 - 1, -24 - i * (19 - squash * .3f), 26 - i * 3 + squash * .4f, 14, i % 2 == 0 ? Purple : Plum);
        var y = -84 + squash;
        pencil.Part(Shapes.Rounded(12, -20, y + 14, -32, y - 26, 0, y - 34, 32, y - 26, 20, y + 14), Flesh);
        pencil.Ball(0, y - 26, 25, 9, new Tone(0x2a1038, 0x2a1038, 0x1c0a26));
        pencil.Glow(0, y - 26, 22 + moment.Act * 20, Slime, .7f);
        pencil.Lamp(-15, y - 4, 5, Slime);
        pencil.Lamp(15, y - 4, 5, Slime);
        if (moment.Act > .9f)
            pencil.Burst(0, y - 42, 20, Slime);
    }

    private static void Egg(Pencil pencil, Moment moment)
    {
        pencil.At(3, 3, 0, () => pencil.Shadow(0, 28, 10));
        for (var i = -1; i < 2; i++)
            pencil.Part(new Rough(i + 3).Blob(i * 16, -2, 15, 8, 8, .1f), Plum);
        pencil.Part(Shapes.Soft(-20 - moment.Sway, -2, -24, -28, 0, -66 - moment.Sway * 2, 24, -28, 20 + moment.Sway, -2), Flesh, () =>
        {
            pencil.Glow(3, -24, 20, Slime, .7f + .2f * moment.Sway);
            pencil.Mark(Red.Dark, 2.5f, -14, -10, -10, -26, -15, -38);
            pencil.Mark(Red.Dark, 2.5f, 15, -8, 12, -22, 17, -32);
        });
    }

    /// <summary>A brain of flesh in a bowl of horn, fed by everything around it.</summary>
    private static void Laboratory(Pencil pencil, Moment moment)
    {
        pencil.At(5, 4, 0, () => pencil.Shadow(0, 76, 29));
        Mound(pencil);
        pencil.Halo(0, -62, 60, Slime, .4f + .12f * moment.Sway);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            pencil.Cable(new SKPoint(side * 52, 0), new SKPoint(side * 66, -46), new SKPoint(side * 26, -48), 12, Flesh);
        pencil.Part(Shapes.Soft(-34, -10, -30, -34, -18, -44, 18, -44, 30, -34, 34, -10), Plum);
        pencil.Part(Shapes.Soft(-40, -44, -46, -72, -22, -100, 22, -100, 46, -72, 40, -44), new Tone(0x67b85c, 0xd8ffb0, 0x2f6a4a), () =>
        {
            using var brain = new Rough(12).Blob(0, -68 + moment.Sway * 2, 27, 20, 14, .12f);
            using var flesh = Colour.Fill(0xc65f93, .9f);
            pencil.Canvas.DrawPath(brain, flesh);
            pencil.Mark(0x7a2f5a, 3, -20, -70, -8, -62, 2, -72, 14, -62, 22, -70);
            pencil.Glow(0, -66, 44, Slime, .3f);
        });
        if (moment.Open > 0) Holes(pencil, moment);
        for (var i = -1; i < 2; i++)
            pencil.Part(Shapes.Rounded(3, i * 28 - 8, -40, i * 36, -74 + Abs(i) * 12, i * 28 + 8, -40), horn);
    }

    /// <summary>Its windows have burst, and its brain matter runs down the wall.</summary>
    private static void Holes(Pencil pencil, Moment moment)
    {
        Tone night = new(0x2a1430, 0x4a2850, 0x1a0c20), slime = new(0x9be05c, 0xe8ffb8, 0x5c9a3c);
        pencil.Part(Shapes.Hard(-39, -70, -29, -74, -30, -87, -20, -83, -12, -95, -6, -82, 4, -78, -6, -70, -2, -58, -16, -62, -24, -52, -29, -62, -39,
            -61), night, () =>
        {
            using var flesh = Colour.Fill(0xc65f93);
            pencil.Canvas.DrawOval(-2, -62 + moment.Sway * 2, 22, 14, flesh);
            pencil.Glow(-16, -70, 26, Slime, .5f + .2f * moment.Sway);
        });
        pencil.Part(Shapes.Hard(17, -94, 23, -85, 31, -87, 31, -76, 40, -70, 33, -64, 34, -54, 24, -60, 17, -72, 22, -79), night);
        foreach (var (x, top, length) in (ReadOnlySpan<(float, float, float)>)[(-31, -58, 30), (-14, -60, 22), (30, -58, 26)])
        {
            var drop = (moment.Time + x * .37f + 20) % 1;
            pencil.Part(Shapes.Soft(x - 6, top, x + 6, top, x + 4, top + length * .6f, x + 5, top + length, x, top + length + 6, x - 5, top + length,
                x - 3, top + length * .6f), slime);
            pencil.Ball(x, top + length + 4 + drop * (44 - length), 3.4f, 4, slime);
        }
        for (var puff = 0; puff < 3 && !pencil.Inking; puff++)
        {
            var rise = (moment.Time + puff / 3f) % 1;
            using var smoke = Colour.Fill(0x5c6a44, .6f * (1 - rise));
            pencil.Canvas.DrawCircle(-14 + 9 * Sin(rise * 5 + puff), -92 - 46 * rise, 8 + 11 * rise, smoke);
        }
    }

    /// <summary>A glassy bladder in which something sleeps.</summary>
    private static void Pod(Pencil pencil, Moment moment)
    {
        pencil.At(4, 3, 0, () => pencil.Shadow(0, 38, 14));
        pencil.Part(new Rough(7).Blob(0, -6, 36, 15, 11, .07f), Purple);
        pencil.Part(Shapes.Soft(-26, -8, -32, -44, -14, -76, 14, -76, 32, -44, 26, -8), new Tone(0x67b85c, 0xd8ffb0, 0x2f6a4a), () =>
        {
            using var sleeper = new Rough(8).Blob(2, -34 + moment.Sway * 2, 13, 20, 9, .1f);
            using var dark = Colour.Fill(0x1f4a3a, .75f);
            pencil.Canvas.DrawPath(sleeper, dark);
            pencil.Glow(0, -30, 30, Slime, .35f);
        });
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            pencil.Cable(new SKPoint(side * 30, -4), new SKPoint(side * 42, -40), new SKPoint(side * 20, -62), 7, Flesh);
        pencil.Ball(0, -76, 13, 6, Purple);
    }
}
