using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Heroes;

/// <summary>A dragon that dives at a flying enemy, hits it once and disappears.</summary>
public sealed class HeroZudarudAirDragonAreaScript : Component, Poolable
{
    private const float StrikeDelay = 0.13f; // until its jaws have arrived

    public SpriteAnimator animator = null!;
    [NameOf("clip")] public string clipName = "";
    public ProjectileParticleConfiguration effectParticle = new();

    private readonly AttackTarget attackTarget = new();
    private readonly Damage damage = new();
    private readonly Action strike;
    private readonly Action<SpeedModifier> modifierConfigurator;
    private bool specialSlow;
    private float speedMultiplier, modifierDuration;

    public HeroZudarudAirDragonAreaScript()
    {
        strike = Strike;
        modifierConfigurator = slow => slow.Configure(null, speedMultiplier, modifierDuration);
    }

    public void Init(TargetableBehaviour target, Damage damage, bool specialSlow, float speedMultiplier, float modifierDuration)
    {
        attackTarget.SetTarget(target);
        this.damage.SetDamage(damage);
        (this.specialSlow, this.speedMultiplier, this.modifierDuration) = (specialSlow, speedMultiplier, modifierDuration);
        animator.PlayFromFrame(SpriteCache.Instance.GetAnimation(clipName), 0);
        Work.Call(this, StrikeDelay, strike);
    }

    public void OnPooled() => attackTarget.LoseTarget();

    protected override void OnCreate() => animator.Completed.Add(OnCompleted);

    protected override void OnDestroy() => animator.Completed.Remove(OnCompleted);

    private void Strike()
    {
        var target = attackTarget.GetTarget();
        if (target == null || !target.IsAlive()) return;
        attackTarget.Update();
        var place = attackTarget.GetTargetPosition();
        ParticleSystem.Instance.Spawn(Object, place, Vector3.One, effectParticle, 1);
        Utils.DoDamage(Object, place, new DamageParameter { targetPlayers = null, target = target, damage = damage });
        if (specialSlow) ModifierUtils.AddModifier(target.modifiers, ModifierIdentifiers.HeroZudarudDragonsSlowModifier, modifierConfigurator);
    }

    private void OnCompleted(SpriteAnimator animator, Clip clip) => PoolManager.ReturnToPoolOrDestroy(Object);
}
