using System.Numerics;
using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Puppets;

/// <summary>The ring of stones from which Karst emerges, and the remains of both.</summary>
internal static class KarstPortal
{
    private const int Stones = 9; // stones behind him, and in front of him
    private const float Second = 20, Wide = 140, Slant = .34f;
    private const uint Cold = 0x7fcaff;

    private static readonly Tone stone = new(0x5a4a6c, 0xa48cc0, 0x33283f), deep = new(0x3c3050, 0x7a68a0, 0x221a30),
        leather = new(0xa8683e, 0xe0a468, 0x6e4030), brass = new(0xffc83d, 0xffe68a, 0xc98a1c),
        enamel = new(0xf2f4f8, 0xffffff, 0xb4bccc),
        meadow = new(0xaacd66, 0xd4ec8c, 0x86b055); // as on the ground that turns green

    private static PuppetPart[] StoneParts =>
    [
        .. Enumerable.Range(0, 4).Select(static i => new PuppetPart("stone_" + i, 50, 112, pencil => Menhir(pencil, i, 42))),
        .. Enumerable.Range(0, 4).Select(static i => new PuppetPart("front_" + i, 50, 112, pencil => Menhir(pencil, i, 38)))
    ];

    /// <summary>The stones in front of him are separate parts, because the game draws them over him.</summary>
    public static readonly Puppet Ring = new Puppet("karst_portal",
        [
            new("pool", 280, 108, static pencil => Pool(pencil, 0x1c4a8a)), new("pool_dead", 280, 108, static pencil => Pool(pencil, 0x221a30)),
            new("swirl", 264, 264, Swirl), new("pool_light", 190, 190, static pencil => pencil.Glow(0, 0, 92, Cold, .8f)), new("fire", 116, 116, Karst.Fire),
            new("dust", 74, 60, Dust), .. StoneParts, new("shadow", 400, 140, Shade) // the last one is on the ground by itself
        ],
        [
            new("Portal_idle", 40, 1 / Second, static t => Standing(new() { Turn = t * 120, Light = 1 + .12f * Sin(t * Tau) })) { Loops = true },
            new("Portal_spawning", 50, 1 / Second, static t => Standing(new() { Rise = t, Open = 0 })),
            new("Portal_backtoIdle", 26, 1 / Second, static t => Standing(new()
            {
                Open = Cut.Keys(t, (0, 0), (.4f, 1.1f), (.6f, .95f), (.8f, 1)), Turn = t * 120,
                Light = Cut.Keys(t, (0, 0), (.3f, 2.2f), (1, 1)), Shake = 1 - t
            })),
            new("Portal_alert", 30, 1 / Second, static t => Standing(new()
            {
                Turn = t * 240, Light = 1.6f + .5f * Sin(t * Tau * 2), Shake = 1, Alarm = 1, Beat = t
            })) { Loops = true },
            new("Portal_death_loop", 40, 1 / Second, static t => Standing(new() { Dead = true, Open = 1, Light = 0, Beat = t })) { Loops = true }
        ]).OnHisSheet();

    /// <summary>The remains in the stage: a hole where the portal was, and, where he fell, the first green in a long time.</summary>
    public static readonly Puppet Remains = new Puppet("karst_remains",
        [
            new("pit", 380, 170, Pit), new("meadow", 440, 190, Field), new("flower_0", 26, 42, static pencil => Flower(pencil, 0xfff6e8)),
            new("flower_1", 26, 42, static pencil => Flower(pencil, 0xff9db4)),
            new("boot", 40, 40, Boot), new("great_boot", 86, 78, Rarozira.Boot), new("cup", 40, 40, Cup),
            new("note_0", 40, 44, static pencil => Note(pencil, pair: false)), new("note_1", 52, 44, static pencil => Note(pencil, pair: true)),
            new("grass", 40, 34, Grass), new("dust", 74, 60, Dust), .. StoneParts, .. Karst.Ruins
        ],
        [
            new("Portal_dead_pit_spawn", 30, 1 / Second, Hole),
            new("Portal_dead_pit_loop", 1, 1, static _ => Hole(1)) { Loops = true },
            new("Boss_dead_pit_spawn", 60, 1 / Second, static t => Hill(t, 0)),
            new("Boss_dead_pit_loop", 60, 1 / Second, static t => Hill(1, t)) { Loops = true }
        ]).OnHisSheet();

