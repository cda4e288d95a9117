using Quellmarch.Engine.Content;

namespace Quellmarch.Presentation;

/// <summary>A sound that content defines as part of its owner.</summary>
public sealed class ConfigurableAudiable : IAudiable
{
    [NameOf("sound")] public string name = "";

    private AudioHandlerSoundGroup? sound;

    private AudioHandlerSoundGroup Sound => sound ??= new AudioHandlerSoundGroup(name);

    public void Play() => Sound.Play();
    public void Play(Transform? transform) => Sound.Play(transform);
    public void Pause() => Sound.Pause();
    public void Stop() => Sound.Stop();
    public void UpdatePitch(float pitch) => Sound.UpdatePitch(pitch);
    public void ResetPitch() => Sound.ResetPitch();
    public void FadeAndStop() => Sound.FadeAndStop();
    public bool IsPlaying() => Sound.IsPlaying();
}
