using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Ground;
using Quellmarch.Workshop.Pictures;
using Quellmarch.Workshop.Puppets;
using SkiaSharp;

namespace Quellmarch.Workshop.Menus;

/// <summary>
/// What is different on the map of the ice planet once it is green. A picture that ends with "_green" takes the place of the one without that.
/// </summary>
internal static class GreenBorealis
{
    private const float Size = .34f; // of the landmarks

    private static readonly MesaTones hills = new(0xa98f78, 0x6a5658, 0xe0f09a, 0xa9cf66, 0x93bb57);
    private static readonly Tone moss = new(0x93bb57, 0xc6e07f, 0x628c42);

    public static IEnumerable<Picture> All(Func<string, int, int, Action<SKCanvas>, Picture> make) =>
    [
        .. MapPictures.Mesas("map_borealis_ridge_", hills, (name, width, height, draw) => make(name + "_green", width, height, draw)),
        make("map_place_18_green", 260, 260, Bones), make("map_place_19_green", 260, 260, Lake), make("map_place_20_green", 260, 260, Yard),
        make("map_place_21_green", 260, 260, Rest), make("map_borealis_wood_green", 220, 210, Wood), make("map_borealis_shards_green", 180, 150, Flowers),
        make("map_borealis_pond", 240, 120, static canvas => Plant(canvas, "pond", 0, 0, 1, 3))
    ];

    private static void Bones(SKCanvas canvas)
    {
        TesseraPlaces.Small(canvas, FrostLandmarks.Tusks, 0, 0, Size);
        Pencil.Draw(canvas, static pencil =>
        {
            pencil.Part(Shapes.Soft(-92, -176, -62, -214, -16, -236, 36, -220, 62, -184, 34, -192, 8, -204, -22, -196, -50, -200), moss);
            pencil.Part(Shapes.Soft(-134, 20, -112, 2, -84, 10, -52, -8, -16, 10, 26, -6, 62, 12, 96, 0, 138, 20, 60, 24, 0, 32, -66, 24), moss);
        }, Size);
        Plant(canvas, "flower", -26, 4, 1, 2);
        Plant(canvas, "flower", 14, 4, 1, 4);
        Cast.Figure(canvas, "fenrir_wolf", "idle", 0, 58, 14, .74f, looksLeft: true);
    }

    /// <summary>The ice has melted. He is after the same fish again.</summary>
    private static void Lake(SKCanvas canvas)
    {
        using (SKPaint ink = Colour.Fill(Colour.Ink), bank = Colour.Fill(moss.Dark), water = Colour.Fill(0x4fa6b8), deep = Colour.Fill(0x2f7f9c))
            foreach (var (paint, wide, high) in (ReadOnlySpan<(SKPaint, float, float)>)[(ink, 73, 30), (bank, 70, 27.5f), (water, 65, 23), (deep, 48, 14)])
                canvas.DrawOval(2, 0, wide, high, paint);
        canvas.Save();
        canvas.ClipRect(new SKRect(-130, -130, 130, 4));
        Pencil.Draw(canvas, static pencil =>
        {
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                pencil.Mark(0xe6fbff, 5, -12, -44, -12 + side * 8, -76, -12 + side * 8, -76, -12 + side * 20, -66);
            pencil.Soft(LakeWhale.Skin, -44, 10, -42, -16, -20, -36, 8, -32, 34, -12, 46, -22, 40, -40, 54, -34, 66, -42, 62, -20, 48, 10);
            pencil.Ball(-28, -14, 4.5f, 4.5f, new Tone(0xf6ffff, 0xffffff, 0xd0e4ee));
            pencil.Mark(0x16344e, 3, -29, -14, -28, -13);
            pencil.Mark(0x16344e, 2.4f, -43, -3, -32, -4, -32, -4, -24, -1);
            pencil.Soft(LakeWhale.Gold, -62, -6, -55, -12, -48, -7, -43, -11, -43, 0, -48, -4, -55, 0);
        });
        canvas.Restore();
        using (var ripple = Colour.Line(0xd8f6f6, 2.4f, .9f))
            foreach (var (x, y, wide) in (ReadOnlySpan<(float, float, float)>)[(4, 5, 52), (-24, 12, 14), (34, 13, 18), (-56, 3, 8)])
                canvas.DrawLine(x - wide, y, x + wide, y, ripple);
        Cast.Figure(canvas, "heroMarine", "idle", 0, -78, 14, .84f);
    }

    private static void Yard(SKCanvas canvas)
    {
        TesseraPlaces.Small(canvas, FrostLandmarks.Hand, 0, 0, .3f);
        Pencil.Draw(canvas, static pencil =>
        {
            foreach (var (x, y, wide) in (ReadOnlySpan<(float, float, float)>)
                [(-64, -272, 17), (-20, -303, 18), (24, -295, 17), (66, -256, 16), (118, -184, 18)])
                pencil.Part(Shapes.Soft(x - wide, y + 12, x - wide * .7f, y, x + wide * .6f, y - 1, x + wide, y + 13, x, y + 7), moss);
            pencil.Part(Shapes.Soft(-94, 20, -70, -2, -38, 10, -8, -8, 24, 10, 58, -6, 98, 20, 40, 22, 0, 30, -44, 22), moss);
        }, .3f);
        Plant(canvas, "flower", -10, 4, 1, 5);
        Cast.Figure(canvas, "raad_ion_vehicle", "idle", 0, 66, 14, .7f);
    }

    /// <summary>Where the last portal was, its owner has become a hill.</summary>
    private static void Rest(SKCanvas canvas)
    {
        Plant(canvas, "tree", -46, -34, .8f, 1);
        Plant(canvas, "tree", 40, -38, .9f, 2);
        Cast.Puppet(canvas, KarstPortal.Remains, KarstPortal.Remains.Moves.Count - 1, 0, -10, .46f);
        foreach (var (x, y, seed) in (ReadOnlySpan<(float, float, int)>)
            [(-14, -36, 0), (16, -34, 2), (-52, 2, 5), (-30, 8, 1), (-4, 10, 0), (22, 9, 4), (48, 4, 2), (-66, -8, 3), (66, -8, 1)])
            Plant(canvas, "flower", x, y, 1.3f, seed);
    }

    private static void Wood(SKCanvas canvas)
    {
        foreach (var (x, y, size, seed) in (ReadOnlySpan<(float, float, float, int)>)
            [(-38, -14, .8f, 1), (12, -20, .9f, 2), (44, -2, .66f, 3), (-14, 6, .7f, 5)])
            Plant(canvas, "tree", x, y, size, seed);
        Plant(canvas, "flower", 24, 14, 1, 1);
        Plant(canvas, "flower", -44, 14, 1, 2);
    }

    private static void Flowers(SKCanvas canvas)
    {
        foreach (var (x, y, seed) in (ReadOnlySpan<(float, float, int)>)
            [(-26, -8, 0), (2, -14, 2), (24, -6, 5), (-12, 4, 1), (14, 8, 4), (-34, 10, 5), (36, 10, 3)])
            Plant(canvas, "flower", x, y, 1.2f, seed);
    }

    private static void Plant(SKCanvas canvas, string kind, float x, float y, float size, int seed)
    {
        canvas.Save();
        canvas.Translate(x, y);
        Pencil.Draw(canvas, pencil => MeadowDecorations.All[kind].Draw(pencil, seed), size);
        canvas.Restore();
    }
}
