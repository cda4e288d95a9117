using Quellmarch.Combat;
using Quellmarch.Engine.Sprites;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>An overcharged drone throws itself at the nearest enemy. A hypercharged one also burns the enemy with a beam first.</summary>
[Setting("overcharge.cooldown", Into = "cooldown")]
public partial class HeroDrDiradDroneOverchargeSuicideBehaviour : GenericAnimatedAbilityBehaviour, IConfigurationReceiver
{
    private const float Gravity = -300;
    private const float FlightTime = 0.4f;

    /// <summary>The drone itself on its last flight.</summary>
    public Template projectileTemplate = null!;
    public Template hyperchargeRayProjectileTemplate = null!;

    /// <summary>Where it flies: forward and up.</summary>
    public Vector2 offset;

    private readonly Accumulator findTargetsCooldown = new() { total = Utils.RATE_FIND_TARGETS_TIME };
    [Setting("overcharge.damage?")] private readonly Damage projectileDamage = new();
    [Setting("hypercharge.damage?")] private readonly Damage hyperchargeDamage = new();
    [Setting("overcharge.damage?", Into = "Search"), Setting("hypercharge.damage?", Into = "Search")] private readonly AbilityAim aim = new();
    private bool overcharged, hypercharged;

    /// <summary>Raised with the drone, which is gone after that.</summary>
    public Event<SceneObject> suicideAction { get; } = new();

    private Sprite Body => animator!.Sprite!;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_0;

    public void Overcharge(bool hypercharge)
    {
        (overcharged, hypercharged) = (true, hypercharge);
        SetReady(true);
        findTargetsCooldown.Fill();
    }

    public override void RunPassive()
    {
        findTargetsCooldown.Increase(Time.Delta);
        if (overcharged) base.RunPassive();
    }

    public override bool Run() => overcharged && base.Run();

    public override bool AbilityCondition()
    {
        if (!findTargetsCooldown.IsFull()) return false;
        findTargetsCooldown.Reset();
        return aim.Find(range);
    }

    public override void PlayAbilityAnimation()
    {
        FaceTarget();
        if (hypercharged) base.PlayAbilityAnimation();
        else Die();
    }

    public override void OnAnimationAbilityEnd(SpriteAnimator? animator, Clip? clip)
    {
        if (!IsActiveAndEnabled || !isActive || !ReferenceEquals(clip, this.clip)) return;
        if (aim.Target.GetTarget() is { } chosen && chosen.IsAlive()) aim.Target.Update();
        else if (!aim.Find(range))
        {
            StopRunning(); // it waits for the next one
            return;
        }
        FaceTarget();
        FireHypercharge();
        Die();
    }

    public override void OnPooled()
    {
        base.OnPooled();
        overcharged = hypercharged = false;
        suicideAction.Clear();
    }

    public virtual void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        var overcharge = configuration.GetConfiguration("overcharge");
        (range.minRange, range.maxRange) = (0, overcharge.GetFloat("maxRange"));
        cooldown.Fill();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        aim.Init(targetable!);
    }

    private void FaceTarget() => Body.FlipX = aim.Target.GetTargetPosition().X <= targetable!.GetPosition().X;

    private void Die()
    {
        Fire();
        suicideAction.Raise(Object);
        PoolManager.ReturnToPoolOrDestroy(Object);
    }

    private void Fire()
    {
        var last = Launch(projectileTemplate, projectileDamage);
        if (last == null) return;
        last.GetInChildren<Sprite>()?.FlipX = Body.FlipX;
        var flight = last.Get<ParabolaBehaviour>()!;
        (flight.g, flight.t1) = (Gravity, FlightTime);
        flight.Fire(Muzzle, aim.Target.GetTargetPosition(), aim.Target);
    }

    private void FireHypercharge()
    {
        var shot = Launch(hyperchargeRayProjectileTemplate, hyperchargeDamage);
        if (shot != null && shot.Get<BaseRayScript>() is { } ray) ray.Fire(Muzzle, aim.Target.GetTargetPosition(), aim.Target);
    }

    private Vector3 Muzzle => targetable!.GetPosition().ToVector3() + new Vector3(Body.FlipX ? -offset.X : offset.X, 0, offset.Y);

    private SceneObject? Launch(Template template, Damage damage)
    {
        var projectile = PoolManager.Spawn(template);
        if (projectile == null) return null;
        projectile.Transform.Place(Muzzle with { Z = 0 });
        var payload = projectile.Get<ProjectilePerformDamageScript>()!;
        payload.Configure(Object, damage, targetable!.EnemyPlayers, null);
        payload.targetGround = false;
        return projectile;
    }
}
