using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Ground;
using Quellmarch.Workshop.Pictures;
using Quellmarch.Workshop.Structures;
using SkiaSharp;

namespace Quellmarch.Workshop.Menus;

/// <summary>The three planets from space, each with what it is known for, and the sky around them.</summary>
public sealed class PlanetPictures : IPictureSource
{
    private const string Sheet = "planets";
    private const int Side = 400;
    private const float Radius = 156;

    /// <summary>Planets out of reach are dark and almost colorless.</summary>
    private static readonly SKColorFilter locked = SKColorFilter.CreateColorMatrix(
    [
        .26f, .26f, .10f, 0, .03f,
        .20f, .33f, .10f, 0, .04f,
        .20f, .28f, .28f, 0, .09f,
        0, 0, 0, 1, 0,
    ]);

    public IEnumerable<string> DrawsWith => ["Structures", "Ground", "Figures"];

    public IEnumerable<Picture> Pictures() =>
    [
        .. Both("planet_fellwright", Sienna), .. Both("planet_peripheral", Tessera), .. Both("planet_raads", Borealis),
        new(Sheet, "planet_raads_green", Side, Side, GreenAgain),
        new(Sheet, "planets_stars", 640, 400, Stars), new(Sheet, "planets_space", 24, 24, static canvas => canvas.DrawColor(Colour.Of(0x0c0e24)))
    ];

    public IEnumerable<Clip> Clips() => [];

    /// <summary>Warm, brown, full of crystals, and of insects.</summary>
    internal static void Sienna(SKCanvas canvas)
    {
        var globe = new Globe(canvas, Radius, 0xffb070, tilt: -12);
        globe.Air();
        globe.Stand(-38, () => Cast.Structure(canvas, "army_refinery_small", new Moment { Act = 1 }, 0, 2, .5f));
        globe.Stand(-64, () => Cast.Scenery(canvas, "deadtree", 0, 0, .5f, 2));
        globe.Stand(-12, () => Cast.Scenery(canvas, "rocks", 0, 3, .8f, 3));
        globe.Stand(34, () => Cast.Structure(canvas, "fellwright_spawner", new Moment(), 0, 4, .4f));
        globe.Stand(74, () => Cast.Scenery(canvas, "thorn", 0, 2, .8f, 1));
        globe.Stand(-110, () => Cast.Scenery(canvas, "rock", 0, 2, .7f, 5));
        globe.Stand(150, () => Cast.Scenery(canvas, "deadtree", 0, 0, .45f, 1));
        globe.Draw(0xa8744c, () =>
        {
            var rough = new Rough(8);
            foreach (var (up, right, wide, high, colour) in (ReadOnlySpan<(float, float, float, float, uint)>)
                [(58, -20, 60, 10, 0xc08c5e), (34, 30, 50, 9, 0x94633f),
                    (12, -40, 44, 12, 0xc69768), (-14, 30, 60, 10, 0xb98758),
                    (-38, -24, 60, 12, 0x8c5c3c), (-60, 20, 60, 9, 0xb07c50)])
                globe.Patch(rough, up, right, wide, high, colour, .85f);
            globe.Patch(rough, 34, 34, 30, 20, 0x5e3478);
            globe.Patch(rough, 36, 35, 21, 13, 0x7a4a98);
            foreach (var (up, right) in (ReadOnlySpan<(float, float)>)[(43, 24), (31, 44), (27, 24), (44, 46)]) Eyes(globe, up, right);
            foreach (var (up, right, size) in (ReadOnlySpan<(float, float, float)>)[(4, -48, 15), (-34, 8, 19), (-18, 52, 12), (60, -34, 10), (-54, -40, 11)])
                Crater(globe, up, right, size);
            Canyon(globe);
            foreach (var (up, right, size) in (ReadOnlySpan<(float, float, float)>)
                [(22, -22, 1.25f), (17, -14, .8f), (19, -30, .85f), (-12, -4, .9f), (-44, 38, 1)])
                Crystal(globe, up, right, size);
        });
    }

