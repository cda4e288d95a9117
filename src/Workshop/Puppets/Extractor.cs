using Quellmarch.Workshop.Drawing;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Puppets;

/// <summary>
/// The machine with which the Raad drink a planet: a drill of dark stone, held in the air by three pillars, and above it a vessel
/// that collects the warmth. The explosions of its end and its wreck are separate figures,
/// which the game shows on top of it and instead of it.
/// </summary>
internal static class Extractor
{
    private const uint Warm = 0xffb84a;
    private const float Unit = 1.15f;

    private static readonly Tone stoneTone = new(0x4f4162, 0x9a84b8, 0x2d2338), deep = new(0x372c48, 0x70608e, 0x1f182a),
        honey = new(0xffb84a, 0xfff2c0, 0xd8701c), frost = new(0xc4d8ea, 0xffffff, 0x8aa4c0);

    public static readonly Puppet Machine = new Puppet("raad_extractor",
        [
            new("pit", 300, 134, Pit), new("drill", 96, 190, Drill), new("thread", 90, 40, Thread), new("beam", 60, 150, Beam),
            new("pillar", 110, 260, Pillar), new("pillar_front", 120, 120, PillarFront), new("collar", 240, 100, Collar),
            new("vessel", 190, 170, Vessel), new("warmth", 130, 120, Warmth), new("lid", 170, 90, Lid), new("ring_stone", 46, 42, RingStone)
        ],
        [
            new("Idle_Loop", 48, 1 / 15f, static t => Pose(new() { Time = t })) { Loops = true },
            new("Hit_Start", 30, 1 / 20f, static t => Pose(new() { Time = t, Struck = Sin(PI * Cut.Phase(t, 0, .9f)) * (1 - t), Shake = 1 - t }))
            {
                Events = new Dictionary<int, string> { [3] = "Hit" }
            }
        ]).Sized(Unit);

    public static readonly Puppet Blasts = new Puppet("raad_extractor_blasts",
        [new("flash", 220, 220, Flash), new("ball", 150, 150, Ball), new("smoke", 120, 120, Smoke), new("shard", 44, 44, Shard), new("wave", 330, 160, Wave)],
        [
            new("Explosions", 72, 1 / 20f, Explode) { Events = new Dictionary<int, string> { [Collapse] = "dead" } }
        ]).Sized(Unit);

    public static readonly Puppet Wreck = new Puppet("raad_extractor_wreck",
        [new("ruin", 320, 290, Ruin), new("ember", 130, 70, Ember)],
        [
            new("Idle_Loop", 30, 1 / 12f, static t => [Cut.Put("ruin", 0, 0), Cut.Put("ember", -6, -22, alpha: .55f + .35f * Sin(t * Tau))]) { Loops = true }
        ]).Sized(Unit);

    /// <summary>The frame in which the machine falls, hidden by the light of the largest explosion.</summary>
    private const int Collapse = 56;

    /// <summary>When each explosion happens, as a share of the total time, and where. The game plays a sound for each.</summary>
    private static readonly (float Time, float X, float Y, float Size)[] blasts =
        [(.055f, -70, -60, .7f), (.195f, 60, -150, .8f), (.305f, -30, -220, .75f), (.39f, 84, -40, .85f), (.75f, 0, -120, 1.5f), (.78f, -10, -40, 1.7f)];

    private readonly record struct Mood()
    {
        public float Time { get; init; }
        /// <summary>How far a hit presses the vessel down.</summary>
        public float Struck { get; init; }
        public float Shake { get; init; }
    }

