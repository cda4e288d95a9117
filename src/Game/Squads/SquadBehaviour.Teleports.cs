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

    private readonly List<SceneObject> beamed = [];
    private readonly List<PoolableStructReference<TeleportEffectScript>> beams = []; // of the last teleport, in this life
    private readonly Action<TeleportEffectScript> onArrived, onJoined, onLeft;
    private bool isTeleporting;
    private int teleportedUnits; // still on their way home

    public SquadBehaviour()
    {
        onArrived = effect =>
        {
            if (FindBeamed(effect) is var unit && unit != null) OnTeleportInAnimationCompleted(unit);
        };
        onJoined = effect =>
        {
            if (FindBeamed(effect) is var unit && unit != null) HandleMemberArrived(unit);
        };
        onLeft = effect =>
        {
            if (IsOurs(effect)) OnTeleportOutAnimationCompleted();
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
            if (!TeleportInUnit(slot.unit, delay, withEffect, onArrived)) OnTeleportInAnimationCompleted(slot.unit);
            delay += unitDelay;
        }
    }

    /// <summary>Somebody joins the others. Nobody else notices.</summary>
    public void TeleportMemberIn(int slot)
    {
        var unit = squadSlots[slot].unit!;
        squadSlots[slot].isArriving = true;
        TakeOutOfPlay(unit);
        if (!TeleportInUnit(unit, 0, withEffect: true, onJoined)) HandleMemberArrived(unit);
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
            TeleportOutUnit(slot.unit, delay);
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
            if (slot.unit.Get<RecallActionScript>() is var recall && recall != null)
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

    protected virtual void TeleportOutUnit(SceneObject unit, float delay)
    {
        CollectBeamed(unit);
        for (var i = 0; i < beamed.Count; i++)
        {
            var effect = CreateTeleport();
            effect.EventTeleportEffectSwitch.Add(HideTarget);
            if (i == 0) effect.EventTeleportEffectCompleted.Add(onLeft);
            effect.TeleportOut(beamed[i], delay);
        }
        if (beamed.Count == 0) OnTeleportOutAnimationCompleted();
    }

    /// <summary>Also what they would still have shown, hidden and told.</summary>
    protected void EndBeams()
    {
        foreach (var beam in beams)
            if (beam.Reference is var running && running != null) running.DestroyTeleport();
        beams.Clear();
        isTeleporting = false;
    }

    private static void ShowTarget(TeleportEffectScript effect)
    {
        var target = effect.GetEffectTarget();
        if (target == null) return;
        target.SetActive(true);
        if (target.GetInChildren<Sprite>() is var sprite && sprite != null) sprite.SetAlpha(1);
    }

    private static void HideTarget(TeleportEffectScript effect)
    {
        var target = effect.GetEffectTarget();
        if (target != null) target.SetActive(false);
    }

    private static void TakeOutOfPlay(SceneObject unit)
    {
        SetInPlay(unit, false);
        if (unit.Get<DisableActionScript>() is var disable && disable != null) disable.DisableObject();
        if (unit.GetInChildren<NavMovementBehaviour>(includeInactive: true) is var movement && movement != null) movement.StandStill();
    }

    private static void BringIntoPlay(SceneObject unit)
    {
        SetInPlay(unit, true);
        if (unit.Get<DisableActionScript>() is var disable && disable != null) disable.EnableObject();
        if (unit.Get<UnitPassiveRegenerationBehaviour>() is var regeneration && regeneration != null) regeneration.idleTimeToStart.Reset();
    }

    private static void SetInPlay(SceneObject unit, bool inPlay)
    {
        if (unit.GetTargetable() is var targetable && targetable != null) targetable.Enabled = inPlay;
        if (unit.GetHealthComponent() is var health && health != null) (health.Enabled, health.LifebarVisible) = (inPlay, inPlay);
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

    /// <summary>False if there is nothing to be beamed: then he is there already.</summary>
    private bool TeleportInUnit(SceneObject unit, float delay, bool withEffect, Action<TeleportEffectScript> completed)
    {
        ShowAtRest(unit); // who comes from the pool has no picture yet
        CollectBeamed(unit);
        for (var i = 0; i < beamed.Count; i++)
        {
            var effect = CreateTeleport();
            if (multipleSpritesTeleport)
            {
                effect.isBig = true;
                effect.SetTargetLayerBehaviour(unit.Get<LayerBehaviour>());
                effect.SetRaysEnabled(i == 0);
            }
            effect.EventTeleportEffectSwitch.Add(ShowTarget);
            if (i == 0) effect.EventTeleportEffectCompleted.Add(completed);
            effect.TeleportIn(beamed[i], delay, withEffect);
            beamed[i].SetActive(false);
        }
        return beamed.Count > 0;
    }

    private void OnTeleportOutAnimationCompleted()
    {
        if (--teleportedUnits > 0) return;
        isTeleporting = false;
        DismissSquad(playSound: true);
    }

    /// <summary>The unit or its sprites; nothing if there is no picture to be beamed.</summary>
    private void CollectBeamed(SceneObject unit)
    {
        beamed.Clear();
        if (multipleSpritesTeleport) beamed.AddRange(unit.AddComponentIfNotExist<SquadUnitTeleportCacheScript>().CacheSprites());
        else if (TeleportEffectScript.CanBeBeamed(unit)) beamed.Add(unit);
    }

    private TeleportEffectScript CreateTeleport()
    {
        beams.RemoveAll(static beam => beam.Reference == null);
        var effect = PoolManager.Spawn(teleportEffectTemplate!)!.Get<TeleportEffectScript>()!;
        beams.Add(new PoolableStructReference<TeleportEffectScript>(effect));
        return effect;
    }

    // Squad and members may come from their pools anew before an effect ends.
    private bool IsOurs(TeleportEffectScript effect)
    {
        if (isDestroyed) return false;
        foreach (var beam in beams)
            if (beam.Reference == effect) return true;
        return false;
    }

    private SceneObject? FindBeamed(TeleportEffectScript effect) => IsOurs(effect) ? effect.GetTargetOwner() : null;
}
