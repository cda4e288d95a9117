using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Puppets;

/// <summary>
/// The remains of something as large as a valley: legs that lean over the road until they are broken, and a skull that hangs in
/// front of a cave. Each casts its shadow on the ground before it falls there.
/// </summary>
internal static class GreatBones
{
    private const float Length = 380, Half = Length / 2;
    private const float LyingAhead = 62, LyingBack = LyingAhead - 180; // degrees, along the road

    /// <summary>As shares of a fall's duration: when it begins to fall, and when it hits the ground.</summary>
    private const float Falls = .56f, Strikes = .66f;
    private const int Frames = 54, FramesToStepAside = 180;

    private static readonly Tone old = new(0xe2d6ba, 0xfffbee, 0x9c8a72), hollow = new(0x2a2438, 0x40385a, 0x181424);

    /// <summary>Falls away from those who come up the road.</summary>
    public static readonly Puppet Leg = MakeLeg("great_leg", LyingAhead, Frames);

    /// <summary>Falls on them, but slowly enough for a walk.</summary>
    public static readonly Puppet LegBack = MakeLeg("great_leg_back", LyingBack, FramesToStepAside);

    public static readonly Puppet Skull = new Puppet("great_skull",
        [
            new("skull", 560, 480, Cranium), new("jaw", 240, 200, Jaw), new("vertebra", 90, 80, Vertebra), new("shadow", 420, 150, Shade),
            new("dust", 130, 130, Dust), new("shard", 60, 60, Shard), new("snow", 460, 120, Drift)
        ],
        [
            new("Idle", 40, 1 / 10f, static t => HeadPose(Hanging, .8f * Sin(t * Tau), 4)) { Loops = true },
            new("Break_1", 24, 1 / 20f, static t => HeadPose(Hanging + 14 * Jolt(t), -4 * Jolt(t), 4 + 8 * Jolt(t))),
            new("Break_2", 24, 1 / 20f, static t => HeadPose(Hanging + 14 + 16 * Jolt(t), -4 + 10 * Jolt(t), 12 + 8 * Jolt(t))),
            new("Break_3", Frames, 1 / 20f, Drop) { Events = new Dictionary<int, string> { [(int)(Frames * Strikes) + 1] = "Hit" } }
        ]).Sized(HeadSize);

    /// <summary>The skull's mouth, once it is on the ground. The road continues behind it.</summary>
    public static readonly Puppet Cave = new Puppet("great_cave",
        [new("mouth", 200, 190, Mouth), new("tooth", 40, 60, Tooth), new("dust", 130, 130, Dust), new("shard", 60, 60, Shard)],
        [new("anim_start", 30, 1 / 20f, Open)]).Sized(HeadSize);

    private const float HeadSize = .8f, Hanging = -240, Standing = -128;

    private static Puppet MakeLeg(string name, float lying, int frames) => new(name,
        [
            new("lower", 190, 460, Lower), new("upper", 190, 460, Upper), new("foot", 200, 110, Foot), new("shadow", 420, 150, Shade),
            new("dust", 130, 130, Dust), new("shard", 60, 60, Shard)
        ],
        [
            new("Idle", 40, 1 / 10f, t => LegPose(Sign(lying), 2 * Sign(lying) + .5f * Sin(t * Tau), 0, 0, 0)) { Loops = true },
            new("Break_1", frames, 1 / 20f, t =>
                LegPose(Sign(lying), LeanAt(t, lying), Cut.Phase(t, .02f, Strikes), Cut.Phase(t, Strikes, .74f), (t - Strikes) / (1 - Strikes)))
            {
                Events = new Dictionary<int, string> { [(int)(frames * Strikes) + 1] = "Hit" }
            },
            new("Dead", 2, 1 / 10f, _ => LegPose(Sign(lying), lying, 0, 1, 1))
        ]);

