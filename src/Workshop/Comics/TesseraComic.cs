using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Menus;
using Quellmarch.Workshop.Structures;
using SkiaSharp;

namespace Quellmarch.Workshop.Comics;

/// <summary>After the first planet: a receiver in a crystal, and where the call came from.</summary>
internal static class TesseraComic
{
    private const float Horizon = 290;

    private static readonly SKColorFilter evening = SKColorFilter.CreateLighting(Colour.Of(0xd8c0dc), Colour.Of(0x180818));
    private static readonly SKColorFilter shadow = SKColorFilter.CreateLighting(Colour.Of(0x8a94c8), Colour.Of(0x060818));

    public static Action<SKCanvas>[] Panels { get; } = [Receiver, Caller];

    /// <summary>Looking for coffee, they find a blinking thing. Its beam leads up to a small gray dot.</summary>
    private static void Receiver(SKCanvas canvas)
    {
        Backdrop.Sky(canvas, [0x0e1030, 0x2a2358, 0x6b3a74, 0xb8606e], [0, .45f, .78f, 1], Horizon);
        Backdrop.Stars(canvas, 90, Horizon * .8f);
        canvas.Save();
        canvas.Translate(716, 66);
        canvas.Scale(.17f);
        PlanetPictures.Tessera(canvas);
        canvas.Restore();
        Backdrop.Mesas(canvas, Horizon, 0x45294f, 0x80506c, seed: 6);
        Backdrop.Land(canvas, Horizon, 0x5b3a50, 0xa06a60, seed: 27);
        Backdrop.Lit(canvas, evening, () =>
        {
            foreach (var (kind, x, y, size) in (ReadOnlySpan<(string, float, float, float)>)
                [("deadtree", 70, 330, 1.6f), ("rocks", 800, 400, 1.5f), ("rock", 270, 420, 1.1f), ("rocks", -160, 390, 1.8f),
                    ("deadtree", -390, 350, 2), ("rock", 1060, 370, 1.8f), ("deadtree", 1260, 340, 1.8f)])
                Cast.Scenery(canvas, kind, x, y, size, (int)x);
        });
        Crystal(canvas);
        Ray(canvas, new SKPoint(430, 252), new SKPoint(700, 78));
        Backdrop.Lit(canvas, evening, () =>
        {
            Cast.AtEase(canvas, "army_marine", 176, 430, 3, stand: Campers.Shouldered);
            Cast.AtEase(canvas, "heroMarine", 268, 446, 3.6f);
            Cast.AtEase(canvas, "army_marine", 640, 436, 3, looksLeft: true, stand: Campers.Watching);
        });
        Backdrop.Vignette(canvas);
    }

    /// <summary>A planet that looks back at the small ship.</summary>
    private static void Caller(SKCanvas canvas)
    {
        canvas.DrawColor(Colour.Of(0x090b1e));
        Backdrop.Stars(canvas, 240, Backdrop.Height * 1.4f);
        canvas.Save();
        canvas.Translate(610, 262);
        canvas.Scale(1.62f);
        PlanetPictures.Tessera(canvas);
        canvas.Restore();
        Ray(canvas, new SKPoint(572, 236), new SKPoint(212, 322));
        foreach (var (x, y, length) in (ReadOnlySpan<(float, float, float)>)[(40, 330, 90), (10, 348, 120), (52, 366, 70)])
        {
            using var trail = Colour.Line(0x8fc4ff, 5, .35f);
            canvas.DrawLine(x, y, x + length, y - length * .12f, trail);
        }

        Backdrop.Lit(canvas, shadow, () =>
        {
            canvas.Save();
            canvas.Translate(190, 380);
            canvas.RotateDegrees(-7);
            canvas.ClipRect(new SKRect(-200, -300, 200, -18)); // without its shadow
            Cast.Structure(canvas, "army_dropship", new Moment { Act = 1 }, 0, 0, 1.25f);
            canvas.Restore();
        });
        Backdrop.Vignette(canvas);
    }

    /// <summary>The crystal that Old Grumble left behind, split open.</summary>
    private static void Crystal(SKCanvas canvas)
    {
        canvas.Save();
        canvas.Translate(440, 420);
        Pencil.Draw(canvas, static pencil =>
        {
            pencil.Shadow(0, 130, 22, .4f);
            pencil.Halo(0, -80, 170, Tones.Pale, .5f);
            pencil.Gem(-66, -4, 44, 116, Tones.Violet, -14);
            pencil.Gem(70, -2, 42, 98, Tones.Violet, 14);
            pencil.Gem(0, 6, 92, 224, Tones.Violet);
            pencil.Box(-4, -84, 52, 62, 7, Tones.Iron); // a plain gray thing inside, with someone's number on it
            pencil.Box(-4, -98, 38, 18, 3, Tones.Shell);
            pencil.Mark(Colour.Ink, 3, -16, -98, -12, -98, -6, -98, -2, -98, 4, -98, 8, -98);
            pencil.Limb(new SKPoint(-10, -116), new SKPoint(-10, -162), 4, Tones.Steel);
            pencil.Halo(-10, -166, 40, Tones.Lens, .8f);
            pencil.Lamp(-10, -166, 8, Tones.Lens);
            pencil.Lamp(-4, -70, 6, Tones.Lens);
        });
        canvas.Restore();
    }

    private static void Ray(SKCanvas canvas, SKPoint from, SKPoint to)
    {
        foreach (var (width, alpha) in (ReadOnlySpan<(float, float)>)[(18, .1f), (8, .25f), (2.4f, .95f)])
        {
            using var ray = Colour.Line(Tones.Lens, width, alpha);
            canvas.DrawLine(from, to, ray);
        }
    }
}
