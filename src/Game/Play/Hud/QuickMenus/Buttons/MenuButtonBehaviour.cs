using Quellmarch.Controls;

namespace Quellmarch.Hud;

/// <summary>A menu button for an action.</summary>
public class MenuButtonBehaviour : DelegatedTouchBehaviour
{
    [NotAuthored] public ScreenMenuBehaviour quickMenu = null!; // this and the action are set by the menu

    /// <summary>The index of its original position in the menu's table.</summary>
    [NotAuthored] public int buttonPositionOriginalIndex;

    [NotAuthored] public bool isSubMenuButton;

    protected QuickMenuActionBehaviour action = null!;

    public QuickMenuActionBehaviour Action => action;

    /// <summary>False while its menu opens.</summary>
    public virtual bool IsTouchable { get; set; } = true;

    protected bool Highlighted { get; private set; }

    public void SetAction(QuickMenuActionBehaviour action) => this.action = action;

    /// <summary>Updates the button to show the action's current state.</summary>
    public virtual void RefreshState() { }

    public virtual void Unselect()
    {
        action.ActionUnselected(quickMenu, this);
        RefreshState();
    }

    /// <summary>Draws the player's attention to the button.</summary>
    public virtual void SetHighlighted(bool highlighted) => Highlighted = highlighted;

    public virtual void ShowAsNew(bool isNew) { }

    /// <summary>Relative to the button's own position.</summary>
    public virtual Bounds GetBounds() => throw new NotImplementedException();
}
