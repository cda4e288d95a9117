namespace Quellmarch.Engine.Sound;

/// <summary>Predicts each sample of one channel from the last four and learns from its errors, exactly as the decoder will.</summary>
internal struct SlicePredictor
{
    private const int Scales = 16, SliceSamples = 20;

    // The values to which an error is rounded, in units of the slice's scale.
    private static readonly double[] levels = [.75, -.75, 2.5, -2.5, 4.5, -4.5, 7, -7];
    private static readonly int[] scaleSizes = [.. Enumerable.Range(1, Scales).Select(i => (int)Math.Round(Math.Pow(i, 2.75)))];
    private static readonly int[] roundedErrors =
        [.. scaleSizes.SelectMany(size => levels.Select(level => (int)Math.Round(size * level, MidpointRounding.AwayFromZero)))];

    private int history0, history1, history2, history3, weight0, weight1, weight2, weight3;
    private int lastScale;

    public static SlicePredictor First => new() { weight2 = -(1 << 13), weight3 = 1 << 14 };

    public readonly ulong HistoryBits => Pack(history0, history1, history2, history3);
    public readonly ulong WeightBits => Pack(weight0, weight1, weight2, weight3);

    /// <summary>A frame stores weights in 16 bits. Weights that have grown too large start again.</summary>
    public readonly SlicePredictor ForFrame() =>
        IsSmall(weight0) && IsSmall(weight1) && IsSmall(weight2) && IsSmall(weight3) ? this
            : First with { history0 = history0, history1 = history1, history2 = history2, history3 = history3 };

    /// <summary>Tries all scales, the last one first because it often fits, and keeps the best.</summary>
    public ulong Encode(ReadOnlySpan<short> samples)
    {
        var best = this;
        var (bestBits, bestError) = (0ul, long.MaxValue);
        for (var i = 0; i < Scales; i++)
        {
            var scale = (lastScale + i) % Scales;
            var attempt = this;
            var bits = attempt.Encode(samples, scale, bestError, out var error);
            if (error >= bestError) continue;
            (best, bestBits, bestError) = (attempt, bits, error);
            best.lastScale = scale;
        }
        this = best;
        return bestBits;
    }

    private ulong Encode(ReadOnlySpan<short> samples, int scale, long errorLimit, out long error)
    {
        // Local variables, because this runs hundreds of millions of times in a first build.
        var (h0, h1, h2, h3, w0, w1, w2, w3) = (history0, history1, history2, history3, weight0, weight1, weight2, weight3);
        var (size, bits) = (scaleSizes[scale], (ulong)scale);
        var rounded = roundedErrors.AsSpan(scale * 8, 8);
        error = 0;
        foreach (var sample in samples)
        {
            var foretold = h0 * w0 + h1 * w1 + h2 * w2 + h3 * w3 >> 13;
            var code = CodeOf(sample - foretold, size);
            var change = rounded[code];
            var heard = Math.Clamp(foretold + change, short.MinValue, short.MaxValue);
            error += (long)(sample - heard) * (sample - heard);
            if (error >= errorLimit) return 0;
            bits = bits << 3 | (uint)code;

            // Learns only from what the decoder will know about the error.
            change >>= 4;
            w0 += h0 < 0 ? -change : change;
            w1 += h1 < 0 ? -change : change;
            w2 += h2 < 0 ? -change : change;
            w3 += h3 < 0 ? -change : change;
            (h0, h1, h2, h3) = (h1, h2, h3, heard);
        }
        (history0, history1, history2, history3, weight0, weight1, weight2, weight3) = (h0, h1, h2, h3, w0, w1, w2, w3);
        return bits << 3 * (SliceSamples - samples.Length);
    }

    /// <summary>The nearest level: the limits are halfway between them.</summary>
    private static int CodeOf(int mistake, int size)
    {
        var distance = Math.Abs(mistake) * 8;
        var level = distance < 13 * size ? 0 : distance < 28 * size ? 2 : distance < 46 * size ? 4 : 6;
        return mistake < 0 ? level + 1 : level;
    }

    private static bool IsSmall(int weight) => weight == (short)weight;

    private static ulong Pack(int a, int b, int c, int d) => (ulong)(ushort)a << 48 | (ulong)(ushort)b << 32 | (ulong)(ushort)c << 16 | (ushort)d;
}