    /// <summary>Plates, cables, and the eye that called the swarm.</summary>
    internal static void Tessera(SKCanvas canvas)
    {
        var globe = new Globe(canvas, Radius, 0x6ff0e0, tilt: 18);
        globe.Air();
        globe.Stand(-52, () => Cast.Scenery(canvas, "pylon", 0, 0, .5f, 1));
        globe.Stand(-30, () => Cast.Scenery(canvas, "fan", 0, 3, .62f, 1));
        globe.Stand(-8, () => Cast.Structure(canvas, "peripheral_spawner", new Moment(), 0, 4, .36f));
        globe.Stand(22, () => Cast.Scenery(canvas, "pipe", 0, 3, .9f, 2));
        globe.Stand(48, () => Cast.Scenery(canvas, "pylon", 0, 0, .62f, 1));
        globe.Stand(82, () => Cast.Scenery(canvas, "block", 0, 3, .6f, 2));
        globe.Stand(-92, () => Cast.Scenery(canvas, "cooler", 0, 3, .6f, 1));
        globe.Stand(140, () => Cast.Scenery(canvas, "pylon", 0, 0, .45f, 1));
        globe.Stand(-150, () => Cast.Scenery(canvas, "pipe", 0, 2, .6f, 1));
        globe.Draw(0x727a92, () =>
        {
            Plates(globe);
            foreach (var (up, from, to) in (ReadOnlySpan<(float, float, float)>)[(44, -80, -20), (22, 38, 86), (-22, -86, -34), (-44, 0, 60), (-22, 26, 50)])
            {
                globe.Row(up, from, to, 0x2fd0c0, 12, .3f);
                globe.Row(up, from, to, 0x8ff8ea, 3.6f);
            }
            foreach (var (up, right) in (ReadOnlySpan<(float, float)>)[(-33, -54), (33, 52), (-56, 32)]) Vent(globe, up, right);
            Eye(globe, 8, -8);
        });
    }

    /// <summary>Snow over what used to be green, and springs with a cold glow.</summary>
    internal static void Borealis(SKCanvas canvas)
    {
        var globe = new Globe(canvas, Radius, 0x8fd0ff);
        globe.Air();
        foreach (var (angle, size, seed) in (ReadOnlySpan<(float, float, int)>)
            [(-70, .62f, 1), (-56, .8f, 2), (-44, .6f, 3), (8, .55f, 1), (98, .44f, 2), (110, .4f, 1), (-140, .5f, 2)])
            globe.Stand(angle, () => Cast.Scenery(canvas, "pine", 0, 3, size, seed));
        globe.Stand(-18, () => Cast.Structure(canvas, "gaar_structure_house", new Moment(), 0, 2, .46f));
        globe.Stand(40, () => Cast.Structure(canvas, "raad_structure_gyrodrome", new Moment { Open = .4f }, 0, 2, .42f));
        globe.Stand(72, () => Cast.Scenery(canvas, "shard", 0, 2, .7f, 1));
        globe.Stand(160, () => Cast.Scenery(canvas, "shard", 0, 2, .6f, 2));
        globe.Draw(0xa9c6e2, () =>
        {
            var rough = new Rough(15);
            foreach (var (up, right, wide, high, colour) in (ReadOnlySpan<(float, float, float, float, uint)>)
                [(70, 0, 88, 17, 0xf2f8ff), (40, -34, 40, 12, 0xdcebf8), (20, 34, 40, 15, 0x6d98c6), (18, 36, 29, 9, 0x86b4dc),
                    (-6, -48, 34, 15, 0x7fa6cc),
                    (-22, 16, 52, 11, 0xe4f0fa), (-48, -22, 46, 13, 0x7b9fc6), (-68, 10, 80, 12, 0xeef6ff)])
                globe.Patch(rough, up, right, wide, high, colour, .92f);
            foreach (var (up, right, size) in (ReadOnlySpan<(float, float, float)>)
                [(-4, -46, .34f), (-9, -36, .3f), (2, -54, .28f), (-46, -14, .3f), (-50, -26, .26f)])
                globe.Put(up, right, () => Cast.Scenery(canvas, "pine", 0, 0, size, 1));
            Crack(globe, [(48, 8), (36, 2), (30, 12), (12, 6), (2, 16), (-10, 8)], [(30, 12), (26, 26)], [(12, 6), (6, -10)]);
            Crack(globe, [(-30, 44), (-38, 32), (-46, 36), (-58, 24)], [(-38, 32), (-34, 20)]);
        });
    }

