using Quellmarch.Workshop.Ground;
using Quellmarch.Workshop.Pictures;
using SkiaSharp;

namespace Quellmarch.Workshop.Menus;

/// <summary>The things on the map of the ice planet, and the places at its stages: "map_place_15" and so on.</summary>
public sealed class BorealisPictures : IPictureSource
{
    internal const string Sheet = "borealis";
    private const int FirstStage = 15;

    private static readonly MesaTones snow = new(0x8496c4, 0x48557f, 0xffffff, 0xe4ecf8, 0xcddaee);

    private static readonly Action<SKCanvas>[] places = [Mill, Springs, Horn, Bones, Lake, Yard, Portal];

    public IEnumerable<string> DrawsWith => ["Figures", "Ground", "Puppets"];

    public IEnumerable<Picture> Pictures() =>
    [
        .. MapPictures.Mesas("map_borealis_ridge_", snow, New), .. places.Select(static (draw, i) => New($"map_place_{i + FirstStage}", 260, 260, draw)),
        New("map_borealis_wood", 220, 210, Wood),
        New("map_borealis_shards", 180, 150, Shards),
        .. GreenBorealis.All(New),
        .. BorealisBriefings.All, .. MissionBriefings.Borealis
    ];

    public IEnumerable<Clip> Clips() => [];

    private static Picture New(string name, int width, int height, Action<SKCanvas> draw) => new(Sheet, name, width, height, draw);

    /// <summary>He has brought in the harvest, and he is the only one.</summary>
    private static void Mill(SKCanvas canvas)
    {
        TesseraPlaces.Small(canvas, FrostLandmarks.Mill, 0, 0, .3f);
        Cast.Figure(canvas, "gaar_harvester", "idle", 0, 58, 12, .74f, looksLeft: true);
    }

    private static void Springs(SKCanvas canvas)
    {
        TesseraPlaces.Small(canvas, FrostLandmarks.Terraces, 0, 0, .34f);
        Cast.Figure(canvas, "gaar_warrior", "idle", 1, 62, 14, .74f, looksLeft: true);
    }

    private static void Horn(SKCanvas canvas)
    {
        TesseraPlaces.Small(canvas, FrostLandmarks.Horn, 0, 0, .34f);
        Cast.Figure(canvas, "gaar_king", "idle", 0, -66, 14, .74f);
    }

    private static void Bones(SKCanvas canvas)
    {
        TesseraPlaces.Small(canvas, FrostLandmarks.Tusks, 0, 0, .34f);
        Cast.Figure(canvas, "fenrir_wolf", "idle", 0, 58, 14, .74f, looksLeft: true);
    }

    /// <summary>It can carry one of them, perhaps one and a half.</summary>
    private static void Lake(SKCanvas canvas)
    {
        TesseraPlaces.Small(canvas, FrostLandmarks.Whale, 0, 0, .34f);
        Cast.Figure(canvas, "heroMarine", "idle", 0, -66, 14, .84f);
    }

    private static void Yard(SKCanvas canvas)
    {
        TesseraPlaces.Small(canvas, FrostLandmarks.Hand, 0, 0, .3f);
        Cast.Figure(canvas, "raad_ion_vehicle", "idle", 0, 66, 14, .7f);
    }

    private static void Portal(SKCanvas canvas) => TesseraPlaces.Small(canvas, FrostLandmarks.Ring, 0, 0, .34f);

    private static void Wood(SKCanvas canvas)
    {
        foreach (var (kind, x, y, size, seed) in (ReadOnlySpan<(string, float, float, float, int)>)
            [("pine", -38, -14, .8f, 1), ("pine", 12, -20, .9f, 2), ("pine", 44, -2, .66f, 0), ("pine", -14, 6, .7f, 4), ("icerock", 26, 14, .6f, 3),
                ("stump", -44, 14, .7f, 1)])
            Cast.Scenery(canvas, kind, x, y, size, seed);
    }

    private static void Shards(SKCanvas canvas)
    {
        foreach (var (x, y, size, seed) in (ReadOnlySpan<(float, float, float, int)>)[(-26, -4, .7f, 0), (20, -8, .9f, 1), (2, 10, .6f, 1)])
            Cast.Scenery(canvas, "shard", x, y, size, seed);
    }
}
