using Quellmarch.Meta;
using Quellmarch.Workshop.Ground;
using Quellmarch.Workshop.Pictures;
using Quellmarch.Workshop.Puppets;
using Quellmarch.Workshop.Structures;
using Quellmarch.Workshop.Structures.SetPieces;
using SkiaSharp;

namespace Quellmarch.Workshop.Menus;

/// <summary>The briefing pictures of the stages on the machines' planet, each on its own floor.</summary>
internal static class TesseraBriefings
{
    public static IEnumerable<Picture> All { get; } =
    [
        New("_stage9", "iris", Stare), New("_stage10", "press", Step), New("_stage11", "counter", Hold), New("_stage12", "circuit", Password),
        New("_stage13", "sanctum", Monk), New("_stage14", "office", Clerk)
    ];

    private static Picture New(string stage, string look, Action<SKCanvas> draw) => new(TesseraPictures.Sheet, "map_briefing" + stage, 360, 160,
        canvas => BriefingPictures.Framed(canvas, draw, floor => Floor(floor, look)));

    private static void Floor(SKCanvas canvas, string look)
    {
        const float size = .6f, width = 620, height = 290;
        using var strokes = GroundPainter.Record(new GroundPlan(Planet.Peripheral, default, new(width, height))
        {
            Look = look, Seed = 4, Walkable = [[new(-90, -90), new(width + 90, -90), new(width + 90, 268), new(-90, 226)]],
            Chasms = [[new(-90, 200), new(width + 90, 200), new(width + 90, height + 90), new(-90, height + 90)]]
        });
        canvas.Save();
        canvas.Scale(size);
        canvas.Translate(-width / 2, -height / 2);
        canvas.DrawPicture(strokes);
        canvas.Restore();
    }

    /// <summary>Who will blink first?</summary>
    private static void Stare(SKCanvas canvas)
    {
        Cast.Structure(canvas, "peripherals_special_eye", new Moment { Open = 1, Time = .75f }, 62, 64, .52f);
        Squad(canvas);
        Drudges(canvas, 2, 140, 30);
    }

    /// <summary>They step first.</summary>
    private static void Step(SKCanvas canvas)
    {
        foreach (var flip in (ReadOnlySpan<bool>)[false, true])
        {
            canvas.Save();
            canvas.Translate(40, 26);
            if (flip) canvas.Scale(-1, 1);
            Cast.Structure(canvas, "peripherals_special_trap_press", new Moment { Open = .4f }, 0, 0, .62f);
            canvas.Restore();
        }
        Cast.Structure(canvas, "stage10_timer", new Moment { Aim = 4 }, 40, -18, .6f);
        Drudges(canvas, 2, 26, 26);
        Drudges(canvas, 2, 136, 14);
        Squad(canvas);
    }

    private static void Hold(SKCanvas canvas)
    {
        canvas.Save();
        canvas.Translate(52, 58);
        canvas.Scale(.66f);
        Processor.Busy.Draw(canvas, new Moment { Time = .3f });
        canvas.Restore();
        Squad(canvas);
        Drudges(canvas, 3, 138, 16);
    }

    /// <summary>She has tried her birthday.</summary>
    private static void Password(SKCanvas canvas)
    {
        Cast.Structure(canvas, "stage_12_cinematic_processor_Idle", new Moment { Time = .5f }, 58, 58, .7f);
        Cast.Structure(canvas, "stage_12_cinematic_hacker_hackerRage", new Moment { Time = .5f }, -46, 56, 1.35f);
        Cast.Structure(canvas, "stage_12_cinematic_hacker_pc_idle", new Moment(), 4, 60, 1.35f);
        foreach (var part in (ReadOnlySpan<string>)["balloon", "processor_speech_baloon_1"])
            Cast.Structure(canvas, "stage_12_cinematic_" + part, new Moment { Time = .8f }, -42, -14, .95f);
        Cast.Figure(canvas, "army_marine", "shoot", 1, -128, 30, .9f, looksLeft: true);
        Drudges(canvas, 2, 146, 22);
    }

    private static void Monk(SKCanvas canvas)
    {
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-4, 18), (108, 18)]) Cast.Structure(canvas, "stage_13_vestral_lamp", new Moment { Time = 1 }, x, y, .7f);
        Cast.Structure(canvas, "stage_13_vestral_balls", new Moment(), 52, 4, .86f);
        Cast.Structure(canvas, "stage_13_vestral_floating", new Moment(), 52, 56, .95f);
        Cast.Figure(canvas, "army_marine", "idle", 0, -122, 40, .9f);
        Cast.Figure(canvas, "army_marine", "idle", 2, -92, 58, .9f);
        Cast.Figure(canvas, "heroMarine", "idle", 1, -54, 48, 1.05f);
    }

    /// <summary>His number is up.</summary>
    private static void Clerk(SKCanvas canvas)
    {
        foreach (var part in (ReadOnlySpan<Puppet>)[ClerkZero.Body, ClerkZero.EyeFigure]) Cast.Puppet(canvas, part, 0, 74, 14, .56f);
        Cast.Structure(canvas, "stage_14_ticket_machine", new Moment(), -44, 58, .95f);
        foreach (var x in (ReadOnlySpan<float>)[-152, -118, -84]) Cast.Structure(canvas, "stage_14_chair", new Moment(), x, 40, .8f);
        Cast.Figure(canvas, "army_marine", "idle", 0, -112, 66, .9f);
        Cast.Figure(canvas, "heroMarine", "idle", 1, -74, 68, 1.05f);
    }

    private static void Squad(SKCanvas canvas)
    {
        for (var i = 0; i < 4; i++)
            Cast.Figure(canvas, "army_marine", "shoot", i, -116 - i % 2 * 32, 8 + i / 2 * 30 + i % 2 * 6, .82f);
        Cast.Figure(canvas, "heroMarine", "shoot", 1, -74, 60, 1);
    }

    private static void Drudges(SKCanvas canvas, int count, float x, float y)
    {
        for (var i = 0; i < count; i++) Cast.Figure(canvas, "peripherals_slavebot", "walk", i * 3, x + i % 2 * 22, y + i * 18, .84f, looksLeft: true);
    }
}
