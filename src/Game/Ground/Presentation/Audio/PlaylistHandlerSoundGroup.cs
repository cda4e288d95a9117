using Quellmarch.Engine.Sound;

namespace Quellmarch.Presentation;

/// <summary>Changes and fades the songs of the current playlist.</summary>
public static class PlaylistHandlerSoundGroup
{
    private const float VolumeChangeSeconds = 0.1f;

    private static bool CanPlay => AudioHandlerSoundGroup.AudioPlaybackEnabled && SoundGroupController.IsInstanceValid;

    public static void PlaySong(string clipName)
    {
        if (CanPlay && !string.IsNullOrEmpty(clipName)) Music.PlaySong(clipName);
    }

    public static bool IsPlaying(string clipName) => Music.CurrentSong == clipName;

    public static void FadeOutCurrentSong(float time) => Fade(0, time);

    public static void FadeInCurrentSong(float time) => Fade(1, time);

    public static void SetCurrentPlaylistVolume(float vol) => Fade(vol, VolumeChangeSeconds);

    /// <summary>The transition is a separate sound that plays while one song changes to the other.</summary>
    public static void PlayTransitionAndSong(string transitionName, string songName)
    {
        if (!AudioSettings.MusicMuted) SoundMixer.Play(transitionName);
        PlaySong(songName);
    }

    private static void Fade(float volume, float seconds)
    {
        if (CanPlay) Music.FadeTo(volume, seconds);
    }
}
