namespace Quellmarch.Presentation;

/// <summary>A sound that a component plays when needed. All operations except playing affect the last play.</summary>
public interface IAudiable
{
    /// <summary>Plays the sound without a position.</summary>
    void Play();

    /// <summary>Plays the sound at the position of an object.</summary>
    void Play(Transform? transform);
    void Pause();
    void Stop();
    void UpdatePitch(float pitch);
    void ResetPitch();
    void FadeAndStop();
    bool IsPlaying();
}
