using System.Buffers.Binary;
using System.Threading.Tasks;

namespace Quellmarch.Engine.Drawing;

/// <summary>
/// Block-compressed pixels take a quarter of the graphics card's memory or less. The blocks of the whole picture are followed by
/// those of its smaller copies, each half as large as the one before, because a graphics card can't make them itself.
/// </summary>
public static class TexelBlocks
{
    private const int Side = 4;

    public static int BytesOfBlock(TexelFormat format) => format == TexelFormat.OpaqueBlocks ? 8 : 16;

    /// <summary>The bytes of one copy.</summary>
    public static int BytesOf(int width, int height, TexelFormat format) =>
        (width + Side - 1) / Side * ((height + Side - 1) / Side) * BytesOfBlock(format);

    /// <summary>The sizes of a picture and its smaller copies, down to a single pixel.</summary>
    public static IEnumerable<(int Width, int Height)> Copies(int width, int height)
    {
        yield return (width, height);
        while (width > 1 || height > 1) yield return (width, height) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
    }

    /// <summary>The whole picture as RGBA, for cards that don't support blocks.</summary>
    public static byte[] Unpack(ReadOnlyMemory<byte> blocks, int width, int height, TexelFormat format)
    {
        var rgba = GC.AllocateUninitializedArray<byte>(width * height * 4);
        var (across, size) = ((width + Side - 1) / Side, BytesOfBlock(format));
        Parallel.For(0, (height + Side - 1) / Side, row =>
        {
            Span<uint> texels = stackalloc uint[Side * Side];
            for (var column = 0; column < across; column++)
            {
                Unpack(blocks.Span.Slice((row * across + column) * size, size), texels);
                for (var i = 0; i < texels.Length; i++)
                {
                    var (x, y) = (column * Side + i % Side, row * Side + i / Side);
                    if (x < width && y < height) BinaryPrimitives.WriteUInt32LittleEndian(rgba.AsSpan((y * width + x) * 4), texels[i]);
                }
            }
        });
        return rgba;
    }

    private static void Unpack(ReadOnlySpan<byte> block, Span<uint> texels)
    {
        var colors = block[^8..];
        var (first, second) = (BinaryPrimitives.ReadUInt16LittleEndian(colors), BinaryPrimitives.ReadUInt16LittleEndian(colors[2..]));
        var choices = BinaryPrimitives.ReadUInt32LittleEndian(colors[4..]);
        Span<uint> palette = [Mix(first, second, 3, 0), Mix(first, second, 0, 3), Mix(first, second, 2, 1), Mix(first, second, 1, 2)];
        // Only blocks without their own alpha have a second way to mix: a middle color, and black.
        if (block.Length == 8 && first <= second) (palette[2], palette[3]) = (Mix(first, second, 1, 1), 0);
        for (var i = 0; i < texels.Length; i++) texels[i] = palette[(int)(choices >> i * 2 & 3)] | 0xff000000;
        if (block.Length == 8) return;

        var (high, low) = (block[0], block[1]);
        var alphas = BinaryPrimitives.ReadUInt64LittleEndian(block) >> 16;
        for (var i = 0; i < texels.Length; i++)
            texels[i] = texels[i] & 0xffffff | Alpha(high, low, (int)(alphas >> i * 3 & 7)) << 24;
    }

    private static uint Alpha(uint first, uint second, int choice) => choice switch
    {
        0 => first,
        1 => second,
        _ when first > second => (first * (uint)(8 - choice) + second * (uint)(choice - 1) + 3) / 7,
        6 => 0,
        7 => 255,
        _ => (first * (uint)(6 - choice) + second * (uint)(choice - 1) + 2) / 5,
    };

    /// <summary>Mixes two colors of five, six and five bits.</summary>
    private static uint Mix(int first, int second, int ofFirst, int ofSecond)
    {
        return Part(11, 31) | Part(5, 63) << 8 | Part(0, 31) << 16;

        uint Part(int shift, int most)
        {
            var sum = (first >> shift & most) * ofFirst + (second >> shift & most) * ofSecond;
            var all = most * (ofFirst + ofSecond);
            return (uint)((sum * 255 + all / 2) / all);
        }
    }
}
