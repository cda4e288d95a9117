using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sound;

namespace Quellmarch.Presentation;

/// <summary>A named control for the volume of one kind of sound.</summary>
public sealed class AudioMixerParameter
{
    public string name = "";
    [NameOf("bus")] public string bus = "";
}

/// <summary>Named controls that reduce the volume of sounds.</summary>
public sealed class AudioMixer : DataAsset
{
    public List<AudioMixerParameter> parameters = [];

    /// <param name="attenuation">In dB.</param>
    public void SetFloat(string parameter, float attenuation)
    {
        foreach (var known in parameters)
            if (known.name == parameter) SoundMixer.Bus(known.bus).Attenuation = attenuation;
    }
}
