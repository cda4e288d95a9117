using Quellmarch.Engine;

namespace Quellmarch.Hud;

/// <summary>Lies over a battle that the player has left for another window.</summary>
public interface SuperPauseView : IEngineObject
{
    void Configure(Action closeAction);
    void ShowView();
    void HideView();
    void StartDisabled();
    bool IsOpen();
}