    /// <summary>It trembles and leans, and then nothing holds it anymore.</summary>
    private static float LeanAt(float t, float lying)
    {
        var side = Sign(lying);
        return t < Falls ? side * (2 + 9 * Cut.Phase(t, 0, Falls)) + 1.6f * Sin(t * 120) * t / Falls
            : t < Strikes ? 11 * side + (lying - 11 * side) * Pow((t - Falls) / (Strikes - Falls), 2)
            : lying - 5 * side * Sin(Cut.Phase(t, Strikes, .8f) * PI);
    }

    /// <param name="side">1 if it falls ahead, and -1 if it falls back.</param>
    /// <param name="lean">In degrees, to the right.</param>
    /// <param name="shadow">How dark the shadow is where it will fall.</param>
    /// <param name="broken">How far its halves have come apart.</param>
    /// <param name="dust">How old the dust of its fall is; outside 0 to 1 there is none.</param>
    private static IEnumerable<Placement> LegPose(int side, float lean, float shadow, float broken, float dust)
    {
        if (shadow > 0) yield return Cut.Put("shadow", 168 * side, -89 * side, -28, size: .35f + .65f * shadow, alpha: .2f + .6f * shadow);
        else yield return Cut.Put("shadow", (150 * broken + 20) * side, -70 * broken * side, -28 * broken, size: .3f + .6f * broken, alpha: .35f);
        var body = Cut.At(0, 0, lean);
        yield return body.On(Cut.Put("lower", 0, 0, -3 * broken));
        yield return body.On(Cut.Put("upper", 6 * broken, -Half - 16 * broken, 11 * broken));
        yield return Cut.Put("foot", 0, 4);
        foreach (var puff in Clouds(dust, 168 * side, -80 * side, 150, -80)) yield return puff;
    }

    private static float Jolt(float t) => Cut.Phase(t, 0, .3f) + .35f * Sin(Cut.Phase(t, .3f, 1) * PI * 3) * (1 - t);

    private static IEnumerable<Placement> Drop(float t)
    {
        float fallen = t < Falls ? 0 : Min(1, Pow((t - Falls) / (Strikes - Falls), 2)), shake = t < Falls ? 3 * t / Falls * Sin(t * 130) : 0;
        var bounce = -12 * Sin(Cut.Phase(t, Strikes, .78f) * PI);
        yield return Cut.Put("shadow", 0, 60, size: .4f + .8f * Cut.Phase(t, 0, Strikes),
            alpha: .2f + .7f * Cut.Phase(t, 0, Strikes) - .6f * Cut.Phase(t, Strikes, 1));
        var high = Hanging + 30 + (Standing - Hanging - 30) * fallen + bounce;
        foreach (var part in HeadPose(high, (6 + shake) * (1 - fallen), 20 * (1 - fallen), fallen)) yield return part;
        foreach (var puff in Clouds((t - Strikes) / (1 - Strikes), 0, 10, 210, 0)) yield return puff;
    }

    /// <param name="high">The height of the skull's center.</param>
    /// <param name="gape">How far the jaw hangs down.</param>
    /// <param name="fallen">How far the neck that held it has fallen to the ground.</param>
    private static IEnumerable<Placement> HeadPose(float high, float tilt, float gape, float fallen = 0)
    {
        if (fallen == 0) yield return Cut.Put("shadow", 0, 40, size: .5f, alpha: .22f);
        for (var i = 0; i < 8; i++) // its neck climbs up on the left
        {
            var way = i / 7f;
            float x = -196 + 96 * way * way, y = -4 - 270 * way + (high - Hanging) * way * .6f;
            yield return Cut.Put("vertebra", x - 10 * i % 3 * fallen, y * (1 - fallen) - 8 * fallen * (i % 2),
                18 - 40 * way + 70 * fallen * (i % 3 - 1), size: 1.1f - .25f * way);
        }
        var head = Cut.At(0, high, tilt);
        yield return head.On(Cut.Put("jaw", 0, 74 + gape, tilt * .5f));
        yield return head.On(Cut.Put("skull", 0, 0));
        if (fallen >= 1) yield return Cut.Put("snow", 0, 6);
    }

