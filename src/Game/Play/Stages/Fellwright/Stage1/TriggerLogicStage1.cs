using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Heroes;
using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

/// <summary>
/// The first stage, in which the player learns to play: deploy a squad, lead it, capture a command point, deploy a second squad, find the
/// hero, capture the crystals and hold them. The part "Events" has what happens where, and "Hints" has the help for the player.
/// </summary>
public sealed partial class TriggerLogicStage1 : TriggerLogicCampaign
{
    // Places in the scene.
    [NameOf("object")] public const string Base = "Checkpoint", Crystals = "Checkpoint2", CommandPoint = "PickupCommandPoint";
    [NameOf("object")] public const string FirstGoal = "ObjectiveMoveToZoneReference", BesideBarrier1 = "Squad1Position", BesideBarrier2 = "Squad2Position";
    [NameOf("object")] public const string HeroPlace = "ObjectiveActivateHeroReference", BarrierView = "ObjectiveActivateHeroCameraReference";

    // Command points for more squads.
    [NameOf("object")] public const string PointBesideHero = "Beside the hero", PointBesideCrystals = "Beside the crystals";
    [NameOf("object")] public const string PointBelowCrystals = "Below the crystals";

    // Seconds.
    private const float TimeToDeploy = 10, WideViewDelay = 5, WideViewTime = 1.5f;

    private const float RoomOfLaterRefineries = 50;
    private const int MostCards = 3; // here nearly everything is new; more at the same time would look like homework

    /// <summary>Uncovers the crystals for a while.</summary>
    public SceneObject? captureRefineryVision;
    public TriggerLogicStage1EndCinematic endCinematic = null!;

    /// <summary>The enemies that come once the player has a second squad.</summary>
    public SceneObject secondSquadTutorialEnemiesParent = null!;

    // The sound of the barrier's explosion.
    [NameOf("sound")] public string explosionSoundName = "";
    public Template rockExplosionTemplate = null!;
    public Template smokeExplosionTemplate = null!;

    // The player's progress. These never change back to false.
    private bool playerFirstDeploy, pickupCollected, playerSecondDeploy, playerDrag, playerSecondDrag, isHeroFound;

    // The goals' indexes in the mission.
    private int objectiveDeployFirstSquad, objectiveClearForest, objectiveCaptureCommandPoint, objectiveDeploySecondSquad;
    private int objectiveActivateHero, objectiveCaptureCheckpoint, objectiveKillEverything;

    private CheckpointScript mainCheckpoint = null!;
    private CapturableScript firstPickup = null!;
    private CameraScrollBehaviour cameraScrollBehaviour = null!;
    private Transform squadOneReference = null!, squadTwoReference = null!;
    private HeroSquadBehaviour? heroSquad;
    private SceneObject? heroPortrait;

    /// <summary>Where the player has to lead the first squad.</summary>
    private SceneObject? objectiveMoveToZoneReference;

    private IAudiable explosionSound = null!;
    private PoolableStructReference<ObjectiveIndicatorScript> currentObjectiveIndicator;
    private SceneObject? marked; // the object marked by that indicator
    private PoolableStructReference<SquadBehaviour> secondSquad;

    /// <summary>The player's oldest squad, which the hints refer to. Null if there is none, and then there are no hints.</summary>
    private SquadBehaviour? firstSquad => world!.GetSquads().Find(squad => squad is not HeroSquadBehaviour && !squad.IsTeleporting);

    /// <summary>True if a marker of this stage is visible. One that is already disappearing doesn't count.</summary>
    private bool IsIndicatorShown => currentObjectiveIndicator.Reference is { } indicator && indicator.IsShowing;

    /// <summary>Marks a place or unit. This replaces the previous marker.</summary>
    private void ShowIndicator(SceneObject place, Objective? objective, MissionsManager.IndicatorType type = MissionsManager.IndicatorType.Normal)
    {
        HideCurrentObjectiveIndicator();
        currentObjectiveIndicator.Reference = MissionsManager.ShowObjectiveIndicator(place, objective, type);
        marked = place;
    }

    public void HideCurrentObjectiveIndicator()
    {
        currentObjectiveIndicator.Reference?.Hide();
        currentObjectiveIndicator.Reference = null;
        marked = null;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        explosionSound = new AudioHandlerSoundGroup(explosionSoundName);
    }

