using System.Runtime.InteropServices;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Workshop.Sheets;

/// <summary>Paints a sheet according to its layout, and the same sheet at half the size.</summary>
internal static class SheetPixels
{
    public static PixelImage Paint(SheetLayout layout)
    {
        const int scale = DrawnPicture.PixelsPerUnit;
        var sheet = new PixelImage(layout.Width * scale, layout.Height * scale, new byte[layout.Width * layout.Height * scale * scale * 4]);
        foreach (var (drawing, x, y) in layout.Places)
            Place(sheet, drawing.Pixels, x * scale, y * scale, SheetLayout.Border(drawing) * scale);
        return sheet;
    }

    /// <summary>Each pixel is the average of four. With premultiplied colors, this is exact at soft edges too.</summary>
    public static PixelImage Halve(PixelImage image)
    {
        int width = image.Width / 2, height = image.Height / 2;
        var half = new PixelImage(width, height, new byte[width * height * 4]);
        for (int y = 0; y < height; y++)
        {
            var upper = image.Rgba.AsSpan(y * 2 * image.Width * 4, image.Width * 4);
            var lower = image.Rgba.AsSpan((y * 2 + 1) * image.Width * 4, image.Width * 4);
            var target = half.Rgba.AsSpan(y * width * 4, width * 4);
            for (int i = 0; i < target.Length; i++)
            {
                int from = (i & ~3) * 2 + (i & 3);
                target[i] = (byte)((upper[from] + upper[from + 4] + lower[from] + lower[from + 4] + 2) >> 2);
            }
        }
        return half;
    }

    /// <summary>Copies the image and repeats its outermost pixels around it.</summary>
    private static void Place(PixelImage sheet, PixelImage image, int x, int y, int border)
    {
        var source = MemoryMarshal.Cast<byte, uint>(image.Rgba.AsSpan());
        var target = MemoryMarshal.Cast<byte, uint>(sheet.Rgba.AsSpan());
        for (int row = -border; row < image.Height + border; row++)
        {
            var from = source.Slice(Math.Clamp(row, 0, image.Height - 1) * image.Width, image.Width);
            var to = target.Slice((y + row) * sheet.Width + x - border, image.Width + 2 * border);
            to[..border].Fill(from[0]);
            from.CopyTo(to[border..]);
            to[(border + image.Width)..].Fill(from[^1]);
        }
    }
}
