namespace Quellmarch.Workshop.Sounds.Synthesis;

/// <summary>The sources of one layer: several slightly detuned voices, or noise.</summary>
internal struct Oscillators
{
    private readonly Layer layer;
    private readonly double[] phases, detunes;
    private Dice dice;
    private double untilGrain;

    /// <param name="side">0 or 1 for the two halves of a wide layer, which differ slightly.</param>
    public Oscillators(Layer layer, double pitch, int side, Dice dice, double bedSeconds)
    {
        (this.layer, this.dice) = (layer, dice);
        (phases, detunes) = (new double[layer.Voices], new double[layer.Voices]);
        var isPlain = layer.Voices == 1 && layer.Width == 0;
        for (var i = 0; i < phases.Length; i++)
        {
            phases[i] = isPlain ? 0 : this.dice.Positive();
            var apart = isPlain ? 0 : (i + .5 + side * .5 - layer.Voices * .5 - .25) / layer.Voices * 2 * layer.Spread;
            detunes[i] = PitchCourse.Fit(pitch * Math.Pow(2, apart / 1200), bedSeconds) / pitch;
        }
    }

    public double Next(double pitch, double level) => layer.Wave switch
    {
        Wave.Noise => dice.Next(),
        Wave.Dust => NextGrain(pitch),
        _ => NextTone(pitch / Samples.Rate, level),
    };

    private double NextGrain(double pitch)
    {
        if (--untilGrain > 0) return 0;
        var grain = dice.Next() * 6;
        untilGrain = Samples.Rate / pitch * (1 + dice.Next() * .95);
        return grain;
    }

    private readonly double NextTone(double step, double level)
    {
        double sum = 0;
        for (var i = 0; i < phases.Length; i++)
        {
            var own = step * detunes[i];
            var turns = phases[i] += own;
            var phase = turns - Math.Floor(turns);
            sum += layer.Wave switch
            {
                Wave.Sine when layer.Bell == 0 => Waves.Sine(phase),
                Wave.Sine => Waves.Sine(phase + layer.Bell * level * Waves.Sine(turns * layer.BellRatio) / Math.Tau),
                Wave.Triangle => Waves.Triangle(phase),
                Wave.Saw => Waves.Saw(phase, own),
                _ => Waves.Pulse(phase, own),
            };
        }
        return sum;
    }
}
