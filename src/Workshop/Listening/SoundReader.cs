using System.Buffers.Binary;
using Quellmarch.Engine.Sound;
using Quellmarch.Workshop.Sounds.Synthesis;

namespace Quellmarch.Workshop.Listening;

/// <summary>Reads the samples of a sound file: the counterpart of <see cref="SoundFile.Write"/>.</summary>
internal static class SoundReader
{
    private static readonly double[] levels = [.75, -.75, 2.5, -2.5, 4.5, -4.5, 7, -7];

    public static Samples Read(string path)
    {
        ReadOnlySpan<byte> file = File.ReadAllBytes(path);
        var sound = new Samples(BinaryPrimitives.ReadInt32BigEndian(file[4..]));
        var channels = file[8];
        Span<int> history = stackalloc int[4 * channels], weights = stackalloc int[4 * channels];
        var rest = file[8..];
        for (var start = 0; start < sound.Length;)
        {
            var count = BinaryPrimitives.ReadUInt16BigEndian(rest[4..]);
            rest = rest[8..];
            for (var c = 0; c < channels; c++, rest = rest[16..])
                for (var i = 0; i < 4; i++)
                {
                    history[c * 4 + i] = BinaryPrimitives.ReadInt16BigEndian(rest[(i * 2)..]);
                    weights[c * 4 + i] = BinaryPrimitives.ReadInt16BigEndian(rest[(8 + i * 2)..]);
                }
            for (var at = start; at < start + count; at += 20)
                for (var c = 0; c < channels; c++, rest = rest[8..])
                    Decode(BinaryPrimitives.ReadUInt64BigEndian(rest),
                        sound.Channels[c].AsSpan(at, Math.Min(20, start + count - at)), history.Slice(c * 4, 4), weights.Slice(c * 4, 4));
            start += count;
        }
        if (channels == 1) sound.Left.CopyTo(sound.Right, 0);
        return sound;
    }

    private static void Decode(ulong slice, Span<float> samples, Span<int> history, Span<int> weights)
    {
        var scale = Math.Round(Math.Pow((slice >> 60) + 1, 2.75));
        for (var i = 0; i < samples.Length; i++)
        {
            var change = (int)Math.Round(scale * levels[(int)(slice >> (57 - i * 3) & 7)], MidpointRounding.AwayFromZero);
            var foretold = 0;
            for (var k = 0; k < 4; k++) foretold += history[k] * weights[k];
            var heard = Math.Clamp((foretold >> 13) + change, short.MinValue, short.MaxValue);
            for (var k = 0; k < 4; k++) weights[k] += history[k] < 0 ? -(change >> 4) : change >> 4;
            history[1..].CopyTo(history);
            history[3] = heard;
            samples[i] = heard / 32768f;
        }
    }
}
