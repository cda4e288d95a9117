using Quellmarch.Engine;

namespace Quellmarch.Hud;

/// <summary>Below a sliding panel: told of its slides.</summary>
public interface HudAnimationObserver : IEngineObject
{
    void OnShowCompleted();

    /// <summary>Not told when the panel was hidden at once.</summary>
    void OnHideCompleted();

    void OnShowStarted();
    void OnHideStarted();
}
