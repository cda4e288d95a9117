namespace Quellmarch.Scripting;

/// <summary>A timeline that can be paused.</summary>
public interface Cinematic : IEngineObject
{
    void Pause();
    void Resume();
}
