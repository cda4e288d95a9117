using System.Numerics;

namespace Quellmarch.Workshop.Sounds.Synthesis;

/// <summary>A sound that is being made: two channels of samples around 0.</summary>
internal sealed class Samples(int length)
{
    public const int Rate = 44100;

    /// <summary>Left and right.</summary>
    public float[][] Channels { get; } = [new float[length], new float[length]];

    public float[] Left => Channels[0];
    public float[] Right => Channels[1];
    public int Length => Left.Length;
    public double Seconds => Length / (double)Rate;

    public static Samples OfSeconds(double seconds) => new((int)Math.Round(seconds * Rate));

    public float Peak
    {
        get
        {
            float peak = 0;
            foreach (var channel in Channels)
                foreach (var sample in channel) peak = Math.Max(peak, Math.Abs(sample));
            return peak;
        }
    }

    public void Scale(float factor)
    {
        foreach (var channel in Channels)
            for (var i = 0; i < channel.Length; i++) channel[i] *= factor;
    }

    /// <summary>Blends the layers of a sound together, like an amplifier that is turned up too far.</summary>
    public void Overdrive(double drive)
    {
        var peak = Peak;
        foreach (var channel in Channels)
            for (var i = 0; i < channel.Length; i++) channel[i] = (float)Math.Tanh(channel[i] / peak * drive);
    }

    /// <summary>Samples beyond the end of a loop are added at its start.</summary>
    public void Add(Samples sound, int at, float gain, bool loops)
    {
        for (var side = 0; side < 2; side++)
        {
            ReadOnlySpan<float> from = sound.Channels[side];
            Span<float> to = Channels[side];
            var fits = Math.Clamp(to.Length - at, 0, from.Length);
            if (fits > 0) Mix(from[..fits], to[at..], gain);
            if (loops && fits < from.Length) Mix(from[fits..], to, gain);
        }
    }

    public static void Mix(ReadOnlySpan<float> from, Span<float> into, float gain)
    {
        var i = 0;
        for (; i <= from.Length - Vector<float>.Count; i += Vector<float>.Count)
            (new Vector<float>(from[i..]) * gain + new Vector<float>(into[i..])).CopyTo(into[i..]);
        for (; i < from.Length; i++) into[i] += from[i] * gain;
    }

    public Samples Cut(int newLength)
    {
        var cut = new Samples(newLength);
        for (var side = 0; side < 2; side++) Array.Copy(Channels[side], cut.Channels[side], newLength);
        return cut;
    }
}
