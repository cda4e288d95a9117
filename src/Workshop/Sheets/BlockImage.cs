using System.Threading.Tasks;
using BCnEncoder.Encoder;
using BCnEncoder.Shared;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Workshop.Sheets;

/// <summary>Compresses a battle's large pictures in blocks. With two pixels per unit nobody notices, and they take a quarter of the memory.</summary>
internal static class BlockImage
{
    private const int BandRows = 64;

    public static void Write(string path, PixelImage image)
    {
        var format = HasHoles(image) ? TexelFormat.Blocks : TexelFormat.OpaqueBlocks;
        var copies = TexelBlocks.Copies(image.Width, image.Height).ToList();
        var blocks = new byte[copies.Sum(copy => TexelBlocks.BytesOf(copy.Width, copy.Height, format))];
        var rest = blocks.AsMemory();
        for (var (i, copy) = (0, image); i < copies.Count; i++)
        {
            var length = TexelBlocks.BytesOf(copy.Width, copy.Height, format);
            Pack(copy, format, rest[..length]);
            rest = rest[length..];
            if (Math.Min(copy.Width, copy.Height) == 1) break; // the smallest copies stay empty, because nothing is ever that far away
            copy = SheetPixels.Halve(copy);
        }
        PixelFile.Write(path, image.Width, image.Height, format, blocks);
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
