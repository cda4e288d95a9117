using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Squads;

// Teleporting the squad to the battlefield and back home.
public partial class SquadBehaviour
{
    private const float DelayBetweenLeavingUnits = 0.066f;

    public Template? teleportEffectTemplate;

    /// <summary>Teleports each sprite of a member separately.</summary>
    public bool multipleSpritesTeleport;

    /// <summary>Members stop before they are teleported away.</summary>
    public bool stopSquadOnSpecialize = true;

    private readonly SquadBeams beams;
    private readonly Action<SceneObject?> onArrived, onJoined, onLeft;
    private bool isTeleporting;
    private int teleportedUnits; // members still on their way home

    public SquadBehaviour()
    {
        beams = new SquadBeams(this);
        onArrived = unit =>
        {
            if (unit != null && !isDestroyed) OnTeleportInAnimationCompleted(unit);
        };
        onJoined = unit =>
        {
            if (unit != null && !isDestroyed) HandleMemberArrived(unit);
        };
        onLeft = _ =>
        {
            if (!isDestroyed) OnTeleportOutAnimationCompleted();
        };
    }

    /// <summary>
    /// True until the first member has arrived, and again from the moment when the squad is sent home. During the arrival, orders
    /// only set the destination for later.
    /// </summary>
    public bool IsTeleporting => isTeleporting;

    /// <summary>Whether at least one member is still arriving.</summary>
    public bool IsArriving => squadSlots.Exists(slot => slot.isArriving);

    /// <summary>The first member arrives after the cooldown, and the others one after the other.</summary>
    public virtual void TeleportSquadIn(float teleportCooldown, float unitDelay, bool withEffect)
    {
        EndBeams();
        isTeleporting = HasUnits();
        foreach (var slot in squadSlots) slot.isArriving = slot.unit != null;
        var delay = teleportCooldown;
        foreach (var slot in squadSlots)
        {
            if (slot.unit == null) continue;
            TakeOutOfPlay(slot.unit);
            ShowAtRest(slot.unit); // a unit from the pool has no picture yet
            if (!beams.BeamIn(slot.unit, delay, withEffect, onArrived)) OnTeleportInAnimationCompleted(slot.unit);
            delay += unitDelay;
        }
    }

    /// <summary>Adds one member to the squad without affecting the others.</summary>
    public void TeleportMemberIn(int slot)
    {
        var unit = squadSlots[slot].unit!;
        squadSlots[slot].isArriving = true;
        TakeOutOfPlay(unit);
        ShowAtRest(unit);
        if (!beams.BeamIn(unit, 0, withEffect: true, onJoined)) HandleMemberArrived(unit);
    }

    public void TeleportSquadOut()
    {
        EndBeams();
        rallyPoint = Transform.Position.ToVector2();
        isTeleporting = true;
        SetSelected(false);
        HideRallyFlag();
        teleportedUnits = 0;
        foreach (var slot in squadSlots)
            if (slot.unit != null) teleportedUnits++;
        var delay = 0f;
        foreach (var slot in squadSlots)
        {
            if (slot.unit == null) continue;
            TakeOutOfPlay(slot.unit);
            if (!beams.BeamOut(slot.unit, delay, onLeft)) OnTeleportOutAnimationCompleted();
            delay += DelayBetweenLeavingUnits;
        }
    }

    /// <summary>False until all members have arrived, and after the squad has been sent home.</summary>
    public virtual bool CanRecall() => !IsLeaving && !IsArriving && HasUnits() && squadSlots.TrueForAll(static slot =>
        slot.unit == null || slot.unit.Get<RecallActionScript>() is var recall && (recall == null || recall.CanRecall()));

    public virtual void Recall()
    {
        StopSquadForTeleport();
        TeleportSquadOut();
    }

    public void StopSquadForTeleport()
    {
        foreach (var slot in squadSlots)
        {
            if (slot.unit == null) continue;
            if (slot.unit.Get<RecallActionScript>() is { } recall)
            {
                recall.Recall();
                continue;
            }
            var actions = slot.unit.Get<Actions>();
            if (Exists(actions)) actions.StopRunningAction(null);
            if (!stopSquadOnSpecialize) continue;
            if (slot.order != null) slot.order.Stop();
            ShowAtRest(slot.unit);
        }
    }

    protected virtual void OnTeleportInAnimationCompleted(SceneObject unit)
    {
        GetSlotForUnit(unit).isArriving = false;
        isTeleporting = false;
        BringIntoPlay(unit);
        var wasSelected = isSelected;
        ChangeSquadPosition(rallyPoint, showFeedback: false);
        if (wasSelected) SelectSquad(); // a late member must not end the player's selection
    }

    /// <summary>Stops the effects, including their pending events.</summary>
    protected void EndBeams()
    {
        beams.End();
        isTeleporting = false;
    }

    private static void TakeOutOfPlay(SceneObject unit)
    {
        SetInPlay(unit, false);
        unit.Get<DisableActionScript>()?.DisableObject();
        unit.GetInChildren<NavMovementBehaviour>(includeInactive: true)?.StandStill();
    }

    private static void BringIntoPlay(SceneObject unit)
    {
        SetInPlay(unit, true);
        unit.Get<DisableActionScript>()?.EnableObject();
        unit.Get<UnitPassiveRegenerationBehaviour>()?.idleTimeToStart.Reset();
    }

    private static void SetInPlay(SceneObject unit, bool inPlay)
    {
        unit.GetTargetable()?.Enabled = inPlay;
        if (unit.GetHealthComponent() is { } health) (health.Enabled, health.LifebarVisible) = (inPlay, inPlay);
    }

    private static void ShowAtRest(SceneObject unit)
    {
        var idle = unit.Get<IdleBehaviour>();
        if (idle != null) idle.PlayIdleAnimation();
    }

    /// <summary>Sends the new member to the current destination of the squad.</summary>
    private void HandleMemberArrived(SceneObject unit)
    {
        var slot = GetSlotForUnit(unit);
        slot.isArriving = false;
        BringIntoPlay(unit);
        if (slot.order != null) slot.order.ChangeRallyPoint(GetMeetingPoint(slot) + slot.position, false);
    }

    private void OnTeleportOutAnimationCompleted()
    {
        if (--teleportedUnits > 0) return;
        isTeleporting = false;
        DismissSquad(playSound: true);
    }
}
