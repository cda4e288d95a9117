using System.Runtime.InteropServices;
using System.Security.Cryptography;
using Quellmarch.Engine.Sprites;
using Quellmarch.Workshop.Pictures;
using SkiaSharp;

namespace Quellmarch.Workshop.Sheets;

/// <summary>
/// A picture as drawn: two pixels per unit, trimmed to the painted area. It is trimmed to whole units, so that the sheet with one
/// pixel per unit has the same layout at half the size.
/// </summary>
internal sealed class DrawnPicture
{
    public const int PixelsPerUnit = 2;

    /// <summary>The picture's full size. It is even, so that the center is between two pixels in every sheet.</summary>
    public required int FullWidth { get; init; }
    public required int FullHeight { get; init; }

    /// <summary>The trimmed area, in units from the upper left corner.</summary>
    public required SKRectI Kept { get; init; }
    public required PixelImage Pixels { get; init; }

    /// <summary>Two drawings with the same key look the same, whatever their empty margins are.</summary>
    public required string Key { get; init; }

    /// <summary>The picture extends to the edge of its canvas on some side. Such edges are repeated around it.</summary>
    public bool ReachesEdge => Kept.Left == 0 || Kept.Top == 0 || Kept.Right == FullWidth || Kept.Bottom == FullHeight;

    public static DrawnPicture Of(Picture picture)
    {
        int width = Even(picture.Width), height = Even(picture.Height);
        var info = new SKImageInfo(width * PixelsPerUnit, height * PixelsPerUnit, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var bitmap = new SKBitmap(info);
        bitmap.Erase(SKColors.Transparent);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Scale(PixelsPerUnit);
            canvas.Translate(width / 2f, height / 2f);
            picture.Draw(canvas);
        }

        var pixels = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        var kept = Trim(pixels, info.Width, info.Height);
        var image = Cut(pixels, info.Width, kept);
        return new DrawnPicture
        {
            FullWidth = width, FullHeight = height, Kept = kept, Pixels = image,
            Key = $"{kept.Width}x{kept.Height}:{Convert.ToHexString(SHA256.HashData(image.Rgba))}",
        };
    }

    private static int Even(int size) => Math.Max(2, size + (size & 1));

    /// <summary>The smallest rectangle of whole units around everything painted; one unit if nothing is.</summary>
    private static SKRectI Trim(ReadOnlySpan<uint> pixels, int width, int height)
    {
        int left = width, right = -1, top = -1, bottom = -1;
        for (int y = 0; y < height; y++)
        {
            var row = pixels.Slice(y * width, width);
            int first = row.IndexOfAnyExcept(0u);
            if (first < 0)
                continue;
            left = Math.Min(left, first);
            right = Math.Max(right, row.LastIndexOfAnyExcept(0u));
            top = top < 0 ? y : top;
            bottom = y;
        }
        return bottom < 0
            ? new SKRectI(0, 0, 1, 1)
            : new SKRectI(left / PixelsPerUnit, top / PixelsPerUnit, right / PixelsPerUnit + 1, bottom / PixelsPerUnit + 1);
    }

    private static PixelImage Cut(ReadOnlySpan<uint> pixels, int stride, SKRectI kept)
    {
        int width = kept.Width * PixelsPerUnit, height = kept.Height * PixelsPerUnit;
        var image = new PixelImage(width, height, new byte[width * height * 4]);
        var target = MemoryMarshal.Cast<byte, uint>(image.Rgba.AsSpan());
        for (int y = 0; y < height; y++)
            pixels.Slice((kept.Top * PixelsPerUnit + y) * stride + kept.Left * PixelsPerUnit, width).CopyTo(target.Slice(y * width, width));
        return image;
    }
}
