using Quellmarch.Engine.Sound;
using Quellmarch.Foundation;

namespace Quellmarch.Presentation;

/// <summary>A kind of sounds.</summary>
public sealed class SoundBusEntry
{
    public string name = "";
    public float volume = 1;

    /// <summary>In dB, of everything else while it plays.</summary>
    public float hushes;

    /// <summary>Seconds before the same sound is played again.</summary>
    public float rests;

    /// <summary>Whether it matters where they sound.</summary>
    public bool isPlaced = true;
}

/// <summary>Without it no sound handle plays. It says how the kinds of sounds are heard.</summary>
public sealed class SoundGroupController : ComponentSingleton<SoundGroupController>
{
    public List<SoundBusEntry> buses = [];

    protected override void OnAwake()
    {
        foreach (var entry in buses)
        {
            var bus = SoundMixer.Bus(entry.name);
            (bus.Volume, bus.IsPlaced, bus.Hushes, bus.Rests) = (entry.volume, entry.isPlaced, entry.hushes, entry.rests);
        }
    }
}
