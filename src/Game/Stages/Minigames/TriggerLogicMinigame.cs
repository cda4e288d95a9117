using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sound;
using Quellmarch.Foundation;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// Directs special missions, and stages that are played like one: what must not fall is a group of units below one object, one place at a time
/// is marked, and something happens when a certain attack is beaten.
/// </summary>
public abstract class TriggerLogicMinigame : TriggerLogicCampaign
{
    private const float BetweenTeleports = 0.1f, SquadDefeatDelay = 2.5f; // seconds

    protected ObjectiveIndicatorScript? currentObjectiveIndicator;

    private bool isLostWithSquad;

    /// <summary>The mission is lost when all are dead who live below that object now. Each of them sounds the alarm.</summary>
    public CustomDefeatCondition CreateDefeatConditionForUnitGroup([NameOf("object")] string unitContainer)
    {
        var units = CollectUnits(unitContainer);
        foreach (var unit in units)
            if (unit.health is var health && health != null && health.IsAlive()) CreateDefeatConditionAlert(health);
        var condition = new UnitGroupDefeatCondition();
        condition.Configure(units);
        customDefeatConditions.Add(condition);
        return condition;
    }

    /// <summary>From now on it takes the last unit to lose, and no squad alone.</summary>
    public void DisableSquadDefeatCondition()
    {
        isLostWithSquad = false;
        customDefeatConditions.Add(new AllUnitLostDefeatCondition());
    }

    /// <summary>For good.</summary>
    public void DeactivateDefeatCondition(CustomDefeatCondition defeatCondition)
    {
        defeatCondition.DeactivateCondition();
        customDefeatConditions.Remove(defeatCondition);
    }

    /// <summary>One after the other, whoever lives below that object.</summary>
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

    /// <summary>Calls back once, when nobody of the attack is left or still to come.</summary>
    public void CreateCallbackOnEnemyGroupDeath(string groupName, SpawningEnemyGroup enemyGroup, Action? callback) =>
        WhenBeaten(enemyGroup, "EnemyGroupTrigger" + groupName, () => callback?.Invoke());

    /// <summary>Of the current goal. It takes the place of the last one.</summary>
    public void ShowObjectiveIndicator([NameOf("object")] string positionReferenceName)
    {
        HideCurrentObjectiveIndicator();
        if (SceneObject.Find(positionReferenceName) is var place && place == null) Log.Error($"There is no \"{positionReferenceName}\" to be marked", this);
        else currentObjectiveIndicator = MissionsManager.ShowObjectiveIndicator(place.Transform.Position.ToVector2(), primaryMission.GetCurrentObjective());
    }

    public void HideCurrentObjectiveIndicator()
    {
        if (currentObjectiveIndicator != null) currentObjectiveIndicator.Hide();
        currentObjectiveIndicator = null;
    }

    /// <summary>In many missions there is nobody to be deployed and nothing to be built, and whom a mission gives takes no points.</summary>
    protected override void Init()
    {
        base.Init();
        SoundMixer.StopAll(); // whatever still sounds of the map
        var resources = UniqueGameObjects.GetResourcesView();
        if (player == null || resources == null) return;
        var hasNoBase = SceneObject.FindFirst<CheckpointScript>() == null && SceneObject.FindFirst<TowerHolderScript>() == null
            && SceneObject.FindFirst<UnitDeployerScript>() == null;
        if (hasNoBase) resources.HideAll();
        else if (player.totalCommandPoints == 0) resources.HideCommandPoints();
    }

    /// <summary>For good.</summary>
    internal static void TeleportOut(SceneObject unit, float delay)
    {
        var teleport = UniqueGameObjects.GetWorld()!.EffectsController!.CreateTeleportBig();
        teleport.EventTeleportEffectSwitch.Add(TeleportEffectScript.HideTarget);
        teleport.EventTeleportEffectCompleted.Add(TeleportEffectScript.ReleaseTarget);
        teleport.TeleportOut(unit, delay);
    }

    /// <summary>The whole field, from the first picture on.</summary>
    protected static void ShowAll()
    {
        if (UniqueGameObjects.GetScrollManager() is var view && view != null) view.SetZoomFactor(view.minZoomFactor);
    }

    /// <summary>The mission is lost with the first squad that falls. Neither the hero counts, who comes back, nor one that was sent home.</summary>
    protected void LoseWithFirstSquad()
    {
        isLostWithSquad = true;
        player!.EventSquadDeath.Add(squad =>
        {
            if (isLostWithSquad && !HasWon && !squad.dismissed && squad.squadFamily is not (SquadFamily.HERO or SquadFamily.NONE))
                GenericLogic.Defeat(squad.Transform.Position.ToVector2(), SquadDefeatDelay, DefeatScrollSpeed);
        });
    }

    private List<TargetableBehaviour> CollectUnits(string container)
    {
        var units = new List<TargetableBehaviour>();
        if (SceneObject.Find(container) is var group && group != null) group.GetAllInChildren(units);
        else Log.Error($"There is no group \"{container}\"", this);
        return units;
    }
}
