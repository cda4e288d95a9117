using Quellmarch.Engine.Sprites;
using Quellmarch.Services;
using Quellmarch.Workshop.Building;
using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Pointers;

/// <summary>Draws the mouse pointers. Each is a texture of its own: the system takes it, not the graphics card.</summary>
public sealed class PointerPackMaker : IPackMaker
{
    private const int Size = 32;
    private const float Ink = 2.2f;

    private static readonly (string Name, uint Colour, uint Light)[] All =
        [("plain", 0xf2ead8, 0xffffff), ("ally", 0x3f8fe8, 0xa8d8ff), ("enemy", 0xd83a2a, 0xffa890)];

    public string Name => "pointers";

    public string Fingerprint => new Fingerprint().Code("Drawing", "Pointers").ToString();

    public IEnumerable<PackPart> Parts() => All.Select(pointer => new PackPart("pointer " + pointer.Name, Fingerprint, files =>
        PixelFile.Write(files.PathOf(AssetBundlesNames.IngameAssetsBundle, $"pointer_{pointer.Name}{PixelFile.Extension}"),
            Draw(pointer.Colour, pointer.Light))));

    /// <summary>The tip is at (2, 2).</summary>
    private static PixelImage Draw(uint colour, uint light)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        using var arrow = Shapes.Hard(3, 3, 25, 13, 16.5f, 16.5f, 13, 25);
        using SKPaint ink = Colour.Line(Colour.Ink, Ink * 2), fill = Colour.Fill(colour), edge = Colour.Line(light, 1.6f);
        canvas.DrawPath(arrow, ink);
        canvas.DrawPath(arrow, fill);
        canvas.DrawLine(4.5f, 4.5f, 21.5f, 12.2f, edge);
        return new PixelImage(Size, Size, bitmap.GetPixelSpan().ToArray());
    }
}
