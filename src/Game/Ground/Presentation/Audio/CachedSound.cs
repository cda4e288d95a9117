using Quellmarch.Engine.Content;

namespace Quellmarch.Presentation;

/// <summary>A named sound that uses a new handle for every play. All other operations affect the last one.</summary>
public sealed class CachedSound : IAudiable
{
    [NameOf("sound")] public string soundName = "";

    private AudioHandlerSoundGroup? audiable;

    public void Play() => (audiable = new AudioHandlerSoundGroup(soundName)).Play();
    public void Play(Transform? transform) => (audiable = new AudioHandlerSoundGroup(soundName)).Play(transform);
    public void Pause() => audiable?.Pause();
    public void Stop() => audiable?.Stop();
    public void UpdatePitch(float pitch) => audiable?.UpdatePitch(pitch);
    public void ResetPitch() => audiable?.ResetPitch();
    public void FadeAndStop() => audiable?.FadeAndStop();
    public bool IsPlaying() => audiable != null && audiable.IsPlaying();
}
