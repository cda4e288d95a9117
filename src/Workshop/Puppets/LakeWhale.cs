using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Ground;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Puppets;

/// <summary>
/// The whale in the frozen lake. He has followed a smaller fish for many winters, and is only waiting for somebody to make enough noise.
/// Everything below 0, the surface of the water, is hidden; foam and ice on the water are drawn over him.
/// </summary>
internal static class LakeWhale
{
    public static readonly Tone Skin = new(0x2f6c94, 0x5f9fc0, 0x1f4c6c), Gold = new(0xffc860, 0xffe6a0, 0xd08a30);

    private const float Size = .92f, Second = 30;
    private const float FilmSeconds = 7, Bursts = .9f, Dives = 2.05f, Returns = 3.3f, Leaves = 6.6f; // seconds of his way into freedom

    private static readonly Tone water = new(0xbfeaf6, 0xffffff, 0x79c0dc), belly = new(0x8fcbe0, 0xc4ecf6, 0x5f9fc0);

    public static readonly Puppet Puppet = new Puppet("lake_whale",
        [
            new("berg", 400, 330, static pencil => pencil.At(0, 130, 0, () => Mirrored(pencil, () => FrostLandmarks.Whale.Draw(pencil, 0)))),
            new("lid", 32, 32, static pencil => pencil.Inlay(Shapes.Oval(0, 0, 13, 13), Cut.Flat(Skin.Base))),
            new("crack_1", 150, 220, static pencil => Crack(pencil, 30, -96, 8, -60, 26, -30, -6, 4, 8, 34, -18, 70)),
            new("crack_2", 220, 160, static pencil => Crack(pencil, -100, -20, -62, 2, -40, -18, -6, 4, 28, -14, 56, 14, 96, 6)),
            new("body", 290, 140, Body), new("tail", 130, 110, Tail), new("fin", 60, 90, Fin), new("fish", 44, 34, Fish),
            new("slab", 150, 200, Slab), new("peak", 150, 150, Peak), new("shard", 70, 90, Shard),
            new("stern", 150, 260, Stern), new("foot", 380, 80, Foot), new("drift", 420, 60, Drift), new("splash", 270, 330, Splash),
            new("drop", 26, 26, static pencil => pencil.Ball(0, 0, 9, 9, water)),
            new("ring", 320, 90, Ring), new("spout", 90, 110, Spout)
        ],
        [
            new("Idle", 120, 1 / 20f, static t => Frozen(t > .93f && t < .96f, 0, 0)) { Loops = true },
            Strain("Stir", 180, cracks: 1), Strain("Strain", 45, cracks: 2),
            new("Break", (int)(FilmSeconds * Second), 1 / Second, static t => Free(t * FilmSeconds))
            {
                Events = new Dictionary<int, string>
                {
                    [1] = "strains", [Frame(Bursts)] = "bursts", [Frame(Bursts + .3f)] = "sings", [Frame(Dives)] = "dives", [Frame(Returns + .4f)] = "blows"
                }
            }
        ]).Sized(Size);

    /// <summary>He pushes against his ice, again and again.</summary>
    private static PuppetMove Strain(string name, int frames, int cracks) =>
        new(name, frames, 1 / Second, t => Frozen(t > .4f && t < .46f, cracks, Shake(t * frames / Second, 1)))
        {
            Loops = true, Events = new Dictionary<int, string> { [0] = "strains" }
        };

    private static int Frame(float seconds) => (int)(seconds * Second);

    private static float Shake(float seconds, float length) => seconds < length ? 3 * (1 - seconds / length) * Sin(seconds * 70) : 0;

    private static IEnumerable<Placement> Frozen(bool blinks, int cracks, float shake)
    {
        yield return Cut.Put("berg", shake, -130);
        if (blinks) yield return Cut.Put("lid", 88 + shake, -98);
        if (cracks > 0) yield return Cut.Put("crack_1", -30 + shake, -160);
        if (cracks > 1) yield return Cut.Put("crack_2", 20 + shake, -70);
        yield return Cut.Put("foot", 0, 0);
        yield return Cut.Put("drift", 0, 2);
    }

    /// <param name="now">In seconds.</param>
    private static IEnumerable<Placement> Free(float now)
    {
        if (now < Bursts)
        {
            foreach (var part in Frozen(blinks: false, 2, 4 * now / Bursts * Sin(now * 90))) yield return part;
            yield break;
        }
        foreach (var piece in Pieces(now - Bursts)) yield return piece;
        foreach (var part in Leap(now - Bursts)) yield return part;
        foreach (var part in Farewell(now - Returns)) yield return part;
        yield return Cut.Put("foot", 0, 0, alpha: 1 - Cut.Phase(now, Bursts, Bursts + .8f));
        yield return Cut.Put("drift", 0, 2, alpha: 1 - Cut.Phase(now, Bursts, Returns)); // the waves scatter it
        foreach (var part in Water(now - Bursts, -10, 1)) yield return part;
        foreach (var part in Water(now - Dives, 112, 1.1f)) yield return part;
    }

