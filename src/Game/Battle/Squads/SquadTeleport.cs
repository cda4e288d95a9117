using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Units;

namespace Quellmarch.Squads;

/// <summary>Brings the members of a squad to the battlefield and back home. On their way, no one can hurt them or give them orders.</summary>
internal sealed class SquadTeleport
{
    private const float DelayBetweenLeavingUnits = 0.066f;

    private readonly SquadBehaviour squad;
    private readonly SquadBeams beams;
    private readonly Action<SceneObject> arrived;
    private readonly Action<SceneObject?> onArrived, onJoined, onLeft;
    private int leaving; // members still on their way home

    /// <summary>Calls back for each member of an arriving squad.</summary>
    public SquadTeleport(SquadBehaviour squad, Action<SceneObject> arrived)
    {
        (this.squad, this.arrived, beams) = (squad, arrived, new SquadBeams(squad));
        onArrived = unit =>
        {
            if (unit != null && !squad.IsDestroyed) arrived(unit);
        };
        onJoined = unit =>
        {
            if (unit != null && !squad.IsDestroyed) HandleJoined(unit);
        };
        onLeft = _ =>
        {
            if (!squad.IsDestroyed) HandleLeft();
        };
    }

    /// <summary>
    /// True until the first member has arrived, and again from the moment when the squad is sent home. During the arrival, orders
    /// only set the destination for later.
    /// </summary>
    public bool IsRunning { get; private set; }

    /// <summary>The first member arrives after the delay, and the others one after the other.</summary>
    public void BringIn(float delay, float delayBetweenUnits, bool withEffect)
    {
        End();
        IsRunning = squad.HasUnits();
        foreach (var slot in squad.squadSlots) slot.isArriving = slot.unit != null;
        foreach (var slot in squad.squadSlots)
        {
            if (slot.unit == null) continue;
            TakeOutOfPlay(slot.unit);
            ShowAtRest(slot.unit); // a unit from the pool has no picture yet
            if (!beams.BeamIn(slot.unit, delay, withEffect, onArrived)) arrived(slot.unit);
            delay += delayBetweenUnits;
        }
    }

    /// <summary>Adds one member to the squad without affecting the others.</summary>
    public void BringIn(SquadSlot slot)
    {
        var unit = slot.unit!;
        slot.isArriving = true;
        TakeOutOfPlay(unit);
        ShowAtRest(unit);
        if (!beams.BeamIn(unit, 0, withEffect: true, onJoined)) HandleJoined(unit);
    }

    /// <summary>The first member that arrives makes the squad ready for orders.</summary>
    public void Finish(SceneObject unit)
    {
        IsRunning = false;
        BringIntoPlay(squad.GetSlotForUnit(unit), unit);
    }

    /// <summary>The squad is dismissed when the last member has left.</summary>
    public void BringHome()
    {
        End();
        squad.rallyPoint = squad.Transform.Position.ToVector2();
        IsRunning = true;
        squad.UnselectSquad();
        leaving = squad.squadSlots.Count(static slot => slot.unit != null);
        var delay = 0f;
        foreach (var slot in squad.squadSlots)
        {
            if (slot.unit == null) continue;
            TakeOutOfPlay(slot.unit);
            if (!beams.BeamOut(slot.unit, delay, onLeft)) HandleLeft();
            delay += DelayBetweenLeavingUnits;
        }
    }

    public void StopMembers()
    {
        foreach (var slot in squad.squadSlots)
        {
            if (slot.unit == null) continue;
            if (slot.unit.Get<RecallActionScript>() is { } recall)
            {
                recall.Recall();
                continue;
            }
            var actions = slot.unit.Get<Actions>();
            if (Exists(actions)) actions.StopRunningAction(null);
            if (!squad.stopSquadOnSpecialize) continue;
            if (slot.order != null) slot.order.Stop();
            ShowAtRest(slot.unit);
        }
    }

    /// <summary>Stops the effects, including their pending events.</summary>
    public void End()
    {
        beams.End();
        IsRunning = false;
    }

    public void Reset()
    {
        beams.Forget(); // effects that are still visible no longer matter
        IsRunning = false;
        leaving = 0;
    }

    private static void TakeOutOfPlay(SceneObject unit)
    {
        SetInPlay(unit, false);
        unit.Get<DisableActionScript>()?.DisableObject();
        unit.GetInChildren<NavMovementBehaviour>(includeInactive: true)?.StandStill();
    }

    private static void BringIntoPlay(SquadSlot slot, SceneObject unit)
    {
        slot.isArriving = false;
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
    private void HandleJoined(SceneObject unit)
    {
        var slot = squad.GetSlotForUnit(unit);
        BringIntoPlay(slot, unit);
        if (slot.order != null) slot.order.ChangeRallyPoint(squad.GetMeetingPoint(slot) + slot.position, showFeedback: false);
    }

    private void HandleLeft()
    {
        if (--leaving > 0) return;
        IsRunning = false;
        squad.DismissSquad(playSound: true);
    }
}
