using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

/// <summary>
/// The fifth stage: two switches open the way to a button that blows up a pass. This part has the player's landing, "Doors" has the
/// switches and doors, "Nests" the nests, and "Button" the button with both endings.
/// </summary>
public sealed partial class TriggerLogicStage5 : TriggerLogicCampaign
{
    [NameOf("object")] public const string HeroLanding = "DropshipHeroPosition";
    [NameOf("object")] private const string Refinery = "Checkpoint0";

    [NameOf("text")] private const string InChest = "STAGE_5_CHEST", Hammergrub = "STAGE_5_HAMMERGRUB";

    private const float LandingTime = 9; // seconds

    /// <summary>A chest at the end of the eastern arm. It takes long to open.</summary>
    public ArmyChestScript? chest;

    /// <summary>Appears at the opened chest.</summary>
    public Template? chestReward;

    /// <summary>The soldiers who wait behind the first door.</summary>
    public SceneObject baseSoldiersContainer = null!;

    [NameOf("sound")] public string electricitySoundName = "";
    [NameOf("sound")] public string reactorExplosionSoundName = "";
    public Template smokeExplosionTemplate = null!;
    public Template rockExplosionTemplate = null!;
    public Template fellwrightExplosionTemplate = null!;

    // The goals' indexes in the mission.
    private int objectiveConquerCheckpoint, objectiveActivateSwitches, objectiveActivateSwitchesProgress;
    private int objectiveGoToReactor, objectiveLocateDetonator, objectiveDetonateBomb;

    private IAudiable electricitySound = null!, reactorExplosionSound = null!;

    /// <summary>It comes from the side of the other switch, so the player can choose who stops it.</summary>
    public void WarnOfHammergrub()
    {
        if (isCheckpointConquered(Refinery)) StageHint.Show(this, Hammergrub);
    }

    protected override void OnCreate()
    {
        electricitySound = new AudioHandlerSoundGroup(electricitySoundName);
        reactorExplosionSound = new AudioHandlerSoundGroup(reactorExplosionSoundName);
        base.OnCreate();
    }

    protected override void Init()
    {
        base.Init();
        InCinematicMode = true;
        UniqueGameObjects.GetInputBlocker()?.Block(LandingTime);
        Work.Call(this, LandingTime, () =>
        {
            InCinematicMode = false;
            CinematicHelperMethods.ShowHud();
            primaryMission.SetCurrentObjective(objectiveConquerCheckpoint);
        });
    }

    protected override void InitialCinematic() => CinematicHelperMethods.HideHud(0);

    protected override void CreateMissions()
    {
        base.CreateMissions();
        objectiveConquerCheckpoint = AddObjective("OBJECTIVE_STAGE_5_CONQUER_CHECKPOINT");
        // Created without its key, because the text of the next goal would otherwise be used as its progress text.
        objectiveActivateSwitches = primaryMission.AddObjective(new Objective(GetText("OBJECTIVE_STAGE_5_ACTIVATE_SWITCHES")));
        objectiveActivateSwitchesProgress = AddObjective("OBJECTIVE_STAGE_5_ACTIVATE_SWITCHES_PROGRESS");
        objectiveGoToReactor = AddObjective("OBJECTIVE_STAGE_5_GO_TO_REACTOR");
        objectiveLocateDetonator = AddObjective("OBJECTIVE_STAGE_5_LOCATE_DETONATOR");
        objectiveDetonateBomb = AddObjective("OBJECTIVE_STAGE_5_DETONATE_BOMB");
        MissionsManager.ShowObjectiveIndicator(SceneObject.Find(Refinery)!, primaryMission.GetObjective(objectiveConquerCheckpoint));
    }

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        PrepareDoors();
        PrepareButton();
        if (chest != null) chest.EventChestReward.Add(OnChestOpened);
    }

    protected override void CreateAchievementLogics()
    {
        base.CreateAchievementLogics();
        var soldiers = new List<HealthBehaviour>();
        baseSoldiersContainer.GetAllInChildren(soldiers, includeInactive: true);
        AddAchievementLogic(AchievementsIdentifiers.ACHIEVEMENT_STAGE_5_BASE_SOLDIERS, new AchievementLogicCompleteWithoutDeaths(soldiers));
    }

    /// <summary>Only the button decides the stage. When the player has no units left, no one else would press it, so the swarm does.</summary>
    protected override void AddDefeatConditions() => customDefeatConditions.Add(new AllUnitLostDefeatCondition(LeaveButton));

    private void OnChestOpened(ArmyChestScript opened)
    {
        if (chestReward == null || PoolManager.Spawn(chestReward) is not { } reward) return;
        reward.Transform.Place(opened.Transform.Position);
        player!.ShowRemark(opened.Transform.Position.ToVector2(), InChest); // the soldiers who opened it take it too
    }
}
