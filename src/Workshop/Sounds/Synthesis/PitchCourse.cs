namespace Quellmarch.Workshop.Sounds.Synthesis;

/// <summary>The pitch and the filter positions of a layer over time.</summary>
internal readonly struct PitchCourse(Layer layer, double pitch, double bedSeconds)
{
    private const double Semitone = .0595;

    private readonly double pitchTo = layer.PitchTo > 0 ? pitch * layer.PitchTo / layer.Pitch : pitch;
    private readonly double sweep = layer.Sweep > 0 ? layer.Sweep : layer.Attack + layer.Hold + layer.Decay * .7;
    private readonly double vibratoRate = Fit(layer.VibratoRate, bedSeconds);

    /// <summary>In a bed, whole cycles fit into the loop, so that its seam is inaudible.</summary>
    public static double Fit(double frequency, double bedSeconds) =>
        bedSeconds > 0 ? Math.Max(1, Math.Round(frequency * bedSeconds)) / bedSeconds : frequency;

    /// <summary>Part is how much of the sweep is over. Filters are also multiplied by their own factor.</summary>
    public (double Pitch, double Part, double FilterFactor) At(double time)
    {
        var part = bedSeconds > 0 ? 0 : Math.Min(1, time / sweep);
        if (layer.Bend != 1) part = 1 - Math.Pow(1 - part, layer.Bend);
        var now = pitchTo == pitch ? pitch : pitch * Math.Pow(pitchTo / pitch, part);
        if (layer.Vibrato == 0) return (now, part, 1);

        var vibrato = layer.Vibrato * Waves.Sine(vibratoRate * time);
        if (layer.VibratoAfter > 0) vibrato *= Math.Clamp((time - layer.VibratoAfter) / .3, 0, 1);
        return layer.IsNoise ? (now, part, Math.Pow(2, vibrato / 12)) : (now * (1 + vibrato * Semitone), part, 1);
    }
}
