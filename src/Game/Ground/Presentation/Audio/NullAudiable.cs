namespace Quellmarch.Presentation;

/// <summary>A silent sound, used where a sound is optional.</summary>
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
