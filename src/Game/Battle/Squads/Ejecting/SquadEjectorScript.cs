using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Squads;

/// <summary>Throws a small squad out of a unit. Each member flies separately and joins the squad when it lands.</summary>
public class SquadEjectorScript : Component, Poolable
{
    protected const float AdjustDistance = 30;

    public Template squadTemplate = null!;

    /// <summary>Carries one unit. It has a parabola that activates its passenger at the end.</summary>
    public Template projectileTemplate = null!;

    /// <summary>Includes a height, like all positions here.</summary>
    public Vector3 startPositionOffset = new(0, 0, 50);

    /// <summary>Mirrored if the unit faces left.</summary>
    public Vector3 destinationOffset = new(100, 0, 0);

    public float delayBetweenSpawns = 0.1f;
    public int unitCount = 1;

    /// <summary>How long the squad stays, in seconds; 0 means forever.</summary>
    public float timeToLive = 10;

    /// <summary>Keeps units from landing inside rocks.</summary>
    public bool checkValidPosition = true;

    public ProjectileParticleConfiguration spawnParticleConfiguration = new();
    public SpriteAnimator? animator;
    [NameOf("sound")] public string ejectSoundName = "";

    private IAudiable ejectSound = null!;
    private Action? onCompletedCallback;

    /// <summary>True until the last member has been thrown.</summary>
    public bool IsRunning { get; private set; }

    public void Configure(int unitCount, float timeToLive) => (this.unitCount, this.timeToLive) = (unitCount, timeToLive);

    /// <summary>The callback is called with the last launch.</summary>
    public void EjectSquad(Action? onCompleted)
    {
        ejectSound.Play(Transform);
        (IsRunning, onCompletedCallback) = (true, onCompleted);
        var from = Transform.Position with { Z = 0 };
        if (spawnParticleConfiguration.template != null)
            ParticleSystem.Instance.Spawn(Object, from + startPositionOffset, Vector3.UnitY, spawnParticleConfiguration, 1);
        var squad = SpawnSquad(FindLandingPoint(from));
        if (squad == null) Complete();
        else Ejection.Start(this, squad, from + startPositionOffset);
    }

    public virtual void OnSpawned() { }

    /// <summary>Members already in the air don't need this unit anymore.</summary>
    public virtual void OnPooled() => (IsRunning, onCompletedCallback) = (false, null);

    /// <summary>Throws a hidden unit from a position with a height to a place on the ground.</summary>
    protected internal virtual void EjectUnit(SceneObject unit, Vector3 from, Vector2 to)
    {
        if (checkValidPosition) unit.Transform.Place((to = AdjustToGround(to)).ToVector3());
        Launch(unit, from, new Vector3(to, destinationOffset.Z), to);
    }

    /// <summary>Attaches the unit to the projectile.</summary>
    protected virtual void AfterHitLogic(SceneObject unit, ProjectileActivateObjectOnHit carrier, Vector2 landing)
    {
        carrier.UseProjectilePosition = false;
        carrier.AddObjectToActivate(unit);
    }

    /// <summary>The same, but a clip shows the landing first. Returns false if there is no such clip.</summary>
    protected static bool LandBehind(Template landingTemplate, SceneObject unit, ProjectileActivateObjectOnHit carrier, Vector2 landing)
    {
        var shown = PoolManager.Spawn(landingTemplate);
        if (shown == null) return false;
        shown.Transform.Place(landing.ToVector3());
        shown.Get<AnimationActivateObjectOnEnd>()!.AddObjectToActivate(unit);
        carrier.UseProjectilePosition = false;
        carrier.AddObjectToActivate(shown);
        return true;
    }

    protected virtual void ConfigureSquadInstance(SquadBehaviour squad)
    {
        if (timeToLive <= 0) return;
        foreach (var slot in squad.GetSquadSlots())
        {
            var life = slot.unit == null ? null : slot.unit.Get<UnitTimeToLiveBehaviour>();
            if (life == null) continue;
            life.dismissSquadOnCompleted = true;
            life.Init(timeToLive);
        }
    }

    protected void Launch(SceneObject unit, Vector3 from, Vector3 to, Vector2 landing)
    {
        var projectile = PoolManager.Spawn(projectileTemplate);
        if (projectile == null)
        {
            unit.SetActive(true); // better immediately than never
            return;
        }
        projectile.Transform.Place(new Vector3(from.ToVector2(), 0));
        AfterHitLogic(unit, projectile.Get<ProjectileActivateObjectOnHit>()!, landing);
        projectile.Get<ParabolaBehaviour>()!.Fire(from, to, new AttackTarget());
    }

    protected static Vector2 AdjustToGround(Vector2 place) => NavMesh2dUtils.AdjustsPositionToWorld(place, AdjustDistance, NavMeshAreaMasks.Walkable);

    protected override void OnCreate() => ejectSound = new AudioHandlerSoundGroup(ejectSoundName);

    internal void Complete()
    {
        IsRunning = false;
        var callback = onCompletedCallback;
        onCompletedCallback = null;
        callback?.Invoke();
    }

    private Vector2 FindLandingPoint(Vector3 from)
    {
        var body = animator == null ? null : animator.Get<Sprite>();
        var side = body != null && body.FlipX ? -1 : 1;
        var to = from + new Vector3(side * destinationOffset.X, destinationOffset.Y, 0);
        if (checkValidPosition) NavMesh2dUtils.CheckStraightNavPath(from, to, out to, NavMeshAreaMasks.Walkable);
        if (Get<TargetableBehaviour>() is { } unit && !unit.CanLeapTo(to.ToVector2())) to = from;
        return to.ToVector2().RoundCoordinates();
    }

    private SquadBehaviour? SpawnSquad(Vector2 at)
    {
        var spawned = PoolManager.Spawn(squadTemplate);
        var squad = spawned == null ? null : spawned.Get<SquadBehaviour>();
        if (squad == null) return null;
        squad.Transform.Place(at.ToVector3());
        squad.maxUnits = unitCount;
        squad.SpawnUnits();
        squad.ForceRelocate(at);
        ConfigureSquadInstance(squad);
        squad.Init();
        foreach (var slot in squad.GetSquadSlots())
            if (slot.unit != null) slot.unit.SetActive(false);
        return squad;
    }
}
