using System.Buffers.Binary;

namespace Quellmarch.Engine.Sound;

/// <summary>
/// How recordings are stored: QOA (qoaformat.org), a fifth of the size of plain samples and just as quick to read. Each slice of
/// 20 samples is predicted from the previous ones; only the errors are stored, in 3 bits per sample.
/// </summary>
public static class SoundFile
{
    public const string Extension = ".qoa";

    /// <summary>Raise this when the file format changes, so that the packs are made again.</summary>
    public const int Version = 2;

    private const uint Magic = 0x716F6166; // "qoaf"
    private const int SliceSamples = 20, SlicesInFrame = 256;
    private const int HeaderBytes = 8;

    /// <summary>Samples from -1 to 1, the same number for each channel. Two identical channels are stored once.</summary>
    /// <param name="loops">Whether the end continues into the start.</param>
    public static void Write(string path, int rate, bool loops, params float[][] channels)
    {
        if (channels.Length == 2 && channels[0].AsSpan().SequenceEqual(channels[1])) channels = [channels[0]];
        var samples = channels.Select(channel => Array.ConvertAll(channel, s => (short)MathF.Round(Math.Clamp(s, -1, 1) * short.MaxValue))).ToArray();
        var predictors = new SlicePredictor[channels.Length];
        Array.Fill(predictors, SlicePredictor.First);
        if (loops) WarmUp(predictors, samples);

        using var file = new BufferedStream(File.Create(path), 1 << 16);
        WriteBits(file, (ulong)Magic << 32 | (uint)samples[0].Length);
        for (var start = 0; start < samples[0].Length; start += SliceSamples * SlicesInFrame)
            WriteFrame(file, rate, samples, start, Math.Min(SliceSamples * SlicesInFrame, samples[0].Length - start), predictors);
    }

    /// <summary>Only reads the length; the output reads the samples.</summary>
    public static SoundClip ReadClip(string path)
    {
        Span<byte> head = stackalloc byte[HeaderBytes * 2];
        using var file = File.OpenRead(path);
        if (file.ReadAtLeast(head, head.Length, false) < head.Length || BinaryPrimitives.ReadUInt32BigEndian(head) != Magic)
            throw new InvalidDataException($"{path} is no sound file.");
        var rate = BinaryPrimitives.ReadUInt32BigEndian(head[8..]) & 0xFFFFFF; // the number of channels is in the bits above it
        return new SoundClip(Path.GetFileNameWithoutExtension(path), path, BinaryPrimitives.ReadUInt32BigEndian(head[4..]) / (double)rate);
    }

    /// <summary>The start of a loop can be predicted from its end. Without that, it would click.</summary>
    private static void WarmUp(SlicePredictor[] predictors, short[][] channels)
    {
        for (var i = 0; i < channels.Length; i++)
        {
            var end = channels[i].AsSpan(Math.Max(0, channels[i].Length - SliceSamples * SlicesInFrame));
            for (; end.Length > 0; end = end[Math.Min(SliceSamples, end.Length)..]) predictors[i].Encode(end[..Math.Min(SliceSamples, end.Length)]);
        }
    }

    private static void WriteFrame(Stream file, int rate, short[][] channels, int start, int length, SlicePredictor[] predictors)
    {
        var slices = (length + SliceSamples - 1) / SliceSamples;
        var bytes = HeaderBytes + (16 + slices * 8) * channels.Length;
        WriteBits(file, (ulong)channels.Length << 56 | (ulong)rate << 32 | (ulong)length << 16 | (uint)bytes);
        for (var i = 0; i < predictors.Length; i++)
        {
            predictors[i] = predictors[i].ForFrame();
            WriteBits(file, predictors[i].HistoryBits);
            WriteBits(file, predictors[i].WeightBits);
        }
        for (var slice = start; slice < start + length; slice += SliceSamples)
            for (var i = 0; i < channels.Length; i++)
                WriteBits(file, predictors[i].Encode(channels[i].AsSpan(slice, Math.Min(SliceSamples, start + length - slice))));
    }

    private static void WriteBits(Stream file, ulong bits)
    {
        Span<byte> bytes = stackalloc byte[8];
        BinaryPrimitives.WriteUInt64BigEndian(bytes, bits);
        file.Write(bytes);
    }
}
