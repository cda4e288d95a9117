using Quellmarch.Engine.Interface;
using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Pictures;
using SkiaSharp;
using Tint = Quellmarch.Engine.Interface.Tone;

namespace Quellmarch.Workshop.InterfaceKit;

/// <summary>Interface parts that only battles show: bars over units, and the pictures on the buttons of powers.</summary>
internal static class HudPictures
{
    private const int BarLength = 80;
    private const int BarHeight = 12;
    private const float BarEdge = 3;
    private const int Round = 70; // the same as an icon's round button
    private const int EdgeGlow = 56;
    private const int Side = (int)Skin.Edge * 2 + 4; // for pictures that stretch

    public static IEnumerable<Picture> All =>
    [
        // They begin at their own position, so that they can shrink toward it. The game colors the filling.
        new("marks", "health_bar", BarLength * 2, BarHeight, static canvas =>
        {
            canvas.Box(new SKRect(0, -BarHeight / 2f, BarLength, BarHeight / 2f), 4, Colour.Ink);
            canvas.Box(Filling, 1, KitCanvas.Empty);
        }),
        new("marks", "health_bar_fill", BarLength * 2, BarHeight, static canvas =>
        {
            var area = Filling with { Left = 0, Right = Filling.Width };
            canvas.Box(area, 1, 0xdcdcdc);
            canvas.Box(area with { Bottom = area.Top + 2.6f }, 1, Colour.White);
        }),
        new("interface", "hud_shutter_round", Round, Round, Shutter),
        new("interface", "hud_glow_round", Round * 2, Round * 2, Glow),
        new("interface", "hud_bar_glow", Side, Side, GlowingBar),
        new("interface", "hud_bar_ray", 16, 64, Ray),
        new("interface", "hud_badge_tutorial", 32, 32, static canvas => Badge(canvas, Tint.Gold, Glyphs.All["info"])),
        new("interface", "hud_badge_unit", 32, 32, static canvas => Badge(canvas, Tint.Blue, Glyphs.All["star"])),
        new("interface", "hud_badge_enemy", 32, 32, static canvas => Badge(canvas, Tint.Red, "F M-6,-24 H6 L4,7 H-4Z|F M-5,13 H5 V23 H-5Z")),
        new("interface", "hud_edge_glow", EdgeGlow * 2 + 8, EdgeGlow * 2 + 8, GlowingEdge),

        // Lives that are left, and lives that are lost.
        new("interface", "hud_skull", 44, 44, static canvas => Skulls.Draw(canvas, burns: true)),
        new("interface", "hud_skull_out", 44, 44, static canvas => Skulls.Draw(canvas, burns: false)),

        // The subject of a notice: enemies, our own units, or anything else.
        new("icons", "notice_alert_enemy", 32, 32, static canvas => Alert(canvas, Tint.Red, "alert")),
        new("icons", "notice_alert_unit", 32, 32, static canvas => Alert(canvas, Tint.Blue, "star")),
        new("icons", "notice_alert_other", 32, 32, static canvas => Alert(canvas, Tint.Gold, "info")),
        new("icons", "hud_key", 22, 22, static canvas =>
        {
            canvas.Box(new SKRect(-9, -9, 9, 9), 5, Colour.Ink, grown: 1);
            canvas.Edge(new SKRect(-9, -9, 9, 9), 5, 0x8591b8, 1.5f);
        })
    ];

    private static SKRect Filling => new(BarEdge, -3.5f, BarLength - BarEdge, 3.5f);

    private static void Alert(SKCanvas canvas, Tint tone, string glyph)
    {
        Buttons.Badge(canvas, new SKRect(-16, -16, 16, 16), Tints.All[tone]);
        canvas.Scale(.36f);
        Glyphs.Draw(canvas, Glyphs.All[glyph]);
    }

