using Quellmarch.Engine;
using Quellmarch.Hud;

namespace Quellmarch.Command;

// The keys that press the buttons of the open menu. A menu that was opened out of another one has the first keys.
public sealed partial class StandaloneHotkeysInputController
{
    private const int ParentKeys = 3; // from there on they press the buttons of the menu behind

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
        ShowKeys(shown, 0);
        if (GetParent(shown) is var parent && parent != null) ShowKeys(parent, ParentKeys);
    }

    private void PressQuickMenuButtons()
    {
        var shown = lastShownQuickMenuManager;
        if (shown == null || !shown.IsShowing()) return;
        for (var i = 0; i < quickMenuActionNames.Length; i++)
        {
            if (!Pressed(quickMenuActionNames[i])) continue;
            var own = shown.QuickMenu.GetVisibleButtonCount();
            if (i >= own && GetParent(shown) is var parent && parent != null) parent.QuickMenu.ExecuteButtonAction(i - own);
            else shown.QuickMenu.ExecuteButtonAction(i);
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
