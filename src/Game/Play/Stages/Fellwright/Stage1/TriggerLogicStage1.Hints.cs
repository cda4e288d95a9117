using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Heroes;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

// Shows the player with a mouse symbol what to do. This doesn't influence the rest of the stage, and hints are skipped if the scene lacks
// their objects.
public sealed partial class TriggerLogicStage1
{
    private const string ShowAgain = "TimeTriggerDragRepeat";
    private const float DeployZoneRange = 200, FarAway = 250, RangeOfSoldiers = 210, CrowdRadius = 120;
    private const float WayHintDelay = 0.5f, CardDelay = 3.5f; // seconds

    private static readonly Vector2 toBody = new(0, 12); // offset from a unit's position

    private static readonly string[] forbidden =
        [UserActions.STRUCTURES_ADDON_SHIELD, UserActions.STRUCTURES_ADDON_RADAR, UserActions.PLAYER_UPGRADE_REFINERY];

    /// <summary>Shows how to click a squad and send it somewhere.</summary>
    public DragTutorialScript? dragTutorialScript;

    private TapTutorialScript? tapTutorialScript;
    private GameBackgroundTouchBehaviour? gameBackgroundTouch;
    private PoolableStructReference<ObjectiveIndicatorScript> deployMark;
    private Vector2 deployZonePosition;

    /// <summary>True if a lesson asks for a squad, or if the player has none left.</summary>
    private bool IsDeployWanted =>
        !playerFirstDeploy || pickupCollected && !playerSecondDeploy || !world!.GetSquads().Exists(static squad => squad is not HeroSquadBehaviour);

    private SceneObject? DeployZone => GenericLogic.GetNearbyDeployZone(Players.PLAYER_0, deployZonePosition, DeployZoneRange);

    /// <summary>Where the player's squad has to go in the lessons about movement.</summary>
    private SceneObject? WayToLearn => !playerFirstDeploy ? null
        : !playerDrag ? objectiveMoveToZoneReference
        : !playerSecondDrag && primaryMission.GetCurrentObjectiveIndex() == objectiveCaptureCommandPoint ? firstPickup.Object : null;

    /// <summary>Where idle units are needed for the current goal.</summary>
    private SceneObject? PlaceOfGoal
    {
        get
        {
            var goal = primaryMission.GetCurrentObjectiveIndex();
            return goal == objectiveCaptureCommandPoint ? firstPickup.Object
                : goal == objectiveActivateHero && !isHeroFound ? SceneObject.Find(HeroPlace)
                : goal >= objectiveActivateHero ? SceneObject.Find(Crystals) : null;
        }
    }

    /// <summary>If the player is looking elsewhere, the marker's arrow shows the direction.</summary>
    public void ShowSquadDeployHint()
    {
        if (tapTutorialScript == null || tapTutorialScript.IsShowing) return;
        tapTutorialScript.Show(deployZonePosition);
        if (playerFirstDeploy) deployMark.Reference = MissionsManager.ShowObjectiveIndicator(deployZonePosition, null, MissionsManager.IndicatorType.Small);
    }

    public void HideSquadDeployHint()
    {
        if (tapTutorialScript == null || !tapTutorialScript.IsShowing) return;
        tapTutorialScript.Hide();
        deployMark.Reference?.Hide();
        deployMark.Reference = null;
    }

    [TriggerEventHandler("TimeTriggerDeploy", 1)]
    public void OnTimeToDeploy(TriggerEvent late) => RefreshDeployHint(gameBackgroundTouch == null ? null : gameBackgroundTouch.Selected);

    [TriggerEventHandler("TimeTriggerDrag", 1)]
    public void OnTimeToLead(TriggerEvent late)
    {
        GenericLogic.ActivateTriggerByName(ShowAgain);
        if (playerDrag) return;
        ShowWay();
        MarkFirstGoal();
    }

    /// <summary>Raised every few seconds, for players who aren't doing anything.</summary>
    [TriggerEventHandler(ShowAgain)]
    public void OnShowAgain(TriggerEvent again)
    {
        ShowWay();
        if (gameBackgroundTouch != null) RefreshDeployHint(gameBackgroundTouch.Selected);
        if (IsIndicatorShown) return;
        if (currentAttack?.IsAlive() != true && PlaceOfGoal is { Exists: true } place && IsEverybodyIdle(place))
            ShowIndicator(place, primaryMission.GetCurrentObjective());
        else if (FindLurker() is { Exists: true } lurker) ShowLurker(lurker);
    }

    /// <summary>The squad has left the base.</summary>
    [TriggerEventHandler("AreaTriggerDrag", 1)]
    public void OnSquadLed(TriggerEvent led)
    {
        playerDrag = true;
        DestroyTapHelper();
        HideDragHint();
        MarkFirstGoal();
    }

    /// <summary>The squad has reached the command point.</summary>
    [TriggerEventHandler("AreaTriggerSecondDrag", 1)]
    public void OnSquadLedAgain(TriggerEvent led)
    {
        playerSecondDrag = true;
        HideDragHint();
    }

    /// <summary>Behind the gap, the marker beside the hero is no longer needed.</summary>
    [TriggerEventHandler("AreaDragTrigger", 1)]
    public void OnGapFound(TriggerEvent found)
    {
        if (primaryMission.GetCurrentObjectiveIndex() == objectiveActivateHero && !isHeroFound) HideCurrentObjectiveIndicator();
    }