    private static IEnumerable<Placement> Pose(Mood mood)
    {
        var wave = mood.Time * Tau;
        float sink = 26 * mood.Struck, tremble = 6 * mood.Shake * Sin(wave * 7), tilt = 9 * mood.Struck + mood.Shake * Sin(wave * 5);
        yield return Cut.Put("pit", 0, 0);
        yield return Cut.Put("beam", 0, -8, alpha: .75f + .2f * Sin(wave * 2));
        foreach (var side in Cut.Sides) yield return Cut.Put("pillar", side * 104, -14, side * 2 * mood.Struck, side);
        yield return Cut.Put("drill", tremble, -64 + sink * .6f);
        for (var i = 0; i < 4; i++) // it turns, so its threads climb
        {
            var climbed = (i + mood.Time * 4 % 1) / 4;
            yield return Cut.Put("thread", tremble, -8 - 108 * climbed + sink * .6f, size: .35f + .6f * climbed, alpha: Min(1, 8 * Min(climbed, 1 - climbed)));
        }
        yield return Cut.Put("collar", tremble, -138 + sink, tilt * .4f);
        for (var i = 0; i < 4; i++) foreach (var stone in Circling(i, mood, false)) yield return stone;
        var body = Cut.At(tremble, -186 + sink * 1.3f + 2 * Sin(wave), tilt);
        yield return body.On(Cut.Put("vessel", 0, 0));
        yield return body.On(Cut.Put("warmth", 0, 4, size: 1 + .05f * Sin(wave * 2) + .2f * mood.Struck, alpha: .85f + .15f * Sin(wave * 3)));
        yield return body.On(Cut.Put("lid", 0, -62 - 3 * Sin(wave) - 12 * mood.Struck, tilt));
        for (var i = 0; i < 4; i++) foreach (var stone in Circling(i, mood, true)) yield return stone;
        yield return Cut.Put("pillar_front", 0, 36);
    }

    /// <summary>Stones that float around the vessel, some behind it and some in front.</summary>
    private static IEnumerable<Placement> Circling(int index, Mood mood, bool front)
    {
        var angle = (index + mood.Time) * Tau / 4;
        if (Sin(angle) > 0 != front) yield break;
        var far = 122 + 20 * mood.Struck;
        yield return Cut.Put("ring_stone", Cos(angle) * far, -176 + Sin(angle) * far * .3f, index * 40 + 10 * Sin(angle), size: .9f + .2f * Sin(angle));
    }

    private static IEnumerable<Placement> Explode(float t)
    {
        for (var i = 0; i < blasts.Length; i++)
        {
            var (begins, x, y, size) = blasts[i];
            var age = (t - begins) / .2f;
            if (age is < 0 or > 1) continue;
            if (size > 1) yield return Cut.Put("wave", 0, 6, size: .3f + 1.1f * Cut.Ease(age), alpha: 1 - age);
            for (var k = 0; k < 5; k++)
            {
                float turn = k * Tau / 5 + i, far = size * age;
                yield return Cut.Put("smoke", x + Cos(turn) * 46 * far, y + Sin(turn) * 34 * far - 34 * age, k * 50,
                    size: size * (.4f + .6f * age), alpha: Min(1, 1.6f * (1 - age)));
            }
            yield return Cut.Put("ball", x, y - 10 * age, age * 60, size: size * (.5f + .6f * Cut.Ease(age * 2)), alpha: 1 - Cut.Phase(age, .35f, .8f));
            yield return Cut.Put("flash", x, y, i * 40, size: size * (1.1f - age), alpha: 1 - Cut.Phase(age, .1f, .45f));
            for (var k = 0; k < 6; k++)
            {
                float turn = k * Tau / 6 + i * .7f, far = 120 * size * age;
                var high = 260 * size * age * (1 - age);
                yield return Cut.Put("shard", x + Cos(turn) * far, y + Sin(turn) * far * .6f - high, age * 400 + k * 60, size: .9f - .5f * age);
            }
        }
    }

    private static void Pit(Pencil pencil)
    {
        pencil.Part(Shapes.Oval(0, 0, 140, 54), new Tone(0x9fb4c8, 0xdceaf6, 0x6d8299));
        pencil.Inlay(Shapes.Oval(0, 3, 112, 40), Cut.Flat(0x2a2036));
        pencil.Inlay(Shapes.Oval(0, 8, 84, 28), Cut.Flat(0x5a2a1c));
        pencil.Glow(0, 6, 56, Warm, .8f);
        for (var i = 0; i < 13; i++)
        {
            var turn = PI + (i + .5f) * PI / 13;
            pencil.Boulder(Cos(turn) * 132, Sin(turn) * 48 + 4, 11 + i * 7 % 9, deep, i + 3, .5f);
        }
    }

