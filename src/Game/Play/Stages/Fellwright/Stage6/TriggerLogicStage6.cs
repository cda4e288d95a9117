using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Meta;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>
/// The sixth stage: the Ambassadress is freed at one end of a ring road and brought to a ship at the other. This part has the beginning,
/// "Ambassadress" has her, "Stones" has what falls from the sky, and "Ship" has the ramp.
/// </summary>
public sealed partial class TriggerLogicStage6 : TriggerLogicCampaign
{
    [NameOf("object")] private const string Guard1 = "EnemyFellwrightFellplagueSpecial1", Guard2 = "EnemyFellwrightFellplagueSpecial2";
    [NameOf("object")] private const string Nest = "EnemyFellwrightSpawner1";
    [NameOf("event")] private const string NestAnswers = "Refinery hit, and its nest stands", OthersAnswer = "Refinery hit, and its nest is gone";

    // The goals' indexes in the mission.
    private int objectiveRescueAmbassadress, objectiveEscortAmbassadress, objectiveTeleportAmbassadress;

    [TriggerEventHandler("CheckpointTrigger1Damage")]
    public void OnRefineryHit(TriggerEvent hit) => Get<StageWaves>()!.Send(isAlive(Nest) ? NestAnswers : OthersAnswer);

    protected override void Init()
    {
        base.Init();
        foreach (var name in new[] { Guard1, Guard2 }) // the guards don't prevent her from being freed
            SceneObject.Find(name)?.Get<TargetableBehaviour>()!.CaptureMultiplier = 0;
        PrepareAmbassadress();
    }

    protected override void CreateMissions()
    {
        base.CreateMissions();
        objectiveRescueAmbassadress = AddObjective("OBJECTIVE_STAGE_6_DESCRIPTION_0");
        objectiveEscortAmbassadress = AddObjective("OBJECTIVE_STAGE_6_DESCRIPTION_1");
        objectiveTeleportAmbassadress = AddObjective("OBJECTIVE_STAGE_6_DESCRIPTION_2");
        primaryMission.SetCurrentObjective(objectiveRescueAmbassadress);
        MissionsManager.ShowObjectiveIndicator(ambassadress.Object, primaryMission.GetObjective(objectiveRescueAmbassadress));
    }

    protected override void CreateExtraTriggerHandlers()
    {
        base.CreateExtraTriggerHandlers();
        PrepareRescue();
        PrepareShip();
    }

    protected override void CreateAchievementLogics()
    {
        base.CreateAchievementLogics();
        AddAchievementLogic(AchievementsIdentifiers.ACHIEVEMENT_STAGE_6_SAVE_AMBASSADRESS, new AchievementLogicCompleteStage());
    }

}
