namespace Quellmarch.Presentation;

/// <summary>A component whose sounds pause with the game unless told otherwise.</summary>
public interface IPausableAudio : IEngineObject
{
    void IgnorePause();
}