    private readonly record struct Mood()
    {
        /// <summary>The stones come up one after the other.</summary>
        public float Rise { get; init; } = 1;
        public float Open { get; init; } = 1;
        public float Turn { get; init; }
        public float Light { get; init; }
        public float Shake { get; init; }
        public float Alarm { get; init; }
        public float Beat { get; init; }
        public bool Dead { get; init; }
    }

    private static IEnumerable<Placement> Standing(Mood mood)
    {
        if (mood.Open > .02f)
        {
            yield return Cut.Put(mood.Dead ? "pool_dead" : "pool", 0, 0, size: mood.Open);
            if (!mood.Dead)
                yield return Flat("swirl", mood.Turn, Min(1, mood.Open));
        }
        foreach (var part in Half(mood, behind: true))
            yield return part;
        if (mood.Alarm > 0)
            for (var i = 0; i < 5; i++)
            {
                // Light from whatever wants to come through licks at the rim.
                var t = (mood.Beat + i * .2f) % 1;
                yield return Cut.Put("fire", -84 + i * 42, 6 - 18 * Abs(i - 2) * .4f - 34 * t, size: .5f * Sin(t * PI) + .05f, alpha: Sin(t * PI));
            }
        if (mood.Light > .02f)
            yield return Cut.Put("pool_light", 0, 14, size: .8f + .3f * mood.Light, high: .4f, alpha: Min(1, .75f * mood.Light));
        foreach (var part in Half(mood, behind: false))
            yield return part;
    }

    /// <summary>Either the half behind him or the half in front of him.</summary>
    private static IEnumerable<Placement> Half(Mood mood, bool behind) => Enumerable.Range(0, Stones).SelectMany(i =>
        behind ? StoneAt(mood, i, PI + (i + .5f) * PI / Stones, "stone_") : StoneAt(mood, i + Stones, (Stones - .5f - i) * PI / Stones, "front_"));

    private static IEnumerable<Placement> StoneAt(Mood mood, int number, float turn, string kind)
    {
        // Every second one is on the other side of the ring.
        var start = number * 7 % (Stones * 2) / (Stones * 2f) * .72f;
        var up = Cut.Keys(mood.Rise, (start, 0), (start + .13f, 1.18f), (start + .19f, .94f), (start + .24f, 1));
        if (up < .08f)
            yield break;
        float x = Cos(turn) * Wide, y = Sin(turn) * Wide * Slant + 6, high = kind == "front_" ? .66f + number * 7 % 5 * .07f : .8f + number * 5 % 4 * .1f;
        var lean = mood.Dead ? Sin(number * 2.7f) * 24 + 14 * Cos(turn) : 1.6f * mood.Shake * Sin(mood.Beat * Tau * 6 + mood.Turn + number * 2);
        yield return Cut.Put(kind + (mood.Dead ? number % 2 * 2 + 1 : number % 4), x, y, lean, high: up * high * (mood.Dead ? .8f : 1));
        var dust = Math.Clamp((mood.Rise - start) / .22f, 0, 1);
        if (dust is > 0 and < 1)
            yield return Cut.Put("dust", x, y, size: .4f + .7f * dust, alpha: Sin(dust * PI));
    }

    /// <summary>First rotated, then laid flat on the ground.</summary>
    private static Placement Flat(string part, float turn, float size) =>
        new(part, Matrix3x2.CreateRotation(turn * PI / 180) * Matrix3x2.CreateScale(size, size * Slant));

    /// <summary>The ground jolts one last time: stones and dust jump up, and everything settles as before.</summary>
    private static IEnumerable<Placement> Hole(float t)
    {
        yield return Cut.Put("pit", 0, 0, size: 1 + .04f * Sin(t * Tau * 4) * (1 - t));
        for (var i = 0; i < 7; i++)
        {
            var turn = i * Tau / 7 + .5f;
            float x = Cos(turn) * (120 + i * 11 % 30), y = Sin(turn) * 46 + 4, jump = Math.Clamp((t - i * .03f) / (.45f + i * 3 % 4 * .06f), 0, 1);
            var height = (44 + i * 5 % 3 * 22) * 4 * jump * (1 - jump);
            yield return Cut.Put((y < 0 ? "stone_" : "front_") + (i % 2 * 2 + 1), x, y - height, (x < 0 ? -1 : 1) * (76 + 360 * jump), high: .7f);
        }
        for (var i = 0; i < 6 && t < .98f; i++)
            yield return Cut.Put("dust", -120 + i * 48, 10 + 24 * Sin(i * 2) - 30 * t, size: .7f + t, alpha: Sin(t * PI));
    }

