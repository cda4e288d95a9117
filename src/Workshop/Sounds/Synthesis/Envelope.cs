namespace Quellmarch.Workshop.Sounds.Synthesis;

/// <summary>The loudness of a layer from sample to sample.</summary>
internal struct Envelope
{
    private const double Unheard = 1.5e-4;

    private readonly double attack, fall, end, sustain, decay, release;

    // For a bed, which fades in while the last round of the loop fades out.
    private readonly double loop, overlap;
    private readonly bool isBed, isNoise;

    public Envelope(Layer layer, double length, double loopSeconds)
    {
        isBed = loopSeconds > 0 && layer.Decay == 0;
        isNoise = layer.IsNoise;
        (loop, overlap) = (loopSeconds * Samples.Rate, Math.Min(.5, loopSeconds / 3) * Samples.Rate);
        attack = Math.Max(1, layer.Attack * Samples.Rate);
        fall = attack + layer.Hold * Samples.Rate;
        end = length > 0 ? length * Samples.Rate : double.MaxValue;
        sustain = layer.Sustain;
        decay = Math.Exp(-6.91 / Math.Max(1, layer.Decay * Samples.Rate));
        release = Math.Exp(-6.91 / (layer.Release * Samples.Rate));
    }

    public double Level { get; private set; }

    /// <summary>False when the layer is over.</summary>
    public bool MoveTo(int sample) => isBed ? Lie(sample) : Sound(sample);

    private bool Sound(int sample)
    {
        if (sample >= end) Level *= release;
        else if (sample < attack) Level = (sample + 1) / attack;
        else if (sample >= fall) Level = sustain + (Level - sustain) * decay;
        return Level >= Unheard || sample < attack && sample < end;
    }

    private bool Lie(int sample)
    {
        if (sample >= loop + overlap) return false;
        var part = sample < overlap ? sample / overlap : sample >= loop ? 1 - (sample - loop) / overlap : 1;
        Level = isNoise ? Math.Sin(part * Math.PI / 2) : part; // two noises add up by power
        return true;
    }
}
