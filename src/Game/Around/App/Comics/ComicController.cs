namespace Quellmarch.App;

/// <summary>A story in pictures. First its pages play; after that, the player closes it.</summary>
public interface ComicController : IEngineObject
{
    /// <param name="finished">Called at the end of the pages.</param>
    /// <param name="completed">Called when the player has closed the comic.</param>
    /// <param name="hideOnCompleted">Whether it then disappears by itself. Otherwise it stays until its scene ends.</param>
    void Play(Action<ComicController>? finished, Action<ComicController>? completed, bool hideOnCompleted);
    bool IsFinished();
    bool IsCompleted();
    void ChangeSpeed(float speed);

    /// <summary>Skips to the end of the pages.</summary>
    void Skip();
}
