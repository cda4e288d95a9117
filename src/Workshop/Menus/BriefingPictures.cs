using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Icons;
using Quellmarch.Workshop.Pictures;
using Quellmarch.Workshop.Structures;
using SkiaSharp;

namespace Quellmarch.Workshop.Menus;

/// <summary>Shows what a stage is about, in a frame above its briefing. A stage without its own picture shows a generic battle.</summary>
public sealed class BriefingPictures : IPictureSource
{
    public IEnumerable<string> DrawsWith => ["Figures", "Structures", "Ground", "Icons"];

    public IEnumerable<Picture> Pictures() =>
    [
        New("", Battle), New("_stage2", Dish), New("_stage3", Nests), New("_stage4", Cannon), New("_stage5", Pass), New("_stage6", Lady), New("_stage7", Egg),
        New("_stage8", Grumble), .. MissionBriefings.Sienna
    ];

    public IEnumerable<Clip> Clips() => [];

    private static Picture New(string stage, Action<SKCanvas> draw) => new("map", "map_briefing" + stage, 360, 160, canvas => Framed(canvas, draw));

    internal static void Framed(SKCanvas canvas, Action<SKCanvas> draw, Action<SKCanvas>? ground = null)
    {
        using var frame = Shapes.Box(0, 0, 352, 152, 12);
        using (var ink = Colour.Line(Colour.Ink, 7))
            canvas.DrawPath(frame, ink);
        canvas.Save();
        canvas.ClipPath(frame, antialias: true);
        (ground ?? Ground)(canvas);
        draw(canvas);
        canvas.Restore();
        using var edge = Colour.Line(0x7d8fc6, 2);
        canvas.DrawPath(frame, edge);
    }

    internal static void Ground(SKCanvas canvas)
    {
        canvas.DrawColor(Colour.Of(0x8a6b4f));
        var rough = new Rough(5);
        for (var i = 0; i < 16; i++)
        {
            using var patch = rough.Blob(rough.Between(-180, 180), rough.Between(-80, 80), rough.Between(30, 70), rough.Between(10, 24), 12, .25f);
            using var soil = Colour.Fill(i % 2 == 0 ? 0x97775au : 0x7a5d46u, .5f);
            canvas.DrawPath(patch, soil);
        }

        using (var road = SKPath.ParseSvgPathData("M-190,64 C-90,70 -50,22 10,14 S110,-22 190,-46"))
        using (SKPaint rut = Colour.Line(0x6d523d, 56), way = Colour.Line(0xa98a66, 49), worn = Colour.Line(0xb79871, 30, .5f))
        {
            canvas.DrawPath(road, rut);
            canvas.DrawPath(road, way);
            canvas.DrawPath(road, worn);
        }

        for (var i = 0; i < 22; i++)
            Cast.Scenery(canvas, "grass", rough.Between(-176, 176), rough.Between(-66, 72), .8f, i);
        foreach (var (x, y, seed) in (ReadOnlySpan<(float, float, int)>)[(-138, -48, 1), (52, -52, 2), (128, 62, 3)])
            Cast.Scenery(canvas, "rock", x, y, .62f, seed);
    }

    private static void Battle(SKCanvas canvas)
    {
        Cast.Structure(canvas, "ether_bed", new Moment { Aim = 1 }, 2, 14, .8f);
        Cast.Structure(canvas, "ether_crystals", new Moment { Aim = 1 }, 2, 10, .8f);
        Squad(canvas);
        Swarm(canvas, 5);
        Shots(canvas);
    }

    /// <summary>It calls home, between friends and enemies.</summary>
    private static void Dish(SKCanvas canvas)
    {
        Cast.Structure(canvas, "army_structure_satcom", new Moment { Act = 1 }, 8, 38, .82f);
        Squad(canvas);
        Swarm(canvas, 6);
    }

