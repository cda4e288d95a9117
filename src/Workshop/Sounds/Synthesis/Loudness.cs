namespace Quellmarch.Workshop.Sounds.Synthesis;

/// <summary>How loud people perceive a sound, in LUFS, and how high its peaks are, in dB.</summary>
internal static class Loudness
{
    private const double Gate = 1.17e-7; // the absolute threshold of silence, -70 LUFS

    /// <summary>According to ITU-R BS.1770: weighted like human hearing, in blocks of 400 ms, ignoring the quiet ones.</summary>
    public static double Measure(Samples sound, bool loudestMoment = false)
    {
        var block = Math.Min(sound.Length, Samples.Rate * 2 / 5);
        var hop = Math.Max(1, block / 4);
        var power = new double[sound.Length / hop + 1];
        foreach (var channel in sound.Channels) AddPower(channel, power, hop);

        var blocks = new List<double>();
        for (var i = 0; i < Math.Max(1, sound.Length / hop - 3); i++)
        {
            double sum = 0;
            for (var j = i; j < Math.Min(i + 4, power.Length); j++) sum += power[j];
            if (sum / block > Gate) blocks.Add(sum / block);
        }
        if (blocks.Count == 0) return -99;
        if (loudestMoment) return -.691 + 10 * Math.Log10(blocks.Max());
        var quiet = blocks.Average() * .1;
        return -.691 + 10 * Math.Log10(blocks.Where(p => p >= quiet).Average());
    }

    /// <summary>Includes peaks between the samples, by fourfold interpolation around the loud ones.</summary>
    public static double TruePeak(Samples sound)
    {
        double top = sound.Peak;
        var near = top * .7;
        foreach (var channel in sound.Channels)
            for (var i = 8; i < channel.Length - 8; i++)
                if (Math.Abs(channel[i]) > near)
                    for (var k = 1; k < 4; k++) top = Math.Max(top, Math.Abs(Between(channel, i, k * .25)));
        return 20 * Math.Log10(top + 1e-9);
    }

    private static double Between(float[] channel, int i, double part)
    {
        double sum = 0;
        for (var j = -7; j <= 8; j++)
        {
            var x = part - j;
            sum += channel[i + j] * Math.Sin(Math.PI * x) / (Math.PI * x) * (.5 + .5 * Math.Cos(Math.PI * x / 8.5));
        }
        return sum;
    }

    private static void AddPower(float[] channel, double[] power, int hop)
    {
        // The standard gives its two filters for 48 kHz. These are the same curves at our sample rate.
        const double gain = 1.58486, edge = 1.25872, shelfQ = .70718, passQ = .5003270;
        double k = Math.Tan(Math.PI * 1681.974 / Samples.Rate), a0 = 1 + k / shelfQ + k * k;
        double b0 = (gain + edge * k / shelfQ + k * k) / a0, b1 = 2 * (k * k - gain) / a0, b2 = (gain - edge * k / shelfQ + k * k) / a0;
        double a1 = 2 * (k * k - 1) / a0, a2 = (1 - k / shelfQ + k * k) / a0;
        double p = Math.Tan(Math.PI * 38.13547 / Samples.Rate), c0 = 1 + p / passQ + p * p;
        double c1 = 2 * (p * p - 1) / c0, c2 = (1 - p / passQ + p * p) / c0;

        double x1 = 0, x2 = 0, y1 = 0, y2 = 0, z1 = 0, z2 = 0;
        for (var i = 0; i < channel.Length; i++)
        {
            double x = channel[i], y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2, z = y - 2 * y1 + y2 - c1 * z1 - c2 * z2;
            (x2, x1, y2, y1, z2, z1) = (x1, x, y1, y, z1, z);
            power[i / hop] += z * z;
        }
    }
}