    private static void Drill(Pencil pencil)
    {
        pencil.Hard(deep, -42, -86, 42, -86, 30, -30, 12, 52, 0, 78, -12, 52, -30, -30);
        pencil.Vein(Warm, 4, -20, -70, -12, -20, -4, 40);
        pencil.Vein(Warm, 3, 18, -74, 12, -30);
    }

    private static void Thread(Pencil pencil) => pencil.Hard(stoneTone, -42, -8, 0, 6, 42, -8, 40, 4, 0, 18, -40, 4);

    /// <summary>The planet's warmth on its way up.</summary>
    private static void Beam(Pencil pencil)
    {
        pencil.Glow(0, 0, 30, Warm, .9f);
        pencil.Glow(0, -34, 26, Warm, .7f);
        pencil.Glow(0, -60, 14, Warm, .5f);
    }

    /// <summary>Its base is at its lower end, and it leans toward the machine on its left.</summary>
    private static void Pillar(Pencil pencil)
    {
        pencil.Hard(deep, 12, 8, 44, 4, 46, -52, 30, -112, -8, -126, -34, -120, -40, -104, -6, -92, 10, -54);
        pencil.Hard(stoneTone, -4, 12, 34, 14, 48, 4, 36, -22, 4, -24);
        pencil.Hard(stoneTone, 22, -60, 52, -70, 44, -96, 16, -84);
        pencil.Vein(Pale, 4, 22, -20, 32, -44, 24, -66, 12, -96, -16, -108);
        pencil.Part(Shapes.Soft(16, -98, 26, -114, 4, -126, -30, -122, -8, -112), frost);
    }

    private static void PillarFront(Pencil pencil)
    {
        pencil.Hard(deep, -22, 6, -16, -34, 0, -50, 16, -34, 22, 6);
        pencil.Hard(stoneTone, -34, 14, -26, -10, 0, -20, 26, -10, 34, 14, 0, 22);
        pencil.Vein(Pale, 4, 0, -42, -5, -22, 4, -6, -2, 8);
        foreach (var side in Cut.Sides) pencil.Boulder(side * 42, 10, 11, deep, side + 7, .5f);
    }

    private static void Collar(Pencil pencil)
    {
        pencil.Hard(deep, -112, -10, -74, -26, 74, -26, 112, -10, 96, 14, 40, 30, -40, 30, -96, 14);
        pencil.Hard(stoneTone, -104, -16, -66, -32, 66, -32, 104, -16, 66, 2, -66, 2);
        pencil.Vein(Warm, 5, -84, 8, -44, 18, 0, 20, 44, 18, 84, 8);
        foreach (var side in Cut.Sides) pencil.Vein(Pale, 3, side * 88, -16, side * 62, -22, side * 40, -14);
    }

    private static void Vessel(Pencil pencil)
    {
        foreach (var side in Cut.Sides) pencil.Hard(deep, side * 52, 30, side * 86, 6, side * 90, -44, side * 66, -74, side * 54, -30);
        pencil.Hard(stoneTone, -66, 44, -84, 0, -70, -50, -40, -72, 40, -72, 70, -50, 84, 0, 66, 44, 30, 62, -30, 62);
        pencil.Part(Shapes.Hard(-40, 34, -54, 2, -42, -36, 0, -50, 42, -36, 54, 2, 40, 34, 0, 46), new Tone(0x4a1f22, 0x8a3f24, 0x2a1220));
        foreach (var side in Cut.Sides) pencil.Vein(Pale, 4, side * 66, 26, side * 70, 2, side * 62, -24, side * 66, -44);
    }

