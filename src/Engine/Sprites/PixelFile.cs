using System.Buffers.Binary;
using System.IO.Compression;
using System.Numerics;
using System.Runtime.InteropServices;
using System.Threading.Tasks;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Engine.Sprites;

/// <summary>Premultiplied RGBA pixels, row by row from the top.</summary>
public sealed record PixelImage(int Width, int Height, byte[] Rgba);

/// <summary>
/// How textures are stored. Writing a large sheet as PNG takes seconds. This format is cut into bands that are packed and
/// unpacked on all cores. Each band has a checksum, so that a damaged file is never shown.
/// </summary>
public static class PixelFile
{
    public const string Extension = ".pixels";

    private const uint Magic = 0x31584951; // "QIX1"; for other formats the last character counts up
    private const int BandBytes = 128 * 4; // for each column
    private const int HeaderBytes = 12;
    private const int BandHeaderBytes = 8;
    private const int SmallPicture = 256 * 256;

    /// <param name="texels">In the form that the graphics card expects: the whole picture, then its smaller copies.</param>
    public static void Write(string path, int width, int height, TexelFormat format, byte[] texels)
    {
        int bands = BandCount(texels.Length, width);
        var packed = new byte[bands][];
        Parallel.For(0, bands, i => packed[i] = Pack(Band(texels, i, width)));

        using var file = File.Create(path);
        Span<byte> head = stackalloc byte[HeaderBytes];
        BinaryPrimitives.WriteUInt32LittleEndian(head, Magic + ((uint)format << 24));
        BinaryPrimitives.WriteInt32LittleEndian(head[4..], width);
        BinaryPrimitives.WriteInt32LittleEndian(head[8..], height);
        file.Write(head);
        foreach (var band in packed)
        {
            BinaryPrimitives.WriteInt32LittleEndian(head, band.Length);
            BinaryPrimitives.WriteUInt32LittleEndian(head[4..], Checksum(band));
            file.Write(head[..BandHeaderBytes]);
            file.Write(band);
        }
    }

    /// <summary>Throws an <see cref="InvalidDataException"/> that names the file if it is damaged.</summary>
    public static PixelImage Read(string path)
    {
        var (width, height, format) = ReadHead(path);
        var texels = ReadTexels(path);
        if (format != TexelFormat.Rgba) texels = TexelBlocks.Unpack(texels, width, height, format);
        return new PixelImage(width, height, texels[..(width * height * 4)]);
    }

    private static byte[] ReadTexels(string path)
    {
        var data = File.ReadAllBytes(path);
        if (data.Length < HeaderBytes) throw Damaged(path);
        var head = HeadIn(data, path);
        var length = LengthOf(head);
        var texels = GC.AllocateUninitializedArray<byte>(length);
        var places = FindBands(path, data, BandCount(length, head.Width));
        var sound = new bool[places.Length];
        Parallel.For(0, places.Length, i =>
        {
            var packed = data.AsSpan(places[i].Start, places[i].Length);
            var target = Band(texels, i, head.Width).Span;
            sound[i] = Checksum(packed) == places[i].Checksum
                && BrotliDecoder.TryDecompress(packed, target, out int written) && written == target.Length;
        });
        return sound.Contains(false) ? throw Damaged(path) : texels;
    }

    /// <summary>The pixels are read when the texture is expected, while the game continues. Code that needs them sooner waits.</summary>
    public static Texture ReadTexture(string path)
    {
        var name = Path.GetFileNameWithoutExtension(path);
        var head = ReadHead(path);
        var (width, height, format) = head;
        if (Screen.Device == null) return Texture.ReadLater(name, width, height, () => ReadTexels(path), shrinks: true, format: format);
        // In the queue behind a battle's sheets, a small picture would wait longer than it takes to read.
        if (width * height <= SmallPicture)
            return Texture.ReadLater(name, width, height, () => Finish(() => ReadTexels(path), LengthOf(head)), shrinks: true, format: format);
        var reading = new Lazy<Task<byte[]>>(() => Task.Run(() => ReadTexels(path)));
        byte[] Wait() => reading.Value.GetAwaiter().GetResult();
        return Texture.ReadLater(name, width, height, () => Finish(Wait, LengthOf(head)), () => reading.Value, shrinks: true, format);
    }

