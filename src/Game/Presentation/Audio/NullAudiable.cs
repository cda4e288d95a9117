using Quellmarch.Engine;

namespace Quellmarch.Presentation;

/// <summary>Silence, for sounds that may be absent.</summary>
public sealed class NullAudiable : IAudiable
{
    public void Play() { }
    public void Play(Transform? transform) { }
    public void Pause() { }
    public void Stop() { }
    public void UpdatePitch(float pitch) { }
    public void ResetPitch() { }
    public void FadeAndStop() { }
    public bool IsPlaying() => false;
}
