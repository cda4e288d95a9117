using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Ground;
using Quellmarch.Workshop.Icons;
using Quellmarch.Workshop.Pictures;
using SkiaSharp;

namespace Quellmarch.Workshop.Menus;

/// <summary>The places at the stages of the machines' planet: "map_place_9" and so on. In a battle, the same thing rises behind the ground.</summary>
internal static class TesseraPlaces
{
    private const int FirstStage = 9;

    private static readonly Action<SKCanvas>[] places = [Eye, Press, Telephone, Padlock, Monk, Office];

    public static IEnumerable<Picture> All(Func<string, int, int, Action<SKCanvas>, Picture> make) =>
        places.Select((draw, i) => make($"map_place_{i + FirstStage}", 260, 300, draw));

    /// <summary>Who will blink first?</summary>
    private static void Eye(SKCanvas canvas)
    {
        Small(canvas, WorksLandmarks.Eye, 0, 0, .33f);
        Cast.Figure(canvas, "army_marine", "idle", 1, -52, 12, .74f);
        Cast.Figure(canvas, "army_marine", "idle", 0, -76, 0, .74f);
    }

    private static void Press(SKCanvas canvas)
    {
        Small(canvas, WorksLandmarks.Press, 0, 0, .31f);
        Cast.Figure(canvas, "army_marine", "idle", 2, -54, 10, .74f);
    }

    /// <summary>He has been on hold for eleven years.</summary>
    private static void Telephone(SKCanvas canvas)
    {
        Small(canvas, WorksLandmarks.Telephone, 0, 0, .3f);
        Cast.Figure(canvas, "peripherals_slavebot", "idle", 0, 58, 10, .8f, looksLeft: true);
    }

    private static void Padlock(SKCanvas canvas)
    {
        Small(canvas, WorksLandmarks.Padlock, 0, 0, .29f);
        Cast.Figure(canvas, "peripherals_access_control", "idle", 0, 52, 12, .66f);
    }

    /// <summary>The water around him isn't empty.</summary>
    private static void Monk(SKCanvas canvas)
    {
        using (SKPaint ink = Colour.Fill(Colour.Ink), rim = Colour.Fill(0x8a98b4), water = Colour.Fill(0x1d4a66), light = Colour.Fill(0x58b8c8, .6f))
        {
            foreach (var (paint, wide, high) in (ReadOnlySpan<(SKPaint, float, float)>)[(ink, 77, 28), (rim, 74, 25.5f), (water, 68, 21)])
                canvas.DrawOval(0, 4, wide, high, paint);
            foreach (var (x, y, wide) in (ReadOnlySpan<(float, float, float)>)[(-44, 9, 11), (38, 13, 9), (-8, 19, 13), (52, 0, 6)])
                canvas.DrawOval(x, y, wide, 1.4f, light);
        }
        Small(canvas, WorksLandmarks.Monk, 0, 2, .26f, shadow: false);
        Pencil.Draw(canvas, static pencil =>
        {
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                pencil.Cable(new SKPoint(side * 50, 10), new SKPoint(side * 71, -12), new SKPoint(side * 53, -32), 7, Tones.Teal);
                pencil.Lamp(side * 53, -33, 3.2f, Tones.Lens);
            }
        });
    }

    /// <summary>Number 4,000,001, please.</summary>
    private static void Office(SKCanvas canvas)
    {
        Small(canvas, WorksLandmarks.Cabinets, -32, 0, .26f);
        canvas.Save();
        canvas.Translate(34, -30);
        canvas.Scale(.95f);
        BossPortraits.All.First(static portrait => portrait.Name == "boss_clerk_1").Draw(canvas);
        canvas.Restore();
    }

    internal static void Small(SKCanvas canvas, Decoration landmark, float x, float y, float size, bool shadow = true)
    {
        canvas.Save();
        canvas.Translate(x, y);
        Pencil.Draw(canvas, pencil =>
        {
            if (shadow) pencil.At(20, 6, 0, () => pencil.Shadow(0, 150, 34));
            landmark.Draw(pencil, 1);
        }, size);
        canvas.Restore();
    }
}
