using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Units;

namespace Quellmarch.Squads;

// Selecting the squad, sending it somewhere and stopping it.
public partial class SquadBehaviour
{
    /// <summary>The delay between two members when they set out, in seconds.</summary>
    public float movementDelayBetweenUnits = 0.1f;

    /// <summary>The player stopped the squad here. Until its next order, it doesn't leave to help others.</summary>
    [NotAuthored] public bool holdsPosition;

    /// <summary>Marks the squad's destination.</summary>
    public RallyFlagScript? RallyFlag { get; private set; }

    /// <summary>Sends the squad to the touched place.</summary>
    public void ChangeSquadPosition(KelvTouch touch) =>
        ChangeSquadPosition(UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(touch.position), showFeedback: true);

    /// <summary>Sends all members there in a new formation. With feedback, the place is marked.</summary>
    public void ChangeSquadPosition(Vector2 point, bool showFeedback)
    {
        if (recalculatePositionsOnMove) Reform();
        MoveFormation(point, showFeedback);
    }

    /// <summary>
    /// Sends all members to their places around a point, in the formation that they have. They start one after the other, except for members that are
    /// already moving or just stopping. Members that haven't arrived on the battlefield yet follow later.
    /// </summary>
    public virtual void MoveFormation(Vector2 point, bool showFeedback, bool forStop = false)
    {
        rallyPoint = point;
        if (!forStop) holdsPosition = false;
        if (isTeleporting) return;
        var delay = 0f;
        for (var i = 0; i < squadSlots.Count; i++)
        {
            var slot = squadSlots[i];
            if (slot.unit == null || slot.isArriving) continue;
            if (!forStop) SetSelected(false);
            if (slot.order != null) slot.order.Pace = float.PositiveInfinity;
            var place = (point + slot.position).RoundCoordinates();
            if (forStop) Redirect(slot, place);
            else if (slot.order != null && slot.order.IsRunning()) slot.order.JustChangeRallyPoint(place, false);
            else if (slot.order != null) slot.order.ChangeRallyPoint(place, delay, false);
            delay += movementDelayBetweenUnits;
        }
        if (showFeedback) ShowChangeRallyPointFeedback();
    }

    /// <summary>Called when a new path has opened. Members that got stuck since this time on the way to their place continue.</summary>
    public void GoOn(double since)
    {
        for (var i = 0; i < squadSlots.Count; i++)
            if (squadSlots[i].unit != null && squadSlots[i].order is { Exists: true } order) order.GoOn(since, i * movementDelayBetweenUnits);
    }

    /// <summary>The members gather around the first of them and stay there.</summary>
    public void StopSquad() => MoveFormation(Transform.Position.ToVector2(), showFeedback: false, forStop: true);

    /// <summary>All members stop where they are. This becomes their formation, so that none of them leaves its place again.</summary>
    public void HaltSquad()
    {
        rallyPoint = Transform.Position.ToVector2();
        foreach (var slot in squadSlots)
        {
            if (slot.unit == null) continue;
            var place = slot.unit.Transform.Position.ToVector2();
            slot.position = place - rallyPoint;
            if (slot.order == null) continue;
            slot.order.ChangeRallyPoint(place, showFeedback: false); // ends an order that hasn't begun yet
            slot.order.Stop();
        }
    }

    /// <summary>The speed of the slowest member, without what slows it at the moment; 0 if none can walk.</summary>
    public float GetSpeed()
    {
        var slowest = float.PositiveInfinity;
        foreach (var slot in squadSlots)
            if (slot.unit != null && slot.unit.Get<MovementBehaviour>() is { } movement) slowest = Math.Min(slowest, movement.Speed);
        return float.IsFinite(slowest) ? slowest : 0;
    }

    /// <summary>The maximum speed for the current order.</summary>
    public void SetPace(float speed)
    {
        foreach (var slot in squadSlots)
            if (slot.order != null) slot.order.Pace = speed;
    }

    public bool IsMoving()
    {
        foreach (var slot in squadSlots)
            if (slot.unit != null && slot.unit.ActiveInScene && slot.order != null && slot.order.IsRunning()) return true;
        return false;
    }

    public virtual void SetSelected(bool selected)
    {
        isSelected = selected;
        if (selected) lastTimeSelected = Time.RealTime;
    }

    public void SelectSquad()
    {
        SetSelected(true);
        ShowRallyFlag(looping: true);
    }

    public void UnselectSquad()
    {
        SetSelected(false);
        HideRallyFlag();
    }

    /// <summary>Clears the scene's selection if this squad is selected.</summary>
    public void UnselectFromBackground()
    {
        if (gameBackground != null && gameBackground.IsSelectedObject(Object)) gameBackground.UnselectObject();
    }

    public bool IsSelectable() => squadSelectScript == null || squadSelectScript.Enabled;

    public void SetSelectable(bool selectable)
    {
        if (!selectable && isSelected) SetSelected(false);
        if (squadSelectScript == null || squadSelectScript.Enabled == selectable) return;
        squadSelectScript.Enabled = selectable;
        foreach (var slot in squadSlots)
            if (slot.unit != null && slot.unit.GetUnit() is { } unit) unit.Selectable = selectable;
    }

    public bool CanBeTouched() => IsSelectable() && !isTeleporting
        && squadSlots.Exists(slot => slot.unit != null && slot.unit.GetHealthComponent() is { } health && health.IsAlive());

    public void DisableTouch() => Utils.SetComponentEnabled<BasicSpriteTouchBehaviour>(Object, false);

    public void EnableTouch() => Utils.SetComponentEnabled<BasicSpriteTouchBehaviour>(Object, true);

    public void ShowChangeRallyPointFeedback()
    {
        ShowMovementFeedback();
        ShowRallyFlag(looping: false);
    }

    public void ShowMovementFeedback()
    {
        if (player == null || player.movementIndicatorViewTemplate == null) return;
        var marker = PoolManager.Spawn(player.movementIndicatorViewTemplate);
        if (marker != null) marker.Get<MovementIndicatorViewScript>()!.Show(rallyPoint);
    }

    /// <summary>Shows the flag only while the squad moves. With looping, it stays until it is hidden.</summary>
    public void ShowRallyFlag(bool looping)
    {
        if (RallyFlag != null && IsMoving()) RallyFlag.Show(rallyPoint, looping);
    }

    public void HideRallyFlag()
    {
        if (RallyFlag != null) RallyFlag.Hide();
    }

    /// <summary>
    /// Takes effect immediately, even if the member is still waiting for its turn to start. Members that already stand stay where they are:
    /// their places may be on the other side of a barrier.
    /// </summary>
    private static void Redirect(SquadSlot slot, Vector2 place)
    {
        if (slot.order == null || !slot.order.RallyPointRequested && !slot.order.IsRunning()) return;
        if (slot.order.RallyPointRequested) slot.order.ChangeRallyPoint(slot.unit!.Transform.Position.ToVector2(), false);
        slot.order.JustChangeRallyPoint(place, false);
    }

    private void TakeRallyFlag()
    {
        var order = unit == null ? null : unit.Get<ChangeRallyPointBehaviourBase>();
        var template = order == null ? null : order.GetRallyPointTemplate();
        var flag = template == null ? null : PoolManager.Spawn(template);
        if (flag != null) RallyFlag = flag.Get<RallyFlagScript>();
    }

    private void ReturnRallyFlag()
    {
        if (RallyFlag != null) PoolManager.ReturnToPoolOrDestroy(RallyFlag.Object);
        RallyFlag = null;
    }
}