    /// <summary>The player has seen the crystals, or has left them too early.</summary>
    [TriggerEventHandler("VisionTriggerLastCheckpoint", 1)]
    [TriggerEventHandler("CheckpointTriggerStopCapturingHint")]
    public void ShowCaptureCheckpointHint(TriggerEvent seen)
    {
        var crystals = SceneObject.Find(Crystals)!;
        if (crystals.Get<CapturableScript>()!.currentPlayer.Length == 0 && !IsIndicatorShown) ShowIndicator(crystals, null);
    }

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        foreach (var action in forbidden) player!.actionsConfiguration!.DisableUserAction(action);
        deployZonePosition = mainCheckpoint.Transform.Position.ToVector2() + mainCheckpoint.armyDeployStructurePosition[0];
        if (dragTutorialScript != null) dragTutorialScript.Object.SetActive(false);
        else Log.Error($"{nameof(dragTutorialScript)} isn't set, so nobody shows the player how squads are led", this);
        if (objectiveMoveToZoneReference == null) Log.Error($"The stage has no \"{FirstGoal}\", so nobody shows the player where to go first", this);
        if (PoolManager.Spawn(Assets.LoadTemplate("hud/TapTutorial")!) is { } mouse)
        {
            tapTutorialScript = mouse.Get<TapTutorialScript>();
            mouse.SetActive(false);
        }
        gameBackgroundTouch = UniqueGameObjects.GetGameBackgroundTouch();
        if (gameBackgroundTouch != null) gameBackgroundTouch.EventSelectedGameObjectChanged.Add(HandleGameObjectSelected);
        SceneObject.FindFirst<SelectedObjectQuickMenuScript>()?.EventShowQuickMenu.Add(HighlightRangers);
    }

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        if (tapTutorialScript != null && tapTutorialScript.IsShowing && !IsDeployWanted) HideSquadDeployHint();
        if (marked != null && IsWalking(marked)) HideCurrentObjectiveIndicator(); // the player shouldn't chase a moving marker
        // Selecting the squad isn't enough. The hint stays until the squad moves.
        if (dragTutorialScript != null && dragTutorialScript.IsVisible && (firstSquad is not { Exists: true } squad || squad.IsMoving())) HideDragHint();
    }

    /// <summary>True if all squads are far from where they should be, with no enemy near.</summary>
    private bool IsEverybodyIdle(SceneObject goal) => IsEverybodyCalm() && world!.GetSquads().TrueForAll(squad =>
        Vector2.Distance(squad.Transform.Position.ToVector2(), goal.Transform.Position.ToVector2()) > FarAway);

    private bool IsEverybodyCalm() => world!.GetSquads() is { Count: > 0 } squads
        && squads.TrueForAll(static squad => !squad.IsMoving() && !squad.IsTeleporting && squad.CanRespawnUnits());

    /// <summary>
    /// An enemy that stays away from the player's soldiers, for example to shoot at a refinery. The attack isn't over until it is dead.
    /// </summary>
    private SceneObject? FindLurker()
    {
        if (!IsEverybodyCalm()) return null;
        var lurker = world!.GetPlayerUnits(Players.PLAYER_1).Find(enemy => enemy.IsAlive() && VisiblityLayers.IsVisible(enemy.Object)
            && Exists(enemy.Get<NavMovementBase>()) && !IsWalking(enemy.Object)
            && world.GetSquads().TrueForAll(squad => !enemy.CollidesRange(squad.Transform.Position.ToVector2(), RangeOfSoldiers)));
        return lurker == null ? null : lurker.Object;
    }

    /// <summary>In the crowd at the crystals, somebody always takes a step, which would hide the marker. So the crystals are marked.</summary>
    private void ShowLurker(SceneObject lurker)
    {
        var crystals = SceneObject.Find(Crystals)!;
        var isInCrowd = Vector2.Distance(lurker.Transform.Position.ToVector2(), crystals.Transform.Position.ToVector2()) < CrowdRadius;
        if (isInCrowd) ShowIndicator(crystals, primaryMission.GetCurrentObjective());
        else ShowIndicator(lurker, null);
    }

    private static bool IsWalking(SceneObject o) => o.Get<NavMovementBase>() is { } movement && movement.IsMoving();

    private void HandleGameObjectSelected(GameBackgroundTouchBehaviour background, SceneObject? selected) => RefreshDeployHint(selected);

    private void RefreshDeployHint(SceneObject? selected)
    {
        if (!IsDeployWanted) return;
        var zone = DeployZone;
        if (zone == null || selected == zone) HideSquadDeployHint();
        else ShowSquadDeployHint();
    }

    private void ShowSecondDragHint() => Work.Call(this, WayHintDelay, () =>
    {
        ShowWay();
        GenericLogic.ActivateTriggerByName(ShowAgain);
    });

    private void ShowWay()
    {
        if (_tapHelper != null) return; // one lesson after the other
        if (dragTutorialScript == null || dragTutorialScript.IsVisible || WayToLearn is not { Exists: true } goal) return;
        if (firstSquad is { Exists: true } squad && !squad.IsMoving())
            dragTutorialScript.DrawLine(squad.Transform.Position.ToVector2() + toBody, goal.Transform.Position.ToVector2());
    }

    private void HideDragHint()
    {
        if (dragTutorialScript != null) dragTutorialScript.Hide();
    }

    private void MarkFirstGoal()
    {
        if (!IsIndicatorShown && objectiveMoveToZoneReference != null) ShowIndicator(objectiveMoveToZoneReference, null);
    }
}
