using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Pictures;
using Quellmarch.Workshop.Structures;
using SkiaSharp;

namespace Quellmarch.Workshop.Menus;

/// <summary>The things on the campaign map, and the signs around its stages.</summary>
public sealed class MapPictures : IPictureSource
{
    private const string Sheet = "map";

    private static readonly MesaTones sand = new(0x8a6349, 0x4f382f, 0xdcb388, 0xb08a66, 0x9f7a59);

    public IEnumerable<string> DrawsWith => ["Figures", "Structures", "Ground", "InterfaceKit", "Icons"];

    public IEnumerable<Picture> Pictures() =>
    [
        .. Mesas("map_mesa_", sand, New), .. StagePlaces.All(New), .. DifficultyBadges.All(New), .. MissionBadges.All(New),
        New("map_ship", 260, 200, static canvas => Cast.Structure(canvas, "army_dropship", new Moment(), 0, 20, .8f)),
        New("map_flight", 170, 150, static canvas => Pencil.Draw(canvas, ShipFromAbove)),
        New("map_flight_shadow", 170, 150, ShadowOfShip),
        New("map_squad", 160, 140, Squad),
        New("map_swarm", 220, 180, Swarm),
        New("map_wood", 200, 190, Wood),
        New("map_spring", 200, 160, Spring),
        New("map_ring", 128, 64, Ring),
        New("map_glow", 180, 180, static canvas => Glow(canvas, 0xffc040)),
        New("map_glow_violet", 180, 180, static canvas => Glow(canvas, 0xb070ff)),
        New("map_arrow", 44, 34, static canvas => Inked(canvas, Shapes.Hard(-14, -8, 14, -8, 0, 9), 0xffd95a)),
        New("map_arrow_up", 44, 34, static canvas => Inked(canvas, Shapes.Hard(-14, 8, 14, 8, 0, -9), 0xffd95a)),
        New("map_dot", 16, 14, static canvas => Dot(canvas, 0xffe08a)),
        New("map_stars_1", 84, 34, static canvas => Stars(canvas, 1)),
        New("map_stars_2", 84, 34, static canvas => Stars(canvas, 2)),
        New("map_stars_3", 84, 34, static canvas => Stars(canvas, 3)),
        New("map_stars_4", 84, 34, Crown),
        New("map_cloud", 620, 230, Cloud),
        New("map_shade", 256, 144, Shade)
    ];

    public IEnumerable<Clip> Clips() => [];

    private static Picture New(string name, int width, int height, Action<SKCanvas> draw) => new(Sheet, name, width, height, draw);

    /// <summary>Table mountains in six sizes, which are the same on every planet.</summary>
    internal static IEnumerable<Picture> Mesas(string name, MesaTones tones, Func<string, int, int, Action<SKCanvas>, Picture> make)
    {
        (int Wide, int Deep, int High)[] sizes = [(56, 22, 32), (98, 32, 36), (66, 26, 28), (70, 30, 32), (36, 15, 19), (60, 28, 36)];
        for (var i = 0; i < sizes.Length; i++)
        {
            var (size, seed) = (sizes[i], i + 3);
            yield return make($"{name}{i + 1}", size.Wide * 3, (size.Deep + size.High) * 4, canvas => Mesa(canvas, size.Wide, size.Deep, size.High, seed, tones));
        }
    }

    /// <summary>
    /// A table mountain with its base around the ground point: faces lit according to their
    /// direction, and a bright edge around the top.
    /// </summary>
    internal static void Mesa(SKCanvas canvas, float wide, float deep, float high, int seed) => Mesa(canvas, wide, deep, high, seed, sand);

    private static void Mesa(SKCanvas canvas, float wide, float deep, float high, int seed, MesaTones tones)
    {
        const int corners = 11;
        var rough = new Rough(seed);
        var rim = new SKPoint[corners];
        for (var i = 0; i < corners; i++)
        {
            float angle = (i + rough.Between(-.25f, .25f)) * MathF.Tau / corners, reach = rough.Between(.82f, 1.12f);
            rim[i] = new SKPoint(MathF.Cos(angle) * wide * reach, MathF.Sin(angle) * deep * reach - high);
        }

        using (var shadow = Colour.Fill(0, .3f))
            canvas.DrawOval(16, deep * .2f, wide * 1.1f, deep * 1.1f, shadow);
        using var top = Outline(rim);
        var faces = Enumerable.Range(0, corners).Select(i => (From: rim[i], To: rim[(i + 1) % corners])).Where(static face => face.To.X < face.From.X).ToList();
        using (var ink = Colour.Line(Colour.Ink, 5.5f))
        {
            canvas.DrawPath(top, ink);
            foreach (var (from, to) in faces)
            {
                using var face = Face(from, to, high);
                canvas.DrawPath(face, ink);
            }
        }

        foreach (var (from, to) in faces)
        {
            var lean = (to.Y - from.Y) / SKPoint.Distance(from, to);
            using var face = Face(from, to, high);
            using SKPaint rock = Colour.Fill(Colour.Mix(tones.Lit, tones.Shade, Math.Clamp(.5f + lean * .8f, 0, 1))), seam = Colour.Line(Colour.Ink, 1.2f, .6f);
            canvas.DrawPath(face, rock);
            canvas.DrawPath(face, seam);
        }

        using SKPaint edge = Colour.Fill(tones.Edge), body = Colour.Fill(tones.Top), low = Colour.Fill(tones.Worn);
        canvas.DrawPath(top, edge);
        canvas.Save();
        canvas.ClipPath(top, antialias: true);
        canvas.Translate(3.5f, 4.5f);
        canvas.DrawPath(top, body);
        using var worn = rough.Blob(wide * .1f, deep * .15f - high, wide * .55f, deep * .5f, 9, .2f);
        canvas.DrawPath(worn, low);
        canvas.Restore();
    }

