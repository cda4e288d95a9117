using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Effects;
using Quellmarch.Enemies;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sound;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

/// <summary>
/// Directs special missions and stages that are played like one. The player has to protect groups of units, each below a common object.
/// Only one place is marked at a time, and an event can follow when a certain attack is beaten.
/// </summary>
public abstract class TriggerLogicMinigame : TriggerLogicCampaign
{
    private const float BetweenTeleports = 0.1f, SquadDefeatDelay = 2.5f; // seconds
    protected const string Pilot = "MechaPilot"; // the squad of an ejected pilot

    protected ObjectiveIndicatorScript? currentObjectiveIndicator;

    private bool isLostWithSquad;

    /// <summary>The mission is lost when all units that are now alive below that object are dead. Each of them sounds the alarm when hit.</summary>
    public UnitGroupDefeatCondition CreateDefeatConditionForUnitGroup([NameOf("object")] string unitContainer)
    {
        var units = CollectUnits(unitContainer);
        foreach (var unit in units)
            if (unit.health is { Exists: true } health && health.IsAlive()) CreateDefeatConditionAlert(health);
        var condition = new UnitGroupDefeatCondition();
        condition.Configure(units);
        customDefeatConditions.Insert(0, condition); // if they were the player's last units, this is still the reason to name
        return condition;
    }

    /// <summary>From now on, the mission is only lost with the player's last unit, not with the first lost squad.</summary>
    public void DisableSquadDefeatCondition()
    {
        isLostWithSquad = false;
        AllowSendingHome(true);
        customDefeatConditions.Add(new AllUnitLostDefeatCondition());
    }

    /// <summary>The condition stays off from then on.</summary>
    public void DeactivateDefeatCondition(CustomDefeatCondition defeatCondition)
    {
        defeatCondition.DeactivateCondition();
        customDefeatConditions.Remove(defeatCondition);
    }

    /// <summary>Beams out all living units below that object, one after the other.</summary>
    public void TeleportOutUnitGroup([NameOf("object")] string unitContainer)
    {
        var delay = 0f;
        foreach (var unit in CollectUnits(unitContainer))
        {
            if (!unit.IsActiveAndEnabled || unit.health == null || !unit.health.IsAlive()) continue;
            TeleportOut(unit.Object, delay);
            delay += BetweenTeleports;
        }
    }

    /// <summary>Marks a place for the current goal. It replaces the previous marker.</summary>
    public void ShowObjectiveIndicator([NameOf("object")] string positionReferenceName)
    {
        HideCurrentObjectiveIndicator();
        if (SceneObject.Find(positionReferenceName) is not { } place) Log.Error($"There is no \"{positionReferenceName}\" to be marked", this);
        else currentObjectiveIndicator = MissionsManager.ShowObjectiveIndicator(place.Transform.Position.ToVector2(), primaryMission.GetCurrentObjective());
    }

    public void HideCurrentObjectiveIndicator()
    {
        if (currentObjectiveIndicator != null) currentObjectiveIndicator.Hide();
        currentObjectiveIndicator = null;
    }

    /// <summary>Many missions have nothing to deploy or build, and units that a mission provides don't use command points.</summary>
    protected override void Init()
    {
        base.Init();
        SoundMixer.StopAll(); // in case sounds from the map are still playing
        var resources = UniqueGameObjects.GetResourcesView();
        if (player == null || resources == null) return;
        var hasNoBase = SceneObject.FindFirst<CheckpointScript>() == null && SceneObject.FindFirst<TowerHolderScript>() == null
            && SceneObject.FindFirst<UnitDeployerScript>() == null;
        if (hasNoBase) resources.HideAll();
        else if (player.totalCommandPoints == 0) resources.HideCommandPoints();
    }

    /// <summary>The unit doesn't come back.</summary>
    internal static void TeleportOut(SceneObject unit, float delay)
    {
        var teleport = UniqueGameObjects.GetWorld()!.EffectsController!.CreateTeleportBig();
        teleport.EventTeleportEffectSwitch.Add(TeleportEffectScript.HideTarget);
        teleport.EventTeleportEffectCompleted.Add(TeleportEffectScript.ReleaseTarget);
        teleport.TeleportOut(unit, delay);
    }

    /// <summary>Shows the whole field from the first frame on.</summary>
    protected static void ShowAll()
    {
        if (UniqueGameObjects.GetScrollManager() is { } view) view.SetZoomFactor(view.minZoomFactor);
    }

    /// <summary>
    /// The mission is lost with the first squad that falls. The hero doesn't count, because he comes back, and neither does what he or a
    /// power calls in. A mecha isn't lost before its ejected pilot is. Squads can't be sent home, because the mission can't be won without
    /// them.
    /// </summary>
    protected void LoseWithFirstSquad()
    {
        isLostWithSquad = true;
        AllowSendingHome(false);
        player!.EventSquadDeath.Add(squad =>
        {
            var counts = squad.squadFamily is SquadFamily.ARMY or SquadFamily.MECHA or SquadFamily.PSY || squad.squadType == Pilot;
            if (isLostWithSquad && !HasWon && !squad.dismissed && counts)
                GenericLogic.Defeat(squad.Transform.Position.ToVector2(), SquadDefeatDelay, DefeatScrollSpeed);
        });
    }

    /// <summary>The overseer may only have come after the trigger, so he is looked for now.</summary>
    protected static void WatchOverseer(DamageTrigger? trigger)
    {
        if (trigger != null && SceneObject.FindFirst<PeripheralOverseerControllerScript>() is { } overseer)
            trigger.Configure(overseer.Get<HealthBehaviour>()!, trigger.triggerType);
    }

    protected void AllowSendingHome(bool allowed)
    {
        if (player!.actionsConfiguration is { Exists: true } actions) actions.squadsDismissEnable = allowed;
    }

    protected List<TargetableBehaviour> CollectUnits(string container)
    {
        var units = new List<TargetableBehaviour>();
        if (SceneObject.Find(container) is { } group) group.GetAllInChildren(units);
        else Log.Error($"There is no group \"{container}\"", this);
        return units;
    }
}
