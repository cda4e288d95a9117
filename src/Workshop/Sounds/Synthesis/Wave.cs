namespace Quellmarch.Workshop.Sounds.Synthesis;

/// <summary>The source of a layer. Dust consists of single grains, whose number per second is the pitch.</summary>
internal enum Wave { Sine, Triangle, Saw, Pulse, Noise, Dust }

internal static class Waves
{
    private const int Steps = 4096;

    private static readonly float[] sineTable = [.. Enumerable.Range(0, Steps + 2).Select(i => (float)Math.Sin(i * Math.Tau / Steps))];

    /// <summary>The sine of an angle in full turns.</summary>
    public static double Sine(double turns)
    {
        turns = (turns - Math.Floor(turns)) * Steps;
        var i = (int)turns;
        return sineTable[i] + (sineTable[i + 1] - sineTable[i]) * (turns - i);
    }

    public static double Triangle(double phase) => 4 * Math.Abs(phase - .5) - 1;

    public static double Saw(double phase, double step) => 2 * phase - 1 - Smooth(phase, step);

    public static double Pulse(double phase, double step) =>
        (phase < .5 ? 1 : -1) + Smooth(phase, step) - Smooth(phase < .5 ? phase + .5 : phase - .5, step);

    /// <summary>Rounds off a jump over two samples, because a hard one would sound wrong at high pitches.</summary>
    private static double Smooth(double phase, double step)
    {
        if (phase < step)
        {
            phase /= step;
            return phase + phase - phase * phase - 1;
        }
        if (phase <= 1 - step) return 0;
        phase = (phase - 1) / step;
        return phase * phase + phase + phase + 1;
    }
}
