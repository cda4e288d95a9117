using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Engine.Content;
using Quellmarch.Heroes;
using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Settings;

namespace Quellmarch.Stages;

/// <summary>
/// The last stage: Karst flees from portal to portal, with the Rarozira after him. The stage is lost when she dies, and in no other way.
/// The story tells the fight in order, and refers to his places by number, starting at 1.
/// </summary>
public sealed partial class TriggerLogicStage21 : TriggerLogicCampaign, RaadBossStage
{
    // Seconds.
    private const float TimeAfterLoss = 3, PortalCardDelay = 0.5f;

    private const float NearlyDead = 0.35f; // of her health

    private const string RaroziraLook = "hero_special_rarozira";
    [NameOf("wave")] private const string LastGuard = "Guard at place 3";

    public RaadBossTransitionsController bossPositionsController = null!;
    public Template raroziraSquad = null!;
    public Template bossViewTemplate = null!;

    /// <summary>The parent object of the regions that only react to her. The extra regions below do too.</summary>
    public SceneObject raroziraRegionContainer = null!;
    public List<Region> raroziraExtraRegions = [];

    private readonly List<RegionTrigger> raroziraRegionTriggers = [];
    private ObjectiveIndicatorScript? openPortalMark;

    public TriggerLogicStage21() => (spawnHero, allUnitsLostDefeatConditionEnabled) = (true, false); // while she is in a portal, she counts as gone

    /// <summary>Null once she is dead.</summary>
    public TargetableBehaviour? Rarozira { get; private set; }

    public override bool ReplacesFallenSquads => true;

    // Operations that the story calls.
    public void GoToPosition(int position) => bossPositionsController.GoToPosition(position);
    public void SpawnBoss(int position) => bossPositionsController.SpawnBoss(position);

    /// <summary>Only shows his portal. The places begin the fight.</summary>
    public void ActivateBoss(int position) => bossPositionsController.ActivatePortal(position);

    /// <summary>While the guard of his last place lives, he only watches.</summary>
    public bool IsGuarded() => Get<StageWaves>() is { } waves && waves.GetAttack(LastGuard) is { } guard && guard.IsAlive();

    public void ReplaceFallenSquads()
    {
        if (!InCinematicMode && bossPositionsController.CurrentPlace is { Exists: true } place) place.ReplaceFallenSquads();
    }

    public void ShowBossNotification()
    {
        NotificationsManager!.ShowNotification("raad_boss");
        NotificationsManager.ShowNotification("raad_boss_portal", PortalCardDelay);
    }

    /// <summary>Shows Karst's health, wherever he is.</summary>
    public void CreateBossHudView()
    {
        var view = bossViewTemplate.Instantiate().Get<BossFightView>()!;
        UniqueGameObjects.GetGameHud()!.AddElement(view.Object);
        var panel = view.Get<HudAnimationScript>()!;
        panel.Hide(animate: false);
        foreach (var position in bossPositionsController.Positions) position.raadBoss.SetFightView(view);
        if (bossPositionsController.CurrentPlace is { Exists: true } place) place.raadBoss.ClaimFightView();
        panel.Show();
    }

    protected override void ConfigureStageGameSettings(Configuration settings)
    {
        base.ConfigureStageGameSettings(settings);
        RaadBossSettingsByDifficulty.ApplyDifficultyToSettings(settings);
    }

    protected override void Init()
    {
        var start = SceneObject.Find("HeroStartPosition")!.Transform.Position.ToVector2();
        base.Init();
        var squad = player!.SpawnSquad(start, raroziraSquad, start, doTeleportAnim: false, unitTemplate: null, showFeedback: false) as RaroziraSquadBehaviour;
        Rarozira = squad == null || squad.GetHeroUnit() is not { Exists: true } unit ? null : unit.Get<TargetableBehaviour>();
        if (Rarozira == null || bossPositionsController.Positions.Count == 0)
        {
            Log.Error("Nobody can win here: the Rarozira or the places of Karst are missing", this);
            Work.Start(this, GiveUp());
            return;
        }
        WatchRarozira(Rarozira);
        ShowPanel(squad!);
        WatchDeadlyPowers();
        WatchFalls();
        WatchReturns();
        if (player.totalCommandPoints == 0 && UniqueGameObjects.GetResourcesView() is { } resources) resources.HideAll();
    }

    protected override void CreateAchievementLogics()
    {
        base.CreateAchievementLogics();
        AddAchievementLogic(AchievementsIdentifiers.ACHIEVEMENT_FINISH_CAMPAIGN, new AchievementLogicCompleteStage());
        AddAchievementLogic(AchievementsIdentifiers.ACHIEVEMENT_STAGE_21_IMPOSSIBLE_MODE,
            new AchievementLogicCompleteCampaignStageDifficulty(GameDifficulty.Impossible));
    }

    protected override StageCinematic CreateCinematic() => new StageCinematicStartDefault(this) { AnimateHud = false };

    protected override void TriggerLogicUpdate()
    {
        base.TriggerLogicUpdate();
        CountPortals();
        WatchWall();
        var place = bossPositionsController.CurrentPlace;
        var isOpen = place != null && place.raadBoss.portalRaroziraRegion.ActiveSelf && !IsWalledOff;
        ShowTimeToEnter(isOpen ? place!.raadBoss : null);
        if (isOpen == (openPortalMark != null)) return;
        if (openPortalMark != null) openPortalMark.Hide();
        openPortalMark = isOpen ? MissionsManager.ShowObjectiveIndicator(place!.enterPortalPosition.Transform.Position.ToVector2(), null) : null;
    }

    /// <summary>Returns to the map once the loading screen of this scene has closed.</summary>
    private static IEnumerator<Wait> GiveUp()
    {
        yield return Wait.While(static () => Windows.LoadingSceneScript.IsChanging);
        GameSceneScript.ReturnToLevelSelectionScene();
    }

    /// <summary>Shows her health, and selects her when others stand in front of her. She comes and goes with the rest of the HUD.</summary>
    private static void ShowPanel(RaroziraSquadBehaviour rarozira)
    {
        if (GenericLogic.CreateSecondaryHeroPortrait(rarozira, RaroziraLook, show: true) is not { Exists: true } panel) return;
        panel.DisableRecallPermanently();
        panel.GetInChildren<HeroPortraitUIPortraitScript>()!.keepsView = true;
        UniqueGameObjects.GetGameHud()!.AddElement(panel.Object);
    }

    private void CountPortals()
    {
        var all = bossPositionsController.Positions.Count;
        primaryMission.GetObjective(0).UpdateProgress(HasWon ? all : Math.Max(bossPositionsController.CurrentPosition - 1, 0), all);
    }

    private void WatchRarozira(TargetableBehaviour rarozira)
    {
        rarozira.health!.SetInvulnerable(false);
        CreateDefeatConditionAlert(rarozira.health, below: NearlyDead); // she is hit all the time
        CreateDefeatConditionForObject(rarozira.health, TimeAfterLoss);

        var regions = new List<Region>();
        raroziraRegionContainer.GetAllInChildren(regions, includeInactive: true);
        regions.AddRange(raroziraExtraRegions);
        raroziraRegionTriggers.Clear();
        SceneObject.FindAll(raroziraRegionTriggers);
        raroziraRegionTriggers.RemoveAll(trigger => trigger.regionReference is not { Exists: true } region || !regions.Contains(region));
        foreach (var trigger in raroziraRegionTriggers) trigger.fixedTargets.Add(rarozira);
    }
}
