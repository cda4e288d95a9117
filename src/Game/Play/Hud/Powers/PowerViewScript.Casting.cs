using Quellmarch.Battlefield;
using Quellmarch.Command;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Heroes;
using Quellmarch.Meta;
using Quellmarch.Scripting;

namespace Quellmarch.Hud;

// Casting. While the power is armed, its button is the battle's selection, and the next click on the screen casts it.
public partial class PowerViewScript
{
    /// <summary>The next click is for the hero, who waits in orbit.</summary>
    [NameOf("text")] private const string LandFirst = "REFUSED_LAND_FIRST";

    private GameBackgroundTouchBehaviour? gameBackground;
    private ScreenTouchBehaviour? screenTouch;
    private PowerBlockedRegionsContainer? blockedRegions;
    private readonly PoolableGameObjectReference refusal = new();
    private bool wasRefused;

    string AimedPower.PowerKey => powerKey;

    /// <summary>Only other buttons can be selected. Objects in the battle are on different layers.</summary>
    public virtual bool CanSelect(SceneObject o) => o.Layer == Object.Layer;

    /// <summary>True if pressing the button would arm the power now.</summary>
    public bool CanBeSelected() => (gameBackground == null || gameBackground.CanSelect(Object)) && !CheckClosedOrCantUse(playSound: false);

    public bool CanUsePower() => !IsDecided && isEquipped && !IsUsedUp && !isDisabled;

    public virtual bool CheckClosedOrCantUse(bool playSound) => !CanUsePower() || closed;

    /// <summary>Arms the power, or disarms it if it is already armed.</summary>
    public void OnButtonPressed()
    {
        if (IsSelected) Unselect();
        else if ((gameBackground == null || gameBackground.CanSelect(Object)) && !CheckClosedOrCantUse(playSound: true)) Select();
        else
        {
            Refuse();
            return;
        }
        EventPowerPressed.Raise(this);
    }

    /// <summary>Casts the armed power at a place in the world. If that isn't possible, the power stays armed.</summary>
    public void InvokePower(Vector2 position)
    {
        if (!isEquipped || !IsSelected || IsDecided) return;
        wasRefused = !CheckCanInvoke(position);
        if (wasRefused) return;
        position = GetGround(position);
        SpendUse();
        OnPowerExecuted();
        power!.InvokeSpecial(position);
        if (Player != null) Player.ShowTapFeedback(position);
        if (power.UnselectOnInvoke || count <= 0) Unselect();
        if (IsUsedUp) Close();
    }

    /// <summary>If it can't be cast there, the player is told why.</summary>
    public bool CheckCanInvoke(Vector2 position)
    {
        var beyondHarm = FindBeyondHarm(position);
        position = GetGround(position);
        if (beyondHarm == null && CanInvoke(position)) return true;
        if (refusal.Reference is { Exists: true } last) PoolManager.ReturnToPoolOrDestroy(last); // nobody can read two in the same place
        if (Player != null)
        {
            var reason = beyondHarm == null ? Refusals.OfPower(power!, Player, position, IsBlocked(position)) : beyondHarm.reason;
            refusal.Reference = Player.ShowErrorFeedback(position, reason);
        }
        soundNegative.Play(Transform);
        return false;
    }

    /// <summary>Nothing can change the outcome. The HUD may still be there for some seconds.</summary>
    private static bool IsDecided => GenericLogic.IsGameFinished || TriggerLogic.Current is TriggerLogicCampaign { HasWon: true };

    bool ArmedPower.IsArmed() => IsSelected;

    bool ArmedPower.WasRefused => wasRefused;

    bool AimedPower.CanInvokeOnTerrain(Vector2 place) => FindBeyondHarm(place) == null && CanInvoke(GetGround(place));

    protected virtual void OnPowerExecuted() => EventPowerExecuted.Raise();

    /// <summary>A power that stays armed after a cast can still be cooling down.</summary>
    private bool CanInvoke(Vector2 position) => power!.IsReady() && !IsBlocked(position) && power.CanInvoke(position);

    /// <summary>It doesn't matter where a power is cast that works in the fog, too.</summary>
    private BeyondHarmScript? FindBeyondHarm(Vector2 position) =>
        !power!.CanBeCastOnFog && BeyondHarmScript.FindAt(position) is { Exists: true, stopsPowers: true } found ? found : null;

    private bool IsBlocked(Vector2 position) => !power!.CanBeCastOnBlockedRegions && blockedRegions != null && blockedRegions.IsBlocked(position);

    /// <summary>Finds the nearest place where units can stand, for powers that need one.</summary>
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
        HasSpentStock = true;
        GameManager.SaveProgress();
    }

    private void Refuse()
    {
        if (sign == null) return;
        if (CanUsePower() && sign.obstacleKey.Length == 0 && gameBackground != null && !gameBackground.CanSelect(Object))
        {
            sign.obstacleKey = LandFirst;
            soundNegative.Play(Transform);
        }
        sign.Refuse();
    }

    private void Select()
    {
        wasRefused = false;
        if (sign != null) sign.EndRefusal();
        SetSelected(true);
        if (gameBackground != null) gameBackground.SetSelected(Object, this, isGuiElement: true);
        if (screenTouch != null) screenTouch.screenTouchEventHandler.Add(HandleScreenTouch);
        EventPowerSelected.Raise();
        soundSelect.Play(Transform);
    }

    private void Unselect()
    {
        if (IsSelected && gameBackground != null) gameBackground.UnselectObject(); // this notifies the button too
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
