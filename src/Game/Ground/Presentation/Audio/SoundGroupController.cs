using Quellmarch.Engine.Sound;

namespace Quellmarch.Presentation;

/// <summary>A category of sounds.</summary>
public sealed class SoundBusEntry
{
    public string name = "";
    public float volume = 1;

    /// <summary>How much it reduces the volume of all other sounds while it plays, in dB.</summary>
    public float hushes;

    /// <summary>Seconds before the same sound can be played again.</summary>
    public float rests;

    /// <summary>Whether the position of its sounds matters.</summary>
    public bool isPlaced = true;
}

/// <summary>Defines the categories of sounds. Without it, no sounds can be played.</summary>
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
