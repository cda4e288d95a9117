using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Sound;

namespace Quellmarch.Presentation;

/// <summary>Plays the sound group of a name and remembers the last voice. Without a name it is silent.</summary>
public class AudioHandlerSoundGroup : IAudiable
{
    private const float FadeSeconds = 1;

    private string _soundName = "";
    private Voice? _playedSound;

    static AudioHandlerSoundGroup() => GameLoop.OnReset(() => AudioPlaybackEnabled = true);

    public AudioHandlerSoundGroup() { }

    public AudioHandlerSoundGroup(string? soundName) => SetSoundName(soundName);

    /// <summary>While false, no handle plays and songs stay as they are.</summary>
    public static bool AudioPlaybackEnabled { get; set; } = true;

    /// <summary>Also lets go of what plays.</summary>
    public void SetSoundName(string? soundName)
    {
        _soundName = soundName ?? "";
        _playedSound = null;
    }

    public void Play() => PlayInternal(null);

    public void Play(Transform? transform) => PlayInternal(transform == null ? null : new Vector2(transform.Position.X, transform.Position.Y));

    public void Play(Vector2? position) => PlayInternal(position);

    public void Pause() => _playedSound?.Pause();

    public void Stop() => _playedSound?.Stop();

    public void UpdatePitch(float pitch)
    {
        if (_playedSound != null) _playedSound.Pitch = pitch;
    }

    public void ResetPitch()
    {
        if (_playedSound != null) _playedSound.Pitch = _playedSound.ConfiguredPitch;
    }

    /// <summary>Only the last voice: one that starts meanwhile is heard to its end.</summary>
    public void FadeAndStop() => _playedSound?.FadeOut(FadeSeconds);

    public bool IsPlaying() => _playedSound is { IsPlaying: true };

    private void PlayInternal(Vector2? position)
    {
        if (!AudioPlaybackEnabled || !SoundGroupController.IsInstanceValid) return;
        var voice = position is { } place ? SoundMixer.PlayAt(_soundName, place) : SoundMixer.Play(_soundName);
        if (voice != null) _playedSound = voice;
    }
}
