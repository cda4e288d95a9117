using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Stages;

// The attacks that depend on who holds the south lane and on which nests are still alive. All others are in the story.
public sealed partial class TriggerLogicStage3
{
    [NameOf("object")] private const string North1 = "EnemyFellwrightSpawner0", Middle1 = "EnemyFellwrightSpawner3", South1 = "EnemyFellwrightSpawner2";
    [NameOf("object")] private const string North2 = "EnemyFellwrightSpawner6", Middle2 = "EnemyFellwrightSpawner5", South2 = "EnemyFellwrightSpawner7";
    [NameOf("object")] private const string NorthCourt = "EnemyFellwrightSpawner8", SouthCourt = "EnemyFellwrightSpawner9";
    [NameOf("pack")] private const string MoreRunners = "MoreRunners", Plague = "Plague", Plagues = "Plagues";
    [NameOf("pack")] private const string Spitterbugs = "Spitterbugs", TwoRows = "TwoRows";
    [NameOf("pack")] private const string WingsAndRunners = "WingsAndRunners", Poison = "Poison";
    [NameOf("object")] private const string Forecourt = "Patrol0", Court = "Patrol5";

    /// <summary>The paths, by their number in the scene.</summary>
    private const int MiddleToForecourt = 0, NorthLaneFromNest = 4, NorthToForecourt = 5, SouthLaneFromCourt = 6, SouthLaneFromNest = 7;

    private const int BetweenPacks = 5; // frames

    private bool HoldsSouthLane => isCheckpointConquered(SouthLane);

    [TriggerEventHandler("AreaTrigger3")]
    public void OnSouthLanePassed(TriggerEvent passed)
    {
        if (HoldsSouthLane)
        {
            Send(SouthCourt, Poison, SouthLane, SouthLaneFromCourt);
            SpawnerDelayPack(SouthCourt, BetweenPacks);
            Send(SouthCourt, Spitterbugs, SouthLane, SouthLaneFromCourt);
        }
        else Send(isAlive(Middle1) ? Middle1 : NorthCourt, Spitterbugs, Forecourt, MiddleToForecourt);
    }

    [TriggerEventHandler("AreaTrigger4")]
    public void OnCourtEntered(TriggerEvent entered)
    {
        if (HoldsSouthLane) Send(SouthCourt, WingsAndRunners, SouthLane, SouthLaneFromCourt);
        else Send(NorthCourt, Spitterbugs, NorthLane, NorthLaneFromNest);
        PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToHighCombatFellwrightSound", "HighCombat1");
    }

    [TriggerEventHandler("CheckpointTrigger1Start")]
    public void OnNorthLaneCaptured(TriggerEvent capturing)
    {
        if (HoldsSouthLane) Send(Middle2, Spitterbugs, SouthLane, SouthLaneFromNest);
        else Send(isAlive(Middle1) ? Middle1 : Middle2, MoreRunners, NorthLane);
    }

    [TriggerEventHandler("DamageTriggerSpawner7")]
    public void OnSouthNestHit(TriggerEvent hit)
    {
        if (isAlive(SouthCourt)) Send(SouthCourt, MoreRunners, SouthLane, SouthLaneFromCourt);
        else Send(North2, Spitterbugs, Forecourt, NorthToForecourt);
    }

    [TriggerEventHandler("DamageTriggerSpawner8")]
    public void OnNorthCourtNestHit(TriggerEvent hit)
    {
        if (isAlive(SouthCourt)) Send(SouthCourt, MoreRunners, Court);
        else Send(North2, Spitterbugs, Forecourt, NorthToForecourt);
    }

    [TriggerEventHandler("DamageTriggerSpawner9")]
    public void OnSouthCourtNestHit(TriggerEvent hit)
    {
        if (isAlive(NorthCourt)) Send(NorthCourt, Plague, Court);
        else if (isAlive(North2)) Send(North2, Plague, Court);
        else
        {
            Send(randomActiveSpawnerId(North1, South1, Middle1), TwoRows, Forecourt);
            Send(randomActiveSpawnerId(Middle2, South2), Plagues, MainNest);
        }
    }

    /// <summary>Shows the player for a while what has to be destroyed.</summary>
    [TriggerEventHandler("TriggerVictoryConditionTemporaryVision")]
    public void OnShowMainNest(TriggerEvent showing) => ActivateVisions(MainNestSight);

    [TriggerEventHandler("DamageTriggerEnemyBaseDestroyed")]
    public void OnMainNestDestroyed(TriggerEvent destroyed)
    {
        GenericLogic.KillAllLeftoverEnemies();
        primaryMission.MarkObjectiveDone(objectiveDestroyMainBase);
        GenericLogic.Victory(checkpoint3.Transform.Position.ToVector2(), VictoryDelay, ScrollSpeed, stopMovingUnits: true); // wherever the player is looking
    }

    private static void PatrolZonesStayApart() => PatrolZonesManager.GetInstance().EnableReorder = false;

    private void ActivateVisions(string parentName)
    {
        var parent = SceneObject.Find(parentName);
        if (parent == null)
        {
            Log.Warning($"Not found vision parent {parentName}", this);
            return;
        }
        foreach (var place in parent.Transform.GetChildren(false))
        {
            place.Object.SetActive(true);
            place.Object.Get<TemporaryVisionWardScript>()?.Refresh();
        }
    }

    /// <summary>A nest that is gone sends no one.</summary>
    private void Send(string? spawner, string pack, string zone, int path = Utils.NO_PATH)
    {
        if (spawner != null) SendPatrol(spawner, new SendPackParameter { pack = pack, pathId = path, patrolId = zone });
    }
}
