using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.InterfaceKit;
using Quellmarch.Workshop.Menus;
using Quellmarch.Workshop.Structures;
using SkiaSharp;

namespace Quellmarch.Workshop.UpgradesRoom;

/// <summary>The machine that holds all upgrades: a bay for each kind of troops, with a window to those who profit.</summary>
internal static class Machine
{
    public const int CrewWidth = 106, Single = 90, Double = 184;

    private const float Plate = 23; // the height of the name below a window
    private const uint Cyan = 0x6ff0ff;

    public static IReadOnlyList<(string Name, Tone Tone, int Height, Action<SKCanvas> Crew)> Bays { get; } =
    [
        ("soldiers", Tones.Blue, Double, Soldiers), ("mechas", Tones.Orange, Single, Mechas), ("masters", Tones.Violet, Double, Masters),
        ("towers", Tones.Teal, Single, Towers), ("command", Tones.Crimson, Single, Command),
    ];

    /// <summary>The wall behind the upgrades of one kind, to be stretched.</summary>
    public static void Bay(SKCanvas canvas, SKRect area, Tone tone)
    {
        canvas.Box(area, 13, Colour.Ink);
        var body = area.Shrunk(2);
        canvas.Box(body, 11, Colour.Mix(0x56628c, tone.Base, .3f));
        canvas.Box(body.Shrunk(2) with { Bottom = body.Bottom - 3 }, 9, Colour.Ink);
        var inside = body.Shrunk(3.5f);
        using var path = new SKRoundRect(inside, 8);
        canvas.Save();
        canvas.ClipRoundRect(path, antialias: true);
        using var shader = SKShader.CreateLinearGradient(new SKPoint(0, inside.Top), new SKPoint(0, inside.Bottom),
            [Colour.Of(Colour.Mix(0x161a2b, tone.Base, .1f)), Colour.Of(Colour.Mix(0x1f2539, tone.Base, .2f)), Colour.Of(Colour.Mix(0x1f2539, tone.Base, .2f)),
                Colour.Of(Colour.Mix(0x262d46, tone.Base, .32f))], [0, .4f, .6f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawRect(inside, paint);
        canvas.Restore();
    }

    /// <summary>A lit window in the wall, and a plate for the name below it.</summary>
    public static void Window(SKCanvas canvas, SKRect area, Tone tone, Action<SKCanvas> crew)
    {
        canvas.Box(area, 13, Colour.Ink);
        canvas.Box(area.Shrunk(2), 11, Colour.Mix(0x56628c, tone.Base, .55f));
        canvas.Box(new SKRect(area.Left + 4, area.Top + 3.5f, area.Right - 4, area.Top + 6), 1.5f, tone.Light, .7f);
        var pane = new SKRect(area.Left + 6, area.Top + 7, area.Right - 6, area.Bottom - Plate - 3);
        canvas.Box(pane, 8, Colour.Ink, grown: 2);
        canvas.Save();
        using (var glass = new SKRoundRect(pane, 7))
            canvas.ClipRoundRect(glass, antialias: true);
        using (var shader = SKShader.CreateLinearGradient(new SKPoint(0, pane.Top), new SKPoint(0, pane.Bottom),
            [Colour.Of(Colour.Mix(tone.Dark, 0x161a2b, .55f)), Colour.Of(Colour.Mix(tone.Dark, tone.Base, .5f))], SKShaderTileMode.Clamp))
        using (var paint = new SKPaint { Shader = shader, IsDither = true })
            canvas.DrawRect(pane, paint);
        Lamp(canvas, pane, tone);
        using (var floor = Colour.Fill(Colour.Mix(tone.Dark, Colour.Ink, .45f)))
            canvas.DrawOval(pane.MidX, pane.Bottom + 2, pane.Width * .62f, 17, floor);
        canvas.Save();
        canvas.Translate(pane.MidX, pane.Bottom);
        crew(canvas);
        canvas.Restore();
        using (var shine = Shapes.Hard(pane.Left, pane.Top, pane.Left + 30, pane.Top, pane.Left - 8, pane.Top + 62))
        using (var light = Colour.Fill(Colour.White, .1f))
            canvas.DrawPath(shine, light);
        canvas.Restore();
        canvas.Box(new SKRect(area.Left + 6, area.Bottom - Plate, area.Right - 6, area.Bottom - 5), 5, Colour.Mix(0x1f2539, tone.Dark, .25f));
        foreach (var x in (ReadOnlySpan<float>)[area.Left + 7, area.Right - 7])
            canvas.Disc(x, area.Top + 7, 2.2f, Colour.Ink, .7f);
    }

    private static void Lamp(SKCanvas canvas, SKRect pane, Tone tone)
    {
        using var cone = Shapes.Hard(pane.MidX - 14, pane.Top, pane.MidX + 14, pane.Top, pane.Right - 4, pane.Bottom, pane.Left + 4, pane.Bottom);
        using var shader = SKShader.CreateLinearGradient(new SKPoint(0, pane.Top), new SKPoint(0, pane.Bottom),
            [Colour.Of(tone.Light, .6f), Colour.Of(tone.Light, .12f)], SKShaderTileMode.Clamp);
        using var light = new SKPaint { Shader = shader, IsAntialias = true, IsDither = true };
        canvas.DrawPath(cone, light);
    }

    /// <summary>The steel frame of an upgrade: a window for its sign, a column of lamps beside it, and a slot for the price below.</summary>
    public static void Frame(SKCanvas canvas, SKRect area, float light, bool isPressed)
    {
        var steel = isPressed ? new Tone(0x3f4a78, 0x6c7aa6, 0x2c3558) : new Tone(0x6c7aa6, 0xb4c2ec, 0x3f4a78);
        canvas.Box(area, 14, Colour.Ink);
        var body = area.Shrunk(2);
        canvas.Box(body, 12, steel.Dark);
        canvas.Box(body with { Bottom = body.Bottom - 2.5f }, 12, Colour.Mix(steel.Base, steel.Light, light));
        canvas.Box(body with { Bottom = body.Top + 9 }, 12, steel.Light, .45f);
        canvas.Edge(body with { Bottom = body.Bottom - 2.5f }, 12, steel.Light, 1.3f, .8f);
        Slots(canvas, 1);
    }

    /// <summary>The same frame of dark glass, for what is locked: the color of the bay shines through.</summary>
    public static void Glass(SKCanvas canvas, SKRect area, float light, bool isPressed)
    {
        canvas.Box(area, 14, Colour.Ink, isPressed ? .75f : .5f);
        canvas.Edge(area.Shrunk(1), 13, Colour.White, 1.4f, .2f + light * .4f);
        Slots(canvas, .4f);
    }

    private static void Slots(SKCanvas canvas, float alpha)
    {
        canvas.Box(new SKRect(-35, -33.5f, 24, 15.5f), 8.5f, Colour.Ink, alpha);
        canvas.Box(new SKRect(25, -33.5f, 35, 15.5f), 4.5f, Colour.Ink, alpha);
        canvas.Box(new SKRect(-35, 16.5f, 35, 32), 6, Colour.Ink, alpha);
    }

    /// <summary>One level, bought or not.</summary>
    public static void Lamp(SKCanvas canvas, bool isOn)
    {
        var glass = new SKRect(-3.2f, -6, 3.2f, 6);
        if (!isOn)
        {
            canvas.Box(glass, 2.4f, 0x3a4466);
            canvas.Box(glass with { Bottom = -2 }, 2.4f, 0x4d5980);
            return;
        }
        using (var glow = new SKPaint { Blender = Additive.Blender, IsAntialias = true })
            for (var i = 1; i <= 3; i++)
            {
                glow.Color = Colour.Of(0xffc23a, .2f);
                canvas.DrawRoundRect(glass.Shrunk(-i * 1.4f), 3 + i, 3 + i, glow);
            }
        canvas.Box(glass, 2.4f, 0xffc93f);
        canvas.Box(new SKRect(-1.8f, -4.8f, 1.8f, 1), 1.6f, 0xfff6cc);
    }

    /// <summary>Fills the slot of the price when there is nothing more to buy.</summary>
    public static void Complete(SKCanvas canvas, SKRect area)
    {
        canvas.Box(area.Shrunk(1.5f), 5, 0x2a7fb0);
        canvas.Box(area.Shrunk(1.5f) with { Bottom = 0 }, 5, 0x5fd6f6);
        using var tick = Shapes.Open(false, -6, -.5f, -1.5f, 4, 7, -4.5f);
        using SKPaint ink = Colour.Line(Colour.Ink, 6.5f), line = Colour.Line(Colour.White, 3);
        canvas.DrawPath(tick, ink);
        canvas.DrawPath(tick, line);
    }

    /// <summary>The ground behind a sign. Its color says what can be done.</summary>
    public static void Face(SKCanvas canvas, Tone tone, float light)
    {
        var area = new SKRect(-28.5f, -23.5f, 28.5f, 23.5f);
        using var round = new SKRoundRect(area, 8.5f);
        canvas.Save();
        canvas.ClipRoundRect(round, antialias: true);
        using (var shader = SKShader.CreateRadialGradient(new SKPoint(0, -4), 38,
            [Colour.Of(Colour.Mix(tone.Base, tone.Light, light)), Colour.Of(tone.Base), Colour.Of(tone.Dark)], [0, .45f, 1], SKShaderTileMode.Clamp))
        using (var paint = new SKPaint { Shader = shader, IsDither = true })
            canvas.DrawRect(area, paint);
        using (var gloss = Colour.Fill(Colour.White, .1f))
            canvas.DrawOval(0, -24, 40, 20, gloss);
        canvas.Restore();
        canvas.Edge(area, 8.5f, tone.Light, 1.8f, .85f);
    }

    /// <summary>The ground behind the sign of what is locked.</summary>
    public static void DarkFace(SKCanvas canvas)
    {
        var area = new SKRect(-28.5f, -23.5f, 28.5f, 23.5f);
        canvas.Box(area, 8.5f, Colour.White, .09f);
        canvas.Edge(area, 8.5f, Colour.White, 1.4f, .18f);
    }

    /// <summary>Light around a frame, which stays free.</summary>
    public static void Glow(SKCanvas canvas, uint colour)
    {
        var frame = new SKRect(-39, -37, 39, 37);
        using var free = new SKRoundRect(frame, 14);
        canvas.Save();
        canvas.ClipRoundRect(free, SKClipOperation.Difference, antialias: true);
        using var ring = new SKPaint { IsAntialias = true, Blender = Additive.Blender, Style = SKPaintStyle.Stroke, StrokeJoin = SKStrokeJoin.Round };
        for (var i = 0; i < 9; i++)
        {
            ring.StrokeWidth = 2 + i * 2.2f;
            ring.Color = Colour.Of(colour, .085f);
            canvas.DrawRoundRect(frame, 14, 14, ring);
        }
        canvas.Edge(frame.Shrunk(-2), 16, Colour.Mix(colour, Colour.White, .3f), 2.2f);
        canvas.Restore();
    }

    /// <summary>A drop of energy that runs through the pipes.</summary>
    public static void Spark(SKCanvas canvas)
    {
        using var shader = SKShader.CreateRadialGradient(
            default, 13, [Colour.Of(Colour.White), Colour.Of(Cyan, .75f), Colour.Of(Cyan, 0)], [0, .35f, 1], SKShaderTileMode.Clamp);
        using var light = new SKPaint { Blender = Additive.Blender, Shader = shader };
        canvas.DrawCircle(0, 0, 13, light);
        canvas.Disc(0, 0, 3.6f, Colour.White);
    }

    private static void Soldiers(SKCanvas canvas)
    {
        Cast.AtEase(canvas, "army_sniper", -23, -62, 1.6f);
        Cast.AtEase(canvas, "army_gunner", 23, -58, 1.6f, looksLeft: true);
        Cast.AtEase(canvas, "army_marine", -2, -9, 2.1f);
    }

    private static void Mechas(SKCanvas canvas) => Cast.Figure(canvas, "mecha_brawler", "idle", 0, 0, 2, .84f);

    private static void Masters(SKCanvas canvas)
    {
        Cast.Figure(canvas, "master_diplomat", "idle", 0, -25, -64, 1.45f);
        Cast.Figure(canvas, "master_channeller", "idle", 0, 25, -60, 1.45f, looksLeft: true);
        Cast.Figure(canvas, "master_guardian", "idle", 0, -4, -10, 1.8f);
    }

    private static void Towers(SKCanvas canvas)
    {
        Cast.Structure(canvas, "army_tower_rocket", new Moment(), 22, -12, .62f);
        Cast.Structure(canvas, "army_tower_minigun", new Moment { Aim = 12 }, -18, -6, .7f);
    }

    private static void Command(SKCanvas canvas) => Cast.Structure(canvas, "army_dropship", new Moment(), 2, -8, .36f);
}