    private static IEnumerable<Placement> Open(float t)
    {
        var open = Cut.Phase(t, 0, .7f);
        yield return Cut.Put("mouth", 0, 0, high: .15f + .85f * open, alpha: Min(1, 3 * t));
        foreach (var side in Cut.Sides)
            yield return Cut.Put("tooth", side * (46 + 14 * open), -2 + 8 * open, side * 24 * open, side);
        foreach (var puff in Clouds(t, 0, 4, 90, 0)) yield return puff;
    }

    /// <summary>Along a line through the center, outward and up.</summary>
    private static IEnumerable<Placement> Clouds(float age, float x, float y, float wide, float high)
    {
        if (age is <= 0 or >= 1) yield break;
        for (var i = -3; i < 4; i++)
        {
            float along = i / 3f, spread = Sqrt(age);
            yield return Cut.Put("dust", x + along * wide * (.7f + .5f * spread), y + along * high * .7f + 16 - 40 * spread * (1.2f - Abs(along) * .5f), i * 40,
                size: .5f + .9f * spread, alpha: Min(1, 2 * (1 - age)) * .9f);
            var up = 190 * age * (1 - age) * (1 + i * 7 % 3 * .4f);
            yield return Cut.Put("shard", x + along * (wide * .6f + 130 * age), y + along * high * .6f - up, age * 420 + i * 60,
                size: .8f, alpha: Min(1, 3 * (1 - age)));
        }
    }

    private static void Lower(Pencil pencil)
    {
        pencil.Part(Shapes.Soft(-30, 10, -34, -30, -22, -70, -20, -130, -25, -Half + 4, -8, -Half - 12, 4, -Half + 4, 16, -Half - 10, 25, -Half + 2,
            21, -120, 24, -60, 36, -26, 30, 10), old);
        pencil.Mark(old.Dark, 3, -14, -40, -8, -90, -12, -150);
    }

    /// <summary>Rotates around the point where it will break.</summary>
    private static void Upper(Pencil pencil)
    {
        pencil.Part(Shapes.Soft(-25, 8, -23, -50, -26, -104, -54, -124, -66, -156, -48, -186, -16, -186, 0, -168, 18, -188, 50, -184, 64, -154,
            50, -122, 27, -102, 21, -50, 25, 6, 14, -8, 2, 8, -10, -10), old, () =>
        {
            pencil.Mark(old.Dark, 4, -2, -166, -2, -140);
            pencil.Mark(old.Dark, 3, 10, -20, 4, -60, 12, -96);
        });
        pencil.Inlay(Shapes.Soft(-58, -166, -46, -184, -18, -184, -8, -174, -28, -170), Snow);
        pencil.Inlay(Shapes.Soft(12, -176, 22, -186, 48, -182, 56, -168, 34, -172), Snow);
    }

    private static void Foot(Pencil pencil)
    {
        for (var i = -2; i < 3; i++) pencil.Boulder(i * 26, 6 - Abs(i) * 5, 20 - Abs(i) * 3, Pelt, i + 9, .6f);
        pencil.Soft(Snow, -62, 16, -30, -6, 4, 4, 34, -8, 66, 14, 30, 26, -30, 26);
    }

    private static void Shade(Pencil pencil)
    {
        if (pencil.Inking) return;
        for (var ring = 0; ring < 12; ring++) // soft at its rim
        {
            using var dark = Colour.Fill(0x1a2440, .075f);
            pencil.Canvas.DrawOval(0, 0, 200 - ring * 8, 62 - ring * 3.2f, dark);
        }
    }

