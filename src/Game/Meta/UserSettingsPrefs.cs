using Quellmarch.Presentation.Audio;

namespace Quellmarch.Meta;

/// <summary>What the player has set on this machine. All instances read and write the same.</summary>
public sealed class UserSettingsPrefs
{
    public bool SoundsMuted { get => AudioSettings.SoundsMuted; set => AudioSettings.SoundsMuted = value; }
    public bool MusicMuted { get => AudioSettings.MusicMuted; set => AudioSettings.MusicMuted = value; }
    public float SoundsVolume { get => AudioSettings.SoundsVolume; set => AudioSettings.SoundsVolume = value; }
    public float MusicVolume { get => AudioSettings.MusicVolume; set => AudioSettings.MusicVolume = value; }
}
