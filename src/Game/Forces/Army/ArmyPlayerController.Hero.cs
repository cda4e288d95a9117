using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Controls;
using Quellmarch.Engine.Ground;
using Quellmarch.Heroes;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Army;

// The player's hero.
public partial class ArmyPlayerController
{
    private const int HeroSquadIndex = 5; // in the list of the player's squads

    /// <summary>Has a <see cref="SquadDeployController"/>, which shows the arrival of heroes and the squads of stages.</summary>
    public Template? squadDeployControllerTemplate;

    /// <summary>Reminds the player of a hero who is waiting.</summary>
    private readonly Accumulator recallDelaySoundAccumulator = new() { total = 15 };

    private HeroSquadBehaviour? mainHeroSquad;

    /// <summary>Starts when the hero is deployed. Until it is full, he can't be called home.</summary>
    public readonly Accumulator recallAfterDeploySquadCooldown = new() { total = 5 };

    /// <summary>If this is set, the hero only lands where there is a way to it.</summary>
    [NotAuthored] public SceneObject? landsNear;

    /// <summary>Whether the hero was called home and hasn't been deployed again.</summary>
    [NotAuthored] public bool heroRecalled;

    public Event<HeroSquadBehaviour?> EventMainHeroSpawned { get; } = new();

    public HeroSquadBehaviour? GetMainHeroSquad() => mainHeroSquad;

    public void SetMainHeroSquad(HeroSquadBehaviour? heroSquad) => mainHeroSquad = heroSquad;

    public bool CanRecallHero() => recallAfterDeploySquadCooldown.IsFull();

    /// <summary>Whether the position is visible and walkable, and not cut off from <see cref="landsNear"/>.</summary>
    public bool CanDeployHero(Vector2 position) => IsVisible(position) && IsWalkableTerrain(position)
        && (landsNear == null || SceneGround.Current.AreJoined(landsNear.Transform.Position.ToVector2(), position, NavMeshAreaMasks.Walkable));

    /// <summary>Adds the player's hero to the battle, without an arrival.</summary>
    public HeroSquadBehaviour? SpawnMainHeroSquad(Vector2 position, Template heroUnitTemplate)
    {
        var squadTemplate = squadsData!.SquadsTemplates[HeroSquadIndex]!;
        mainHeroSquad = SpawnSquad(position, squadTemplate, position, doTeleportAnim: false, heroUnitTemplate, showFeedback: false) as HeroSquadBehaviour;
        OnMainHeroSpawned(mainHeroSquad);
        if (mainHeroSquad != null) OnHeroDeployCompleted(mainHeroSquad);
        return mainHeroSquad;
    }

    /// <summary>Deploys the hero from orbit. He can't be called home for a few seconds.</summary>
    public void DeployMainHero(Vector2 position)
    {
        if (mainHeroSquad == null) return;
        DeployHero(position, mainHeroSquad);
        heroRecalled = false;
        recallAfterDeploySquadCooldown.Deplete();
    }

    /// <summary>Deploys a waiting hero. One who was called home still has his wounds. A dead one can't return until his time is over.</summary>
    public void DeployHero(Vector2 position, HeroSquadBehaviour heroSquad)
    {
        var hero = heroSquad.GetHeroUnit();
        var health = hero == null ? null : hero.GetHealthComponent();
        if (hero == null || health == null || !health.IsAlive() || heroSquad.IsArriving) return;
        var controller = TakeDeployController();
        if (controller == null) return;
        HeroEventsNotifier.NotifiyHeroDeployEvent(hero);
        hero.Get<IdleBehaviour>()?.PlayIdleAnimation();
        hero.Transform.Place(position.ToVector3());
        hero.Get<DisableActionScript>()?.EnableObject();
        Restart(hero);
        Restart(heroSquad.Object);
        if (!heroSquad.inRecallState) health.SetToMax();
        (health.Invulnerable, health.Enabled, health.LifebarVisible) = (false, true, true);
        hero.GetTargetable()!.ForgetNotSelectable();
        heroSquad.Get<SquadSelectScript>()!.SetSelectable(true);
        if (heroSquad.targetable != null) heroSquad.targetable.Enabled = true;
        controller.DeploySquad(heroSquad, 0, position);
        heroSquad.TeleportSquadIn(controller.GetDuration(), 0, withEffect: false);
        heroSquad.ChangeSquadPosition(position, showFeedback: true);
        heroSquad.inRecallState = false;
        OnSquadDeployed(heroSquad);
    }

    /// <summary>Deploys a new squad from orbit after a delay in seconds.</summary>
    public void LaunchDropshipDelay(SquadType squadType, float time, Vector3 position)
    {
        if (TakeDeployController() is { Exists: true } controller) controller.DeploySquadType(squadType, time, position);
    }

    /// <summary>Deploys an existing squad from orbit, or an empty pod.</summary>
    public void LaunchDropship(SquadBehaviour? squad, float delay, Vector3 position)
    {
        if (squad is HeroSquadBehaviour hero && !hero.Object.ActiveSelf) Work.Call(Object, delay, () => DeployHero(position.ToVector2(), hero));
        else if (TakeDeployController() is { Exists: true } controller) controller.DeploySquad(squad, delay, position.ToVector2());
    }

    public void LaunchDropship(SquadBehaviour squad, float delay) => LaunchDropship(squad, delay, squad.Transform.Position);

    public void OnMainHeroSpawned(HeroSquadBehaviour? heroSquad) => EventMainHeroSpawned.Raise(heroSquad);

    public void OnHeroRecalled(HeroSquadBehaviour heroSquad)
    {
        heroRecalled = true;
        HeroEventsNotifier.NotifiyHeroRecallEvent(heroSquad.GetHeroUnit());
    }

    public void OnHeroDeployCompleted(HeroSquadBehaviour heroSquad) => HeroEventsNotifier.NotifiyHeroDeployCompletedEvent(heroSquad.GetHeroUnit());

    protected override void OnStart() => recallAfterDeploySquadCooldown.Fill();

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        swapSquadCooldown.Increase(Time.Delta);
        recallAfterDeploySquadCooldown.Increase(Time.Delta);
        if (!heroRecalled)
        {
            recallDelaySoundAccumulator.Deplete();
            return;
        }
        if (!recallDelaySoundAccumulator.IsDue(Time.Delta)) return;
        if (UniqueGameObjects.GetInputBlocker() is { } input && input.IsBlocked()) return; // nobody can let him land during a film
        if (mainHeroSquad != null) mainHeroSquad.PlayDelayOnDeployTauntSound();
    }

    private static void Restart(SceneObject o)
    {
        o.SetActive(false);
        o.SetActive(true);
    }

    private SquadDeployController? TakeDeployController()
    {
        var o = squadDeployControllerTemplate == null ? null : PoolManager.Spawn(squadDeployControllerTemplate);
        return o == null ? null : o.Get<SquadDeployController>();
    }
}
