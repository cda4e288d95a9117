using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Hud;

/// <summary>A menu of buttons that each show one action.</summary>
public abstract class ScreenMenuBehaviour : Component
{
    public abstract void ButtonSelected(MenuButtonBehaviour? button);
    public abstract void ButtonUnselect(MenuButtonBehaviour button);

    /// <summary>Of the button that waits for its second one. False if none does.</summary>
    public abstract bool ForgetFirstPress();

    /// <summary>Buttons count in the order in which they were added.</summary>
    public abstract void SetButtonHighlighted(int index, bool highlighted);
    public abstract void ShowButtonAsNew(int index, bool isNew);

    public abstract bool IsShowing();
    public abstract void HideQuickMenu();
    public abstract void ShowQuickMenu();
    public abstract void ShowQuickMenu(float time);
    public abstract void AddButton(QuickMenuActionBehaviour action);
    public abstract void UpdatePosition(Vector2 position);
    public abstract void UpdateZ(float z);

    /// <summary>Around all buttons, from the menu's place.</summary>
    public abstract Bounds GetButtonsBounds();
    public abstract void HideDisabledButtons();
    public abstract void SetActionButtonEnabled(QuickMenuActionBehaviour action, bool enabled);

    /// <summary>Does at once what a visible button stands for. They count by their places.</summary>
    public abstract bool ExecuteButtonAction(int index);
    public abstract int GetVisibleButtonCount();
    public abstract bool IsSubMenu();
}
