namespace Quellmarch.Scripting;

/// <summary>A film that a stage plays on its own.</summary>
public interface StageCinematic
{
    bool IsPlaying { get; }
    void Play();
}