    private static SKPath Outline(SKPoint[] corners) => Shapes.Hard([.. corners.SelectMany(static corner => (float[])[corner.X, corner.Y])]);

    private static SKPath Face(SKPoint from, SKPoint to, float high) => Shapes.Hard(from.X, from.Y, to.X, to.Y, to.X, to.Y + high, from.X, from.Y + high);

    /// <summary>The dropship flying to the right, seen from above.</summary>
    private static void ShipFromAbove(Pencil pencil)
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            pencil.Hard(Tones.Blue, 20, side * 14, -12, side * 56, -38, side * 56, -26, side * 14);
            foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(22, 30), (-22, 44)])
            {
                pencil.Glow(x - 24, side * y, 15, 0x60d8ff, .9f);
                pencil.Box(x, side * y, 34, 17, 7, Tones.Steel);
                pencil.Mark(0x8cecff, 3, x - 14, side * y - 4, x - 14, side * y + 4);
            }
        }
        pencil.Soft(Tones.Blue, -58, -12, -30, -21, 26, -20, 62, -8, 68, 0, 62, 8, 26, 20, -30, 21, -58, 12);
        pencil.Part(Shapes.Rounded(5, 28, -12, 46, -9, 58, 0, 46, 9, 28, 12), pencil.Lit(Tones.Amber));
        pencil.Box(-8, 0, 36, 18, 5, Tones.Steel);
        pencil.Hard(Tones.Blue, -66, -3, -34, -4, -34, 4, -66, 3);
    }

    private static void ShadowOfShip(SKCanvas canvas)
    {
        using SKPaint dark = Colour.Fill(0, .26f);
        using var shape = Shapes.Soft(-60, -10, -36, -52, -12, -54, 22, -20, 66, 0, 22, 20, -12, 54, -36, 52, -60, 10);
        canvas.DrawPath(shape, dark);
    }

    private static void Squad(SKCanvas canvas)
    {
        Cast.Figure(canvas, "army_marine", "idle", 0, -26, 0, 1.05f);
        Cast.Figure(canvas, "army_marine", "idle", 2, 26, 2, 1.05f);
        Cast.Figure(canvas, "heroMarine", "idle", 1, 0, 12, 1.05f);
    }

    private static void Swarm(SKCanvas canvas)
    {
        foreach (var (x, y, step) in (ReadOnlySpan<(float, float, int)>)[(-30, -44, 0), (34, -30, 5), (-12, 4, 3), (50, 12, 6)])
            Cast.Figure(canvas, "fellwright_vilerunner", "walk", step, x, y, .95f, looksLeft: true);
    }

    private static void Wood(SKCanvas canvas)
    {
        foreach (var (kind, x, y, size, seed) in (ReadOnlySpan<(string, float, float, float, int)>)
            [("deadtree", -26, -12, .8f, 1), ("shrub", 8, -8, .9f, 2), ("deadtree", 30, 0, .62f, 2),
                ("shrub", -42, 6, .8f, 1), ("rocks", -4, 12, .6f, 3), ("grass", 24, 14, 1, 1)])
            Cast.Scenery(canvas, kind, x, y, size, seed);
    }

    /// <summary>Where the crystals grow, and where the march got its name.</summary>
    private static void Spring(SKCanvas canvas)
    {
        using (SKPaint ink = Colour.Fill(Colour.Ink), bank = Colour.Fill(0xdcb388), water = Colour.Fill(0x2b8fae), light = Colour.Fill(0x7fe6f4, .75f))
        {
            var rough = new Rough(6);
            foreach (var (paint, wide, high) in (ReadOnlySpan<(SKPaint, float, float)>)[(ink, 56, 23), (bank, 53, 20.5f), (water, 47, 16)])
            {
                using var pool = new Rough(6).Blob(0, 4, wide, high, 9, .14f);
                canvas.DrawPath(pool, paint);
            }
            for (var i = 0; i < 5; i++)
                canvas.DrawOval(rough.Between(-28, 28), rough.Between(0, 13), rough.Between(5, 12), 1.3f, light);
        }
        Pencil.Draw(canvas, static pencil =>
        {
            pencil.Halo(-4, -12, 52, Tones.Cyan, .5f);
            pencil.Gem(-22, 2, 8, 22, Tones.Aqua, -10);
            pencil.Gem(14, 0, 9, 26, Tones.Aqua, 9);
            pencil.Gem(-5, 2, 12, 40, Tones.Aqua);
        });
    }

    private static void Ring(SKCanvas canvas)
    {
        using SKPaint ink = Colour.Line(Colour.Ink, 7, .5f), line = Colour.Line(0xfff3b0, 4.2f);
        canvas.DrawOval(0, 0, 53, 25, ink);
        canvas.DrawOval(0, 0, 53, 25, line);
    }

    private static void Glow(SKCanvas canvas, uint colour)
    {
        using var shader = SKShader.CreateRadialGradient(new SKPoint(0, 0), 80, [Colour.Of(colour, .5f), Colour.Of(colour, 0)], SKShaderTileMode.Clamp);
        using var light = new SKPaint { Shader = shader, Blender = Additive.Blender };
        canvas.DrawCircle(0, 0, 80, light);
    }

    /// <summary>Stretched over the screen, it darkens the map toward the edges.</summary>
    private static void Shade(SKCanvas canvas)
    {
        canvas.Scale(1, 144f / 256);
        using var shader = SKShader.CreateRadialGradient(new SKPoint(0, 0), 182,
            [Colour.Of(0x141a33, .01f), Colour.Of(0x141a33, .03f), Colour.Of(0x141a33, .5f)], [0, .42f, 1], SKShaderTileMode.Clamp);
        using var dusk = new SKPaint { Shader = shader, IsDither = true };
        canvas.DrawRect(-128, -128, 256, 256, dusk);
    }

    /// <summary>Passes by when the player descends to the planet.</summary>
    private static void Cloud(SKCanvas canvas)
    {
        (float X, float Y, float Wide, float High)[] puffs =
            [(-205, 36, 160, 84), (-118, 2, 190, 140), (2, -22, 230, 158), (118, 6, 190, 128), (208, 38, 160, 80), (0, 50, 420, 64)];
        using var soft = new SKPaint { ImageFilter = SKImageFilter.CreateBlur(3, 3) };
        canvas.SaveLayer(soft);
        foreach (var (down, share, colour) in (ReadOnlySpan<(float, float, uint)>)[(8, 1, 0xc9a58c), (0, 1, 0xf1dabd), (-9, .78f, 0xfbeedb)])
            foreach (var (x, y, wide, high) in puffs)
            {
                using var puff = Colour.Fill(colour);
                canvas.DrawOval(x, y + down, wide / 2 * share, high / 2 * share, puff);
            }

        canvas.Restore();
    }

    private static void Inked(SKCanvas canvas, SKPath shape, uint colour)
    {
        using var owned = shape;
        using SKPaint ink = Colour.Line(Colour.Ink, 7.5f), fill = Colour.Fill(colour);
        canvas.DrawPath(shape, ink);
        canvas.DrawPath(shape, fill);
    }

    private static void Dot(SKCanvas canvas, uint colour)
    {
        using SKPaint ink = Colour.Fill(Colour.Ink), fill = Colour.Fill(colour);
        canvas.DrawOval(0, 0, 6, 5, ink);
        canvas.DrawOval(0, -.5f, 4.1f, 3.2f, fill);
    }

    /// <summary>One for each difficulty won; the rest of the three stay dark.</summary>
    private static void Stars(SKCanvas canvas, int won)
    {
        for (var i = 0; i < 3; i++)
            Star(canvas, (i - 1) * 21, i == 1 ? 3 : 0, 10, i < won ? 0xffe08au : 0x4b556fu, i < won ? 0xd8a13au : 0x4b556fu);
    }

    /// <summary>The hardest difficulty has its own: three red ones.</summary>
    private static void Crown(SKCanvas canvas)
    {
        for (var i = 0; i < 3; i++)
            Star(canvas, (i - 1) * 21, i == 1 ? 3 : 0, 10, 0xffb0a0, 0xc8432f);
    }

    private static void Star(SKCanvas canvas, float x, float y, float radius, uint light, uint body)
    {
        using var star = Shapes.Star(x, y, radius, 5, .54f);
        using SKPaint ink = Colour.Line(Colour.Ink, 7), low = Colour.Fill(body), high = Colour.Fill(light);
        canvas.DrawPath(star, ink);
        canvas.DrawPath(star, low);
        canvas.Save();
        canvas.ClipPath(star, antialias: true);
        canvas.DrawRect(x - radius, y - radius, radius * 2, radius * 1.15f, high);
        canvas.Restore();
    }
}
