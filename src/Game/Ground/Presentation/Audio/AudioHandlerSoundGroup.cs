using Quellmarch.Engine.Sound;

namespace Quellmarch.Presentation;

/// <summary>Plays a sound group by name and remembers the last voice. Without a name it is silent.</summary>
public sealed class AudioHandlerSoundGroup : IAudiable
{
    private const float FadeSeconds = 1;

    private string soundName = "";
    private Voice? lastVoice;
    private int life; // of that voice, which may later play a different sound

    static AudioHandlerSoundGroup() => GameLoop.OnReset(() => AudioPlaybackEnabled = true);

    public AudioHandlerSoundGroup() { }

    public AudioHandlerSoundGroup(string? soundName) => SetSoundName(soundName);

    /// <summary>If false, no sound is played and songs don't change.</summary>
    public static bool AudioPlaybackEnabled { get; set; } = true;

    private Voice? playedSound => lastVoice?.Life == life ? lastVoice : null;

    /// <summary>Also forgets the voice that is playing.</summary>
    public void SetSoundName(string? soundName)
    {
        this.soundName = soundName ?? "";
        lastVoice = null;
    }

    public void Play() => PlayInternal(null);

    public void Play(Transform? transform) => PlayInternal(transform == null ? null : new Vector2(transform.Position.X, transform.Position.Y));

    public void Play(Vector2? position) => PlayInternal(position);

    public void Pause() => playedSound?.Pause();

    public void Stop() => playedSound?.Stop();

    public void UpdatePitch(float pitch)
    {
        if (playedSound is { } voice) voice.Pitch = pitch;
    }

    public void ResetPitch()
    {
        if (playedSound is { } voice) voice.Pitch = voice.ConfiguredPitch;
    }

    /// <summary>Fades out only the last voice; any other one plays to its end.</summary>
    public void FadeAndStop() => playedSound?.FadeOut(FadeSeconds);

    public bool IsPlaying() => playedSound is { IsPlaying: true };

    private void PlayInternal(Vector2? position)
    {
        if (!AudioPlaybackEnabled || !SoundGroupController.IsInstanceValid) return;
        var voice = position is { } place ? SoundMixer.PlayAt(soundName, place) : SoundMixer.Play(soundName);
        if (voice != null) (lastVoice, life) = (voice, voice.Life);
    }
}
