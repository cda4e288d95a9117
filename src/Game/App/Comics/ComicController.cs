using Quellmarch.Engine;

namespace Quellmarch.App;

/// <summary>A story in pictures. First its pages run; when they are over, the player sends it away.</summary>
public interface ComicController : IEngineObject
{
    /// <param name="finished">When the pages are over.</param>
    /// <param name="completed">When the player has sent it away.</param>
    /// <param name="hideOnCompleted">It goes by itself then; otherwise it stays until its scene goes.</param>
    void Play(Action<ComicController>? finished, Action<ComicController>? completed, bool hideOnCompleted);
    bool IsFinished();
    bool IsCompleted();
    void ChangeSpeed(float speed);

    /// <summary>To the end of the pages.</summary>
    void Skip();
}
