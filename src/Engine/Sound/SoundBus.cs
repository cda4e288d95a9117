namespace Quellmarch.Engine.Sound;

/// <summary>Sounds of one kind, turned up and down together.</summary>
public sealed class SoundBus
{
    public float Volume { get; set; } = 1;

    /// <summary>Taken away for a while, in dB.</summary>
    public float Attenuation { get; set; }

    /// <summary>Whether the place where a sound plays is heard at all.</summary>
    public bool IsPlaced { get; set; } = true;

    /// <summary>So many dB everything else steps back while one of its sounds plays.</summary>
    public float Hushes { get; set; }

    /// <summary>So many seconds pass before the same group starts again.</summary>
    public float Rests { get; set; }

    internal float Loudness => Attenuation <= 0 ? Volume : Volume * MathF.Pow(10, -Attenuation / 20);
}