    /// <summary>The game continues, with colored boxes instead of damaged pictures.</summary>
    private static byte[] Finish(Func<byte[]> read, int length)
    {
        try
        {
            return read();
        }
        catch (Exception e) when (e is IOException or InvalidDataException)
        {
            Log.Error(e.Message);
            var boxes = new byte[length];
            MemoryMarshal.Cast<byte, uint>(boxes.AsSpan()).Fill(0xa0a000a0);
            return boxes;
        }
    }

    /// <summary>Also fails if the file ends too early.</summary>
    private static (int Width, int Height, TexelFormat Format) ReadHead(string path)
    {
        Span<byte> header = stackalloc byte[Math.Max(HeaderBytes, BandHeaderBytes)];
        using var file = File.OpenRead(path);
        if (file.ReadAtLeast(header[..HeaderBytes], HeaderBytes, throwOnEndOfStream: false) < HeaderBytes) throw Damaged(path);
        var head = HeadIn(header, path);
        for (var band = BandCount(LengthOf(head), head.Width); band > 0; band--)
        {
            if (file.ReadAtLeast(header[..BandHeaderBytes], BandHeaderBytes, throwOnEndOfStream: false) < BandHeaderBytes) throw Damaged(path);
            var length = BinaryPrimitives.ReadInt32LittleEndian(header);
            if (length < 0 || length > file.Length - file.Position) throw Damaged(path);
            file.Position += length;
        }
        return head;
    }

    private static (int Width, int Height, TexelFormat Format) HeadIn(ReadOnlySpan<byte> header, string path)
    {
        int width = BinaryPrimitives.ReadInt32LittleEndian(header[4..]);
        int height = BinaryPrimitives.ReadInt32LittleEndian(header[8..]);
        var (format, rest) = Math.DivRem(BinaryPrimitives.ReadUInt32LittleEndian(header) - Magic, 1u << 24);
        var isSound = rest == 0 && format <= (uint)TexelFormat.Blocks && width is > 0 and <= 16384 && height is > 0 and <= 16384;
        return isSound ? (width, height, (TexelFormat)format) : throw Damaged(path);
    }

    private static int LengthOf((int Width, int Height, TexelFormat Format) head) => TexelBlocks.BytesOfAll(head.Width, head.Height, head.Format);

    private static (int Start, int Length, uint Checksum)[] FindBands(string path, byte[] data, int count)
    {
        var places = new (int, int, uint)[count];
        int at = HeaderBytes;
        for (int i = 0; i < count; i++)
        {
            if (at + BandHeaderBytes > data.Length) throw Damaged(path);
            int length = BinaryPrimitives.ReadInt32LittleEndian(data.AsSpan(at));
            uint checksum = BinaryPrimitives.ReadUInt32LittleEndian(data.AsSpan(at + 4));
            at += BandHeaderBytes;
            if (length < 0 || length > data.Length - at) throw Damaged(path);
            places[i] = (at, length, checksum);
            at += length;
        }
        return places;
    }

    private static byte[] Pack(ReadOnlyMemory<byte> band)
    {
        var buffer = new byte[BrotliEncoder.GetMaxCompressedLength(band.Length)];
        if (!BrotliEncoder.TryCompress(band.Span, buffer, out int length, quality: 1, window: 22))
            throw new InvalidOperationException("Could not pack a band of pixels.");
        return buffer[..length];
    }

    private static int BandCount(int length, int width) => (length + width * BandBytes - 1) / (width * BandBytes);

    private static Memory<byte> Band(byte[] texels, int index, int width)
    {
        int from = index * width * BandBytes;
        return texels.AsMemory(from, Math.Min(width * BandBytes, texels.Length - from));
    }

    private static uint Checksum(ReadOnlySpan<byte> data)
    {
        uint crc = uint.MaxValue;
        foreach (ulong eight in MemoryMarshal.Cast<byte, ulong>(data))
            crc = BitOperations.Crc32C(crc, eight);
        foreach (byte one in data[(data.Length & ~7)..])
            crc = BitOperations.Crc32C(crc, one);
        return crc;
    }

    private static InvalidDataException Damaged(string path) =>
        new($"The texture file {path} is damaged. Delete it: the next start of the game makes it again.");
}