    private static IEnumerable<Placement> Hill(float t, float wind)
    {
        var green = Cut.Phase(t, .05f, .6f);
        yield return Cut.Put("meadow", 0, 2, size: .35f + .65f * green, alpha: Min(1, green * 4));
        var ring = new Mood { Dead = true };
        foreach (var part in Half(ring, behind: true).Concat(Karst.Rest).Concat(Half(ring, behind: false)).Concat(Karst.RestingHands))
            yield return part;
        for (var i = 0; i < 60; i++)
        {
            float turn = i * 2.4f, far = .55f + i * 7 % 10 * .045f, x = Cos(turn) * 205 * far, y = Sin(turn) * 80 * far + 6;
            var grown = Cut.Keys(t, (.2f + i * .01f, 0), (.3f + i * .01f, 1.2f), (.36f + i * .01f, 1));
            if (grown > .02f && (y > 52 || Abs(x) > 160))
                yield return Cut.Put(i % 3 == 0 ? "grass" : "flower_" + i % 2, x, y, 5 * Sin(wind * Tau + x * .02f), high: grown, size: .9f);
        }
    }

    private static void Pool(Pencil pencil, uint colour) => pencil.Part(Shapes.Oval(0, 0, 134, 46), Cut.Flat(colour), () =>
    {
        using var depth = Colour.Fill(0x0c1428, .55f);
        pencil.Canvas.DrawOval(0, 8, 104, 30, depth);
    });

    /// <summary>A soft shadow all around him.</summary>
    private static void Shade(Pencil pencil)
    {
        for (var i = 0; i < 4; i++)
            pencil.Shadow(0, 192 - i * 12, 66 - i * 5, .09f);
    }

    private static void Swirl(Pencil pencil)
    {
        if (pencil.Inking)
            return;
        for (var i = 0; i < 9; i++)
        {
            float radius = 122 - i / 3 * 26 - i % 3 * 3;
            using var streak = Colour.Line(i / 3 == 1 ? Colour.White : Cold, 8 - i / 3 * 1.6f, .85f);
            streak.StrokeCap = SKStrokeCap.Round;
            pencil.Canvas.DrawArc(new SKRect(-radius, -radius, radius, radius), i % 3 * 120 + i / 3 * 47, 84 - i / 3 * 9, false, streak);
        }
    }

    private static void Menhir(Pencil pencil, int number, float high)
    {
        high += number * 3;
        pencil.Hard(number % 2 == 0 ? stone : deep, -17, 4, -15, -high * .7f, -3, -high, 13, -high * .8f, 17, 4, 0, 9);
        if (number % 2 == 0)
            pencil.Vein(Cold, 3, -5, -4, 3, -high * .35f, -2, -high * .65f);
    }

