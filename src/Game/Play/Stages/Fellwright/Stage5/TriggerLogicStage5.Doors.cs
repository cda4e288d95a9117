using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Stages;

// Turning both switches lights the first door's reactors. Each door explodes when someone comes close to it.
public sealed partial class TriggerLogicStage5
{
    private const string BeforeDoor = "AreaTriggerPath1", BehindDoor = "AreaTriggerPath2";

    [NameOf("wave")] private const string WayBack = "Both switches thrown";

    // Seconds.
    private const float LookDelay = 1, LookTime = 1.5f, LookUntilBlast = 2.5f, SecondFuse = 5, BetweenBlasts = 0.2f, BlastTime = 1.2f;

    private static readonly Vector2[] blasts = [new(54, 42), new(-51, -42), new(-33, 25), new(54, -32)]; // offsets from a reactor

    public List<CapturableScript> switches = [];
    public StageDoor firstDoor = new(), secondDoor = new();

    /// <summary>Shows the player where to look for the button.</summary>
    public SceneObject locateDetonatorIndicator = null!;

    private readonly HashSet<CapturableScript> thrownSwitches = [];
    private readonly Dictionary<CapturableScript, ObjectiveIndicatorScript?> switchMarks = [];
    private readonly List<TargetableBehaviour> greySoldiers = [];
    private PoolableStructReference<ObjectiveIndicatorScript> doorMark;

    [TriggerEventHandler("Checkpoint0CapturedTrigger", 1)]
    public void OnRefineryTaken(TriggerEvent taken)
    {
        primaryMission.MarkObjectiveDone(objectiveConquerCheckpoint);
        foreach (var lever in switches)
        {
            lever.Enabled = true;
            switchMarks[lever] = Mark(lever.Object, objectiveActivateSwitches, MissionsManager.IndicatorType.Small);
        }
    }

    /// <summary>The first door, where soldiers are waiting.</summary>
    [TriggerEventHandler(BeforeDoor, 1)]
    public void OnFirstDoorReached(TriggerEvent reached) => Work.Call(this, LookDelay, () =>
    {
        foreach (var soldier in greySoldiers)
            if (soldier != null) soldier.Enabled = true;
        doorMark.Reference?.Hide();
        CinematicHelperMethods.HideHud(Utils.HUD_HIDE_DURATION);
        Block(LookUntilBlast + BlastTime);
        UniqueGameObjects.GetScrollManager()?.CenterOn(firstDoor.obstacle.Transform.Position.ToVector2(), LookTime, block: true);
        Work.Call(this, LookUntilBlast, () =>
        {
            Explode(firstDoor);
            GenericLogic.ActivateTriggerByName(BehindDoor); // the army couldn't follow a hero who is there earlier
            Mark(locateDetonatorIndicator, objectiveLocateDetonator, MissionsManager.IndicatorType.Normal);
        });
    });

    /// <summary>The second door. The button behind it is activated while the door's fuse burns.</summary>
    [TriggerEventHandler(BehindDoor, 1)]
    public void OnSecondDoorReached(TriggerEvent reached)
    {
        primaryMission.MarkObjectiveDone(objectiveGoToReactor); // the player can be faster than the smoke
        primaryMission.MarkObjectiveDone(objectiveLocateDetonator);
        ArmButton();
        Light(secondDoor);
        Work.Call(this, SecondFuse, () => Explode(secondDoor));
    }

    private void PrepareDoors()
    {
        foreach (var lever in switches)
        {
            lever.Enabled = false;
            lever.EventOnCaptured.Add(OnSwitchThrown);
        }
        baseSoldiersContainer.GetAllInChildren(greySoldiers, includeInactive: true);
        foreach (var soldier in greySoldiers) soldier.Enabled = false;
    }

    private void OnSwitchThrown(CapturableScript lever)
    {
        if (lever.GetCurrentPlayer() != Players.PLAYER_0 || !thrownSwitches.Add(lever)) return;
        if (switchMarks.GetValueOrDefault(lever) is { Exists: true } mark) mark.Hide();
        if (thrownSwitches.Count < switches.Count)
        {
            primaryMission.MarkObjectiveDone(objectiveActivateSwitches); // the flags leave with it
            foreach (var other in switches)
                if (!thrownSwitches.Contains(other))
                    switchMarks[other] = Mark(other.Object, objectiveActivateSwitchesProgress, MissionsManager.IndicatorType.Small);
            return;
        }
        primaryMission.MarkObjectiveDone(objectiveActivateSwitchesProgress);
        GenericLogic.ActivateTriggerByName(BeforeDoor);
        Get<StageWaves>()!.Send(WayBack); // the way around the valley is long
        Light(firstDoor);
        doorMark.Reference = Mark(firstDoor.obstacle, objectiveGoToReactor, MissionsManager.IndicatorType.Normal);
    }

    private static void Light(StageDoor door)
    {
        foreach (var reactor in door.reactors) reactor.PlayInitialAnimation();
    }

    private void Explode(StageDoor door)
    {
        for (var i = 0; i < blasts.Length; i++)
            foreach (var reactor in door.reactors)
            {
                var place = reactor.Transform.Position + blasts[i].ToVector3();
                Work.Call(this, i * BetweenBlasts, () => StructureExplosionScript.Spawn(fellwrightExplosionTemplate, place, UnitSize.Big));
            }
        foreach (var reactor in door.reactors) reactor.PlayDestroyAnimation();
        ExplodeRocks(door.obstacle.Transform.Position);
        door.obstacle.SetActive(false);
        foreach (var sight in door.sights) sight.Enabled = true;
        Work.Call(this, BlastTime, () =>
        {
            CinematicHelperMethods.ShowHud();
            primaryMission.MarkObjectiveDone(objectiveGoToReactor);
        });
    }

    private ObjectiveIndicatorScript? Mark(SceneObject place, int goal, MissionsManager.IndicatorType type) =>
        MissionsManager.ShowObjectiveIndicator(place.Transform.Position.ToVector2(), primaryMission.GetObjective(goal), type);

    private static void Block(float seconds)
    {
        UniqueGameObjects.GetInputBlocker()?.Block(seconds);
    }
}

/// <summary>Rocks between two reactors. When both reactors explode, the way is free.</summary>
public sealed class StageDoor
{
    public SceneObject obstacle = null!;
    public List<ArmyReactor> reactors = [];

    /// <summary>Uncover what is behind the door.</summary>
    public List<FixedUnitVisionScript> sights = [];
}
