using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// The seventh stage: an egg hatches in a quarter of an hour, unless the player breaks it before, and then its owner comes for his base.
/// The egg and what is in it stand in the part "Egg", who comes because of what still lives in "Swarm".
/// </summary>
public partial class TriggerLogicStage7 : TriggerLogicCampaign
{
    [NameOf("object")] public const string Home = "Checkpoint0";
    [NameOf("object")] private const string WestGuards = "PatrolZone5", CraterGuards = "PatrolZone3";
    [NameOf("wave")] private const string Beginning = "Beginning";

    private const string MainRefinery = "MainRefinery", Worm = "special_worm";

    // Seconds.
    private const float HomeWatchedFrom = 1, DiplomatsDelay = 2.5f, CardDelay = 1, HomeLostDelay = 2.5f;

    private const float DefeatScrollSpeed = 600;

    private static readonly (string Key, float Value)[] numbers =
    [
        ("player.energy.startTotalEnergy", 0),
        ("player.energy.startEnergy", 0),
        ("checkpoint_small.energySource.total", 0),
        ("army_checkpoint_structure.health.health", 7000), // it stands until he is back
        ("fellwright_spawner.health.health", 4000),
        ("fellwright_base_egg.health.health", 150000),
        ("fellwright_larva.health.health", 22000),
        ("fellwright_larva.damage.structureDamageMultiplier", 0.15f),
    ];

    private static readonly Vector2 gunnersStart = new(53, -382), gunnersRally = new(21, -270), diplomatsStart = new(55, -385), diplomatsRally = new(-30, -320);

    private int objectiveEgg, objectiveLarva; // from the stage's start on

    protected override void ConfigureStageGameSettings(Configuration settings)
    {
        base.ConfigureStageGameSettings(settings);
        foreach (var (key, value) in numbers) settings.SetValue(key, value);

        var worm = ConfigurationFactory.createConfiguration();
        worm.SetInterval("initTime", 10, 15);
        worm.SetInterval("idleTime", 5, 7);
        worm.SetFloat("minDamage", 1000);
        worm.SetFloat("maxDamage", 1000);
        worm.SetFloat("range", 100);
        worm.SetInt("offset", 50);
        worm.SetValue("movement.speed", 1.2f);
        settings.SetConfiguration(Worm, worm);
    }

    protected override void Init()
    {
        base.Init();
        GenericLogic.SetCheckpointToDepleted(Home);
    }

    protected override void StartPlayStageSong() => PlaylistHandlerSoundGroup.PlaySong("Explore1");

    protected override void CreateMissions()
    {
        base.CreateMissions();
        objectiveEgg = AddObjective("OBJECTIVE_STAGE_7_DESTROY_EGG");
        objectiveLarva = AddObjective("OBJECTIVE_STAGE_7_DESTROY_ENEMY_BUG");
        primaryMission.EventObjectiveChanged.Add(OnObjectiveChanged);
        primaryMission.SetCurrentObjective(objectiveEgg);
        var home = SceneObject.Find(Home)!.Get<CheckpointScript>()!;
        Work.Call(this, HomeWatchedFrom, () => CreateDefeatConditionAlert(home));
    }

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        PrepareEgg();
        SendWave(Beginning);
        GenericLogic.RenameRefineryInCheckpoint(Home, MainRefinery);
        GenericLogic.BuildArmyTowerMinigun(MainRefinery);
        PatrolZonesManager.GetInstance().SetPatrolZones([WestGuards, CraterGuards]);
        Deploy(SquadType.ARMY_GUNNER, gunnersStart, gunnersRally, "gunner");
        Work.Call(this, DiplomatsDelay, () => Deploy(SquadType.MASTER_DIPLOMAT, diplomatsStart, diplomatsRally, "diplomat"));
    }

    protected override void CreateAchievementLogics()
    {
        base.CreateAchievementLogics();
        AddAchievementLogic(AchievementsIdentifiers.ACHIEVEMENT_STAGE_7_WITHOUT_LOSING_SQUADS, new AchievementLogicCompleteWithoutLosingSquad());
        achievementBreakEgg = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_LARVAS_EGG_TIMEOUT);
    }

    [TriggerEventHandler("AreaTriggerMusicMedia")]
    public void OnGateLeft(TriggerEvent left) => PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToCombat1FellwrightSound", "Combat1");

    [TriggerEventHandler("DefeatMainBaseTrigger")]
    public void OnHomeLost(TriggerEvent lost) => GenericLogic.Defeat(SceneObject.Find(Home)!.Transform.Position.ToVector2(), HomeLostDelay, DefeatScrollSpeed);

    private void OnObjectiveChanged(Mission mission, Objective goal)
    {
        if (mission.GetCurrentObjectiveIndex() == objectiveEgg) MissionsManager.ShowObjectiveIndicator(eggBase, goal);
    }

    private void Deploy(SquadType type, Vector2 start, Vector2 rally, string card)
    {
        GenericLogic.SpawnSquad(new SpawnUnitConfiguration(type, start) { rallyPoint = rally, teleportAnimation = true });
        NotificationsManager!.ShowNotification(card, CardDelay);
    }

    private void SendWave(string name) => Get<StageWaves>()!.Send(name);
}
