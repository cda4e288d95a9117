using Quellmarch.Engine.Sound;
using Quellmarch.Engine.Storage;

namespace Quellmarch.Presentation;

/// <summary>
/// The player's stored sound settings, and a temporary silence that a window can request while it is open. The two are independent.
/// </summary>
public static class AudioSettings
{
    private const string SoundsMutedKey = "Quellmarch.soundsMuted", MusicMutedKey = "Quellmarch.musicMuted";
    private const string SoundsVolumeKey = "Quellmarch.soundsVolume", MusicVolumeKey = "Quellmarch.musicVolume";

    private static bool soundsSilenced, musicSilenced;

    static AudioSettings() => GameLoop.OnReset(() => soundsSilenced = musicSilenced = false);

    public static bool SoundsMuted
    {
        get => StoredSettings.GetFlag(SoundsMutedKey);
        set
        {
            StoredSettings.SetFlag(SoundsMutedKey, value);
            Apply();
        }
    }

    public static bool MusicMuted
    {
        get => StoredSettings.GetFlag(MusicMutedKey);
        set
        {
            StoredSettings.SetFlag(MusicMutedKey, value);
            Apply();
        }
    }

    public static float SoundsVolume
    {
        get => StoredSettings.GetFloat(SoundsVolumeKey, 1);
        set
        {
            StoredSettings.SetFloat(SoundsVolumeKey, value);
            Apply();
        }
    }

    public static float MusicVolume
    {
        get => StoredSettings.GetFloat(MusicVolumeKey, 1);
        set
        {
            StoredSettings.SetFloat(MusicVolumeKey, value);
            Apply();
        }
    }

    internal static void SilenceSounds(bool silenced)
    {
        soundsSilenced = silenced;
        Apply();
    }

    internal static void SilenceMusic(bool silenced)
    {
        musicSilenced = silenced;
        Apply();
    }

    internal static void Apply()
    {
        SoundMixer.Muted = SoundsMuted || soundsSilenced;
        SoundMixer.Volume = SoundsVolume;
        Music.Muted = MusicMuted || musicSilenced;
        Music.Volume = MusicVolume;
    }
}
