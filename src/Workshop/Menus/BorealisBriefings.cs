using Quellmarch.Meta;
using Quellmarch.Workshop.Ground;
using Quellmarch.Workshop.Pictures;
using Quellmarch.Workshop.Puppets;
using SkiaSharp;

namespace Quellmarch.Workshop.Menus;

/// <summary>The briefing pictures of the stages on the ice planet, each on its own snow.</summary>
internal static class BorealisBriefings
{
    public static IEnumerable<Picture> All { get; } =
    [
        New("_stage15", "village", Harvest), New("_stage16", "springs", Guests), New("_stage17", "horn", King), New("_stage18", "bones", Bones),
        New("_stage19", "floes", Lake), New("_stage20", "yard", Parking), New("_stage21", "void", Portal)
    ];

    private static Picture New(string stage, string look, Action<SKCanvas> draw) => new(BorealisPictures.Sheet, "map_briefing" + stage, 360, 160,
        canvas => BriefingPictures.Framed(canvas, draw, floor => Floor(floor, look)));

    private static void Floor(SKCanvas canvas, string look)
    {
        const float size = .6f, width = 620, height = 290;
        using var strokes = GroundPainter.Record(new GroundPlan(Planet.Raads, default, new(width, height))
        {
            Look = look, Seed = 4, Walkable = [[new(-90, -90), new(width + 90, -90), new(width + 90, 268), new(-90, 226)]]
        });
        canvas.Save();
        canvas.Scale(size);
        canvas.Translate(-width / 2, -height / 2);
        canvas.DrawPicture(strokes);
        canvas.Restore();
    }

    private static void Harvest(SKCanvas canvas)
    {
        TesseraPlaces.Small(canvas, FrostLandmarks.Mill, -116, 40, .34f);
        for (var i = 0; i < 4; i++) Cast.Figure(canvas, "gaar_harvester", "walk", i * 2, -40 + i * 34, 34 + i % 2 * 10, .95f, looksLeft: true);
        Squad(canvas, 66, 66);
        Troopers(canvas, 2, 146, 22);
    }

    private static void Guests(SKCanvas canvas)
    {
        TesseraPlaces.Small(canvas, FrostLandmarks.Terraces, 96, 30, .4f);
        Cast.Puppet(canvas, BorealisLife.Supper, 0, -84, 46, .9f);
        for (var i = 0; i < 3; i++) Cast.Figure(canvas, "gaar_warrior", "walk", i * 2, 14 + i * 34, 56 + i % 2 * 8, .95f);
    }

    private static void King(SKCanvas canvas)
    {
        TesseraPlaces.Small(canvas, FrostLandmarks.Horn, 16, 34, .4f);
        Cast.Figure(canvas, "gaar_king", "idle", 0, -58, 56, 1.05f);
        Squad(canvas, -136, 40);
        Troopers(canvas, 3, 138, 20);
    }

    /// <summary>Then step aside.</summary>
    private static void Bones(SKCanvas canvas)
    {
        TesseraPlaces.Small(canvas, FrostLandmarks.Tusks, 30, 42, .42f);
        Squad(canvas, -128, 36);
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(120, 34), (146, 60), (96, 66)])
            Cast.Figure(canvas, "fenrir_wolf", "walk", (int)x % 5, x, y, .9f, looksLeft: true);
    }

    private static void Lake(SKCanvas canvas)
    {
        TesseraPlaces.Small(canvas, FrostLandmarks.Whale, 74, 36, .42f);
        Cast.Figure(canvas, "heroMarine", "walk", 2, -70, 56, 1.15f);
    }

    private static void Parking(SKCanvas canvas)
    {
        TesseraPlaces.Small(canvas, FrostLandmarks.Hand, 12, 36, .36f);
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(92, 24), (146, 40), (100, 68)])
            Cast.Figure(canvas, "raad_ion_vehicle", "idle", 0, x, y, .8f, looksLeft: true);
        Squad(canvas, -128, 36);
    }

    /// <summary>She has to go where he comes from.</summary>
    private static void Portal(SKCanvas canvas)
    {
        TesseraPlaces.Small(canvas, FrostLandmarks.Ring, 92, 56, .44f);
        foreach (var motion in (ReadOnlySpan<string>)["idle", "gun"])
            Cast.Figure(canvas, "hero_special_rarozira", motion, motion == "gun" ? 7 : 0, -36, 56, 1);
        Squad(canvas, -136, 34);
    }

    private static void Squad(SKCanvas canvas, float x, float y)
    {
        for (var i = 0; i < 3; i++) Cast.Figure(canvas, "army_marine", "shoot", i, x + i % 2 * 26, y - 10 + i * 14, .82f);
    }

    private static void Troopers(SKCanvas canvas, int count, float x, float y)
    {
        for (var i = 0; i < count; i++) Cast.Figure(canvas, "raad_ion_trooper", "walk", i * 2, x + i % 2 * 20, y + i * 18, .84f, looksLeft: true);
    }
}
