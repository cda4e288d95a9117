namespace Quellmarch.Hud;

/// <summary>A menu of buttons, each with one action.</summary>
public abstract class ScreenMenuBehaviour : Component
{
    public abstract void ButtonSelected(MenuButtonBehaviour? button);
    public abstract void ButtonUnselect(MenuButtonBehaviour button);

    /// <summary>Cancels the first press of a button that is waiting for its second. False if there is none.</summary>
    public abstract bool ForgetFirstPress();

    /// <summary>The index is the order in which the buttons were added.</summary>
    public abstract void SetButtonHighlighted(int index, bool highlighted);
    public abstract void ShowButtonAsNew(int index, bool isNew);

    public abstract bool IsShowing();
    public abstract void HideQuickMenu();
    public abstract void ShowQuickMenu();
    public abstract void ShowQuickMenu(float time);
    public abstract void AddButton(QuickMenuActionBehaviour action);
    public abstract void UpdatePosition(Vector2 position);
    public abstract void UpdateZ(float z);

    /// <summary>Contains all buttons, relative to the menu's position.</summary>
    public abstract Bounds GetButtonsBounds();
    public abstract void HideDisabledButtons();
    public abstract void SetActionButtonEnabled(QuickMenuActionBehaviour action, bool enabled);

    /// <summary>Immediately carries out the action of a visible button. The index is the order of their positions.</summary>
    public abstract bool ExecuteButtonAction(int index);
    public abstract int GetVisibleButtonCount();
    public abstract bool IsSubMenu();
}
