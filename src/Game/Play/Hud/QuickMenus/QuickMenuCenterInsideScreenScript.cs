using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>
/// If a menu opens partly off the screen or below a panel, it opens at the nearest free place instead. The view doesn't move, so that the next
/// click hits, whether it is for the menu or for somebody on the battlefield.
/// </summary>
[Requires(typeof(QuickMenuBehaviour))]
[Order(-1)] // before the menu is placed
public sealed class QuickMenuCenterInsideScreenScript : Component
{
    /// <summary>The menu's size, including its prices.</summary>
    public Bounds bounds;

    private QuickMenuBehaviour quickMenu = null!;
    private Camera? guiCamera;
    private bool hasOpened;

    protected override void OnCreate()
    {
        (quickMenu, guiCamera) = (Get<QuickMenuBehaviour>()!, UniqueGameObjects.GetGuiCamera());
        quickMenu.EventOpen.Add(() => hasOpened = true);
    }

    protected override void OnLateFrame()
    {
        if (hasOpened && guiCamera != null) FindPlace(guiCamera);
        hasOpened = false;
    }

    /// <summary>Only done once when the menu opens. Afterward, the player can scroll it out of view.</summary>
    private void FindPlace(Camera guiCamera)
    {
        var place = Transform.Position - new Vector3(quickMenu.Aside, 0);
        var lowest = guiCamera.WorldToScreen((place + bounds.Min).ToVector2());
        var highest = guiCamera.WorldToScreen((place + bounds.Max).ToVector2());
        var free = ScreenPlan.ForRings.FindFreePlace(Rect.Between(lowest, highest));
        quickMenu.Aside = guiCamera.ScreenToWorld(free) - guiCamera.ScreenToWorld(lowest);
    }
}
