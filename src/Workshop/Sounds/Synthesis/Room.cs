namespace Quellmarch.Workshop.Sounds.Synthesis;

/// <summary>Reverb without rumble: eight delays that feed each other. In a loop, the end is heard before the start.</summary>
internal sealed class Room
{
    private static readonly int[] delays = [601, 787, 977, 1213, 1453, 1733, 2053, 2411];

    private readonly double damping;
    private readonly double seconds;
    private readonly DelayLine[] lines;
    private readonly double[] gains, dull = new double[8];

    // They blur the incoming sound: three for the left, three for the right.
    private readonly DelayLine[] blurs;

    /// <param name="seconds">The time until an echo has fallen by 60 dB.</param>
    public Room(double seconds, double size, double damping)
    {
        (this.seconds, this.damping) = (seconds, damping);
        lines = [.. delays.Select(delay => new DelayLine((int)(delay * size)))];
        gains = [.. lines.Select(line => Math.Pow(10, -3.0 * line.Length / Samples.Rate / seconds))];
        blurs = [.. new[] { 149, 241, 389, 163, 257, 421 }.Select(delay => new DelayLine((int)(delay * size)))];
    }

    /// <summary>Adds the reverb of one sound to another, which may be the same one.</summary>
    public void Add(Samples heard, Samples into, double share, bool loops)
    {
        var length = into.Length;
        double lowLeft = 0, lowRight = 0;
        for (var i = loops ? -Math.Min(length, (int)(seconds * Samples.Rate)) : 0; i < length; i++)
        {
            var k = i < 0 ? i + length : i;
            lowLeft += (heard.Left[k] - lowLeft) * .02;
            lowRight += (heard.Right[k] - lowRight) * .02;
            var (left, right) = Turn(Blur(heard.Left[k] - lowLeft, 0), Blur(heard.Right[k] - lowRight, 3));
            if (i < 0) continue;
            into.Left[k] += (float)(left * share);
            into.Right[k] += (float)(right * share);
        }
    }

    private double Blur(double sample, int first)
    {
        for (var i = first; i < first + 3; i++)
        {
            var old = blurs[i].Current;
            var blurred = sample + old * .7;
            blurs[i].Push(blurred);
            sample = old - blurred * .7;
        }
        return sample;
    }

    private (double Left, double Right) Turn(double left, double right)
    {
        double sum = 0, outLeft = 0, outRight = 0;
        for (var i = 0; i < 8; i++)
        {
            var echo = lines[i].Current;
            sum += dull[i] += (echo - dull[i]) * (1 - damping);
            if (i % 2 == 0) outLeft += i % 4 == 0 ? echo : -echo;
            else outRight += i % 4 == 1 ? echo : -echo;
        }
        for (var i = 0; i < 8; i++) lines[i].Push((dull[i] - sum * .25) * gains[i] + (i % 2 == 0 ? left : right) * .5);
        return (outLeft, outRight);
    }

    private struct DelayLine(int length)
    {
        private readonly double[] samples = new double[length];
        private int at;

        public readonly int Length => samples.Length;
        public readonly double Current => samples[at];

        public void Push(double sample)
        {
            samples[at] = sample;
            if (++at == samples.Length) at = 0;
        }
    }
}
