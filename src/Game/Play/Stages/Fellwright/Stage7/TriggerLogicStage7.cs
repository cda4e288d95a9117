using Quellmarch.Engine.Content;
using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Services;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// The seventh stage: an egg hatches after a quarter of an hour unless the player breaks it earlier. Then the larva attacks the player's
/// base. The part "Egg" has the egg and the larva, and "Swarm" has the attacks that depend on which nests are alive.
/// </summary>
public sealed partial class TriggerLogicStage7 : TriggerLogicCampaign
{
    [NameOf("object")] public const string Home = "Checkpoint0";
    [NameOf("object")] private const string WestGuards = "PatrolZone5", CraterGuards = "PatrolZone3";
    [NameOf("wave")] private const string Beginning = "Beginning";

    private int objectiveEgg, objectiveLarva;

    protected override void Init()
    {
        base.Init();
        GenericLogic.SetCheckpointToDepleted(Home);
        TouchAnalizer.Reset();
    }

    protected override void CreateMissions()
    {
        base.CreateMissions();
        objectiveEgg = AddObjective("OBJECTIVE_STAGE_7_DESTROY_EGG");
        objectiveLarva = AddObjective("OBJECTIVE_STAGE_7_DESTROY_ENEMY_BUG");
        primaryMission.EventObjectiveChanged.Add(OnObjectiveChanged);
        primaryMission.SetCurrentObjective(objectiveEgg);
    }

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        PrepareEgg();
        SendWave(Beginning);
        PatrolZonesManager.GetInstance().SetPatrolZones([WestGuards, CraterGuards]);
    }

    protected override void CreateAchievementLogics()
    {
        base.CreateAchievementLogics();
        AddAchievementLogic(AchievementsIdentifiers.ACHIEVEMENT_STAGE_7_WITHOUT_LOSING_SQUADS, new AchievementLogicCompleteWithoutLosingSquad());
        achievementBreakEgg = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_LARVAS_EGG_TIMEOUT);
    }

    private void OnObjectiveChanged(Mission mission, Objective goal)
    {
        if (mission.GetCurrentObjectiveIndex() == objectiveEgg) MissionsManager.ShowObjectiveIndicator(eggBase, goal);
    }

    private void SendWave(string name) => Get<StageWaves>()!.Send(name);
}