    private static void Warmth(Pencil pencil)
    {
        pencil.Halo(0, 0, 62, Warm, .9f);
        pencil.Inlay(Shapes.Soft(-44, 2, -22, -10, 0, -2, 22, -12, 46, 0, 38, 28, 0, 38, -38, 28), honey);
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-16, -20, 7), (12, -28, 5), (2, -14, 4)])
            pencil.Inlay(Shapes.Oval(x, y, size, size), honey);
        foreach (var x in (ReadOnlySpan<float>)[-26, 0, 26]) // the bars in front of it
            pencil.Hard(deep, x - 4, -44, x + 4, -44, x + 5, 40, x - 5, 40);
        pencil.Glow(0, 8, 52, Warm, .6f);
    }

    private static void Lid(Pencil pencil)
    {
        foreach (var (x, high) in (ReadOnlySpan<(float, float)>)[(-46, 24), (46, 26), (-24, 34), (24, 32), (0, 42)])
            pencil.Hard(Abs(x) > 30 ? deep : stoneTone, x - 13, 6, x * 1.12f, -high, x + 13, 6);
        pencil.Hard(stoneTone, -78, 12, -58, -8, 58, -8, 78, 12, 46, 26, -46, 26);
        pencil.Part(Shapes.Soft(-62, -6, -30, -16, 0, -10, 34, -16, 62, -6, 30, 4, -28, 4), frost);
    }

    private static void RingStone(Pencil pencil)
    {
        pencil.Stone(0, 0, 36, 32, deep);
        pencil.Vein(Pale, 3, -7, -8, 2, 0, -3, 9);
    }

    private static void Flash(Pencil pencil)
    {
        pencil.Glow(0, 0, 106, Warm, 1);
        pencil.Burst(0, 0, 50, Warm);
    }

    private static void Ball(Pencil pencil)
    {
        pencil.Glow(0, 0, 72, 0xff7a24, .8f);
        if (pencil.Inking) return;
        var rough = new Rough(12);
        foreach (var (size, colour) in (ReadOnlySpan<(float, uint)>)[(50, 0xe8531c), (38, 0xff9a2a), (24, 0xffe28a), (12, Colour.White)])
        {
            using var blob = rough.Blob(0, 0, size, size, 11, .16f);
            using var fire = Colour.Fill(colour);
            pencil.Canvas.DrawPath(blob, fire);
        }
    }

    private static void Smoke(Pencil pencil)
    {
        Tone soot = new(0x4a4054, 0x7a6c88, 0x2c2534);
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-18, 10, 24), (18, 12, 22), (0, -12, 30)]) pencil.Ball(x, y, size, size, soot);
    }

    private static void Shard(Pencil pencil)
    {
        pencil.Stone(0, 0, 30, 26, stoneTone);
        pencil.Vein(Warm, 3, -6, -6, 4, 4);
    }

    private static void Wave(Pencil pencil)
    {
        if (pencil.Inking) return;
        using var ring = Shapes.Oval(0, 0, 140, 62);
        foreach (var (width, alpha) in (ReadOnlySpan<(float, float)>)[(24, .25f), (14, .5f), (6, 1)])
        {
            using var line = Colour.Line(width > 8 ? Warm : Colour.White, width, alpha);
            pencil.Canvas.DrawPath(ring, line);
        }
    }

    private static void Ruin(Pencil pencil)
    {
        Pit(pencil);
        pencil.Hard(deep, -96, 10, -120, -34, -102, -72, -84, -78, -78, -40, -64, 6);
        pencil.Hard(stoneTone, 70, 12, 84, -28, 74, -58, 96, -50, 112, -8, 104, 14);
        pencil.At(8, -26, -24, () =>
        {
            Vessel(pencil);
            pencil.Mark(Colour.Ink, 5, -30, -70, -12, -40, -24, -18, -4, 10);
        });
        pencil.Hard(deep, -54, 20, -30, -14, 18, -6, 50, 18, 4, 36);
        ReadOnlySpan<(float, float, float)> rubble = [(-80, 24, 16), (-34, 36, 13), (30, 38, 17), (74, 28, 14), (110, 22, 9), (-118, 18, 10)];
        foreach (var (x, y, size) in rubble)
            pencil.Boulder(x, y, size, size > 14 ? stoneTone : deep, (int)(x + 200), .3f);
    }

    private static void Ember(Pencil pencil)
    {
        pencil.Glow(0, 0, 34, Warm, .8f);
        pencil.Glow(-26, 12, 18, Warm, .6f);
        pencil.Glow(28, 10, 16, Warm, .6f);
    }
}
