using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Heroes;
using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// The second stage: the player leads the hero around a horseshoe to a broken dish, gets it running, and guards it until help has been
/// called. The part "Dish" has what happens to the dish, and "Lessons" has what the player learns on the way.
/// </summary>
public sealed partial class TriggerLogicStage2 : TriggerLogicCampaign
{
    // Places in the scene.
    [NameOf("object")] public const string FirstCrystals = "Checkpoint1", CrystalsAtDish = "Checkpoint2", Saddle = "PatrolZone4", Neck = "In the neck";
    private const string StoryEvents = "Triggers";

    private const float FirstReward = 30; // the price of one squad

    private static readonly string[] forbidden =
    [
        UserActions.STRUCTURES_ADDON_SHIELD, UserActions.STRUCTURES_ADDON_RADAR, UserActions.PLAYER_UPGRADE_REFINERY,
        UserActions.UPGRADES_UPGRADE_TOWER, UserActions.UPGRADES_UPGRADE_SQUAD,
    ];

    /// <summary>Shows how the dish was lost. Without this film, the stage begins immediately.</summary>
    public TriggerLogicStage2Cinematic? initialCinematic;

    /// <summary>Shows how help arrives. Without this film, the stage is won immediately.</summary>
    public TriggerLogicStage2EndCinematic? endCinematic;

    /// <summary>How many seconds it takes to capture the first crystals.</summary>
    public float firstCheckpointCaptureCooldown = 4;

    // The goals' indexes in the mission.
    private int objective_deploy_hero, objective_active_comsat, objective_protect_comsat;

    private PoolableStructReference<ObjectiveIndicatorScript> wayMark;
    private SceneObject? triggers;
    private float energyAtStart;
    private bool allUnitsLostActivated, isNeckReached;

    protected override void OnCreate()
    {
        if (initialCinematic != null)
        {
            UniqueGameObjects.GetGameHud()?.Hide(animate: false);
            DisableTriggers();
        }
        base.OnCreate();
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (initialCinematic == null)
        {
            Log.Error($"{nameof(initialCinematic)} isn't set, so nobody sees how the dish was lost", this);
            BeginPlay();
            return;
        }
        initialCinematic.EventCinematicCompleted.Add(_ => BeginPlay());
        initialCinematic.PlayCinematic();
    }

    protected override void Init()
    {
        base.Init();
        energyAtStart = player!.energy!.GetCurrentEnergy();
        player.EventSquadDeployed.Add(OnSquadDeployed);
        PrepareLessons();
    }

    /// <summary>The hero waits off the field until the player deploys him.</summary>
    protected override HeroSquadBehaviour? SpawnHero()
    {
        var squad = base.SpawnHero();
        if (squad != null) squad.Recall();
        return squad;
    }

    /// <summary>The film continues after the fade-in.</summary>
    protected override StageCinematic CreateCinematic() => new StageCinematicStartDefault(this) { AnimateHud = initialCinematic == null };