    private static void Dust(Pencil pencil)
    {
        if (pencil.Inking)
            return;
        using SKPaint cloud = Colour.Fill(0xc8d4e4, .6f), light = Colour.Fill(0xf2f7fc, .6f);
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-16, -2, 13), (14, -3, 14), (0, -9, 14), (-6, 3, 10), (24, 2, 8)])
            pencil.Canvas.DrawCircle(x, y, size, cloud);
        pencil.Canvas.DrawCircle(-4, -12, 8, light);
    }

    private static void Pit(Pencil pencil)
    {
        if (!pencil.Inking)
            for (var i = 0; i < 10; i++)
            {
                var turn = i * Tau / 10 + .2f;
                float x = Cos(turn), y = Sin(turn) * .38f, bend = i % 2 == 0 ? 8 : -8;
                pencil.Mark(0x2a2036, 5, x * 110, y * 110, x * 140 + bend, y * 140, x * 140 + bend, y * 140, x * (160 + i * 7 % 24), y * (160 + i * 7 % 24));
            }
        pencil.Part(Shapes.Hard(-128, 2, -104, -28, -52, -42, 8, -46, 66, -40, 112, -24, 130, 6, 100, 32, 44, 46, -20, 48, -84, 36), deep);
        pencil.Inlay(Shapes.Hard(-108, 6, -84, -18, -30, -30, 40, -30, 92, -14, 106, 8, 70, 30, 0, 36, -72, 28), Cut.Flat(0x150f1e));
        pencil.Glow(0, 14, 66, Cold, .22f);
    }

    private static void Field(Pencil pencil)
    {
        pencil.Inlay(Shapes.Soft(-208, 4, -146, -55, -38, -78, 88, -73, 185, -38, 208, 10, 146, 57, 28, 80, -108, 70), Cut.Flat(meadow.Dark));
        pencil.Inlay(Shapes.Soft(-202, 4, -142, -51, -37, -74, 85, -70, 180, -36, 202, 9, 142, 54, 27, 76, -105, 66), Cut.Flat(meadow.Base));
        pencil.Inlay(Shapes.Soft(-176, -6, -110, -46, -20, -62, 70, -58, 20, -30, -80, -8), Cut.Flat(0xb8d672));
        for (var i = 0; i < 26; i++)
        {
            float turn = i * 2.4f, far = .3f + i * 7 % 10 * .06f, x = Cos(turn) * 190 * far, y = Sin(turn) * 66 * far;
            pencil.Mark(i % 2 == 0 ? meadow.Dark : meadow.Light, 3, x, y, x + 2, y - 7);
        }
    }

    private static void Flower(Pencil pencil, uint petals)
    {
        pencil.Mark(0x4f7a34, 2.6f, 0, 2, 1, -14);
        pencil.Mark(0x6f9a3c, 3, 0, 0, -6, -7);
        pencil.Inlay(Shapes.Oval(1, -14.5f, 8, 7), Cut.Flat(Colour.Mix(petals, Colour.Ink, .45f)));
        for (var i = 0; i < 6; i++)
            pencil.Inlay(Shapes.Oval(1 + 4.4f * Cos(i * Tau / 6), -15 + 3.8f * Sin(i * Tau / 6), 3, 2.6f), Cut.Flat(petals));
        pencil.Inlay(Shapes.Oval(1, -15, 2.6f, 2.3f), Cut.Flat(0xffb92e));
    }

    /// <summary>Of a soldier who has stood in the snow long enough.</summary>
    private static void Boot(Pencil pencil)
    {
        pencil.Part(Shapes.Soft(-9, -12, 3, -12, 4, -2, 13, 1, 14, 9, -9, 9), leather);
        pencil.Mark(0xfff4e0, 5, -8, -11, 3, -11);
        pencil.Mark(0x4a3040, 4, -8, 9, 13, 9);
    }

    /// <summary>A soldier's, and full.</summary>
    private static void Cup(Pencil pencil)
    {
        pencil.Ball(10, -1, 6, 6, enamel);
        pencil.Part(Shapes.Rounded(3, -10, -11, 8, -11, 7, 10, -9, 10), enamel, () => pencil.Mark(0x3f7fd0, 4, -12, 1, 12, 1));
        pencil.Ball(-1, -11, 9, 3.4f, leather);
    }

    /// <summary>Of a song that somebody hums.</summary>
    private static void Note(Pencil pencil, bool pair)
    {
        if (pair) pencil.Hard(brass, -8, -22, 13, -26, 13, -19, -8, -15);
        else pencil.Soft(brass, 1, -25, 8, -18, 10, -9, 6, -14, 1, -16);
        foreach (var x in pair ? (ReadOnlySpan<float>)[-11, 10] : [-2])
        {
            pencil.Hard(brass, x + 1, -22, x + 4, -22, x + 4, 0, x + 1, 0);
            pencil.Ball(x, 1, 6, 4.6f, brass);
        }
    }

    private static void Grass(Pencil pencil)
    {
        for (var i = -2; i < 3; i++)
            pencil.Mark(i % 2 == 0 ? 0x4f7a34u : 0xa4cc5cu, 3, i * 4, 2, i * 6, -10 - (i * i + 1) % 4 * 2);
    }
}
