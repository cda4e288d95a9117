using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Bosses;

/// <summary>
/// A slow spark that can be shot down. When that happens or someone comes close, it bursts and leaves the ground electrically charged.
/// </summary>
[Requires(typeof(MissileBehaviour))]
[Requires(typeof(ProjectileDamageScript))]
[Requires(typeof(Particle3dBehaviour))]
[Requires(typeof(HealthBehaviour))]
[Requires(typeof(TargetableBehaviour))]
[Requires(typeof(HealthBarOwnerScript))]
public sealed class RaadBossPowerSparkProjectileController : Component, Poolable, IConfigurationReceiver
{
    private const float BarHeight = 32; // above its middle

    [Carries(typeof(FireAreaEffectDamageScript))] public Template damageAreaTemplate = null!;

    public SpriteAnimator animator = null!;
    [EndAwaited] public Sprite2dCachedAnimationClip spawnAnimation = new();
    public Sprite2dCachedAnimationClip loopAnimation = new();

    private readonly Damage explosionDamage = new();
    private readonly TargetSearcherParams searcherParameters = new();
    private readonly ClosestTargetSearcher targetSearcher = new();
    private readonly Range range = new();
    private readonly Accumulator findTargetCooldown = new() { total = Utils.RATE_FIND_TARGETS_TIME };

    private TargetableBehaviour targetable = null!;
    private HealthBarOwnerScript bar = null!;
    private MissileBehaviour projectile = null!;
    private ProjectileDamageScript projectileDamage = null!;
    private HealthBehaviour health = null!;
    private GenericAreaDamageConfiguration areaDamage;

    public void OnConfiguration(Configuration configuration)
    {
        ConfigurationUtils.ConfigureDamage(configuration, explosionDamage, null, "explosionDamage");
        var targeting = configuration.GetConfiguration("targeting");
        ConfigurationUtils.ConfigureRange(targeting, range);
        searcherParameters.Configure(targeting);
        var flight = Get<Particle3dBehaviour>()!;
        flight.maxSpeed = configuration.GetFloat("speed", flight.maxSpeed);
        var lifetime = Get<MissileBehaviour>()!.timeToLive;
        lifetime.total = configuration.GetFloat("timeToLive", lifetime.total);
        areaDamage.Configure(configuration.GetConfiguration("floorAreaDamage"));
    }

    public void OnPooled() => health.SetToMax();

    protected override void OnCreate()
    {
        targetable = Get<TargetableBehaviour>()!;
        bar = Get<HealthBarOwnerScript>()!;
        projectile = Get<MissileBehaviour>()!;
        projectileDamage = Get<ProjectileDamageScript>()!;
        health = Get<HealthBehaviour>()!;
        health.EventDeath.Add(HandleDeath);
        searcherParameters.SetTargetPlayerFlags(PlayerFlags.Player0);
        searcherParameters.transform = Transform;
        targetSearcher.Init();
        animator.Completed.Add(HandleAnimationCompleted);
    }

    protected override void OnEnable() => animator.PlayFromFrame(spawnAnimation.AnimationClip, 0);

    protected override void OnPhysicsStep()
    {
        var height = projectile.GetPosition().Z;
        (targetable.targetPoint.Y, bar.lifebarOffset.Y) = (height, height + BarHeight);
        if (!findTargetCooldown.IsDue(Time.Delta)) return;
        if (targetSearcher.FindTarget(searcherParameters, range, projectile.GetGroundPosition().ToVector2()) != null) Explode();
    }

    private void HandleDeath(HealthBehaviour dead) => Explode();

    private void Explode()
    {
        if (!Object.ActiveInScene) return; // it has already burst in this step
        projectile.Explode();
        SpawnDamageArea();
        Utils.DoDamage(projectileDamage.DamageSource, projectile.GetGroundPosition(), new DamageParameter
        {
            damage = explosionDamage, targetPlayersFlags = projectileDamage.TargetPlayerFlags,
        });
    }

    private void SpawnDamageArea()
    {
        var area = PoolManager.Spawn(damageAreaTemplate);
        if (area == null) return;
        area.Transform.Place(projectile.GetGroundPosition());
        areaDamage.targetPlayers = projectileDamage.TargetPlayers;
        areaDamage.damageSource = projectileDamage.DamageSource;
        area.Get<FireAreaEffectDamageScript>()!.Init(areaDamage, null);
    }

    private void HandleAnimationCompleted(SpriteAnimator from, Clip clip)
    {
        if (ReferenceEquals(clip, spawnAnimation.AnimationClip)) animator.Play(loopAnimation.AnimationClip);
    }
}
