using System.Numerics;
using Quellmarch.Engine.Sprites;
using Quellmarch.Meta;
using Quellmarch.Services;
using Quellmarch.Workshop.Building;
using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Ground;
using Quellmarch.Workshop.Menus;
using SkiaSharp;

namespace Quellmarch.Workshop.Wallpapers;

/// <summary>Draws what the player looks at while a battle loads: its planet, with who fights there, larger than in the battle.</summary>
public sealed class WallpaperPackMaker : IPackMaker
{
    private const int Width = 910, Height = 512;
    private const int PixelsPerUnit = 2;

    private static readonly string[] code = ["Drawing", "Ground", "Figures", "Menus", "Wallpapers"];

    private static readonly Wallpaper[] all =
    [
        new("fellwright", Planet.Fellwright, [("deadtree", 470, 190), ("rocks", 860, 180), ("thorn", 590, 470)],
            [("fellwright_grimcrusher", "walk", 800, 330, 2), ("fellwright_vilerunner", "walk", 640, 270, 1.9f), ("fellwright_vilerunner", "walk", 650, 420, 2.3f)]),
        new("peripheral", Planet.Peripheral, [("pylon", 480, 190), ("crate", 860, 190), ("cooler", 600, 480)],
            [("peripherals_shocker", "walk", 790, 320, 2.1f), ("peripherals_slavebot", "walk", 640, 270, 2), ("peripherals_slavebot", "walk", 660, 420, 2.4f)]),
        new("raads", Planet.Raads, [("pine", 480, 200), ("pine", 870, 200), ("shard", 600, 480)],
            [("raad_unit_pyron_guard", "walk", 790, 320, 2.1f), ("raad_ion_trooper", "walk", 640, 270, 2), ("raad_ion_trooper", "walk", 660, 420, 2.4f)]),
        new("all", Planet.UNKNOWN, [], []),
    ];

    public string Name => "wallpapers";

    public string Fingerprint => new Fingerprint().Code(code).ToString();

    public IEnumerable<PackPart> Parts() => all.Select(wallpaper => new PackPart("wallpaper " + wallpaper.Name, Fingerprint, files =>
    {
        using var bitmap = Ground(wallpaper.Planet);
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(PixelsPerUnit);
        if (wallpaper.Planet == Planet.UNKNOWN) Dusk(canvas);
        foreach (var (kind, x, y) in wallpaper.Scenery) Cast.Scenery(canvas, kind, x, y, 1.3f, (int)x);
        Cast.Figure(canvas, "army_marine", "walk", 4, 130, 290, 2);
        Cast.Figure(canvas, "army_gunner", "walk", 2, 110, 430, 2.4f);
        Cast.Figure(canvas, "heroMarine", "shoot", 1, 270, 400, 3);
        foreach (var (name, motion, x, y, size) in wallpaper.Enemies) Cast.Figure(canvas, name, motion, 3, x, y, size, looksLeft: true);
        Shade(canvas);
        var pixels = new PixelImage(bitmap.Width, bitmap.Height, bitmap.GetPixelSpan().ToArray());
        PixelFile.Write(files.PathOf(AssetBundlesNames.IngameAssetsBundle, $"wallpaper_{wallpaper.Name}{PixelFile.Extension}"), pixels);
    }));

    private static SKBitmap Ground(Planet planet) => GroundPainter.Paint(new GroundPlan(planet, Vector2.Zero, new Vector2(Width, Height))
    {
        Walkable = [[new(-200, -60), new(300, -90), new(700, -50), new(1100, -90), new(1100, 350), new(760, 380), new(420, 340), new(-200, 380)]],
        Lanes = [new Lane(110, [new(-80, 150), new(320, 190), new(640, 130), new(1000, 190)])],
        Marks = planet == Planet.Fellwright ? [new Mark("crater", new(480, 90))] : [],
        Seed = 7,
    }, PixelsPerUnit);

    /// <summary>A battle on no planet in particular is one in the evening.</summary>
    private static void Dusk(SKCanvas canvas)
    {
        using var shader = SKShader.CreateLinearGradient(
            default, new SKPoint(0, Height), [Colour.Of(0x1d2050, .9f), Colour.Of(0x8a3a5e, .45f)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, IsDither = true };
        canvas.DrawRect(0, 0, Width, Height, paint);
    }

    /// <summary>Texts stand below.</summary>
    private static void Shade(SKCanvas canvas)
    {
        using var shader = SKShader.CreateLinearGradient(
            new SKPoint(0, Height * .6f), new SKPoint(0, Height), [Colour.Of(0x0c0e24, 0), Colour.Of(0x0c0e24, .85f)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, IsDither = true };
        canvas.DrawRect(0, 0, Width, Height, paint);
    }

    private sealed record Wallpaper(string Name, Planet Planet, (string Kind, float X, float Y)[] Scenery,
        (string Name, string Motion, float X, float Y, float Size)[] Enemies);
}
