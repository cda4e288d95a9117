using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

/// <summary>
/// Three refineries at the ends of three roads. As soon as the player holds all three at the same time, the cannon between them starts
/// charging. From then on, the player must not lose any of them.
/// </summary>
public sealed partial class TriggerLogicStage4 : TriggerLogicCampaign
{
    [NameOf("object")] public const string Home = "Checkpoint4";
    [NameOf("object")] private const string North = "Checkpoint1", East = "Checkpoint2", South = "Checkpoint3";
    [NameOf("object")] private const string Battery1 = "ArmyBattery1", Battery2 = "ArmyBattery2", Battery3 = "ArmyBattery3";

    private const float CombatSongDelay = 14; // seconds

    private int objectiveCapture, objectiveHold;
    private List<ArmyBatteryBehaviour> batteries = [];
    private CameraScrollBehaviour cameraScrollBehaviour = null!;

    protected override bool UsesAssaultTriggers() => true;

    protected override void Init()
    {
        base.Init();
        cameraScrollBehaviour = UniqueGameObjects.GetScrollManager()!;
        batteries = [.. new[] { Battery1, Battery2, Battery3 }.Select(static name => SceneObject.Find(name)!.Get<ArmyBatteryBehaviour>()!)];
    }

    protected override void CreateMissions()
    {
        base.CreateMissions();
        objectiveCapture = AddObjective("OBJECTIVE_STAGE_4_DESCRIPTION_1");
        objectiveHold = AddObjective("OBJECTIVE_STAGE_4_DESCRIPTION_2");
        primaryMission.SetCurrentObjective(objectiveCapture);
        MarkBases();
    }

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        PrepareCharge();
        Work.Call(this, CombatSongDelay, () =>
        {
            if (!IsCharging) PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToCombat1FellwrightSound", "Combat1");
        });
    }

    protected override void CreateAchievementLogics()
    {
        base.CreateAchievementLogics();
        AddAchievementLogic(AchievementsIdentifiers.ACHIEVEMENT_STAGE_4_ONLY_MECHS, new AchievementLogicDeployOnlySquadsOfType(SquadFamily.MECHA));
    }
}