    /// <summary>A tower in front of far too many.</summary>
    private static void Nests(SKCanvas canvas)
    {
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(30, -18, .36f), (132, -22, .42f), (84, 22, .52f), (152, 52, .48f)])
            Cast.Structure(canvas, "fellwright_spawner", new Moment { Open = .6f }, x, y, size);
        Cast.Structure(canvas, "army_tower_minigun", new Moment { Aim = 15 }, -92, 20, .72f);
        Cast.Figure(canvas, "heroMarine", "shoot", 1, -44, 56, 1);
        Cast.Figure(canvas, "army_marine", "shoot", 2, -134, 58, .82f);
    }

    private static void Cannon(SKCanvas canvas)
    {
        Cast.Structure(canvas, "army_refinery_small", new Moment(), -134, 0, .56f);
        Cast.Structure(canvas, "army_refinery_small", new Moment(), -140, 58, .56f);
        Cast.Structure(canvas, "army_cannon", new Moment { Open = 1 }, -34, 50, .56f);
        Swarm(canvas, 6);
    }

    /// <summary>Who will reach the button first?</summary>
    private static void Pass(SKCanvas canvas)
    {
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-40, -36), (54, -30), (-30, 62), (64, 56)])
            Cast.Structure(canvas, "army_bomb", new Moment { Time = .5f }, x, y, .7f);
        Cast.Structure(canvas, "army_detonator", new Moment { Open = .7f }, 10, 20, .9f);
        Squad(canvas);
        Swarm(canvas, 5);
    }

    private static void Lady(SKCanvas canvas)
    {
        Cast.Structure(canvas, "army_dropship", new Moment(), 108, 30, .5f);
        Cast.Figure(canvas, "special_ambassadress", "walk", 1, 4, 36, 1.2f);
        Squad(canvas);
        Pencil.Draw(canvas, static pencil =>
        {
            foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-20, -40), (62, -46)])
            {
                pencil.Mark(0xffb04a, 9, x + 26, y - 34, x, y);
                pencil.Mark(0xffe98a, 4, x + 18, y - 24, x, y);
                pencil.Ball(x, y, 9, 9, Tones.Steel);
            }
        });
    }

    private static void Egg(SKCanvas canvas)
    {
        Cast.Structure(canvas, "fellwright_egg", new Moment(), 56, 62, 2.9f);
        Squad(canvas);
        Cast.Figure(canvas, "fellwright_vilerunner", "walk", 2, 136, 40, .74f, looksLeft: true);
        Cast.Figure(canvas, "fellwright_vilerunner", "walk", 4, 146, -4, .74f, looksLeft: true);
    }

    /// <summary>He comes up between the bases.</summary>
    private static void Grumble(SKCanvas canvas)
    {
        using (SKPaint hole = Colour.Fill(0x2a1a20), earth = Colour.Fill(0x5d4434))
        {
            canvas.DrawOval(70, 38, 74, 24, earth);
            canvas.DrawOval(70, 36, 62, 17, hole);
        }

        canvas.Save();
        canvas.ClipRect(new SKRect(-180, -80, 180, 40));
        canvas.Translate(70, -4);
        canvas.Scale(1.7f);
        BossPortraits.All.First(static portrait => portrait.Name == "boss_grumble").Draw(canvas);
        canvas.Restore();
        Squad(canvas);
    }

    private static void Squad(SKCanvas canvas)
    {
        for (var i = 0; i < 4; i++)
            Cast.Figure(canvas, "army_marine", "shoot", i, -112 - i % 2 * 32, 6 + i / 2 * 30 + i % 2 * 6, .82f);
        Cast.Figure(canvas, "heroMarine", "shoot", 1, -72, 58, 1);
    }

    private static void Swarm(SKCanvas canvas, int count)
    {
        for (var i = 0; i < count; i++)
            Cast.Figure(canvas, "fellwright_vilerunner", "walk", i, 104 + i % 2 * 36, -28 + i / 2 * 26 - i % 2 * 8, .74f, looksLeft: true);
    }

    private static void Shots(SKCanvas canvas) => Pencil.Draw(canvas, static pencil =>
    {
        for (var i = 0; i < 3; i++)
            pencil.Mark(0xffe98a, 3, -38 + i * 42, 40 - i * 15, -24 + i * 42, 35 - i * 15);
        pencil.Burst(84, -6, 9, 0xff9030);
    });
}