    /// <summary>After the fish, over the edge of his ice, and down.</summary>
    private static IEnumerable<Placement> Leap(float age)
    {
        const float air = 1.45f;
        var t = age / air;
        if (t > 1.6f) yield break;
        yield return Cut.Put("fish", 140 + 60 * t, Arc(t + .22f) + 30, -50 + 130 * t);
        float x = -14 + 118 * t, turn = -42 + 112 * Cut.Phase(t, .1f, 1.05f);
        foreach (var part in Whale(x, Arc(t), turn, 14 * Sin(age * 9))) yield return part;
    }

    private static float Arc(float t) => -98 - 330 * t + 420 * t * t;

    private static IEnumerable<Placement> Whale(float x, float y, float turn, float beat)
    {
        var whale = Cut.At(x, y, turn);
        yield return whale.On(Cut.Put("tail", -122, 8, beat));
        yield return whale.On(Cut.Put("body", 0, 0));
        yield return whale.On(Cut.Put("fin", 34, 32, 10 - beat));
    }

    /// <summary>He comes up once more, blows, and waves before he dives.</summary>
    private static IEnumerable<Placement> Farewell(float age)
    {
        const float whole = Leaves - Returns;
        if (age is < 0 or > whole) yield break;
        float t = age / whole, x = -42 + 110 * t, back = Sin(PI * Cut.Phase(t, 0, .55f)), wave = Sin(PI * Cut.Phase(t, .42f, 1));
        yield return Cut.Put("ring", x + 10 - 40 * Cut.Phase(t, .4f, .6f), 2, size: .62f + .1f * Sin(age * 5), alpha: .7f * Max(back, wave));
        yield return Cut.Put("spout", x + 54, -62 * back, size: .6f + .9f * Cut.Phase(t, .12f, .3f), alpha: Cut.Phase(t, .1f, .16f) - Cut.Phase(t, .3f, .42f));
        if (t < .55f)
            foreach (var part in Whale(x, 74 - 86 * back, -10 + 40 * t, 0)) yield return part;
        if (t > .42f) yield return Cut.Put("stern", x - 30, 150 - 185 * wave, 13 * Sin(age * 6.5f) * wave, size: 1.25f);
    }

    private static IEnumerable<Placement> Pieces(float age)
    {
        if (age > 1.8f) yield break;
        yield return Fly("slab", -96, -90, -120, 190, -70);
        yield return Fly("peak", 10, -230, 40, 300, 50);
        yield return Fly("slab", 110, -80, 130, 170, 80);
        for (var i = 0; i < 9; i++) yield return Fly("shard", -140 + 35 * i, -60 - 37 * i % 150, (i - 4) * 62, 260 + 53 * i % 160, 200 - 90 * i);

        Placement Fly(string part, float x, float y, float aside, float up, float spin) =>
            Cut.Put(part, x + aside * age, y - up * age + 460 * age * age, spin * age);
    }

    /// <summary>A splash, drops that fall back, and rings that grow.</summary>
    private static IEnumerable<Placement> Water(float age, float x, float size)
    {
        if (age is < 0 or > 2.4f) yield break;
        for (var i = 0; i < 2; i++)
            if (age - i * .35f is > 0 and < 1.9f and var grown)
                yield return Cut.Put("ring", x, 4, size: size * (.3f + .45f * grown), alpha: Min(1, 1.9f - grown));
        const float falls = .9f;
        if (age < falls)
            yield return Cut.Put("splash", x, 8, size: size * (.7f + .5f * age), high: Sin(PI * Min(1, age / falls + .12f)), alpha: Min(1, 4 * (falls - age)));
        for (var i = 0; i < 10; i++)
        {
            float aside = (i - 4.5f) * 34, y = -(190 + 61 * i % 110) * age + 260 * age * age;
            if (y < 6) yield return Cut.Put("drop", x + aside * age * size, y * size, size: .5f + i % 3 * .25f);
        }
    }

    private static void Mirrored(Pencil pencil, Action draw)
    {
        pencil.Canvas.Save();
        pencil.Canvas.Scale(-1, 1);
        draw();
        pencil.Canvas.Restore();
    }

    private static void Crack(Pencil pencil, params ReadOnlySpan<float> points)
    {
        pencil.Mark(0x4f9cc4, 7, points);
        pencil.Mark(Colour.White, 4, points);
    }

    /// <summary>He looks to the right.</summary>
    private static void Body(Pencil pencil) =>
        pencil.Part(Shapes.Soft(136, 20, 126, -34, 62, -62, -16, -50, -78, -18, -134, 0, -134, 16, -80, 24, -16, 48, 70, 56), Skin, () =>
        {
            using SKPath pale = Shapes.Soft(140, 22, 84, 20, 10, 22, -70, 18, -20, 60, 74, 70);
            using SKPaint light = Colour.Fill(belly.Base), white = Colour.Fill(0xf6ffff), ink = Colour.Fill(0x16344e);
            pencil.Canvas.DrawPath(pale, light);
            for (var fold = 0; fold < 4; fold++) pencil.Mark(belly.Dark, 2.4f, 108 - fold * 8, 27 + fold * 6, 10 - fold * 8, 27 + fold * 6);
            pencil.Mark(0x16344e, 4, 132, 16, 104, 20, 104, 20, 84, 10);
            pencil.Canvas.DrawCircle(84, -8, 12, white);
            pencil.Canvas.DrawCircle(88, -8, 5, ink);
        });

