using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Comics;

/// <summary>The background behind the people in a panel: sky, mountains, ground, light.</summary>
internal static class Backdrop
{
    /// <summary>The part that every window shows, starting at 0, 0.</summary>
    public const int Width = 880, Height = 480;

    /// <summary>The edges of the picture: tall windows show more sky, wide ones more land, and there is room for the text at the bottom.</summary>
    public const int Left = -530, Right = 1410, Top = -130, Bottom = 540;

    private static SKRect Whole => new(Left, Top, Right, Bottom);

    /// <summary>Drawn from the top down to the horizon.</summary>
    public static void Sky(SKCanvas canvas, uint[] colours, float[] places, float horizon)
    {
        using var shader = SKShader.CreateLinearGradient(
            default, new SKPoint(0, horizon), [.. colours.Select(static colour => Colour.Of(colour))], places, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, IsDither = true };
        canvas.DrawRect(Whole, paint);
    }

    public static void Stars(SKCanvas canvas, int count, float lowest)
    {
        var rough = new Rough(7);
        for (var i = 0; i < count * 2.4f; i++)
        {
            var y = rough.Between(Top, lowest);
            using var star = Colour.Fill(Colour.White, (.3f + .6f * rough.Next()) * (1 - y / lowest * .7f));
            canvas.DrawCircle(rough.Between(Left, Right), y, rough.Between(.6f, 1.7f), star);
        }
    }

    public static void Sun(SKCanvas canvas, float x, float y, float radius, uint colour)
    {
        using var shader = SKShader.CreateRadialGradient(new SKPoint(x, y), radius * 6,
            [Colour.Of(colour, .7f), Colour.Of(colour, .2f), Colour.Of(colour, 0)], [0, .45f, 1], SKShaderTileMode.Clamp);
        using SKPaint glow = new() { Shader = shader, Blender = Additive.Blender }, disc = Colour.Fill(0xfff0c0);
        canvas.DrawCircle(x, y, radius * 6, glow);
        canvas.DrawCircle(x, y, radius, disc);
    }

    /// <summary>Table mountains on the horizon.</summary>
    public static void Mesas(SKCanvas canvas, float horizon, uint body, uint rim, int seed)
    {
        var rough = new Rough(seed);
        using var builder = new SKPathBuilder();
        builder.MoveTo(Left - 80, horizon + 30);
        for (var x = Left - 80f; x < Right;)
        {
            float wide = rough.Between(70, 170), high = rough.Between(14, 58);
            builder.LineTo(x, horizon);
            builder.LineTo(x + wide * .16f, horizon - high * .8f);
            builder.LineTo(x + wide * .28f, horizon - high);
            builder.LineTo(x + wide * .74f, horizon - high);
            builder.LineTo(x + wide * .92f, horizon - high * .3f);
            x += wide + rough.Between(10, 90);
        }
        builder.LineTo(Right + 260, horizon + 30);
        builder.Close();
        using var line = builder.Detach();
        Edged(canvas, line, body, rim);
    }

    public static void Land(SKCanvas canvas, float horizon, uint body, uint rim, int seed)
    {
        const int low = Bottom + 40;
        using var ground = SKPath.ParseSvgPathData(FormattableString.Invariant(
            $"M{Left - 20},{low} V{horizon + 8} C-380,{horizon - 10} -180,{horizon + 20} -20,{horizon + 6} ") + FormattableString.Invariant(
            $"S260,{horizon + 14} 430,{horizon + 8} S720,{horizon - 6} {Width + 20},{horizon + 10} S1240,{horizon - 8} {Right + 20},{horizon + 12} V{low}Z"));
        Edged(canvas, ground, body, rim);
        canvas.Save();
        canvas.ClipPath(ground, antialias: true);
        var rough = new Rough(seed);
        for (var i = 0; i < 60; i++)
        {
            using var patch = rough.Blob(rough.Between(Left, Right), rough.Between(horizon + 24, Bottom), rough.Between(50, 150), rough.Between(7, 20), 12,
                .22f);
            using var soil = Colour.Fill(Colour.Mix(body, i % 2 == 0 ? rim : Colour.Ink, .28f), .5f);
            canvas.DrawPath(patch, soil);
        }
        canvas.Restore();
    }

    /// <summary>Draws everything in the action in the same light.</summary>
    public static void Lit(SKCanvas canvas, SKColorFilter light, Action draw)
    {
        using var paint = new SKPaint { ColorFilter = light };
        canvas.SaveLayer(paint);
        draw();
        canvas.Restore();
    }

    /// <summary>Darkens the corners, and the bottom, where the text is.</summary>
    public static void Vignette(SKCanvas canvas)
    {
        using var corners = SKShader.CreateRadialGradient(new SKPoint(Width / 2f, Height * .46f), Width * .9f,
            [Colour.Of(Colour.Ink, 0), Colour.Of(Colour.Ink, 0), Colour.Of(Colour.Ink, .5f)], [0, .5f, 1], SKShaderTileMode.Clamp);
        using var foot = SKShader.CreateLinearGradient(new SKPoint(0, Height - 42), new SKPoint(0, Height + 16),
            [Colour.Of(0x0b0d1c, 0), Colour.Of(0x0b0d1c, .82f)], SKShaderTileMode.Clamp);
        foreach (var shader in (ReadOnlySpan<SKShader>)[corners, foot])
        {
            using var paint = new SKPaint { Shader = shader, IsDither = true };
            canvas.DrawRect(Whole, paint);
        }
    }

    private static void Edged(SKCanvas canvas, SKPath land, uint body, uint rim)
    {
        using SKPaint ink = Colour.Line(Colour.Ink, 5), lit = Colour.Fill(rim), fill = Colour.Fill(body);
        canvas.DrawPath(land, ink);
        canvas.DrawPath(land, lit);
        canvas.Save();
        canvas.ClipPath(land, antialias: true);
        canvas.Translate(-3, 7);
        canvas.DrawPath(land, fill);
        canvas.Restore();
    }
}
