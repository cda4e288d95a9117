using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Heroes;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// Everyone runs to the ship, the Ambassadress first, and guns cover them. The ship leaves, and what comes up behind them comes too late.
/// </summary>
public sealed class Stage6EndCinematic : CinematicAnimatorScript, StageCinematic
{
    private const float FastRun = 2.3f, SlowRun = 1.8f, SlowUpTo = 2, FlyersShare = 0.5f;
    private const float LongestRun = 10; // seconds

    public ArmySpaceshipCinematicsHelperScript armyShip = null!;

    /// <summary>Where the Ambassadress starts to run, and where the squads do: one for each place, starting over if there are more squads.</summary>
    public Transform cinematicEndAmbassadressPosition = null!;
    public List<Transform> squadStartPositions = [], squadStartSlowPositions = [];

    /// <summary>Units in this region are on board. They run to its center.</summary>
    public Region regionInsideShip = null!;

    /// <summary>The ramp comes down when she reaches this region.</summary>
    public Region openDoorRegion = null!;

    /// <summary>Switched off until the film, like everything that comes out of the ground.</summary>
    public SceneObject enemiesContainer = null!;
    public EnemiesPatrolZoneBehaviour enemiesAttackZone = null!;
    public ExoSkeletonAnimator alienBreederSpecial = null!;

    [MoveOf(nameof(alienBreederSpecial))] public string riseMove = "Rise", biteMove = "Attack";

    private readonly List<SquadBehaviour> movingSquads = [];
    private readonly List<SceneObject> runners = [];
    private TriggerLogic? director;
    private SceneObject ambassadress = null!; // set when the film begins

    public void Play()
    {
        if (director != null) return;
        director = TriggerLogic.Current;
        if (director != null) director.Enabled = false;
        ambassadress = SceneObject.Find("Ambassadress")!;
        ambassadress.Get<HealthBehaviour>()!.SetInvulnerable(true);
        GenericLogic.DisableAllTriggers();
        armyShip.OnStartLeave(); // the way into the ship is open by the time they look for a path
    }

    public override void StartCinematicMode()
    {
        base.StartCinematicMode();
        CinematicHelperMethods.SetCinematicMode(true);
        CinematicHelperMethods.CancelDrags();
        GenericLogic.DestroyAllObjectiveIndicators();
    }

    public void StartMovingToShip()
    {
        CinematicTruce.MakeAllPlayerStructureNotTargetable(Players.PLAYER_0);
        CinematicTruce.MakeAllPlayerStructureCantAttack(Players.PLAYER_0);
        GenericLogic.DisableAllSpawners(deactivate: true);
        CinematicTruce.DestroyAllPlayerEnemiesUnits(Players.PLAYER_0);
        if (UniqueGameObjects.GetScrollManager() is { } camera)
        {
            camera.SetZoomFactor(1);
            camera.CenterOn(openDoorRegion.Transform.Position.ToVector2(), 0, block: false);
        }
        SendUnitsToShip();
        SendEnemiesToShip();
        Work.Start(this, OpenShipDoor());
    }

    /// <summary>Waits for everyone, except units that can't find the way.</summary>
    public void WaitForRunners()
    {
        PauseCinematic();
        Work.Start(this, Board());
    }

    public void CloseShipDoor() => armyShip.CloseDoor();

    public void ShipLeave()
    {
        foreach (var late in runners) late.SetActive(false);
        runners.Clear();
        armyShip.Leave();
        var guns = new List<PowerTowerBaseScript>();
        SceneObject.FindAll(guns);
        foreach (var gun in guns) gun.RemoveFromBattle();
    }

    public void SendAlienBreeder()
    {
        alienBreederSpecial.Object.SetActive(true);
        alienBreederSpecial.Play(riseMove);
    }

    /// <summary>The monster bites into the air where the ship has been.</summary>
    public void SendAlienBreeder2() => alienBreederSpecial.Play(biteMove);

    /// <summary>The stage is won, and everyone on board counts as alive.</summary>
    public override void EndCinematicMode()
    {
        foreach (var squad in movingSquads) squad.Object.SetActive(true);
        CinematicHelperMethods.SetCinematicMode(false);
        base.EndCinematicMode();
        GenericLogic.Victory(delay: 0, stopMovingUnits: false);
    }

    protected override void OnPhysicsStep()
    {
        for (var i = runners.Count - 1; i >= 0; i--)
        {
            if (!IsIn(regionInsideShip, runners[i])) continue;
            runners[i].SetActive(false);
            runners.RemoveAt(i);
        }
    }

    private void SendUnitsToShip()
    {
        movingSquads.AddRange(UniqueGameObjects.GetWorld()!.GetSquads().FindAll(static squad => squad.HasLivingUnits())); // nobody waits for a fallen hero
        var (fast, slow) = (0, 0);
        foreach (var squad in movingSquads)
        {
            CinematicHelperMethods.ForceRespawnUnits(squad.Object);
            var isHers = squad is AmbassadressSquadBehaviour;
            var isSlow = IsSlowSquad(squad);
            var start = isHers ? cinematicEndAmbassadressPosition
                : isSlow ? squadStartSlowPositions[slow++ % squadStartSlowPositions.Count] : squadStartPositions[fast++ % squadStartPositions.Count];
            foreach (var slot in squad.squadSlots)
                if (slot.unit != null) Prepare(slot.unit, isSlow || isHers ? SlowRun : FastRun);
            squad.ForceRelocate(start.Position.ToVector2());
            squad.ChangeSquadPosition(regionInsideShip.Transform.Position.ToVector2(), showFeedback: false);
        }
    }

    private void Prepare(SceneObject runner, float speed)
    {
        runners.Add(runner);
        runner.Get<HealthBehaviour>()!.SetInvulnerable(true);
        runner.Get<TargetableBehaviour>()!.canAttack = false;
        runner.Get<AmbassadressBehaviour>()?.Enabled = false;
        CinematicHelperMethods.UnitStopMoving(runner);
        if (runner.Get<MovementBehaviour>() is { } movement)
            (movement.speed, movement.speedMultiplier) = (speed, runner.GetInChildren<HeroSpaceshipController>() != null ? FlyersShare : 1);
    }

    private void SendEnemiesToShip()
    {
        enemiesContainer.SetActive(true);
        var enemies = new List<PatrolZoneAIActionBehaviour>();
        enemiesContainer.GetAllInChildren(enemies);
        foreach (var enemy in enemies)
        {
            enemy.SetPatrolZone(enemiesAttackZone);
            enemy.DisableHoldPosition();
        }
    }

    private IEnumerator<Wait> OpenShipDoor()
    {
        yield return CinematicPatience.Until(() => IsIn(openDoorRegion, ambassadress));
        armyShip.OpenDoor();
    }

    private IEnumerator<Wait> Board()
    {
        yield return CinematicPatience.Until(() => runners.Count == 0, LongestRun);
        ResumeCinematic();
    }

    private static bool IsIn(Region region, SceneObject runner) =>
        Utils.IsInRange(region.Transform.Position.ToVector2(), runner.Transform.Position.ToVector2(), region.range);

    /// <summary>The speed of the squad's first member decides.</summary>
    private static bool IsSlowSquad(SquadBehaviour squad)
    {
        foreach (var slot in squad.squadSlots)
        {
            if (slot.unit == null) continue;
            if (slot.unit.GetInChildren<HeroSpaceshipController>() != null) return false;
            if (slot.unit.Get<MovementBehaviour>() is { } movement) return movement.speed <= SlowUpTo;
        }
        return false;
    }
}
