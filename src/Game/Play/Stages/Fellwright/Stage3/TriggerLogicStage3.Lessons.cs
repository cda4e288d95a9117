using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Stages;

// The tutorial: a tower, the attack on it, and the hero who arrives then.
public sealed partial class TriggerLogicStage3
{
    [NameOf("object")] private const string FirstSpawner = "SpawnerInitialCinemtatic", GunLooksAt = "MinigunDefaultTargetPosition";
    [NameOf("object")] private const string MechaPlace = "MechaStartPosition";

    [NameOf("pack")] private const string FirstAttack = "FirstAttack";
    [NameOf("text")] private const string NestIsShut = "STAGE_3_NEST_IS_SHUT";

    // Seconds.
    private const float HintDelay = 1, GunTurns = 1, AttackDelay = 7, SpecialDelay = 6;
    private const float LookAgain = 0.5f, BetweenHints = 12;
    private const float HeroDelay = 1.5f, HudDelay = 0.5f, DropshipDelay = 0.1f, CardDelay = 0.1f, SquadsCardDelay = 1, MechaCardDelay = 1.5f;

    private const float AtNest = 260;

    private static readonly Vector2 toTowerHolder = new(0, 25);

    private static readonly string[] forbidden =
    [
        UserActions.STRUCTURES_ADDON_SHIELD, UserActions.STRUCTURES_ADDON_RADAR, UserActions.UPGRADES_UPGRADE_TOWER,
        UserActions.UPGRADES_TOWER_SPECIAL, UserActions.UPGRADES_UPGRADE_SQUAD,
    ];

    /// <summary>The offset from the base to where a hint points at the refinery.</summary>
    public Vector2 checkpointsTapTutorialOffset = new(17, 53);

    private GameBackgroundTouchBehaviour? gameBackgroundTouch;
    private TapTutorialScript? tapTutorialScript;
    private HeroPortrait? heroPortrait;
    private HudAnimationScript? powersHud;
    private bool shownTowerMinigunNotification, shownTowerNotification, shownMultipleSelectionNotification;

    private bool IsTowerWanted => primaryMission.GetCurrentObjectiveIndex() == objectiveBuildTower;

    /// <summary>The tower on the first site beside the base; null if there is none.</summary>
    public SceneObject? GetFirstTowerHolderObject()
    {
        var structure = checkpoint2.GetStructure();
        var sites = structure == null ? null : structure.Get<CheckpointStructureScript>()!.GetTowerHolders();
        return sites is { Count: > 0 } ? sites[0].Object : null;
    }

    public void ShowTowerHolderTapTutorial()
    {
        if (IsTowerWanted && tapTutorialScript != null && GetFirstTowerHolderObject() is { Exists: true } site)
            tapTutorialScript.Show(site.Transform.Position.ToVector2() + toTowerHolder);
    }

    /// <summary>For the story, which can also bring a mecha.</summary>
    public void ShowRefineryTapTutorial()
    {
        if (tapTutorialScript is { Exists: true, IsShowing: false })
            tapTutorialScript.Show(checkpoint2.Transform.Position.ToVector2() + checkpointsTapTutorialOffset);
    }

    public void HideTapTutorial()
    {
        if (tapTutorialScript != null && tapTutorialScript.IsShowing) tapTutorialScript.Hide();
    }

    /// <summary>Places the mecha beside the base. The player doesn't pay for it.</summary>
    public void TeleportMecha()
    {
        var place = SceneObject.Find(MechaPlace)!.Transform.Position.ToVector2();
        if (player!.SpawnSquad(SquadType.MECHA_FLAMEWALKER, place) is { Exists: true } squad) squad.ChangeSquadPosition(place, showFeedback: false);
    }

    /// <summary>The hero lands, and his powers appear on the HUD.</summary>
    public void TeleportHero()
    {
        if (heroPortrait != null) heroPortrait.EnableHeroHud();
        if (powersHud != null) powersHud.AnimationEnabled = true;
        Work.Call(this, HudDelay, ShowHeroAndPowers);
        var hero = SpawnHero();
        if (hero != null) player!.LaunchDropship(player.GetMainHeroSquad(), DropshipDelay, hero.Transform.Position);
        NotificationsManager!.ShowNotification("flamewalker", MechaCardDelay);
    }

    private void HideHeroAndPowers()
    {
        var hud = UniqueGameObjects.GetGameHud();
        heroPortrait = hud == null ? null : hud.GetHeroPortrait();
        if (heroPortrait != null)
        {
            heroPortrait.Object.SetActive(true);
            heroPortrait.DisableHeroHud();
        }
        powersHud = GameObjectExtensions.Find<HudAnimationScript>(UniqueGameObjects.POWERS_VIEW_ID);
        if (powersHud == null) return;
        powersHud.Hide(animate: false);
        powersHud.AnimationEnabled = false;
    }

    private void ShowHeroAndPowers()
    {
        if (heroPortrait != null) heroPortrait.ShowHud();
        if (powersHud != null) powersHud.Show();
    }

