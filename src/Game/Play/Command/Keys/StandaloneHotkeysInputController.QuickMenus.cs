using Quellmarch.Hud;

namespace Quellmarch.Command;

// The keys that press the buttons of the open menu. In a submenu, the first keys belong to the submenu, the rest to its parent.
public sealed partial class StandaloneHotkeysInputController
{
    private static readonly string[] quickMenuActionNames = [.. Enumerable.Range(0, QuickMenuBehaviour.MostHotkeys).Select(QuickMenuBehaviour.GetKeyAction)];

    private const double SecondPress = 1.2; // seconds

    private QuickMenuManagerBehaviour? lastShownQuickMenuManager, parentMenuShownQuickMenuManager;
    private (int Key, double Time)? lastPress; // that did something since the menu was opened

    private void ListenToQuickMenus()
    {
        SceneObject.FindFirst<SelectedObjectQuickMenuScript>()?.EventShowQuickMenu.Add(HandleOnShowQuickMenu);
    }

    private void HandleOnShowQuickMenu(QuickMenuManagerBehaviour shown)
    {
        var last = lastShownQuickMenuManager;
        if (shown.QuickMenu.IsSubMenu() && last != null && !last.QuickMenu.IsSubMenu()) parentMenuShownQuickMenuManager = last;
        lastShownQuickMenuManager = shown;
        lastPress = null;
        ShowKeys(shown, 0);
        if (GetParent(shown) is { Exists: true } parent) ShowKeys(parent, shown.QuickMenu.GetVisibleButtonCount());
    }

    private void PressQuickMenuButtons()
    {
        for (var i = 0; i < quickMenuActionNames.Length; i++)
        {
            if (!Pressed(quickMenuActionNames[i])) continue;
            if (lastShownQuickMenuManager is QuickMenuNewDeployManagerBehaviour { Exists: true } families) families.FinishOpening();
            var shown = lastShownQuickMenuManager;
            if (shown == null || !shown.IsShowing()) return;
            // With the mouse, it takes two clicks to buy something. Whoever presses a key twice out of habit doesn't want the next level too.
            var isHabit = lastPress is { } last && last.Key == i && Time.RealTime - last.Time < SecondPress;
            if (isHabit) return;
            lastPress = (i, Time.RealTime);
            var own = shown.QuickMenu.GetVisibleButtonCount();
            if (i >= own && GetParent(shown) is { Exists: true } parent) parent.QuickMenu.ExecuteButtonAction(i - own);
            else shown.QuickMenu.ExecuteButtonAction(i);
            return; // the button may have opened a different menu
        }
    }

    /// <summary>The open menu from which this one was opened.</summary>
    private QuickMenuManagerBehaviour? GetParent(QuickMenuManagerBehaviour menu) =>
        menu.QuickMenu.IsSubMenu() && parentMenuShownQuickMenuManager is { Exists: true } parent && parent.IsShowing() ? parent : null;

    private void ShowKeys(QuickMenuManagerBehaviour menu, int firstKey)
    {
        if (menu.QuickMenu is not QuickMenuBehaviour ring) return;
        ring.ConfigureHotkeyTooltips(firstKey, userSettings.ShowHotkeyTooltips ? hotkeysConfigurationCopy : null);
    }
}
