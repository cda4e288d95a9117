using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>The marks that the player's own orders draw on the ground: selection, targets, areas, flags.</summary>
internal static class Marks
{
    /// <summary>
    /// Ranges are ellipses whose height is three quarters of their width. The pictures are round,
    /// and the code that shows a range flattens them.
    /// </summary>
    private const float RangeSlant = .75f;

    /// <summary>The game scales the ring by the range divided by this.</summary>
    private const float RangeRingRadius = 161;

    /// <summary>For the rings around a control point, whose range is 150.</summary>
    private const float CaptureRadius = 146;

    /// <summary>Where a whole strike will come down. It is shown twice as large.</summary>
    public static Effect StrikeWarning { get; } =
        Effect.Loop("strike_warning", 8, 3, 132, static (brush, time) => Warning(brush, 1, .75f + .25f * Sin(time * Tau), radius: 121, signs: 1.6f));

    public static IReadOnlyList<Effect> All { get; } =
    [
        Effect.Still("unit_selected_0001", 48, static brush => Ring(brush, 38, Light.Green)),
        Effect.Still("unit_selected_0002", 28, static brush => Ring(brush, 19, Light.Green)),
        Effect.Still("unit_selected_0003", 28, static brush => Ring(brush, 19, Light.Gold)),

        new("power_floor_tap", 10, 1, 34, static (brush, time) => Tap(brush, time, Light.Green)),
        new("power_floor_tap_attack", 10, 1, 34, static (brush, time) => Tap(brush, time, Light.Red)),
        Effect.Loop("rally_change", 8, 3, 56, static (brush, time) => Flag(brush, time)),
        Effect.Still("order_path_dot", 8, static brush => brush.Among(0, 0, 0, 1, .6f, () => Inked(brush, Shapes.Oval(0, 0, 3, 3), Colour.White, 0))),

        Effect.Still("ui_attack_target_small", 26, static brush => Bracket(brush, 10, Light.Red)),
        Effect.Still("ui_attack_target_big", 40, static brush => Bracket(brush, 18, Light.Red)),
        new("ui_selector_show", 8, 1, 44, static (brush, time) =>
            brush.At(-14 * (1 - Ease(time * 1.5f)), 14 * (1 - Ease(time * 1.5f)), () => Bracket(brush, 14, Light.Cyan))),
        Effect.Still("priority_target_arrow", 22,
            static brush => Inked(brush, Shapes.Hard(0, 9, -10, -5, -4, -5, -4, -12, 4, -12, 4, -5, 10, -5), Light.Red.Colour, 0)),

        // The selection rectangle is made of this, stretched and colored.
        Effect.Still("ui_selection_fill", 8, static brush => brush.Canvas.Clear(SKColors.White)),

        // Dark at its left end and transparent at its right end. It is stretched along the edges of a stage.
        Effect.Still("ui_stage_edge", 32, static brush =>
        {
            using var fade = SKShader.CreateLinearGradient(new SKPoint(-16, 0), new SKPoint(16, 0),
                [new SKColor(8, 9, 20), new SKColor(8, 9, 20, 130), new SKColor(8, 9, 20, 0)], [0, .35f, 1], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = fade };
            brush.Canvas.DrawRect(-16, -16, 32, 32, paint);
        }),

        // These are arranged around a circle with their upper edge outward.
        Effect.Still("ui_multiple_selection_area", 24, static brush => Inked(brush, Shapes.Open(false, -11, 4, 0, -6, 11, 4), Light.Cyan.Colour, 5)),
        Effect.Still("units_range_indicator", 14, static brush => Inked(brush, Shapes.Open(false, -5, 0, 5, 0), Light.Cyan.Colour, 3)),

        Effect.Still("fog_light", 80, static brush => FogLight(brush, 80)),

        // Round, for ranges of any size: the game colors and flattens it. The last picture is the whole circle.
        new("gui_fillcircle", 36, 1, 42, static (brush, time) => Filled(brush, (int)(time * 36) + 1, 36)),
        Effect.Still("range_ring", 170, static brush => Border(brush, RangeRingRadius, 1, Light.Cyan)),
        Area("area_ring_friendly", Light.Cyan),
        Area("area_ring_hostile", Light.Red),
        Area("area_ring_heal", Light.Green),
        Effect.Loop("bomb_warning_idle", 8, 3, 56, static (brush, time) => Warning(brush, 1, .75f + .25f * Sin(time * Tau))),
        new("bomb_warning_start", 8, 2, 64, static (brush, time) => Warning(brush, 1 + .25f * (1 - Ease(time * 1.3f)), Part(time, 0, .4f))),
        Effect.Still("bomb_warning_ground", 66, static brush => Gloom(brush, 62)),
        Effect.Loop("capture_ring", 8, 3, 56, static (brush, time) => Capture(brush, time)),

        // Around a control point that is being captured: the groove, its filling, and the light on the ground inside.
        Effect.Still("capture_groove", 156, static brush => Band(brush, (Colour.Ink, 13), (0x49506au, 8))),
        Effect.Still("capture_fill_ours", 156, static brush => Band(brush, (0x2f8fe0u, 8), (0x6fd0ffu, 5), (0xf0fcffu, 2))),
        Effect.Still("capture_fill_theirs", 156, static brush => Band(brush, (0xc02a2au, 8), (0xff7a5cu, 5), (0xfff0e6u, 2))),
        Effect.Still("capture_pulse_ours", 156, static brush => Inside(brush, Light.Cyan)),
        Effect.Still("capture_pulse_theirs", 156, static brush => Inside(brush, Light.Red)),

        // One piece of the cable from a control point to a holder, from left to right.
        Effect.Still("army_holder_cable", 16, static brush => Cable(brush)),
    ];