    protected override void CreateMissions()
    {
        base.CreateMissions();
        objective_deploy_hero = AddObjective("OBJECTIVE_STAGE_2_DESCRIPTION_DEPLOY_HERO");
        objective_active_comsat = AddObjective("OBJECTIVE_STAGE_2_DESCRIPTION_REACTIVE_COMSAT");
        objective_protect_comsat = AddObjective("OBJECTIVE_STAGE_2_DESCRIPTION_PROTECT_COMSAT");
        primaryMission.SetCurrentObjective(objective_deploy_hero);
        primaryMission.EventObjectiveChanged.Add(OnObjectiveChanged);
    }

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        Work.Call(this, 1, () => SceneObject.Find(FirstCrystals)!.Get<CapturableScript>()!.SetCaptureCooldown(firstCheckpointCaptureCooldown));
        foreach (var action in forbidden) player!.actionsConfiguration!.DisableUserAction(action);
        HideDish();
    }

    protected override void CreateAchievementLogics()
    {
        base.CreateAchievementLogics();
        AddAchievementLogic(AchievementsIdentifiers.ACHIEVEMENT_STAGE_2_SATCOM_NO_DAMAGE, new AchievementLogicNoDamage(satcomHealth));
    }

    public void DisableTriggers()
    {
        triggers = SceneObject.Find(StoryEvents);
        if (triggers != null) triggers.SetActive(false);
    }

    public void EnableTriggers()
    {
        if (triggers != null) triggers.SetActive(true);
    }

    /// <summary>Takes back whatever the player gained during the film.</summary>
    private void BeginPlay()
    {
        player!.energy!.SetCurrentEnergy(energyAtStart);
        player.GiveEnergyReward(0); // makes the HUD count again
        satcom.Object.SetActive(true);
        satcom.SetBroken(); // it is shown intact when it is switched on
        Work.Call(this, 0.3f, PrepareHero);
        Work.Call(this, 1, () =>
        {
            CinematicHelperMethods.ShowHud();
            UniqueGameObjects.GetNotificationsView()?.ShowCurrentNotification();
        });
        Work.Call(this, 1.75f, EnableTriggers);
    }

    private void OnObjectiveChanged(Mission mission, Objective goal)
    {
        if (mission.GetCurrentObjectiveIndex() == objective_active_comsat) PointAt(FirstCrystals);
    }

    /// <summary>The dish is behind a wall, so the goal's marker leads around the wall from place to place.</summary>
    private void PointAt(string place)
    {
        if (primaryMission.GetCurrentObjectiveIndex() != objective_active_comsat) return;
        wayMark.Reference?.Hide();
        var goal = primaryMission.GetCurrentObjective();
        wayMark.Reference = MissionsManager.ShowObjectiveIndicator(SceneObject.Find(place)!, goal);
    }

    /// <summary>Once the hero is deployed, the player has a unit to lose.</summary>
    private void OnSquadDeployed(SquadBehaviour squad)
    {
        if (squad is not HeroSquadBehaviour hero) return;
        if (deployHint.Dismiss()) HideTapHint();
        AddHeroPowerHandler(hero);
        primaryMission.MarkObjectiveDone(objective_deploy_hero);
        if (allUnitsLostActivated) return;
        allUnitsLostActivated = true;
        Work.Start(this, SelectLandedHero(hero));
        hero.GetHeroUnit()!.GetHealthComponent()!.EventDeath.Add(OnHeroFallen);
        Work.Call(this, 2, () => customDefeatConditions.Add(new AllUnitLostDefeatCondition()));
    }

    [TriggerEventHandler("CapturedCheckpoint1Trigger", 1)]
    public void OnFirstCrystals(TriggerEvent captured)
    {
        if (!isNeckReached) PointAt(Neck);
        NotificationsManager!.ShowNotification("sniper", 2);
        player!.GiveEnergyReward(FirstReward);
    }

    [TriggerEventHandler("AreaTriggerSwap", 1)]
    public void OnSaddleNear(TriggerEvent near) => NotificationsManager!.ShowNotification("swap", 2);

    /// <summary>The enemies that still guard the saddle follow the hero down the neck.</summary>
    [TriggerEventHandler("AreaTriggerZona5", 1)]
    public void OnNeck(TriggerEvent reached)
    {
        isNeckReached = true;
        PointAt(CrystalsAtDish);
        var zone = SceneObject.Find(CrystalsAtDish)!.Get<EnemiesPatrolZoneBehaviour>();
        foreach (var guard in SceneObject.Find(Saddle)!.Get<GroupPatrolUnitsInPatrolZoneScript>()!.GetUnits())
            if (guard != null && guard.Get<PatrolZoneAIActionBehaviour>() is { } patrol) patrol.SetPatrolZone(zone);
    }

    /// <summary>Enemies that got lost on the way come to the dish.</summary>
    [TriggerEventHandler("TimeTriggerGroupAllEnemies")]
    public void OnEnemiesGather(TriggerEvent gathering) => GenericLogic.GroupAllLeftoverEnemies(CrystalsAtDish);
}
