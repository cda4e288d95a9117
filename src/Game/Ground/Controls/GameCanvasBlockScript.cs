using Quellmarch.Engine.Interface;

namespace Quellmarch.Controls;

/// <summary>Disables the buttons of a canvas while the player's input is blocked.</summary>
public sealed class GameCanvasBlockScript : Component
{
    private InputBlockerScript? blocker;
    private CanvasRaycaster? raycaster;

    protected override void OnStart() => (blocker, raycaster) = (UniqueGameObjects.GetInputBlocker(), Get<CanvasRaycaster>());

    protected override void OnFrame()
    {
        if (blocker != null && raycaster != null) raycaster.Enabled = !blocker.IsBlocked();
    }
}