    private static void Dust(Pencil pencil)
    {
        if (pencil.Inking) return;
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-20, 8, 30), (20, 10, 28), (0, -14, 34)])
        {
            using SKPaint snow = Colour.Fill(0xe8f0fa, .85f), shade = Colour.Fill(0xa9bcd4, .5f);
            pencil.Canvas.DrawCircle(x, y + 4, size, shade);
            pencil.Canvas.DrawCircle(x - 2, y - 2, size * .92f, snow);
        }
    }

    private static void Shard(Pencil pencil) => pencil.Hard(old, -12, 6, -6, -12, 10, -8, 14, 6, 0, 12);

    private static void Cranium(Pencil pencil)
    {
        foreach (var side in Cut.Sides)
        {
            pencil.Cable(new SKPoint(side * 96, -64), new SKPoint(side * 206, -52), new SKPoint(side * 214, -168), 42, old);
            pencil.Hard(old, side * 194, -152, side * 206, -222, side * 234, -158);
            pencil.Mark(old.Dark, 5, side * 150, -46, side * 156, -76);
            pencil.Mark(old.Dark, 5, side * 188, -72, side * 212, -88);
        }
        pencil.Part(Shapes.Soft(-122, -44, -98, -112, -40, -146, 40, -146, 98, -112, 122, -44, 106, 8, 74, 30, 64, 78, -64, 78, -74, 30, -106, 8), old, () =>
        {
            pencil.Mark(old.Dark, 4, 30, -144, 18, -112, 34, -90, 24, -66);
            pencil.Mark(old.Dark, 3, 34, -90, 52, -84);
            pencil.Mark(old.Dark, 4, -92, 8, -70, 18);
            pencil.Mark(old.Dark, 4, 92, 8, 70, 18);
        });
        pencil.Part(Shapes.Soft(-92, -108, -40, -142, 40, -142, 92, -108, 60, -118, 20, -108, -20, -120, -56, -108), Snow);
        foreach (var side in Cut.Sides)
        {
            pencil.Part(Shapes.Soft(side * 24, -26, side * 38, -58, side * 74, -56, side * 88, -22, side * 66, 2, side * 36, 0), hollow, () =>
                pencil.Glow(side * 56, -18, 26, 0x7cc8ff, .55f));
            pencil.Hard(hollow, side * 4, 34, side * 10, 8, side * 18, 34);
        }
        for (var tooth = -3; tooth < 4; tooth++)
            pencil.Hard(Bone, tooth * 17 - 8, 70, tooth * 17 - 6, 98 - Abs(tooth) * 3, tooth * 17 + 6, 98 - Abs(tooth) * 3, tooth * 17 + 8, 70);
    }

    private static void Jaw(Pencil pencil)
    {
        pencil.Part(Shapes.Soft(-84, -40, -70, 14, -44, 42, 0, 50, 44, 42, 70, 14, 84, -40, 62, -30, 50, 4, 0, 16, -50, 4, -62, -30), old.Far);
        for (var tooth = -2; tooth < 3; tooth++) pencil.Hard(Bone, tooth * 18 - 7, 16, tooth * 18, -8, tooth * 18 + 7, 16);
    }

    private static void Vertebra(Pencil pencil)
    {
        pencil.Hard(old.Far, -34, -8, -16, -16, -16, 10);
        pencil.Hard(old.Far, 34, -8, 16, -16, 16, 10);
        pencil.Part(Shapes.Soft(-22, -16, 0, -22, 22, -16, 24, 12, 0, 20, -24, 12), old, () => pencil.Mark(old.Dark, 3, -14, 6, 14, 6));
    }

    private static void Drift(Pencil pencil) =>
        pencil.Soft(Snow, -200, 18, -150, -8, -96, 4, -78, -14, -60, 6, -60, 20, 60, 20, 60, 6, 78, -14, 96, 4, 150, -8, 200, 18, 120, 30, -120, 30);

    /// <summary>Its base is on the ground.</summary>
    private static void Mouth(Pencil pencil) => pencil.Part(Shapes.Soft(-58, 14, -62, -34, -44, -58, 44, -58, 62, -34, 58, 14, 0, 22), hollow, () =>
    {
        pencil.Glow(0, 0, 64, 0x9fdcff, .75f);
        pencil.Glow(0, 6, 28, Colour.White, .7f);
        foreach (var (x, high) in (ReadOnlySpan<(float, float)>)[(-34, 20), (-16, 13), (18, 15), (36, 22)])
        {
            using var icicle = Shapes.Hard(x - 6, -62, x, -50 + high, x + 6, -62);
            using var ice = Colour.Fill(0xbfeaff);
            pencil.Canvas.DrawPath(icicle, ice);
        }
    });

    private static void Tooth(Pencil pencil) => pencil.Hard(Bone, -11, 12, -3, -26, 11, 12);
}
