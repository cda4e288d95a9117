using Quellmarch.Engine;
using Quellmarch.Hud;

namespace Quellmarch.Command;

// The keys that press the buttons of the open menu. They keep their meaning when another menu opens out of it: that has the next ones.
public sealed partial class StandaloneHotkeysInputController
{
    private const int SubMenuKeys = 3; // from there on they press the buttons of the menu in front

    private static readonly string[] quickMenuActionNames = [.. Enumerable.Range(0, 6).Select(QuickMenuBehaviour.GetKeyAction)];

    private QuickMenuManagerBehaviour? lastShownQuickMenuManager, parentMenuShownQuickMenuManager;

    private void ListenToQuickMenus()
    {
        if (SceneObject.FindFirst<SelectedObjectQuickMenuScript>() is var menus && menus != null) menus.EventShowQuickMenu.Add(HandleOnShowQuickMenu);
    }

    private void HandleOnShowQuickMenu(QuickMenuManagerBehaviour shown)
    {
        var last = lastShownQuickMenuManager;
        if (shown.QuickMenu.IsSubMenu() && last != null && !last.QuickMenu.IsSubMenu()) parentMenuShownQuickMenuManager = last;
        lastShownQuickMenuManager = shown;
        ShowKeys(shown, GetParent(shown) == null ? 0 : SubMenuKeys);
    }

    private void PressQuickMenuButtons()
    {
        var shown = lastShownQuickMenuManager;
        if (shown == null || !shown.IsShowing()) return;
        for (var i = 0; i < quickMenuActionNames.Length; i++)
        {
            if (!Pressed(quickMenuActionNames[i])) continue;
            var parent = GetParent(shown);
            if (parent == null) shown.QuickMenu.ExecuteButtonAction(i);
            else if (i < SubMenuKeys) parent.QuickMenu.ExecuteButtonAction(i);
            else shown.QuickMenu.ExecuteButtonAction(i - SubMenuKeys);
            return; // it may have opened another menu
        }
    }

    /// <summary>The open menu out of which this one came.</summary>
    private QuickMenuManagerBehaviour? GetParent(QuickMenuManagerBehaviour menu) =>
        menu.QuickMenu.IsSubMenu() && parentMenuShownQuickMenuManager is var parent && parent != null && parent.IsShowing() ? parent : null;

    private void ShowKeys(QuickMenuManagerBehaviour menu, int firstKey)
    {
        if (menu.QuickMenu is not QuickMenuBehaviour ring) return;
        ring.ConfigureHotkeyTooltips(firstKey, userSettings.ShowHotkeyTooltips ? hotkeysConfigurationCopy : null);
    }
}
