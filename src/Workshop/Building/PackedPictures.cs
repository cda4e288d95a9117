using Quellmarch.Engine.Sprites;
using SkiaSharp;

namespace Quellmarch.Workshop.Building;

/// <summary>Pictures that are stored individually because they are too large for a sheet, with two pixels per unit.</summary>
internal static class PackedPictures
{
    private const int PixelsPerUnit = 2;

    public static PackPart Part(string name, string pack, string fingerprint, int width, int height, Action<SKCanvas> draw) => new(name, fingerprint, files =>
    {
        using var bitmap = new SKBitmap(width * PixelsPerUnit, height * PixelsPerUnit, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.Scale(PixelsPerUnit);
        draw(canvas);
        var pixels = new PixelImage(bitmap.Width, bitmap.Height, bitmap.GetPixelSpan().ToArray());
        PixelFile.Write(files.PathOf(pack, name + PixelFile.Extension), pixels);
    });
}
