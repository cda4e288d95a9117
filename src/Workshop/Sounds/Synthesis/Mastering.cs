namespace Quellmarch.Workshop.Sounds.Synthesis;

/// <summary>The last steps for every sound: cuts off the silent end and sets the loudness, without peaks that would distort.</summary>
internal static class Mastering
{
    private const float Ceiling = .84f;      // -1.5 dB
    private const double HighestPeak = -1.05;
    private const double Tolerance = 1;      // dB

    public static Samples Finish(Samples sound, double loudness, bool loops)
    {
        if (!loops) sound = CutEnd(sound);
        RemoveRumble(sound, loops);
        var isShort = sound.Seconds < 20; // its tail must not make it louder
        for (var pass = 0; pass < 4; pass++) // the limiter reduces the loudness a little each time
        {
            sound.Scale((float)Math.Pow(10, (loudness - Loudness.Measure(sound, isShort)) / 20));
            Limit(sound, loops);
        }
        var peak = Loudness.TruePeak(sound);
        if (peak > HighestPeak) sound.Scale((float)Math.Pow(10, (HighestPeak - .05 - peak) / 20));

        var reached = Loudness.Measure(sound, isShort);
        return Math.Abs(reached - loudness) <= Tolerance ? sound
            : throw new InvalidOperationException($"It reaches {reached:0.0} LUFS instead of {loudness:0.0}: its peaks stand too far above the rest.");
    }

    private static Samples CutEnd(Samples sound)
    {
        var unheard = sound.Peak * .002;
        var end = sound.Length;
        while (end > 100 && Math.Abs(sound.Left[end - 1]) + Math.Abs(sound.Right[end - 1]) < unheard) end--;
        sound = sound.Cut(end);
        var fade = Math.Min(end / 4, Samples.Rate / 50);
        foreach (var channel in sound.Channels)
            for (var i = 0; i < fade; i++) channel[end - 1 - i] *= i / (float)fade;
        return sound;
    }

    /// <summary>Nothing is audible below 20 Hz, but it uses up volume. A loop runs once to warm up the filter.</summary>
    private static void RemoveRumble(Samples sound, bool loops)
    {
        foreach (var channel in sound.Channels)
        {
            double low = 0;
            if (loops)
                foreach (var sample in channel) low += (sample - low) * .003;
            for (var i = 0; i < channel.Length; i++)
            {
                low += (channel[i] - low) * .003;
                channel[i] -= (float)low;
            }
        }
    }

    /// <summary>Turns the volume down shortly before each peak and slowly up again after it.</summary>
    private static void Limit(Samples sound, bool loops)
    {
        var (left, right, length) = (sound.Left, sound.Right, sound.Length);
        var gains = new float[length];
        for (var i = 0; i < length; i++) gains[i] = Math.Min(1, Ceiling / Math.Max(1e-6f, Math.Max(Math.Abs(left[i]), Math.Abs(right[i]))));

        var turns = loops ? 2 : 1; // the second pass takes over the state that the first left at the seam
        float gain = 1;
        for (var turn = 0; turn < turns; turn++)
            for (var i = length - 1; i >= 0; i--) gains[i] = gain = Math.Min(gains[i], gain + 1f / 130);
        gain = 1;
        for (var turn = 0; turn < turns; turn++)
            for (var i = 0; i < length; i++) gains[i] = gain = Math.Min(gains[i], gain + 1f / 3500);

        for (var i = 0; i < length; i++)
        {
            left[i] *= gains[i];
            right[i] *= gains[i];
        }
    }
}
