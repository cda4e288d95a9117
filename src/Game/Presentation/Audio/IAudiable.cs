using Quellmarch.Engine;

namespace Quellmarch.Presentation;

/// <summary>A sound that a component holds and plays when its time has come. Everything but playing acts on the last play.</summary>
public interface IAudiable
{
    /// <summary>Heard the same from everywhere.</summary>
    void Play();

    /// <summary>Heard from the place of an object.</summary>
    void Play(Transform? transform);
    void Pause();
    void Stop();
    void UpdatePitch(float pitch);
    void ResetPitch();
    void FadeAndStop();
    bool IsPlaying();
}
