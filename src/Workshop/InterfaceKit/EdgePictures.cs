using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Pictures;
using SkiaSharp;

namespace Quellmarch.Workshop.InterfaceKit;

/// <summary>The spinning and shining parts around a marker at the edge of the screen. Both are white, and the game colors them.</summary>
internal static class EdgePictures
{
    private const int GlowRadius = 62;
    private const int ArrowLength = 20, ArrowHalfWidth = 17;

    public static IEnumerable<Picture> All =>
    [
        new("marks", "edge_glow", GlowRadius * 2, GlowRadius * 2, static canvas =>
        {
            using var light = new SKPaint
            {
                Shader = SKShader.CreateRadialGradient(default, GlowRadius, [Colour.Of(Colour.White, .5f), Colour.Of(Colour.White, 0)], SKShaderTileMode.Clamp)
            };
            canvas.DrawCircle(0, 0, GlowRadius, light);
        }),
        new("marks", "edge_arrow", ArrowLength + 10, ArrowHalfWidth * 2 + 12, static canvas =>
        {
            const int tip = ArrowLength / 2, foot = -tip;
            canvas.Sign(Shapes.Rounded(3, tip, 0, foot, -ArrowHalfWidth, foot + 4, 0, foot, ArrowHalfWidth), Colour.White);
        }),
    ];
}
