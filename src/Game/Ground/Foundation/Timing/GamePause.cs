using Quellmarch.Engine.Sound;

namespace Quellmarch.Foundation;

/// <summary>Is told when the game pauses and resumes.</summary>
public interface GamePauseListener
{
    void OnGamePaused();
    void OnGameResumed();
}

/// <summary>
/// Pauses the game and its sounds by setting the time scale to 0, which is also how a pause is recognized. Pauses don't nest: the
/// first resume ends them all. The game has to be resumed before a stage is left.
/// </summary>
public sealed class GamePause
{
    private static GamePause? instance;

    private readonly List<GamePauseListener> pauseListeners = [];
    private float previousTimeScale = Time.Scale;

    static GamePause() => GameLoop.OnReset(static () => instance = null);

    private GamePause() { }

    public static GamePause Instance => instance ??= new GamePause();

    public void AddPauseListener(GamePauseListener listener) => pauseListeners.Add(listener);

    public void RemovePauseListener(GamePauseListener listener) => pauseListeners.Remove(listener);

    public bool IsPaused() => Time.Scale == 0;

    public void TogglePause()
    {
        if (IsPaused()) Resume();
        else Pause();
    }

    public void Pause()
    {
        if (IsPaused()) return;
        previousTimeScale = Time.Scale;
        Time.Scale = 0;
        SoundMixer.Pause(true);
        foreach (var listener in pauseListeners) listener.OnGamePaused();
    }

    /// <summary>Restores the speed from before the pause.</summary>
    public void Resume()
    {
        if (!IsPaused()) return;
        Time.Scale = previousTimeScale;
        SoundMixer.Pause(false);
        foreach (var listener in pauseListeners) listener.OnGameResumed();
    }
}
