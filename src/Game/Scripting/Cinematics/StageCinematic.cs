namespace Quellmarch.Scripting;

/// <summary>A film that a stage plays by itself.</summary>
public interface StageCinematic
{
    bool IsPlaying { get; }
    void Play();
}
