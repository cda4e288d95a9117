using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Ground;
using Quellmarch.Meta;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

// His arrival, his way home and his death.
public partial class HeroSquadBehaviour
{
    private static readonly List<HeroPowerBehaviour> powers = [];

    private SceneObject? boundHero;
    private UnitVisionScript? unitVision; // the next components are on the hero himself
    private Renderer? unitRenderer;
    private HealthBehaviour? health;
    private DeathWithAlphaActionScript? death;
    private bool hasFallen; // his death animation is over; sometimes it is so before the squad hears of his death

    private bool HasJustLanded => player is ArmyPlayerController army && army.GetMainHeroSquad() == this && !army.CanRecallHero();

    public override void Init()
    {
        base.Init();
        var hero = GetHeroUnit();
        if (hero == null || hero == boundHero) return;
        Release();
        TakeNumbersOf(hero);
        Bind(hero);
    }

    /// <summary>All heroes share the squad's template, but the settings have a range for the squad of each.</summary>
    private void TakeNumbersOf(SceneObject hero)
    {
        var (own, his) = (Get<GameSettingsConfigurationScript>(), hero.Get<GameSettingsConfigurationScript>());
        if (own == null || his == null) return;
        var entry = $"army_{his.configurationKey}_squad";
        if (GameSettings.currentGameSettings.HasValue(entry)) own.Configure(entry);
    }

    /// <summary>Ends all powers that are in use.</summary>
    public void StopHeroPowers()
    {
        var hero = GetHeroUnit();
        if (hero == null) return;
        powers.Clear();
        hero.GetAllInChildren(powers, includeInactive: true);
        foreach (var power in powers) power.EndPower();
    }

    public override void TeleportSquadIn(float teleportCooldown, float unitDelay, bool withEffect)
    {
        Touch(true);
        base.TeleportSquadIn(teleportCooldown, unitDelay, withEffect);
        tauntsDelegate.PlayDeploy();
        if (unitRenderer != null) unitRenderer.Visible = true;
        if (player is ArmyPlayerController army) army.heroRecalled = false;
    }

    /// <summary>False if he is already waiting, has only just landed, or isn't allowed to go home.</summary>
    public override bool CanRecall() => Object.ActiveSelf && !inRecallState && Permissions.MayGoHome && !HasJustLanded && base.CanRecall();

    /// <summary>He disappears immediately, except for the beams that take him home.</summary>
    public override void Recall()
    {
        base.Recall();
        this.UnselectSquad();
        this.UnselectFromBackground();
        RecallState();
    }

    /// <summary>Waits to be deployed again.</summary>
    public void RecallState()
    {
        Touch(false);
        if (targetable != null) targetable.Enabled = false;
        this.SetSelectable(false);
        Object.SetActive(false);
        inRecallState = true;
        See(false);
        if (player is ArmyPlayerController army) army.OnHeroRecalled(this);
        CallOnPooled();
    }

    /// <summary>Does nothing, because a hero can't be dismissed permanently.</summary>
    public override void DismissSquad(bool playSound) { }

    public override void OnPooled()
    {
        base.OnPooled();
        Release();
        inRecallState = false;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        multipleSpritesTeleport = true;
    }

    protected override void OnDestroy() => Release();

    protected override void OnTeleportInAnimationCompleted(SceneObject unit)
    {
        base.OnTeleportInAnimationCompleted(unit);
        hasFallen = false;
        See(true);
        if (player is ArmyPlayerController army) army.OnHeroDeployCompleted(this);
    }

    private void Bind(SceneObject hero)
    {
        (boundHero, hasFallen) = (hero, false);
        tauntsDelegate = CreateTauntsDelegate();
        achievementAnnoy = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_ANNOY_A_HERO);
        unitVision = hero.GetInChildren<UnitVisionScript>(includeInactive: true);
        unitRenderer = hero.GetInChildren<Renderer>(includeInactive: true);
        if (IsTeleporting) See(false);
        health = hero.Get<HealthBehaviour>();
        death = hero.Get<DeathWithAlphaActionScript>();
        if (health != null) health.EventDeath.Add(HandleDeath);
        hero.Get<RecallActionScript>()?.EventOnRecall.Add(HandleRecall);
        hero.Get<RespawnActionScript>()?.EventRespawned.Add(HandleRespawned);
        if (death == null) return;
        death.RaiseDeathAnimationFinishedEvent.Add(HandleFallen);
        death.RaiseAlphaAnimationFinishedEvent.Add(HandleFaded);
    }

    private void Release()
    {
        if (health != null) health.EventDeath.Remove(HandleDeath);
        if (boundHero != null && boundHero.Get<RecallActionScript>() is { } recall) recall.EventOnRecall.Remove(HandleRecall);
        if (boundHero != null && boundHero.Get<RespawnActionScript>() is { } respawn) respawn.EventRespawned.Remove(HandleRespawned);
        if (death != null)
        {
            death.RaiseDeathAnimationFinishedEvent.Remove(HandleFallen);
            death.RaiseAlphaAnimationFinishedEvent.Remove(HandleFaded);
        }
        (boundHero, health, death) = (null, null, null);
    }

    private void HandleRecall(SceneObject hero) => StopHeroPowers();

    private void HandleDeath(HealthBehaviour hero)
    {
        Touch(false);
        var touch = Get<SquadSelectScript>();
        if (touch == null) return;
        touch.SetSelectable(false);
        StopHeroPowers();
        EndBeams();
        if (boundHero != null && boundHero.Get<DisableActionScript>() is { } disable) disable.EnableObject(); // or his time never begins
        See(death != null && !hero.IsDeathAnimationDisabled); // the place of his death stays visible until the animation is over
        CallOnPooled();
    }

    /// <summary>He waits off the field, where he can't be given orders.</summary>
    private void HandleRespawned(SceneObject hero) => Object.SetActive(false);

    private void HandleFallen()
    {
        hasFallen = true;
        if (targetable != null) targetable.Enabled = false;
        See(false);
    }

    private void HandleFaded()
    {
        if (unitRenderer != null) unitRenderer.Visible = false;
    }

    /// <summary>Whether areas notice him. In orbit, he is still where he was last.</summary>
    private void Touch(bool touches)
    {
        if (GetHeroUnit() is { Exists: true } hero) hero.Child("Body")?.Get<BoxCollider>()?.Enabled = touches;
    }

    private void See(bool sees)
    {
        if (unitVision != null) unitVision.Enabled = sees && !hasFallen;
    }

    /// <summary>Forgets everything that he was about to do.</summary>
    private void CallOnPooled()
    {
        var movement = boundHero == null ? null : boundHero.GetInChildren<NavMovementBehaviour>();
        if (movement != null) movement.OnPooled();
        Order = new SquadOrder();
        GetInChildren<ChasePriorityTargetSquadScript>(includeInactive: true)?.StopChasing();
        if (isSelected) SetSelected(false);
    }
}
