using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Hud;

/// <summary>The ring of buttons around a selected object.</summary>
public class QuickMenuBehaviour : ScreenMenuBehaviour
{
    private const float ShowSeconds = 0.12f;
    private const float HideSeconds = 0.05f;
    private const float ButtonDepth = -1; // in front of the ring
    private const int TopPlaces = 3;
    private const int MostHotkeys = 6;

    private static readonly Vector3 closedScale = new(0.6f, 0.6f, 1);

    /// <summary>For actions without one of their own.</summary>
    public Template buttonTemplate = null!;

    public SceneObject? ring;

    /// <summary>From where the template has the ring.</summary>
    public Vector3 ringOffset;

    private readonly List<MenuButtonBehaviour> buttons = [];
    private readonly List<MenuButtonBehaviour> buttonsSorted = [];
    private MenuButtonBehaviour? selectedButton;
    private bool isShowing;

    public override bool IsShowing() => isShowing;

    public override void AddButton(QuickMenuActionBehaviour action)
    {
        var template = action.GetActionDefaultButtonTemplate();
        var button = (template != null ? template : buttonTemplate).Instantiate().Get<MenuButtonBehaviour>()!;
        button.SetAction(action);
        button.quickMenu = this;
        button.isSubMenuButton = action.IsSubMenuButton();
        button.buttonPositionOriginalIndex = action.GetButtonPosition();
        button.Object.SetLayerRecursively(Object.Layer);
        button.Transform.SetParent(Transform, keepWorld: false);
        buttons.Add(button);
        button.Transform.LocalPosition = GetPlace(button.buttonPositionOriginalIndex);
    }

    public override void ShowQuickMenu() => ShowQuickMenu(ShowSeconds);

    public override void ShowQuickMenu(float time)
    {
        Work.Cancel(Object);
        isShowing = true;
        Object.SetActive(true);
        Transform.LocalScale = closedScale;
        foreach (var button in buttons) (button.Enabled, button.IsTouchable) = (true, false);
        Tween.Scale(Object, Vector3.One, time).Ease(Easing.QuadOut).OnComplete(ShowFinished);
    }

    public override void HideQuickMenu()
    {
        Work.Cancel(Object);
        isShowing = false;
        CleanSelectedButton();
        foreach (var button in buttons) button.Enabled = false;
        Tween.Scale(Object, closedScale, HideSeconds).OnComplete(HideFinished);
    }

    public override void UpdatePosition(Vector2 position) => Transform.LocalPosition = new Vector3(position, 0);

    public override void UpdateZ(float z) => Transform.LocalPosition = Transform.LocalPosition with { Z = z };

    /// <summary>Of two buttons only one waits for its second press.</summary>
    public override void ButtonSelected(MenuButtonBehaviour? button)
    {
        if (selectedButton != null && button != null) selectedButton.Unselect();
        selectedButton = button;
    }

    public override void ButtonUnselect(MenuButtonBehaviour button)
    {
        if (button == selectedButton) CleanSelectedButton();
    }

    public void CleanSelectedButton()
    {
        if (selectedButton != null) selectedButton.Unselect();
        selectedButton = null;
    }

    public override void SetButtonHighlighted(int index, bool highlighted) => buttons[index].SetHighlighted(highlighted);

    public override void ShowButtonAsNew(int index, bool isNew) => buttons[index].ShowAsNew(isNew);

    public override void SetActionButtonEnabled(QuickMenuActionBehaviour action, bool enabled)
    {
        var button = buttons.Find(b => b.Action == action);
        if (button != null) button.Object.SetActive(enabled);
    }

    /// <summary>The buttons at the top close up over those that can't be used: they take the places 0, 2, 3 and so on.</summary>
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
            var bounds = button.GetBounds();
            bounds.Center += button.Transform.LocalPosition;
            all.Encapsulate(bounds);
        }
        return all;
    }

    public override bool IsSubMenu() => buttons.Exists(static button => button.isSubMenuButton);

    public override int GetVisibleButtonCount() => buttonsSorted.Count(static button => button.IsActiveAndEnabled);

    public override bool ExecuteButtonAction(int index)
    {
        if (!isShowing || !Object.ActiveInScene) return false;
        SortButtons();
        foreach (var button in buttonsSorted)
        {
            if (!button.IsActiveAndEnabled || index-- > 0) continue;
            if (button.Action.IsLocked() || !button.Action.IsVisible() || button is not QuickMenuButtonBehaviour pressed) return false;
            pressed.ExecuteAction(allowConfirmation: false);
            return true;
        }
        return false;
    }

    /// <summary>Writes on each button which key presses it, counted from the one after <paramref name="baseIndex"/>.</summary>
    public void ConfigureHotkeyTooltips(int baseIndex)
    {
        SortButtons();
        foreach (var button in buttonsSorted)
            if (baseIndex < MostHotkeys && button.IsActiveAndEnabled && button is QuickMenuButtonBehaviour labelled) labelled.ShowHotkey(++baseIndex);
    }

    protected override void OnStart()
    {
        if (ring != null) ring.Transform.LocalPosition += ringOffset;
    }

    protected virtual void ShowFinished()
    {
        foreach (var button in buttons) button.IsTouchable = true;
    }

    protected virtual void HideFinished() => Object.SetActive(false);

    /// <summary>The middle for a place at which no button was put.</summary>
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
