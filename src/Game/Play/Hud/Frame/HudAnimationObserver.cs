namespace Quellmarch.Hud;

/// <summary>For components below a sliding panel, to be notified when it slides.</summary>
public interface HudAnimationObserver : IEngineObject
{
    void OnShowCompleted();

    /// <summary>Isn't called if the panel was hidden immediately.</summary>
    void OnHideCompleted();

    void OnShowStarted();
    void OnHideStarted();
}
