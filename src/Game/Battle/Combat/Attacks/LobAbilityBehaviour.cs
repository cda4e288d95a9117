using Quellmarch.Battlefield;
using Quellmarch.Engine.Sprites;
using Quellmarch.Units;

namespace Quellmarch.Combat;

/// <summary>Throws something at the expected position of its target.</summary>
public abstract class LobAbilityBehaviour : PhasedAbility
{
    private static readonly AttackTarget noTarget = new();

    public Sprite sprite = null!;

    /// <summary>Flies in an arc; has a damage.</summary>
    public Template projectileTemplate = null!;

    /// <summary>The fraction of the flight time by which it aims ahead.</summary>
    public float estimatedTimeFraction = 1;

    protected readonly Damage projectileDamage = new() { rangeType = RangeType.Area };
    private readonly AbilityAim aim = new();

    protected TargetSearcherParams Search => aim.Search;

    public override void RunPassive()
    {
        base.RunPassive();
        aim.Target.Update();
    }

    public override bool AbilityCondition() => aim.Find(range);

    public override void OnStartRunning()
    {
        base.OnStartRunning();
        FaceTarget();
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        cooldown.Reset();
    }

    protected override void TakeEffect()
    {
        Lob();
        cooldown.Reset();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        aim.Init(targetable!);
    }

    protected void FaceTarget() => sprite.FlipX = aim.Target.GetTargetPosition().X <= targetable!.GetPosition().X;

    /// <summary>Called before the launch.</summary>
    protected virtual void Prepare(SceneObject projectile) { }

    private void Lob()
    {
        var projectile = PoolManager.Spawn(projectileTemplate);
        if (projectile == null) return;
        var offset = abilityAnimation.GetAttackOffset();
        if (sprite.FlipX) offset.X = -offset.X;
        var payload = projectile.Get<ProjectilePerformDamageScript>()!;
        payload.Configure(Object, projectileDamage, targetable!.EnemyPlayers, null);
        payload.targetGround = true;
        Prepare(projectile);
        var parabola = projectile.Get<ParabolaBehaviour>()!;
        var landing = aim.Target.GetTargetEstimatedPosition(estimatedTimeFraction * parabola.t1) with { Z = 0 };
        parabola.Fire(targetable.GetPosition().ToVector3() + offset, landing, noTarget);
    }
}
