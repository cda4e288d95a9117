using System.Numerics;
using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

/// <summary>
/// The fifth stage: two switches open the way to a button that ends a pass. How the player lands stands here, what switches and doors do
/// in the part "Doors", the nests in "Nests", and the button with both ends of the stage in "Button".
/// </summary>
public partial class TriggerLogicStage5 : TriggerLogicCampaign
{
    [NameOf("object")] public const string HeroLanding = "DropshipHeroPosition";
    [NameOf("object")] private const string Refinery = "Checkpoint0", Landing1 = "SquadPosition1", Landing2 = "SquadPosition2";

    // Seconds.
    private const float LandingTime = 9, SnipersDelay = 1.5f, ShellstormDelay = 6, HeroDelay = 7, SongDelay = 0.1f;

    /// <summary>At the end of the eastern arm. It takes long to open.</summary>
    public ArmyChestScript? chest;

    /// <summary>Lies there then.</summary>
    public Template? chestReward;

    /// <summary>The soldiers who wait behind the first door.</summary>
    public SceneObject baseSoldiersContainer = null!;

    [NameOf("sound")] public string electricitySoundName = "";
    [NameOf("sound")] public string reactorExplosionSoundName = "";
    public Template smokeExplosionTemplate = null!;
    public Template rockExplosionTemplate = null!;
    public Template fellwrightExplosionTemplate = null!;

    // The goals, by their place in the mission.
    private int objectiveConquerCheckpoint, objectiveActivateSwitches, objectiveActivateSwitchesProgress;
    private int objectiveGoToReactor, objectiveLocateDetonator, objectiveDetonateBomb;

    private IAudiable electricitySound = null!, reactorExplosionSound = null!; // both from its creation on

    protected override void OnCreate()
    {
        electricitySound = new AudioHandlerSoundGroup(electricitySoundName);
        reactorExplosionSound = new AudioHandlerSoundGroup(reactorExplosionSoundName);
        base.OnCreate();
    }

    protected override void ConfigureStageGameSettings(Configuration settings)
    {
        base.ConfigureStageGameSettings(settings);
        settings.SetValue("player.energy.startTotalEnergy", 0);
        settings.SetValue("player.energy.startEnergy", 0);
        settings.SetValue("army_chest_pickup.maxCaptureCooldown", 50);
        settings.SetValue("army_chest_pickup.minCaptureCooldown", 25);
    }

    protected override void Init()
    {
        base.Init();
        Land("SnipersSquad", SquadType.ARMY_SNIPER, Landing1, SnipersDelay);
        Land("FlamewalkerSquad", SquadType.MECHA_SHELLSTORM, Landing2, ShellstormDelay);
        if (player!.GetMainHeroSquad() is var hero && hero != null) player.LaunchDropship(hero, HeroDelay, SceneObject.Find(HeroLanding)!.Transform.Position);

        InCinematicMode = true;
        if (UniqueGameObjects.GetInputBlocker() is var blocker && blocker != null) blocker.Block(LandingTime);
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
        // Not by its key: the text of the next one would be taken for its progress.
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

    protected override void StartPlayStageSong() => Work.Call(this, SongDelay, static () => PlaylistHandlerSoundGroup.PlaySong("Explore2"));

    /// <summary>Only the button decides. Nobody else would ever press it once the player has lost everybody.</summary>
    protected override void AddDefeatConditions() => customDefeatConditions.Add(new AllUnitLostDefeatCondition(LeaveButton));

    private void OnChestOpened(ArmyChestScript opened)
    {
        if (chestReward != null && PoolManager.Spawn(chestReward) is var reward && reward != null) reward.Transform.Place(opened.Transform.Position);
    }

    private void Land(string name, SquadType type, string place, float delay)
    {
        var squad = GenericLogic.SpawnSquad(place, type);
        if (squad == null) return;
        squad.Object.Name = name;
        player!.LaunchDropship(squad, delay);
    }
}
