using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

/// <summary>
/// The third stage: a tower, an attack on it, and then eight nests and the main nest, in any order. The story says who sends what, and the
/// part "Lessons" has the tutorial.
/// </summary>
public sealed partial class TriggerLogicStage3 : TriggerLogicCampaign
{
    [NameOf("object")] public const string NorthLane = "Checkpoint1", Base = "Checkpoint2", MainNest = "Checkpoint3", SouthLane = "Checkpoint4";
    [NameOf("object")] private const string Triggers = "Triggers", MainNestSight = "VictoryConditionVisions";

    [NameOf("text")] private const string GoingHome = "STAGE_3_GOING_HOME";

    private const float VictoryDelay = 2.5f; // seconds
    private const float ScrollSpeed = 900;

    /// <summary>They lie away from the lanes and wait for help.</summary>
    public List<CapturableScript> woundedSoldiers = [];

    private int objectiveBuildTower, objectiveDefendBase, objectiveDestroyMainBase;

    private CheckpointScript checkpoint1 = null!, checkpoint2 = null!, checkpoint3 = null!;
    private SceneObject triggers = null!;

    protected override void OnCreate()
    {
        spawnHero = false; // he comes after the first attack
        base.OnCreate();
    }

    protected override void Init()
    {
        base.Init();
        HideHeroAndPowers();
    }

    protected override void CreateMissions()
    {
        base.CreateMissions();
        objectiveBuildTower = AddObjective("OBJECTIVE_STAGE_3_BUILD_TOWER");
        objectiveDefendBase = AddObjective("OBJECTIVE_STAGE_3_DEFEND_BASE");
        objectiveDestroyMainBase = AddObjective("OBJECTIVE_STAGE_3_DESTROY_ENEMY_BASE");
        primaryMission.TutorialMode = true;
        primaryMission.SetCurrentObjective(objectiveBuildTower);

        (checkpoint1, checkpoint2, checkpoint3) = (FindPoint(NorthLane), FindPoint(Base), FindPoint(MainNest));
        checkpoint1.RaiseControlPointCapturedEvent.Add(OnNorthLaneTaken);
        checkpoint3.RaiseControlPointDamageEvent.Add(OnMainNestHit);
        checkpoint3.RaiseControlPointStructureBuiltEvent.Add(_ =>
        {
            if (primaryMission.TutorialMode) GuardMainNest(true);
        });
        player!.AddCommandPoints(-player.extraCommandPoint); // the command points that the player has bought come with the first tower
        player.EventTowerBuilt.Add(OnBuiltTower);
    }

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        triggers = SceneObject.Find(Triggers)!;
        DisableTriggers();
        PatrolZonesStayApart();
        CreateLessons();
        foreach (var soldier in woundedSoldiers) soldier.EventOnCaptured.Add(OnFirstWoundedFound);
    }

    protected override void CreateAchievementLogics()
    {
        base.CreateAchievementLogics();
        AddAchievementLogic(AchievementsIdentifiers.ACHIEVEMENT_WOUNDED_SOLDIERS, new AchievementLogicCapturables(woundedSoldiers));
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        ForgetLessons();
    }

    /// <summary>He says where he is going, and that there are more.</summary>
    private void OnFirstWoundedFound(CapturableScript found)
    {
        foreach (var soldier in woundedSoldiers) soldier.EventOnCaptured.Remove(OnFirstWoundedFound);
        player!.ShowRemark(found.Transform.Position.ToVector2(), GoingHome);
    }

    private void DisableTriggers() => triggers.SetActive(false);

    private void EnableTriggers() => triggers.SetActive(true);

    private static CheckpointScript FindPoint(string name) => SceneObject.Find(name)!.Get<CheckpointScript>()!;

    private void OnNorthLaneTaken(CheckpointScript point)
    {
        if (point.currentPlayer == Players.PLAYER_0) ShowMultipleSelectionNotification();
    }

    private void OnMainNestHit(CheckpointScript point, string holder)
    {
        if (holder == Players.PLAYER_1) ShowMultipleSelectionNotification();
    }
}