    /// <summary>The same planet after the last victory.</summary>
    internal static void GreenAgain(SKCanvas canvas)
    {
        var globe = new Globe(canvas, Radius, 0xc8ff9a);
        globe.Air();
        foreach (var (angle, size, seed) in (ReadOnlySpan<(float, float, int)>)
            [(-70, .5f, 1), (-56, .66f, 2), (-44, .5f, 3), (8, .46f, 1), (34, .6f, 2), (46, .5f, 5), (74, .5f, 4),
                (98, .4f, 2), (110, .36f, 1), (-140, .44f, 2), (160, .44f, 3)])
            globe.Stand(angle, () => Bloom(canvas, "tree", size, seed));
        globe.Stand(-18, () => Cast.Structure(canvas, "gaar_structure_house", new Moment(), 0, 2, .46f));
        globe.Draw(0x9cc65c, () =>
        {
            var rough = new Rough(15);
            foreach (var (up, right, wide, high, colour) in (ReadOnlySpan<(float, float, float, float, uint)>)
                [(70, 0, 88, 17, 0xc6e07f), (40, -34, 40, 12, 0xb6d870), (20, 34, 42, 17, 0xe3dcae), (20, 34, 38, 14, 0x4fa6b8), (18, 36, 27, 8, 0x2f7f9c),
                    (-6, -48, 34, 15, 0x7fae4c), (-22, 16, 52, 11, 0xb9dc72), (-48, -22, 46, 13, 0x7fae4c), (-68, 10, 80, 12, 0xc6e07f)])
                globe.Patch(rough, up, right, wide, high, colour, .92f);
            foreach (var (up, right, size) in (ReadOnlySpan<(float, float, float)>)
                [(2, -54, .28f), (-4, -46, .32f), (-9, -36, .3f), (-46, -14, .3f), (-50, -26, .26f)])
                globe.Put(up, right, () => Bloom(canvas, "tree", size, 1));
            for (var i = 0; i < 14; i++)
            {
                var seed = i;
                globe.Put(rough.Between(-62, 62), rough.Between(-62, 4), () => Bloom(canvas, "flower", .8f, seed));
            }
            Line(globe, [(48, 8), (40, 4), (34, 16), (26, 24)], 0x4fa6b8, 5, 0, isSoft: true);
            Line(globe, [(14, 36), (4, 28), (-8, 34), (-24, 30), (-40, 38), (-60, 30)], 0x4fa6b8, 6, 0, isSoft: true);
        });
    }

    private static void Bloom(SKCanvas canvas, string kind, float size, int seed) =>
        Pencil.Draw(canvas, pencil => MeadowDecorations.All[kind].Draw(pencil, seed), size);

    private static IEnumerable<Picture> Both(string name, Action<SKCanvas> draw) =>
    [
        new(Sheet, name, Side, Side, draw),
        new(Sheet, name + "_locked", Side, Side, canvas =>
        {
            using var dusk = new SKPaint { ColorFilter = locked };
            canvas.SaveLayer(dusk);
            draw(canvas);
            canvas.Restore();
        })
    ];

    private static void Crater(Globe globe, float up, float right, float size) => globe.Put(up, right, () =>
    {
        using SKPaint hole = Colour.Fill(0x6d4630), lit = Colour.Line(0xdcae80, 2.6f), ink = Colour.Line(Colour.Ink, 1.6f, .5f);
        globe.Canvas.DrawCircle(0, 0, size, hole);
        globe.Canvas.DrawCircle(0, 0, size, ink);
        globe.Canvas.DrawArc(new SKRect(-size, -size, size, size), 10, 120, false, lit);
    });

    private static void Eyes(Globe globe, float up, float right) => globe.Put(up, right, () =>
    {
        using SKPaint glow = Colour.Fill(Tones.Green, .3f), eye = Colour.Fill(Tones.Green);
        foreach (var x in (ReadOnlySpan<float>)[-3.6f, 3.6f])
        {
            globe.Canvas.DrawCircle(x, 0, 5, glow);
            globe.Canvas.DrawOval(x, 0, 2.4f, 1.8f, eye);
        }
    });

