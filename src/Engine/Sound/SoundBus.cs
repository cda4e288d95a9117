namespace Quellmarch.Engine.Sound;

/// <summary>Sounds of one kind, whose volume changes together.</summary>
public sealed class SoundBus
{
    public float Volume { get; set; } = 1;

    /// <summary>A temporary volume reduction, in dB.</summary>
    public float Attenuation { get; set; }

    /// <summary>Whether its sounds come from a place in the world.</summary>
    public bool IsPlaced { get; set; } = true;

    /// <summary>How many dB quieter everything else gets while one of its sounds plays.</summary>
    public float Hushes { get; set; }

    /// <summary>How many seconds must pass before the same group starts again.</summary>
    public float Rests { get; set; }

    internal float Loudness => Attenuation <= 0 ? Volume : Volume * MathF.Pow(10, -Attenuation / 20);
}