    /// <summary>Closed slats with a warning stripe.</summary>
    private static void Shutter(SKCanvas canvas)
    {
        const float slat = 12;
        canvas.Save();
        using (var opening = Shapes.Oval(0, 0, 28, 28))
            canvas.ClipPath(opening, antialias: true);
        for (var i = 0; i < 5; i++)
        {
            var top = -30 + i * slat;
            canvas.Box(new SKRect(-30, top, 30, top + slat), 0, Colour.Ink);
            canvas.Box(new SKRect(-30, top, 30, top + 10.2f), 0, i % 2 == 0 ? 0x59617fu : 0x525a77u);
            canvas.Box(new SKRect(-30, top, 30, top + 2.6f), 0, 0x8b95b5);
            canvas.Box(new SKRect(-30, top + 8, 30, top + 10.2f), 0, 0x3a4059);
        }
        canvas.Box(new SKRect(-30, 17, 30, 26), 0, Colour.Ink);
        using (var amber = Colour.Fill(0xf0b23c))
            for (var x = -39; x < 36; x += 12)
            {
                using var stripe = Shapes.Hard(x, 24, x + 6, 24, x + 11, 19, x + 5, 19);
                canvas.DrawPath(stripe, amber);
            }
        canvas.Restore();
        canvas.Circle(0, 0, 31, Colour.Ink, 4);
        canvas.Circle(0, 0, 29, 0x8b95b5, 2.4f, .9f);
    }

    /// <summary>Light around a round button. The game colors it.</summary>
    private static void Glow(SKCanvas canvas)
    {
        const float reach = 54;
        using var light = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(default, reach,
                [Colour.Of(Colour.White, 0), Colour.Of(Colour.White, .6f), Colour.Of(Colour.White, 0)], [.52f, .64f, 1], SKShaderTileMode.Clamp)
        };
        canvas.DrawCircle(0, 0, reach, light);
    }

    /// <summary>Light on a full bar and a little around it. It can be stretched, and the game colors it.</summary>
    private static void GlowingBar(SKCanvas canvas)
    {
        const float softness = 7;
        for (var step = 0; step < softness; step++)
        {
            var inner = Side / 2f - 1 - step;
            canvas.Box(new SKRect(-inner, -inner, inner, inner), Skin.Edge - 4 - step, Colour.White, .1f);
        }
    }

    /// <summary>A narrow ray, brightest in the middle. The game colors it.</summary>
    private static void Ray(SKCanvas canvas)
    {
        using var light = new SKPaint
        {
            Shader = SKShader.CreateLinearGradient(new(0, -30), new(0, 30),
                [Colour.Of(Colour.White, 0), Colour.Of(Colour.White), Colour.Of(Colour.White, 0)], [0, .6f, 1], SKShaderTileMode.Clamp)
        };
        using SKPath ray = Shapes.Hard(0, -30, 3.5f, 6, 0, 30, -3.5f, 6);
        canvas.DrawPath(ray, light);
    }

    /// <summary>Shows what kind of news a card has.</summary>
    private static void Badge(SKCanvas canvas, Tint tint, string art)
    {
        Buttons.Badge(canvas, new SKRect(-16, -16, 16, 16), Tints.All[tint]);
        canvas.Scale(.3f);
        Glyphs.Draw(canvas, art);
    }

    /// <summary>Fades from the edge inward. The game colors and stretches it.</summary>
    private static void GlowingEdge(SKCanvas canvas)
    {
        const float half = EdgeGlow + 4;
        foreach (var (x, y) in new[] { (-1, 0), (1, 0), (0, -1), (0, 1) })
        {
            using var light = new SKPaint
            {
                Shader = SKShader.CreateLinearGradient(new(x * half, y * half), new(x * 4, y * 4),
                    [Colour.Of(Colour.White, .5f), Colour.Of(Colour.White, 0)], SKShaderTileMode.Clamp)
            };
            canvas.DrawRect(new SKRect(-half, -half, half, half), light);
        }
    }
}
