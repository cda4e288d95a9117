using System.Numerics;
using Quellmarch.Engine.Sprites;
using Quellmarch.Meta;
using Quellmarch.Workshop.Building;
using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Ground;
using Quellmarch.Workshop.Menus;
using SkiaSharp;

namespace Quellmarch.Workshop.Wallpapers;

/// <summary>
/// Draws the picture that the player sees while a battle loads: the planet and its fighters, larger than in the battle. They
/// stand around the tip, which is at the bottom center. Positions count from the center: a 4:3 window shows 340 units to each
/// side, a 32:9 one shows everything.
/// </summary>
public sealed class WallpaperPackMaker : IPackMaker
{
    private const int Width = 1600, Height = 512;
    private const int PixelsPerUnit = 2;

    private static readonly string[] code = ["Drawing", "Ground", "Figures", "Menus", "Wallpapers"];

    private static readonly Fighter[] heroes =
    [
        new("hero_mecha", "attack", 4, -236, 318, 2.8f), new("heroMarine", "shoot", 1, -66, 350, 3.6f), new("hero_gunslinger", "throw", 5, -298, 474, 2.7f),
        new("army_marine", "shoot", 1, -425, 330, 2.5f), new("army_gunner", "walk", 2, -500, 440, 2.7f), new("army_marine", "walk", 4, -590, 350, 2.5f),
        new("hero_tank", "idle", 0, -730, 400, 2.6f)
    ];

    private static readonly Wallpaper[] all =
    [
        new("fellwright", Planet.Fellwright, [("deadtree", -290, 170), ("rocks", 365, 210), ("thorn", 390, 470),
            ("rock", -10, 170), ("deadtree", 570, 200), ("rocks", -560, 210)],
            ["fellwright_grimcrusher", "fellwright_vilerunner", "fellwright_fellplague", "fellwright_direbomber", "fellwright_vilerunner",
                "fellwright_hammergrub"]),
        new("peripheral", Planet.Peripheral, [("pylon", -290, 170), ("crate", 365, 210), ("cooler", 390, 470),
            ("crate", -10, 170), ("pylon", 570, 200), ("cooler", -560, 210)],
            ["peripherals_shocker", "peripherals_slavebot", "peripherals_slavebot", "peripherals_shocker", "peripherals_slavebot", "peripherals_shocker"]),
        new("raads", Planet.Raads, [("pine", -290, 170), ("pine", 365, 210), ("shard", 390, 470),
            ("pine", -10, 160), ("pine", 570, 200), ("shard", -560, 210)],
            ["raad_unit_pyron_guard", "raad_ion_trooper", "raad_ion_trooper", "raad_unit_pyron_guard", "raad_ion_trooper", "raad_unit_pyron_guard"])
    ];

    /// <summary>The places of the enemies, the largest first.</summary>
    private static readonly (float X, float Y, float Size)[] places = [(238, 332, 3.2f), (108, 354, 3), (302, 474, 2.7f), (520, 350, 2.6f), (440, 450, 2.7f),
        (690, 420, 2.8f)];

    public string Name => "wallpapers";

    public string Fingerprint => new Fingerprint().Code(code).ToString();

    public IEnumerable<PackPart> Parts() => all.Select(wallpaper => new PackPart("wallpaper " + wallpaper.Name, Fingerprint, files =>
    {
        using var bitmap = Ground(wallpaper.Planet);
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(PixelsPerUnit);
        canvas.Translate(Width / 2f, 0);
        for (var i = 0; i < wallpaper.Scenery.Length; i++)
        {
            var (kind, x, y) = wallpaper.Scenery[i];
            Cast.Scenery(canvas, kind, x, y, 1.5f, i % 3);
        }
        var enemies = wallpaper.Enemies.Zip(places, static (name, place) => new Fighter(name, "walk", 3, place.X, place.Y, place.Size, LooksLeft: true));
        foreach (var (name, motion, drawing, x, y, size, looksLeft) in heroes.Concat(enemies).OrderBy(static one => one.Y))
            Cast.Figure(canvas, name, motion, drawing, x, y, size, looksLeft);
        canvas.Translate(-Width / 2f, 0);
        Shade(canvas);
        var pixels = new PixelImage(bitmap.Width, bitmap.Height, bitmap.GetPixelSpan().ToArray());
        PictureFile.Write(files.PathOf(AssetBundlesNames.IngameAssetsBundle, $"wallpaper_{wallpaper.Name}{PixelFile.Extension}"), pixels);
    }));

    private static SKBitmap Ground(Planet planet) => GroundPainter.Paint(new GroundPlan(planet, Vector2.Zero, new Vector2(Width, Height))
    {
        Walkable = [[new(-200, -60), new(520, -90), new(1230, -50), new(1800, -90), new(1800, 350), new(1290, 380), new(720, 340), new(-200, 380)]],
        Lanes = [new Lane(110, [new(-80, 150), new(560, 190), new(1120, 130), new(1700, 190)])],
        Marks = planet == Planet.Fellwright ? [new Mark("crater", new(1340, 70))] : [],
        Seed = 7,
    }, PixelsPerUnit);

    /// <summary>Darker at the bottom, where the texts are.</summary>
    private static void Shade(SKCanvas canvas)
    {
        using var shader = SKShader.CreateLinearGradient(
            new SKPoint(0, Height * .6f), new SKPoint(0, Height), [Colour.Of(0x0c0e24, 0), Colour.Of(0x0c0e24, .85f)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, IsDither = true };
        canvas.DrawRect(0, 0, Width, Height, paint);
    }

    private sealed record Wallpaper(string Name, Planet Planet, (string Kind, float X, float Y)[] Scenery, string[] Enemies);

    private sealed record Fighter(string Name, string Motion, int Drawing, float X, float Y, float Size, bool LooksLeft = false);
}
