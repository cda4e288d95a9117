namespace Quellmarch.Hud;

/// <summary>Covers a battle after the player has switched to a different window.</summary>
public interface SuperPauseView : IEngineObject
{
    void Configure(Action closeAction);
    void ShowView();
    void HideView();
    void StartDisabled();
    bool IsOpen();
}