    private void CreateLessons()
    {
        foreach (var action in forbidden) player!.actionsConfiguration!.DisableUserAction(action);
        if (PoolManager.Spawn(Assets.LoadTemplate("hud/TapTutorial")!) is { } mouse)
        {
            tapTutorialScript = mouse.Get<TapTutorialScript>()!;
            tapTutorialScript.DisableTapFx();
            mouse.SetActive(false);
        }
        gameBackgroundTouch = UniqueGameObjects.GetGameBackgroundTouch();
        if (gameBackgroundTouch != null) gameBackgroundTouch.EventSelectedGameObjectChanged.Add(HandleGameObjectSelected);
        Work.Call(this, HintDelay, ShowTowerHolderTapTutorial);
        Work.Start(this, ExplainShutNest());
        if (PlatformScreenConfiguration.DEFAULT_CAMERA_ZOOM > 0 && UniqueGameObjects.GetScrollManager() is { } view)
            view.SetZoomFactor(PlatformScreenConfiguration.DEFAULT_CAMERA_ZOOM, 0, block: true, Easing.QuadOut, delay: 0);
    }

    private void ForgetLessons()
    {
        if (gameBackgroundTouch != null) gameBackgroundTouch.EventSelectedGameObjectChanged.Remove(HandleGameObjectSelected);
    }

    private void HandleGameObjectSelected(GameBackgroundTouchBehaviour background, SceneObject? selected)
    {
        if (!IsTowerWanted) return;
        if (selected != null && selected == GetFirstTowerHolderObject())
        {
            HideTapTutorial();
            return;
        }
        ShowTowerHolderTapTutorial();
        if (shownTowerMinigunNotification) return;
        shownTowerMinigunNotification = true;
        NotificationsManager!.ShowNotification("tower_minigun", CardDelay);
    }

    /// <summary>The first tower triggers the first attack.</summary>
    private void OnBuiltTower(BuildingSite site, SceneObject tower)
    {
        player!.EventTowerBuilt.Remove(OnBuiltTower);
        HideTapTutorial();
        primaryMission.MarkObjectiveDone(objectiveBuildTower);
        Work.Call(this, GunTurns, () => TurnGun(tower));
        Work.Call(this, AttackDelay, SendFirstAttack);
    }

    private static void TurnGun(SceneObject tower)
    {
        var gun = tower.Get<RotationTrackingBehaviour>();
        if (gun != null && SceneObject.Find(GunLooksAt) is { } place) gun.SetTargetPosition(place.Transform.Position.ToVector2());
    }

    private void SendFirstAttack()
    {
        var attack = new SpawningEnemyGroup();
        SendPatrol(FirstSpawner, new SendPackParameter { pack = FirstAttack, patrolId = Base }, spawningEnemyGroup: attack);
        if (!shownTowerNotification)
        {
            shownTowerNotification = true;
            NotificationsManager!.ShowNotification("tower", SpecialDelay);
            Work.Call(this, SpecialDelay, () => player!.actionsConfiguration!.EnableUserAction(UserActions.UPGRADES_TOWER_SPECIAL));
        }
        CreateCallbackOnEnemyGroupDeath("InitialCinematic", attack, OnFirstAttackBeaten);
        Work.Start(this, CountDown(attack));
    }

    /// <summary>They come in three waves. In between, nothing else would tell the player that he isn't done.</summary>
    private IEnumerator<Wait> CountDown(SpawningEnemyGroup attack)
    {
        var goal = primaryMission.GetObjective(objectiveDefendBase);
        while (!goal.IsDone)
        {
            var left = attack.CountLeft();
            goal.UpdateProgress(left, left);
            yield return Wait.Seconds(LookAgain);
        }
        goal.UpdateProgress(0, 0);
    }

    /// <summary>From now on, the player can go anywhere.</summary>
    private void OnFirstAttackBeaten()
    {
        primaryMission.TutorialMode = false;
        primaryMission.MarkObjectiveDone(objectiveDefendBase);
        EnableTriggers();
        GuardMainNest(false);
        MissionsManager.ShowObjectiveIndicator(checkpoint3.Object, primaryMission.GetObjective(objectiveDestroyMainBase));
        player!.AddCommandPoints(player.extraCommandPoint + 1);
        Work.Call(this, HeroDelay, TeleportHero);
    }

    /// <summary>Nobody notices its fall before the lessons are over. If it could be attacked earlier, the stage might never end.</summary>
    private void GuardMainNest(bool isGuarded) => checkpoint3.GetStructure()!.Get<TargetableBehaviour>()!.CanBeTarget = !isGuarded;

    /// <summary>Anybody who goes to the main nest too early says why nobody shoots at it.</summary>
    private IEnumerator<Wait> ExplainShutNest()
    {
        var nest = checkpoint3.Transform.Position.ToVector2();
        while (primaryMission.TutorialMode)
        {
            var visitor = world!.GetPlayerUnits(Players.PLAYER_0).Find(unit => unit.IsAlive() && Vector2.Distance(unit.GetPosition(), nest) < AtNest);
            if (visitor != null) StageHint.Speak(visitor.Object, NestIsShut);
            yield return Wait.Seconds(visitor == null ? LookAgain : BetweenHints);
        }
    }

    private void ShowMultipleSelectionNotification()
    {
        if (shownMultipleSelectionNotification) return;
        shownMultipleSelectionNotification = true;
        NotificationsManager!.ShowNotification("multiple_selection", SquadsCardDelay);
    }
}
