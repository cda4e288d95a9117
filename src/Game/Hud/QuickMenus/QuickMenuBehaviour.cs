using System.Numerics;
using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Hud;

/// <summary>The ring of buttons around a selected object.</summary>
public class QuickMenuBehaviour : ButtonsMenuBehaviour
{
    private const int TopPlaces = 3;
    private const int MostHotkeys = 6;

    public SceneObject? ring;

    /// <summary>From where the template has the ring.</summary>
    public Vector3 ringOffset;

    private readonly List<MenuButtonBehaviour> buttonsSorted = [];

    /// <summary>How far it lies from its object, where the map ends and the view can't follow.</summary>
    public Vector2 Aside { get; set; }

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

    /// <summary>Puts every button where its action wants it now.</summary>
    public void PlaceButtons()
    {
        foreach (var button in buttons) button.Transform.LocalPosition = GetPlace(button.buttonPositionOriginalIndex);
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
            if (!button.Object.ActiveSelf) continue;
            var bounds = button.GetBounds();
            bounds.Center += button.Transform.LocalPosition;
            all.Encapsulate(bounds);
        }
        return all;
    }

    public override bool IsSubMenu() => buttons.Exists(static button => button.isSubMenuButton);

    public override int GetVisibleButtonCount() => buttons.Count(static button => button.IsActiveAndEnabled);

    public override bool ExecuteButtonAction(int index)
    {
        if (!IsShowing() || !Object.ActiveInScene) return false;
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

    /// <summary>Writes on each button which key presses it, counted from the one after <paramref name="baseIndex"/>. Without a map they show none.</summary>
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

    /// <summary>What the map of keys calls the press on a button, counted from 0.</summary>
    public static string GetKeyAction(int index) => (HotkeyActionName.QuickMenuAction1 + index).ToString();

    protected override void OnStart()
    {
        if (ring != null) ring.Transform.LocalPosition += ringOffset;
    }

    protected virtual void ShowFinished()
    {
        foreach (var button in buttons) button.IsTouchable = true;
    }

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
