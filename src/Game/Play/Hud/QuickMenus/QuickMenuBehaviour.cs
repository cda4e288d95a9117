using Quellmarch.Controls;

namespace Quellmarch.Hud;

/// <summary>The ring of buttons around a selected object.</summary>
public class QuickMenuBehaviour : ButtonsMenuBehaviour
{
    /// <summary>Enough for three families and the four squads of one of them.</summary>
    public const int MostHotkeys = 7;

    private const int TopPlaces = 3;

    public SceneObject? ring;

    /// <summary>Relative to the ring's position in the template.</summary>
    public Vector3 ringOffset;

    private readonly List<MenuButtonBehaviour> buttonsSorted = [];

    private QuickMenuBehaviour? parent;
    private Vector2 aside;

    /// <summary>How far the ring is from its object, because it would otherwise be partly hidden.</summary>
    public Vector2 Aside
    {
        get => parent is { Exists: true } ? parent.Aside : aside;
        set => aside = value;
    }

    public override void AddButton(QuickMenuActionBehaviour action)
    {
        var own = action.GetActionDefaultButtonTemplate();
        var button = MakeButton(own != null ? own : buttonTemplate, action);
        button.isSubMenuButton = action.IsSubMenuButton();
        button.buttonPositionOriginalIndex = action.GetButtonPosition();
        button.Object.SetLayerRecursively(Object.Layer);
        button.Transform.LocalPosition = GetPlace(button.buttonPositionOriginalIndex);
    }

    public override void ShowQuickMenu(float time)
    {
        Open(ClosedScale);
        foreach (var button in buttons) button.IsTouchable = false;
        Tween.Scale(Object, Vector3.One, time).Ease(Easing.QuadOut).OnComplete(ShowFinished);
    }

    public override void UpdatePosition(Vector2 position) => Transform.LocalPosition = new Vector3(position + Aside, 0);

    public override void UpdateZ(float z) => Transform.LocalPosition = Transform.LocalPosition with { Z = z };

    public override void SetActionButtonEnabled(QuickMenuActionBehaviour action, bool enabled)
    {
        var button = buttons.Find(b => b.Action == action);
        if (button != null) button.Object.SetActive(enabled);
    }

    /// <summary>Keeps this menu in the same place as the one from which it opens.</summary>
    public void StayWith(QuickMenuBehaviour menu) => parent = menu;

    /// <summary>Moves every button to the position that its action currently needs.</summary>
    public void PlaceButtons()
    {
        foreach (var button in buttons) button.Transform.LocalPosition = GetPlace(button.buttonPositionOriginalIndex);
    }

    /// <summary>
    /// The position that a button for this action would have. If the action is the one in force, whose button is hidden, it is the position of the
    /// first button that can be used.
    /// </summary>
    public int GetButtonPosition(QuickMenuActionBehaviour action)
    {
        var index = action.GetButtonPosition();
        if (index != 1 || !action.IsActivationEnabled()) return index;
        var usable = buttons.Find(static button => !button.Action.IsActivationEnabled());
        return usable == null ? 2 : usable.buttonPositionOriginalIndex;
    }

    /// <summary>The buttons at the top fill the gaps of those that can't be used. They take the positions 0, 2, 3 and so on.</summary>
    public override void HideDisabledButtons()
    {
        var slot = 0;
        foreach (var button in buttons)
        {
            if (button.buttonPositionOriginalIndex >= TopPlaces) continue;
            var isUsable = !button.Action.IsActivationEnabled() && !button.Action.IsDisabled();
            button.Object.SetActive(isUsable);
            if (!isUsable) continue;
            button.Transform.LocalPosition = GetPlace(slot);
            slot = slot == 0 ? 2 : slot + 1;
        }
    }

    public override Bounds GetButtonsBounds()
    {
        var all = new Bounds(Vector3.Zero, Vector3.One);
        foreach (var button in buttons)
        {
            if (!button.Object.ActiveSelf) continue;
            var bounds = button.GetBounds();
            bounds.Center += button.Transform.LocalPosition;
            all.Encapsulate(bounds);
        }
        return all;
    }

    /// <summary>The place is relative to the ring's, and counts as if the ring had already opened.</summary>
    public virtual bool HasButtonAt(Vector2 place) => buttons.Exists(button =>
    {
        var way = Vector2.Abs(place - button.Transform.LocalPosition.ToVector2() - button.GetBounds().Center.ToVector2());
        return button.Object.ActiveSelf && Math.Max(way.X, way.Y) < button.GetBounds().Extents.X;
    });

    public override bool IsSubMenu() => buttons.Exists(static button => button.isSubMenuButton);

    public override int GetVisibleButtonCount() => buttons.Count(static button => button.IsActiveAndEnabled);

    public override bool ExecuteButtonAction(int index)
    {
        if (!IsShowing() || !Object.ActiveInScene) return false;
        SortButtons();
        foreach (var button in buttonsSorted)
        {
            if (!button.IsActiveAndEnabled || index-- > 0) continue;
            if (!button.Action.IsVisible() || button is not QuickMenuButtonBehaviour pressed) return false;
            if (button.Action.IsLocked())
            {
                pressed.ShowTooltip(); // it says why
                return false;
            }
            pressed.ExecuteAction(allowConfirmation: false);
            return true;
        }
        return false;
    }

    /// <summary>
    /// Shows on each button which key presses it, starting with the key after <paramref name="baseIndex"/>. Without key bindings, no keys
    /// are shown.
    /// </summary>
    public void ConfigureHotkeyTooltips(int baseIndex, StandaloneHotkeysConfigurationData? keys)
    {
        SortButtons();
        foreach (var button in buttonsSorted)
        {
            if (!button.IsActiveAndEnabled || button is not QuickMenuButtonBehaviour labelled) continue;
            var key = baseIndex < MostHotkeys ? keys?.GetKeyConfig(GetKeyAction(baseIndex++)) : null;
            labelled.ShowHotkey(key == null ? "" : HotkeyMapConfiguration.GetKeyName(key.keyCode));
        }
    }

    /// <summary>The name of the key binding for a button. The index starts at 0.</summary>
    public static string GetKeyAction(int index) => (HotkeyActionName.QuickMenuAction1 + index).ToString();

    protected override void OnStart()
    {
        if (ring != null) ring.Transform.LocalPosition += ringOffset;
    }

    protected virtual void ShowFinished()
    {
        foreach (var button in buttons) button.IsTouchable = true;
    }

    /// <summary>The center if there is no button for this position.</summary>
    private Vector3 GetPlace(int index)
    {
        var button = buttons.Find(b => b.buttonPositionOriginalIndex == index);
        return button == null ? Vector3.Zero : new Vector3(button.Action.GetCustomButtonPosition() ?? QuickMenuPlaces.Of(index), ButtonDepth);
    }

    private void SortButtons()
    {
        if (buttonsSorted.Count == 0) buttonsSorted.AddRange(buttons.OrderBy(static button => button.buttonPositionOriginalIndex));
    }
}
