using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.HeroRoom;

/// <summary>A round stage of steel in a cone of light.</summary>
internal static class Platform
{
    public const int Width = 420, Height = 520;

    private const float Wide = 176, Deep = 40, Thick = 15;

    public static void Draw(SKCanvas canvas)
    {
        canvas.Translate(Width / 2f, Height - 66);
        Light(canvas);
        Oval(canvas, 0, 19, Wide + 20, Deep + 6, 0, .35f);
        Oval(canvas, 0, Thick, Wide + 4, Deep + 4, Colour.Ink);
        Oval(canvas, 0, 0, Wide + 4, Deep + 4, Colour.Ink);
        using (var side = Colour.Fill(0x2c3550))
        {
            canvas.DrawOval(0, Thick, Wide, Deep, side);
            canvas.DrawRect(-Wide, 0, Wide * 2, Thick, side);
        }
        Oval(canvas, 0, 0, Wide, Deep, 0x7684b0);
        Oval(canvas, 0, 2.5f, Wide - 3, Deep - 3, 0x56628c);
        Oval(canvas, 0, 2.5f, Wide - 26, Deep - 9, 0x3f4a70);
        using SKPaint halo = Colour.Line(0x6fe9ff, 9, .22f), ring = Colour.Line(0x6fe9ff, 3.4f);
        canvas.DrawOval(0, 2.5f, Wide - 26, Deep - 9, halo);
        canvas.DrawOval(0, 2.5f, Wide - 26, Deep - 9, ring);
        foreach (var x in (ReadOnlySpan<float>)[-120, -62, 0, 62, 120])
            Oval(canvas, x, Thick + Deep * MathF.Sqrt(1 - x * x / (Wide * Wide)) - 7, 4.5f, 2.6f, 0xffd95a);
    }

    /// <summary>Comes from a lamp above and fades on its way down.</summary>
    private static void Light(SKCanvas canvas)
    {
        using var cone = Shapes.Hard(-66, -454, 66, -454, Wide - 18, 0, -Wide + 18, 0);
        using var shader = SKShader.CreateLinearGradient(new SKPoint(0, -454), new SKPoint(0, 0),
            [Colour.Of(0x9fb6f4, .42f), Colour.Of(0x8fa8ee, .2f), Colour.Of(0x8fa8ee, .1f)], [0, .6f, 1], SKShaderTileMode.Clamp);
        using var light = new SKPaint { Shader = shader, IsAntialias = true, IsDither = true };
        canvas.DrawPath(cone, light);
    }

    private static void Oval(SKCanvas canvas, float x, float y, float wide, float deep, uint colour, float alpha = 1)
    {
        using var paint = Colour.Fill(colour, alpha);
        canvas.DrawOval(x, y, wide, deep, paint);
    }
}
