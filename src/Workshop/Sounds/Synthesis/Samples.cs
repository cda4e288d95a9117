namespace Quellmarch.Workshop.Sounds.Synthesis;

/// <summary>A sound in the making: two channels of samples around 0.</summary>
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

    /// <summary>Glues the layers of a sound together, as an amplifier does that is turned up too far.</summary>
    public void Overdrive(double drive)
    {
        var peak = Peak;
        foreach (var channel in Channels)
            for (var i = 0; i < channel.Length; i++) channel[i] = (float)Math.Tanh(channel[i] / peak * drive);
    }

    public Samples Cut(int newLength)
    {
        var cut = new Samples(newLength);
        for (var side = 0; side < 2; side++) Array.Copy(Channels[side], cut.Channels[side], newLength);
        return cut;
    }
}