    /// <summary>White that fades out softly, in the shape of a unit's field of view.</summary>
    private static void FogLight(Brush brush, float radius)
    {
        const int steps = 24;
        const float bright = .5f; // this share of the radius is in full light
        var colours = new SKColor[steps + 1];
        var places = new float[steps + 1];
        for (var i = 0; i <= steps; i++)
        {
            var part = i / (float)steps;
            places[i] = bright + (1 - bright) * part;
            colours[i] = Colour.Of(Colour.White, 1 - part * part * (3 - 2 * part));
        }
        using var shader = SKShader.CreateRadialGradient(default, radius, colours, places, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        brush.Among(0, 0, 0, 1, RangeSlant, () => brush.Canvas.DrawCircle(0, 0, radius, paint));
    }

    private static void Ring(Brush brush, float radius, Light light)
    {
        brush.Glow(0, 0, radius * 1.2f, light, .3f);
        using SKPaint ink = Colour.Line(Colour.Ink, 4.4f, .55f), line = Colour.Line(light.Colour, 2.3f);
        brush.Canvas.DrawOval(0, 0, radius, radius * Brush.Slant, ink);
        brush.Canvas.DrawOval(0, 0, radius, radius * Brush.Slant, line);
        for (var i = 0; i < 4; i++)
        {
            float angle = i * PI / 2 + PI / 4, x = Cos(angle) * radius, y = Sin(angle) * radius * Brush.Slant;
            brush.Dot(x, y, 3, Colour.Ink);
            brush.Dot(x, y, 1.9f, Colour.White);
        }
    }

    private static void Tap(Brush brush, float time, Light light)
    {
        var near = Ease(time * 1.6f);
        brush.Ring(0, 0, 5 + 17 * near, 3.4f * (1 - time * .7f), light);
        brush.Among(0, 0, 0, 1, Brush.Slant + .08f, () =>
        {
            for (var i = 0; i < 4; i++)
                brush.At(0, 0, () =>
                {
                    var tip = 6 + 12 * (1 - near);
                    Inked(brush, Shapes.Hard(tip, 0, tip + 11, -6, tip + 11, 6), light.Colour, 0);
                }, i * 90 + 45);
        });
    }

    private static void Flag(Brush brush, float time)
    {
        const float height = 44;
        var cloth = Tones.Blue;
        brush.Shadow(0, 0, 8);
        brush.Solid(pencil =>
        {
            pencil.Limb(new SKPoint(0, 0), new SKPoint(0, -height), 2.6f, Tones.Cloth);
            pencil.Part(Cloth(0, 1), cloth, () =>
            {
                using SKPath fold = Cloth(.74f, 1), edge = Cloth(0, .2f);
                using SKPaint dark = Colour.Fill(cloth.Dark), light = Colour.Fill(cloth.Light);
                pencil.Canvas.DrawPath(fold, dark);
                pencil.Canvas.DrawPath(edge, light);
                var middle = Wave(.48f, .5f);
                using var star = Shapes.Star(middle.X, middle.Y, 5.5f, inner: .45f);
                using var white = Colour.Fill(Colour.White);
                pencil.Canvas.DrawPath(star, white);
            });
            pencil.Ball(0, -height - 1, 2.4f, 2.4f, Tones.Gold);
        });

        SKPoint Wave(float along, float down) =>
            new(2 + along * 27, -height + 1 + down * (18 - along * 3) + Sin(time * Tau - along * 6) * along * 3);

        SKPath Cloth(float from, float to)
        {
            Span<float> points = stackalloc float[40];
            for (var i = 0; i < 20; i++)
            {
                var point = i < 10 ? Wave(i / 9f, from) : Wave((19 - i) / 9f, to);
                (points[i * 2], points[i * 2 + 1]) = (point.X, point.Y);
            }
            return Shapes.Hard(points);
        }
    }

    /// <summary>The lower left corner of a frame; the game mirrors it for the others.</summary>
    private static void Bracket(Brush brush, float length, Light light)
    {
        brush.Glow(0, 0, length, light, .35f);
        Inked(brush, Shapes.Open(false, 0, -length, 0, 0, length, 0), light.Colour, 3.6f);
    }

    private static void Filled(Brush brush, int step, int steps)
    {
        const float radius = 40;
        var box = new SKRect(-radius, -radius, radius, radius);
        using SKPaint fill = Colour.Fill(Colour.White, .8f), rim = Colour.Line(Colour.White, 2.4f);
        if (step >= steps)
        {
            brush.Canvas.DrawOval(box, fill);
            brush.Canvas.DrawCircle(0, 0, radius - 1.2f, rim);
            return;
        }
        brush.Canvas.DrawArc(box, -90, 360f * step / steps, true, fill);
        box.Inflate(-1.2f, -1.2f);
        rim.StrokeCap = SKStrokeCap.Butt;
        brush.Canvas.DrawArc(box, -90, 360f * step / steps, false, rim);
    }

    private static Effect Area(string name, Light light) => Effect.Still(name, 84, brush =>
    {
        brush.Among(0, 0, 0, 1, RangeSlant, () =>
        {
            using var mist = SKShader.CreateRadialGradient(new SKPoint(0, 0), 76,
                [Colour.Of(light.Rim, .05f), Colour.Of(light.Rim, .12f), Colour.Of(light.Colour, .32f)], [0, .72f, 1], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { IsAntialias = true, Shader = mist };
            brush.Canvas.DrawCircle(0, 0, 76, paint);
        });
        Border(brush, 76, RangeSlant, light);
    });

    /// <summary>Has an outline, because light alone would be invisible on snow.</summary>
    private static void Border(Brush brush, float radius, float flat, Light light)
    {
        using (var ink = Colour.Line(Colour.Ink, 4.4f, .4f))
            brush.Canvas.DrawOval(0, 0, radius, radius * flat, ink);
        brush.Ring(0, 0, radius, 2, light, .95f, flat);
    }

    /// <summary>The shadow of something that is about to fall.</summary>
    private static void Gloom(Brush brush, float radius) => brush.Among(0, 0, 0, 1, RangeSlant, () =>
    {
        using var shader = SKShader.CreateRadialGradient(default, radius,
            [Colour.Of(Colour.Ink, .62f), Colour.Of(Colour.Ink, .5f), Colour.Of(Colour.Ink, 0)], [0, .7f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        brush.Canvas.DrawCircle(0, 0, radius, paint);
    });

    private static void Warning(Brush brush, float size, float power, float radius = 44, float signs = 1) => brush.Faded(power, () =>
        brush.Among(0, 0, 0, size, size * RangeSlant, () =>
        {
            using (var fill = Colour.Fill(Light.Red.Rim, .22f))
                brush.Canvas.DrawCircle(0, 0, radius, fill);
            Inked(brush, Shapes.Oval(0, 0, radius, radius), Light.Red.Rim, 3.4f * signs);
            for (var i = 0; i < 8; i++)
                brush.Among(0, 0, i * 45, 1, 1, () => brush.Among(radius - 4 * signs, 0, 0, signs, signs, () =>
                    Inked(brush, Shapes.Hard(-10, 0, 0, -5, 0, 5), Light.Red.Colour, 0)));
            brush.Among(0, 0, 0, signs, signs, () =>
            {
                Inked(brush, Shapes.Hard(-3.5f, -17, 3.5f, -17, 2.2f, 4, -2.2f, 4), Colour.White, 0);
                Inked(brush, Shapes.Oval(0, 11, 3.2f, 3.2f), Colour.White, 0);
            });
        }));

    private static void Capture(Brush brush, float time)
    {
        const float radius = 44;
        var box = new SKRect(-radius, -radius * Brush.Slant, radius, radius * Brush.Slant);
        using (SKPaint ink = Colour.Line(Colour.Ink, 8), groove = Colour.Line(0x49506a, 5.4f))
        {
            brush.Canvas.DrawOval(box, ink);
            brush.Canvas.DrawOval(box, groove);
        }
        foreach (var layer in Light.Cyan.Layers)
            for (var i = 0; i < 3; i++)
            {
                using var line = Colour.Line(layer.Colour, 5 * layer.Size, layer.Alpha);
                brush.Canvas.DrawArc(box, time * 120 + i * 120, 46, false, line);
            }
    }

    /// <summary>Signs are flat: a single color and the ink line. Width 0 fills the shape.</summary>
    private static void Band(Brush brush, params ReadOnlySpan<(uint Colour, float Width)> lines)
    {
        foreach (var (colour, width) in lines)
        {
            using var line = Colour.Line(colour, width);
            brush.Canvas.DrawOval(0, 0, CaptureRadius, CaptureRadius * RangeSlant, line);
        }
    }

    private static void Inside(Brush brush, Light light) => brush.Among(0, 0, 0, 1, RangeSlant, () =>
    {
        using var mist = SKShader.CreateRadialGradient(default, CaptureRadius,
            [Colour.Of(light.Rim, .1f), Colour.Of(light.Rim, .16f), Colour.Of(light.Colour, .4f)], [0, .75f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = mist };
        brush.Canvas.DrawCircle(0, 0, CaptureRadius, paint);
    });

    private static void Cable(Brush brush)
    {
        using SKPaint ink = Colour.Line(Colour.Ink, 5), body = Colour.Line(0x4a5878, 3), glow = Colour.Line(Light.Cyan.Colour, 1.4f);
        ink.StrokeCap = body.StrokeCap = SKStrokeCap.Butt;
        brush.Canvas.DrawLine(-13, 0, 13, 0, ink);
        brush.Canvas.DrawLine(-13, 0, 13, 0, body);
        brush.Canvas.DrawLine(-5, 0, 5, 0, glow);
    }

    internal static void Inked(Brush brush, SKPath shape, uint colour, float width)
    {
        using var owned = shape;
        using SKPaint ink = Colour.Line(Colour.Ink, width + Pencil.InkWidth), paint = width > 0 ? Colour.Line(colour, width) : Colour.Fill(colour);
        brush.Canvas.DrawPath(shape, ink);
        brush.Canvas.DrawPath(shape, paint);
    }
}
