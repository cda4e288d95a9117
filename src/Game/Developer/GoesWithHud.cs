using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Hud;

namespace Quellmarch.Developer;

/// <summary>Hides a panel of a trial together with the HUD, so that films have the screen for themselves.</summary>
internal sealed class GoesWithHud : Component
{
    protected override void OnCreate()
    {
        var hud = UniqueGameObjects.GetGameHud();
        if (hud == null) return;
        hud.EventHide.Add(Follow);
        hud.EventShow.Add(Follow);
        Follow(hud);
    }

    private void Follow(GameHudScript hud) => Object.SetActive(!hud.IsHidden);
}
