namespace Quellmarch.Workshop.Sounds.Synthesis;

/// <summary>A state-variable filter, which stays stable while its frequency changes.</summary>
internal struct Filter
{
    private double damping, a1, a2, a3, first, second;

    public void Set(double frequency, double resonance)
    {
        var g = Math.Tan(Math.PI * Math.Clamp(frequency, 12, 17000) / Samples.Rate);
        damping = 1 / resonance;
        a1 = 1 / (1 + g * (g + damping));
        a2 = g * a1;
        a3 = g * a2;
    }

    public double Low(double sample)
    {
        Run(sample, out _, out var low);
        return low;
    }

    public double Band(double sample)
    {
        Run(sample, out var band, out _);
        return damping * band;
    }

    public double High(double sample)
    {
        Run(sample, out var band, out var low);
        return sample - damping * band - low;
    }

    private void Run(double sample, out double band, out double low)
    {
        var rest = sample - second;
        band = a1 * first + a2 * rest;
        low = second + a2 * first + a3 * rest;
        first = 2 * band - first;
        second = 2 * low - second;
    }
}