    protected override void Init()
    {
        base.Init();
        player!.AddCommandPoints(-player.extraCommandPoint); // bought command points would get in the way of the lessons
        mainCheckpoint = SceneObject.Find(Base)!.Get<CheckpointScript>()!;
        cameraScrollBehaviour = UniqueGameObjects.GetScrollManager()!;
        cameraScrollBehaviour.SetZoomFactor(cameraScrollBehaviour.maxZoomFactor);
        Work.Call(this, 0, LandRefinery);
        Work.Call(this, WideViewDelay, () => PoliteCamera.Zoom(this, 1, WideViewTime));
        Work.Call(this, TimeToDeploy, () =>
        {
            GetStageGameSettings().SetValue("army_checkpoint_structure.checkpointStructure.energyTotalIncrement", RoomOfLaterRefineries);
            customDefeatConditions.Add(new AllUnitLostDefeatCondition());
        });

        squadOneReference = SceneObject.Find(BesideBarrier1)!.Transform;
        squadTwoReference = SceneObject.Find(BesideBarrier2)!.Transform;
        objectiveMoveToZoneReference = SceneObject.Find(FirstGoal);
        firstPickup = SceneObject.Find(CommandPoint)!.Get<CapturableScript>()!;
        firstPickup.EventOnCaptured.Add(OnPickupCaptured);
        firstPickup.Object.SetActive(false);
        foreach (var gift in (ReadOnlySpan<string>)[PointBesideHero, PointBesideCrystals, PointBelowCrystals])
            SceneObject.Find(gift)!.Get<CapturableScript>()!.EventOnCaptured.Add(OnRoomForSquad);
        HideHero();

        player.EventSquadDeployed.Add(SquadsStay.BlockSellButton);
        SquadsStay.TellPlayer();
        if (UniqueGameObjects.GetPowersUI() is { } powers)
        {
            powers.SetPowersEnabled(false);
            powers.PostponeDropgun();
        }
        if (UniqueGameObjects.GetSecondaryNotificationsView() is SecondaryNotificationContainerViewScript cards) cards.maxVisibleNotifications = MostCards;
    }

    protected override void CreateMissions()
    {
        base.CreateMissions();
        objectiveDeployFirstSquad = AddObjective("OBJECTIVE_STAGE_1_DEPLOY_SQUAD_FIRST");
        objectiveClearForest = AddObjective("OBJECTIVE_STAGE_1_DEFEND_BASE");
        objectiveCaptureCommandPoint = AddObjective("OBJECTIVE_STAGE_1_CAPTURE_COMMAND_POINT");
        objectiveDeploySecondSquad = AddObjective("OBJECTIVE_STAGE_1_DEPLOY_SQUAD_SECOND");
        objectiveActivateHero = AddObjective("OBJECTIVE_STAGE_1_ACTIVATE_HERO");
        objectiveCaptureCheckpoint = AddObjective("OBJECTIVE_STAGE_1_CONQUER_CHECKPOINT");
        objectiveKillEverything = AddObjective("OBJECTIVE_STAGE_1_KILL_EVERYBODY");
        primaryMission.TutorialMode = true;
        primaryMission.EventObjectiveChanged.Add(OnObjectiveChanged);
    }

    protected override void CreateAchievementLogics()
    {
        base.CreateAchievementLogics();
        AddAchievementLogic(AchievementsIdentifiers.ACHIEVEMENT_COMPLETE_STAGE_1, new AchievementLogicCompleteStage());
    }

    /// <summary>The player has no squad at the beginning, see <see cref="Init"/>.</summary>
    protected override void AddDefeatConditions() { }

    private void LandRefinery()
    {
        mainCheckpoint.GetCapturableScript()!.Capture(Players.PLAYER_0);
        primaryMission.SetCurrentObjective(objectiveDeployFirstSquad);
    }

    /// <summary>The hero waits where the player will find him.</summary>
    private void HideHero()
    {
        heroSquad = player!.GetMainHeroSquad();
        if (heroSquad != null) heroSquad.SetShown(false);
        if (UniqueGameObjects.GetMainHeroPortrait() is { } portrait) heroPortrait = portrait.Object;
        if (heroPortrait != null) heroPortrait.SetActive(false);
    }
}