    /// <summary>It turns around its root, on the right.</summary>
    private static void Tail(Pencil pencil) => pencil.Soft(Skin, 12, -9, -16, -12, -34, -40, -60, -42, -46, -6, -46, 6, -60, 40, -34, 38, -16, 12, 12, 9);

    private static void Fin(Pencil pencil) => pencil.Soft(Skin.Far, -12, -8, 14, -8, 14, 22, -12, 42, -24, 38, -12, 18);

    private static void Fish(Pencil pencil) => pencil.Soft(Gold, 18, 0, 10, -8, -2, -7, -8, -2, -16, -10, -16, 10, -8, 2, -2, 7, 10, 8);

    private static void Slab(Pencil pencil) => pencil.Part(Shapes.Rounded(7, -58, 84, -66, -10, -30, -86, 22, -92, 56, -30, 64, 60, 26, 92), Ice, () =>
    {
        using var face = Colour.Fill(Colour.White, .35f);
        using var lit = Shapes.Hard(-30, -86, 22, -92, -6, 20, -40, 60);
        pencil.Canvas.DrawPath(lit, face);
    });

    private static void Peak(Pencil pencil)
    {
        pencil.Part(Shapes.Rounded(7, -62, 60, -52, -10, -8, -60, 30, -56, 62, 6, 58, 62), Ice);
        pencil.Soft(Snow, -62, 4, -30, -60, 14, -70, 56, -26, 66, 10, 36, -4, 14, 10, -14, -4, -36, 12);
    }

    private static void Shard(Pencil pencil) => pencil.Hard(Ice, -22, 26, -26, -10, -2, -36, 22, -12, 18, 30);

    /// <summary>His tail, upright. It turns around a point far below the water.</summary>
    private static void Stern(Pencil pencil)
    {
        pencil.Soft(Skin, -22, 124, -20, 60, -9, -20, -10, -50, 10, -50, 9, -20, 20, 60, 22, 124);
        pencil.Part(Shapes.Soft(0, -34, -24, -48, -58, -58, -72, -96, -44, -100, -14, -86, 0, -68, 14, -86, 44, -100, 72, -96, 58, -58, 24, -48), Skin, () =>
            pencil.Mark(Skin.Dark, 3, 0, -46, 0, -64));
    }

    /// <summary>What can be seen of the berg below the water.</summary>
    private static void Foot(Pencil pencil)
    {
        if (pencil.Inking) return;
        using SKPath deep = Shapes.Soft(-184, -2, -166, 24, -60, 38, 60, 38, 160, 26, 186, -2, 120, -1, -120, -1),
            near = Shapes.Soft(-178, -2, -158, 14, -60, 22, 60, 22, 152, 16, 180, -2, 120, -1, -120, -1);
        using SKPaint dark = Colour.Fill(0x5aa6c8, .3f), pale = Colour.Fill(0x9fdcec, .5f);
        pencil.Canvas.DrawPath(deep, dark);
        pencil.Canvas.DrawPath(near, pale);
    }

    /// <summary>Small ice on the water, all around the berg's foot.</summary>
    private static void Drift(Pencil pencil)
    {
        foreach (var (x, y, wide) in (ReadOnlySpan<(float, float, float)>)
            [(-180, -6, 17), (-156, 2, 24), (-110, 7, 17), (-70, 12, 30), (-18, 9, 14), (24, 15, 25), (76, 9, 19), (120, 7, 27), (164, 0, 18), (186, -7, 12)])
            pencil.Soft(Snow, x - wide, y + 2, x - wide * .5f, y - wide * .36f, x + wide * .3f, y - wide * .3f, x + wide, y + 1,
                x + wide * .4f, y + wide * .34f, x - wide * .5f, y + wide * .36f);
    }

    private static void Splash(Pencil pencil) =>
        pencil.Soft(water, -104, 10, -124, -54, -90, -30, -82, -104, -50, -44, -22, -150, 4, -56, 40, -124, 54, -40, 98, -88, 92, -22, 122, -36,
            104, 10, 0, 24);

    private static void Ring(Pencil pencil)
    {
        if (pencil.Inking) return;
        using SKPaint wide = Colour.Line(0xd8f6fc, 6, .75f), thin = Colour.Line(Colour.White, 2.4f, .9f);
        pencil.Canvas.DrawOval(0, 0, 148, 36, wide);
        pencil.Canvas.DrawOval(0, 0, 124, 28, thin);
    }

    private static void Spout(Pencil pencil)
    {
        foreach (var side in Cut.Sides) pencil.Cable(new SKPoint(0, 40), new SKPoint(side * 6, -44), new SKPoint(side * 30, -24), 9, water);
    }
}
