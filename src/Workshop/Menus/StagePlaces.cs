using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Icons;
using Quellmarch.Workshop.Pictures;
using Quellmarch.Workshop.Structures;
using SkiaSharp;

namespace Quellmarch.Workshop.Menus;

/// <summary>The places at the stages of the first planet, so that nobody needs their numbers: "map_place_1" and so on.</summary>
internal static class StagePlaces
{
    private static readonly Action<SKCanvas>[] places = [Refinery, Dish, Nests, Cannon, Pass, Prison, Egg, Grumble];

    public static IEnumerable<Picture> All(Func<string, int, int, Action<SKCanvas>, Picture> make) =>
        places.Select((draw, i) => make($"map_place_{i + 1}", 240, 220, draw));

    /// <summary>The crystals behind the barrier, and the creatures that came with them.</summary>
    private static void Refinery(SKCanvas canvas)
    {
        Cast.Structure(canvas, "army_refinery_small", new Moment { Act = 1 }, 6, -8, .95f);
        Cast.Structure(canvas, "army_barrier", new Moment(), 0, 14, .5f);
        Cast.Figure(canvas, "fellwright_vilerunner", "idle", 1, -34, -12, .72f);
    }

    private static void Dish(SKCanvas canvas)
    {
        Cast.Structure(canvas, "army_structure_satcom", new Moment { Act = 1 }, 0, 6, 1.05f);
        Cast.Figure(canvas, "army_marine", "shoot", 1, 38, 16, .74f);
    }

    /// <summary>Spring, and someone has brought a broom.</summary>
    private static void Nests(SKCanvas canvas)
    {
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-26, -20, .34f), (32, -16, .4f), (-4, 12, .5f)])
            Cast.Structure(canvas, "fellwright_spawner", new Moment { Open = .6f }, x, y, size);
        Pencil.Draw(canvas, static pencil => pencil.At(52, 18, 16, () =>
        {
            pencil.Limb(new SKPoint(0, -16), new SKPoint(0, -58), 4, Tones.Wood);
            pencil.Hard(Tones.Gold, -5, -20, 5, -20, 12, 2, -12, 2);
            pencil.Mark(Tones.Gold.Dark, 1.6f, -3, -14, -6, 0);
            pencil.Mark(Tones.Gold.Dark, 1.6f, 3, -14, 5, 0);
            pencil.Mark(Tones.Crimson.Base, 3, -6, -17, 6, -17);
        }));
    }

    /// <summary>It looks east. Its plug is next to it.</summary>
    private static void Cannon(SKCanvas canvas)
    {
        Cast.Structure(canvas, "army_cannon", new Moment { Open = 1 }, -22, 8, .7f);
        Cast.Figure(canvas, "hero_drdirad", "idle", 1, -72, 16, .7f);
    }

    /// <summary>A door where others would have a valley.</summary>
    private static void Pass(SKCanvas canvas)
    {
        canvas.Scale(.78f);
        Rock(canvas, 2, -20, 46, 15, 30, 9);
        Rock(canvas, -55, 2, 42, 19, 46, 4);
        Rock(canvas, 57, 2, 42, 19, 50, 7);
        Pencil.Draw(canvas, static pencil =>
        {
            pencil.Part(Shapes.Rounded(10, -17, 12, -17, -34, 17, -34, 17, 12), Tones.Steel);
            pencil.Part(Shapes.Box(0, -9, 24, 40, 3), new Tone(0x140e1a, 0x140e1a, 0x140e1a));
            pencil.Hard(Tones.Wood, -12, -28, 6, -24, 6, 17, -12, 11); // ajar
            pencil.Mark(Tones.Wood.Dark, 1.6f, -9, -8, 3, -6);
            pencil.Ball(2, -4, 2.2f, 2.2f, Tones.Gold);
            pencil.Lamp(9, -17, 1.7f, Tones.Green); // someone looks out
            pencil.Lamp(9, -9, 1.7f, Tones.Green);
        });
        Cast.Structure(canvas, "army_bomb", new Moment { Time = .5f }, -44, 32, .72f);
        Cast.Structure(canvas, "army_bomb", new Moment { Time = .5f }, 46, 34, .72f);
    }

    private static void Rock(SKCanvas canvas, float x, float y, float wide, float deep, float high, int seed)
    {
        canvas.Save();
        canvas.Translate(x, y);
        MapPictures.Mesa(canvas, wide, deep, high, seed);
        canvas.Restore();
    }

    /// <summary>She travels with more than one suitcase.</summary>
    private static void Prison(SKCanvas canvas)
    {
        Cast.Structure(canvas, "fellwright_prison", new Moment(), 0, -4, .62f);
        Pencil.Draw(canvas, static pencil =>
        {
            Case(pencil, 4, 22, 26, 17, Tones.Crimson);
            Case(pencil, 0, 9, 19, 11, Tones.Leather);
        });
    }

    private static void Case(Pencil pencil, float x, float y, float wide, float high, Tone tone)
    {
        pencil.Limb(new SKPoint(x - 4, y - high / 2 - 3), new SKPoint(x + 4, y - high / 2 - 3), 2.4f, Tones.Iron);
        pencil.Box(x, y, wide, high, 3, tone);
        pencil.Mark(Tones.Gold.Light, 2, x - wide * .28f, y - high * .4f, x - wide * .28f, y + high * .4f);
        pencil.Mark(Tones.Gold.Light, 2, x + wide * .28f, y - high * .4f, x + wide * .28f, y + high * .4f);
    }

    private static void Egg(SKCanvas canvas)
    {
        Cast.Structure(canvas, "fellwright_great_egg", new Moment { Act = .4f }, 0, 14, .44f);
        Cast.Figure(canvas, "fellwright_vilerunner", "idle", 2, 56, 22, .7f, looksLeft: true);
    }

    /// <summary>He checks who is making all that noise.</summary>
    private static void Grumble(SKCanvas canvas)
    {
        using (SKPaint earth = Colour.Fill(0x5d4434), ink = Colour.Fill(Colour.Ink), hole = Colour.Fill(0x2a1a20))
        {
            canvas.DrawOval(0, 14, 63, 23, ink);
            canvas.DrawOval(0, 14, 60, 20, earth);
            canvas.DrawOval(0, 12, 50, 14, hole);
        }
        canvas.Save();
        canvas.ClipRect(new SKRect(-100, -90, 100, 16));
        canvas.Translate(0, -20);
        canvas.Scale(1.25f);
        BossPortraits.All.First(static portrait => portrait.Name == "boss_grumble").Draw(canvas);
        canvas.Restore();
        Pencil.Draw(canvas, static pencil =>
        {
            foreach (var (x, y, size, seed) in (ReadOnlySpan<(float, float, float, int)>)
                [(-52, 24, 12, 1), (-26, 33, 9, 2), (8, 35, 12, 3), (38, 31, 10, 4), (58, 20, 8, 5)])
                pencil.Boulder(x, y, size, Cliff, seed);
        });
    }

    private static Tone Cliff => new(0x9f7a59, 0xdcb388, 0x5f4436);
}