    private static void Canyon(Globe globe)
    {
        ReadOnlySpan<(float Up, float Right)> way = [(-2, -70), (-8, -46), (-2, -26), (-10, -8), (-4, 14), (-12, 34)];
        foreach (var (colour, width, down) in (ReadOnlySpan<(uint, float, float)>)[(0xdcae80, 8, 2.5f), (0x5c3a2a, 6.5f, 0)])
            Line(globe, way, colour, width, down, isSoft: true);
    }

    private static void Crystal(Globe globe, float up, float right, float size)
    {
        var at = globe.Place(up, right).At;
        globe.Canvas.Save();
        globe.Canvas.Translate(at.X, at.Y);
        Pencil.Draw(globe.Canvas, pencil =>
        {
            pencil.Halo(0, -8 * size, 22 * size, Tones.Cyan, .6f);
            pencil.Gem(0, 0, 11 * size, 22 * size, Tones.Aqua);
        });
        globe.Canvas.Restore();
    }

    private static void Plates(Globe globe)
    {
        var rough = new Rough(31);
        for (var up = -88; up < 88; up += 22)
            for (var right = -96 + (up / 22 & 1) * 12; right < 90; right += 24)
            {
                using var plate = globe.Field(up, up + 22, Math.Max(right, -90), Math.Min(right + 24, 90));
                var (kind, light) = (rough.Pick(11), rough.Next());
                var steel = kind == 0 ? 0x2f8088u : kind == 1 ? 0xc2ccd8u : Colour.Mix(0x565e78, 0x8790a8, light);
                using SKPaint metal = Colour.Fill(steel), groove = Colour.Line(0x363c54, 2.4f);
                globe.Canvas.DrawPath(plate, metal);
                globe.Canvas.DrawPath(plate, groove);
            }
    }

    private static void Vent(Globe globe, float up, float right) => globe.Put(up, right, () => Pencil.Draw(globe.Canvas, static pencil =>
    {
        pencil.Halo(0, 0, 26, 0xff7a30, .5f);
        pencil.Part(Shapes.Box(0, 0, 30, 17, 4), Tones.Iron);
        for (var i = -1; i < 2; i++) pencil.Mark(0xff9a50, 3.4f, i * 8, -4, i * 8, 4);
    }));

    private static void Eye(Globe globe, float up, float right) => globe.Put(up, right, () => Pencil.Draw(globe.Canvas, static pencil =>
    {
        pencil.Halo(0, 0, 66, Tones.Lens, .5f);
        pencil.Ball(0, 0, 38, 38, Tones.Shell);
        pencil.Ball(0, 0, 28, 28, Tones.Iron);
        pencil.Ball(0, 0, 18, 18, pencil.Lit(Tones.Lens));
        pencil.Ball(-5, -6, 5, 4, new Tone(0xffffff, 0xffffff, 0xffffff));
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-33, 0), (33, 0), (0, -33), (0, 33)]) pencil.Mark(0x5c6a80, 4, x, y, x * .93f, y * .93f);
    }));

    private static void Crack(Globe globe, params ReadOnlySpan<(float Up, float Right)[]> lines)
    {
        foreach (var (colour, width, alpha) in (ReadOnlySpan<(uint, float, float)>)[(0x3fb8ff, 16, .25f), (0x2c7cc0, 7, 1), (0x8ff4ff, 3.4f, 1)])
            foreach (var line in lines) Line(globe, line, colour, width, 0, alpha);
    }

    private static void Line(Globe globe, ReadOnlySpan<(float Up, float Right)> way, uint colour, float width, float down, float alpha = 1, bool isSoft = false)
    {
        var points = new List<float>();
        foreach (var (up, right) in way) points.AddRange([globe.Place(up, right).At.X, globe.Place(up, right).At.Y + down]);
        using var path = Shapes.Open(isSoft, [.. points]);
        using var paint = Colour.Line(colour, width, alpha);
        globe.Canvas.DrawPath(path, paint);
    }

    private static void Stars(SKCanvas canvas)
    {
        var rough = new Rough(19);
        for (var i = 0; i < 170; i++)
        {
            using var star = Colour.Fill(i % 9 == 0 ? 0xffe0b0u : i % 7 == 0 ? 0xb0d4ffu : Colour.White, rough.Between(.2f, .85f));
            canvas.DrawCircle(rough.Between(-316, 316), rough.Between(-196, 196), rough.Between(.3f, 1.1f), star);
        }
    }
}
