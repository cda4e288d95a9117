using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Squads;

// It is beamed onto the field and home again.
public partial class SquadBehaviour
{
    private const float DelayBetweenLeavingUnits = 0.066f;

    public Template? teleportEffectTemplate;

    /// <summary>Each sprite of a member is beamed by itself.</summary>
    public bool multipleSpritesTeleport;

    /// <summary>Members stand still before they are beamed away.</summary>
    public bool stopSquadOnSpecialize = true;

    private readonly SquadBeams beams;
    private readonly Action<SceneObject?> onArrived, onJoined, onLeft;
    private bool isTeleporting;
    private int teleportedUnits; // still on their way home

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

    /// <summary>Until the first has arrived, and from the moment in which it is called home. Orders only tell where it goes afterwards.</summary>
    public bool IsTeleporting => isTeleporting;

    /// <summary>Somebody is still on his way to the field.</summary>
    public bool IsArriving => squadSlots.Exists(slot => slot.isArriving);

    /// <summary>The first member comes after some seconds, and then one after the other.</summary>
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
            ShowAtRest(slot.unit); // who comes from the pool has no picture yet
            if (!beams.BeamIn(slot.unit, delay, withEffect, onArrived)) OnTeleportInAnimationCompleted(slot.unit);
            delay += unitDelay;
        }
    }

    /// <summary>Somebody joins the others. Nobody else notices.</summary>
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

    /// <summary>Not before everybody has arrived, and only once.</summary>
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
        if (wasSelected) SelectSquad(); // latecomers don't take the squad out of the player's hand
    }

    /// <summary>Also what they would still have shown, hidden and told.</summary>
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

    /// <summary>He goes to where the others have been sent meanwhile.</summary>
    private void HandleMemberArrived(SceneObject unit)
    {
        var slot = GetSlotForUnit(unit);
        slot.isArriving = false;
        BringIntoPlay(unit);
        RecoverFormation(slot);
    }

    private void OnTeleportOutAnimationCompleted()
    {
        if (--teleportedUnits > 0) return;
        isTeleporting = false;
        DismissSquad(playSound: true);
    }
}
