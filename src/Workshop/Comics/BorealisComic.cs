using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Ground;
using Quellmarch.Workshop.Menus;
using Quellmarch.Workshop.Structures;
using SkiaSharp;

namespace Quellmarch.Workshop.Comics;

/// <summary>After the second planet: the clerk's books, and who drinks what was counted.</summary>
internal static class BorealisComic
{
    private const float Horizon = 270;

    private static readonly SKColorFilter lamplight = SKColorFilter.CreateLighting(Colour.Of(0xe6dcc8), Colour.Of(0x0c0a10));
    private static readonly SKColorFilter moonlight = SKColorFilter.CreateLighting(Colour.Of(0xa8b8e8), Colour.Of(0x0a1028));

    public static Action<SKCanvas>[] Panels { get; } = [Books, Drinkers];

    /// <summary>Nobody sits behind the desk anymore. Each page has the same small ice crystal.</summary>
    private static void Books(SKCanvas canvas)
    {
        Backdrop.Sky(canvas, [0x10141f, 0x1b2434, 0x2c3b4c], [0, .6f, 1], Horizon);
        Backdrop.Land(canvas, Horizon, 0x3a4250, 0x66748a, seed: 31);
        Backdrop.Lit(canvas, lamplight, () =>
        {
            foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-330, 330, .8f), (-90, 318, .74f), (120, 350, 1), (940, 322, .78f),
                (1190, 340, .86f)])
                TesseraPlaces.Small(canvas, WorksLandmarks.Cabinets, x, y, size);
        });
        Backdrop.Sun(canvas, 560, 120, 15, 0xffd890);
        Backdrop.Lit(canvas, lamplight, () =>
        {
            canvas.Save();
            canvas.Translate(520, 360);
            Pencil.Draw(canvas, Ledger);
            canvas.Restore();
            Cast.AtEase(canvas, "army_marine", 306, 440, 3, stand: Campers.Shouldered);
            Cast.AtEase(canvas, "heroMarine", 740, 446, 3.6f, looksLeft: true);
        });
        Backdrop.Vignette(canvas);
    }

    /// <summary>Crystals go through the ring, one after the other. Nobody asks the three at the fire.</summary>
    private static void Drinkers(SKCanvas canvas)
    {
        Backdrop.Sky(canvas, [0x0a0e2a, 0x1a2454, 0x35508a, 0x7fa0c8], [0, .45f, .8f, 1], Horizon);
        Backdrop.Stars(canvas, 140, Horizon * .8f);
        Aurora(canvas);
        Backdrop.Mesas(canvas, Horizon, 0x4a5f96, 0xc8d8f4, seed: 12);
        Backdrop.Land(canvas, Horizon, 0xa8b8dc, 0xf0f6ff, seed: 35);
        Backdrop.Lit(canvas, moonlight, () =>
        {
            foreach (var (kind, x, y, size) in (ReadOnlySpan<(string, float, float, float)>)
                [("pine", 40, 320, 1.7f), ("pine", 110, 306, 1.3f), ("shard", 840, 400, 1.4f), ("pine", -170, 360, 2), ("pine", -340, 330, 1.7f), ("icerock", 1010, 390, 1.8f),
                    ("pine", 1180, 340, 2)])
                Cast.Scenery(canvas, kind, x, y, size, 1);
        });
        TesseraPlaces.Small(canvas, FrostLandmarks.Ring, 640, 350, .85f);
        Backdrop.Lit(canvas, moonlight, () =>
        {
            foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(420, 366, 2.1f), (500, 392, 2.4f), (770, 400, 2.5f)])
                Cast.Figure(canvas, "raad_ion_trooper", "walk", (int)x % 4, x, y, size, looksLeft: x > 640);
        });
        canvas.Save();
        canvas.Translate(640, 404);
        Pencil.Draw(canvas, static pencil =>
        {
            pencil.Halo(0, -20, 90, Tones.Cyan, .6f);
            pencil.Gem(-26, 0, 18, 46, Tones.Aqua, -12);
            pencil.Gem(24, 0, 17, 42, Tones.Aqua, 12);
            pencil.Gem(0, 4, 24, 66, Tones.Aqua);
        });
        canvas.Restore();
        Cast.Structure(canvas, "guest_fire", new Moment(), 212, 432, .95f);
        Cast.Figure(canvas, "gaar_warrior", "idle", 0, 140, 440, 2.7f);
        Cast.Figure(canvas, "gaar_harvester", "idle", 1, 284, 446, 2.5f, looksLeft: true);
        Backdrop.Vignette(canvas);
    }

    private static void Ledger(Pencil pencil)
    {
        pencil.Shadow(0, 150, 26, .4f);
        pencil.Box(0, 22, 260, 60, 8, Tones.Wood);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            pencil.Hard(Tones.Bone, 0, -26, side * 118, -42, side * 126, 2, 0, 12);
            for (var line = 0; line < 4; line++)
            {
                var y = -26 + line * 9;
                pencil.Mark(0x8a7c68, 2, side * 14, y + 6, side * 84, y - 4);
                pencil.Gem(side * 102, y + 1, 4, 9, Tones.Aqua);
            }
        }
    }

    private static void Aurora(SKCanvas canvas)
    {
        foreach (var (y, colour) in (ReadOnlySpan<(float, uint)>)[(60, 0x50f0c0), (96, 0x60a0ff), (34, 0xa070ff)])
        {
            using var band = Shapes.Open(true, Backdrop.Left, y + 30, -200, y - 18, 120, y + 24, 430, y - 14, 760, y + 28, 1080, y - 10,
                Backdrop.Right, y + 20);
            using var light = Colour.Line(colour, 34, .22f);
            using var blur = SKImageFilter.CreateBlur(12, 16);
            light.ImageFilter = blur;
            canvas.DrawPath(band, light);
        }
    }
}
