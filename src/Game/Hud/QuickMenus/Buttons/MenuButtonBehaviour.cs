using Quellmarch.Controls;
using Quellmarch.Engine;

namespace Quellmarch.Hud;

/// <summary>A button of a menu, which shows an action.</summary>
public class MenuButtonBehaviour : DelegatedTouchBehaviour
{
    [NotAuthored] public ScreenMenuBehaviour quickMenu = null!; // this and the action are set by the menu

    /// <summary>The place in the menu's table for which it was made.</summary>
    [NotAuthored] public int buttonPositionOriginalIndex;

    [NotAuthored] public bool isSubMenuButton;

    protected QuickMenuActionBehaviour action = null!;

    public QuickMenuActionBehaviour Action => action;

    /// <summary>Off while its menu opens.</summary>
    public virtual bool IsTouchable { get; set; } = true;

    protected bool Highlighted { get; private set; }

    public void SetAction(QuickMenuActionBehaviour action) => this.action = action;

    /// <summary>Shows the action as it is now.</summary>
    public virtual void RefreshState() { }

    public virtual void Unselect()
    {
        action.ActionUnselected(quickMenu, this);
        RefreshState();
    }

    /// <summary>Draws the player's eye to it.</summary>
    public virtual void SetHighlighted(bool highlighted) => Highlighted = highlighted;

    public virtual void ShowAsNew(bool isNew) { }

    /// <summary>Around the button's own place.</summary>
    public virtual Bounds GetBounds() => throw new NotImplementedException();
}
