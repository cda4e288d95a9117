using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Command;
using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Heroes;
using Quellmarch.Meta;

namespace Quellmarch.Hud;

// Armed, the button is the selection of the battle, and the next tap on the screen is its own.
public partial class PowerViewScript
{
    private GameBackgroundTouchBehaviour? gameBackground; // these from its creation on
    private ScreenTouchBehaviour? screenTouch;
    private PowerBlockedRegionsContainer? blockedRegions;

    string AimedPower.PowerKey => powerKey;

    /// <summary>Other buttons, but nothing in the battle, which lies on other layers.</summary>
    public virtual bool CanSelect(SceneObject o) => o.Layer == Object.Layer;

    /// <summary>Whether a press would arm it now.</summary>
    public bool CanBeSelected() => (gameBackground == null || gameBackground.CanSelect(Object)) && !CheckClosedOrCantUse(playSound: false);

    public bool CanUsePower() => isEquipped && !IsUsedUp && !isDisabled;

    public virtual bool CheckClosedOrCantUse(bool playSound) => !CanUsePower() || closed;

    /// <summary>Arms the power, or lets an armed one go.</summary>
    public void OnButtonPressed()
    {
        if (IsSelected) Unselect();
        else if ((gameBackground == null || gameBackground.CanSelect(Object)) && !CheckClosedOrCantUse(playSound: true)) Select();
        else return;
        EventPowerPressed.Raise(this);
    }

    /// <summary>Casts the armed power at a place of the world. Where that isn't possible, it stays armed.</summary>
    public void InvokePower(Vector2 position)
    {
        if (!isEquipped || !IsSelected) return;
        position = GetGround(position);
        if (!CheckCanInvoke(position)) return;
        SpendUse();
        OnPowerExecuted();
        power!.InvokeSpecial(position);
        if (Player != null) Player.ShowTapFeedback(position);
        if (power.UnselectOnInvoke || count <= 0) Unselect();
        if (IsUsedUp) Close();
    }

    /// <summary>A refusal is seen and heard.</summary>
    public bool CheckCanInvoke(Vector2 position)
    {
        if (CanInvoke(position)) return true;
        if (Player != null) Player.ShowErrorFeedback(position);
        soundNegative.Play(Transform);
        return false;
    }

    bool ArmedPower.IsArmed() => IsSelected;

    bool AimedPower.CanInvokeOnTerrain(Vector2 place) => CanInvoke(GetGround(place));

    protected virtual void OnPowerExecuted() => EventPowerExecuted.Raise();

    /// <summary>One that stays armed after a cast may still cool down.</summary>
    private bool CanInvoke(Vector2 position) => power!.IsReady()
        && (power.CanBeCastOnBlockedRegions || blockedRegions == null || !blockedRegions.IsBlocked(position)) && power.CanInvoke(position);

    /// <summary>The nearest place where units can stand, for powers that need one.</summary>
    private Vector2 GetGround(Vector2 position) => power!.CanBeCastOnNonWalkableTerrain
        ? position
        : NavMesh2dUtils.AdjustsPositionToWorld(position, NavMesh2dUtils.NAV_POWERS_ADJUST_DEFAULT_DISTANCE, NavMeshAreaMasks.Walkable);

    private void SpendUse()
    {
        if (count == Unlimited) return;
        count--;
        ShowCount();
        if (stock == null) return;
        stock.SpendPower(powerKey);
        GameManager.SaveProgress();
    }

    private void Select()
    {
        SetSelected(true);
        if (gameBackground != null) gameBackground.SetSelected(Object, this, isGuiElement: true);
        if (screenTouch != null) screenTouch.screenTouchEventHandler.Add(HandleScreenTouch);
        EventPowerSelected.Raise();
        soundSelect.Play(Transform);
    }

    private void Unselect()
    {
        if (IsSelected && gameBackground != null) gameBackground.UnselectObject(); // which tells this button too
    }

    private void HandleSelectionChanged(GameBackgroundTouchBehaviour holder, SceneObject? selection)
    {
        if (selection == Object) return;
        if (screenTouch != null) screenTouch.screenTouchEventHandler.Remove(HandleScreenTouch);
        SetSelected(false);
        EventPowerUnselected.Raise();
    }

    private void HandleScreenTouch(Vector2 position, KelvTouch touch) => InvokePower(position);

    private void SetSelected(bool selected)
    {
        IsSelected = selected;
        selectedImage.Object.SetActive(selected);
    }
}
