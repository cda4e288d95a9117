using System.Threading.Tasks;
using BCnEncoder.Encoder;
using BCnEncoder.Shared;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Workshop.Drawing;

/// <summary>
/// Writes a picture with all the smaller copies that the game shows from farther away. The game doesn't ask the graphics driver for them: without
/// a graphics card that takes long, and some drivers crash over it.
/// </summary>
internal static class PictureFile
{
    private const int BandRows = 64;

    /// <param name="inBlocks">For a battle's large pictures. With two pixels per unit nobody notices, and they take a quarter of the memory.</param>
    public static void Write(string path, PixelImage image, bool inBlocks = false)
    {
        var format = !inBlocks ? TexelFormat.Rgba : HasHoles(image) ? TexelFormat.Blocks : TexelFormat.OpaqueBlocks;
        var copies = TexelBlocks.Copies(image.Width, image.Height).ToList();
        var texels = new byte[TexelBlocks.BytesOfAll(image.Width, image.Height, format)];
        var rest = texels.AsMemory();
        for (var (i, copy) = (0, image); i < copies.Count; i++)
        {
            var length = TexelBlocks.BytesOf(copy.Width, copy.Height, format);
            if (inBlocks) Pack(copy, format, rest[..length]);
            else copy.Rgba.CopyTo(rest);
            rest = rest[length..];
            if (Math.Min(copy.Width, copy.Height) == 1) break; // the smallest copies stay empty, because nothing is ever that far away
            copy = Halve(copy);
        }
        PixelFile.Write(path, image.Width, image.Height, format, texels);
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

    private static bool HasHoles(PixelImage image)
    {
        for (var i = 3; i < image.Rgba.Length; i += 4)
            if (image.Rgba[i] != 255) return true;
        return false;
    }

    private static void Pack(PixelImage image, TexelFormat format, Memory<byte> blocks)
    {
        var bytesOfBand = TexelBlocks.BytesOf(image.Width, BandRows, format);
        Parallel.For(0, (image.Height + BandRows - 1) / BandRows, band =>
        {
            var encoder = new BcEncoder(format == TexelFormat.Blocks ? CompressionFormat.Bc3 : CompressionFormat.Bc1)
            {
                OutputOptions = { Quality = CompressionQuality.Fast, GenerateMipMaps = false },
                Options = { IsParallel = false },
            };
            var rows = Math.Min(BandRows, image.Height - band * BandRows);
            var pixels = image.Rgba.AsSpan(band * BandRows * image.Width * 4, rows * image.Width * 4);
            encoder.EncodeToRawBytes(pixels, image.Width, rows, PixelFormat.Rgba32)[0].CopyTo(blocks[(band * bytesOfBand)..]);
        });
    }
}
