using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>Lobs a barrel that poisons the ground where it bursts.</summary>
public class MechaShellstormToxicBarrelBehaviour : PhasedAbility, IConfigurationReceiver
{
    private static readonly AttackTarget noTarget = new();

    public Sprite sprite = null!;

    /// <summary>An arc with a damage and a <see cref="GenericAreaCreatorGrenadeScript"/>.</summary>
    public Template projectileTemplate = null!;

    /// <summary>The part of its flight by which the barrel is aimed ahead.</summary>
    public float estimatedTimeFraction = 1;

    private readonly AbilityAim aim = new();
    private readonly Damage projectileDamage = new() { rangeType = RangeType.Area };
    private GenericAreaDamageConfiguration areaConfiguration;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_1;

    public override void RunPassive()
    {
        base.RunPassive();
        aim.Target.Update();
    }

    public override bool AbilityCondition() => aim.Find(range);

    public override void OnStartRunning()
    {
        abilityAnimation.PlayStart(this);
        sprite.FlipX = aim.Target.GetTargetPosition().X <= targetable!.GetPosition().X;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        cooldown.Reset();
    }

    public virtual void OnConfiguration(Configuration configuration)
    {
        if (configuration.GetConfiguration("toxicBarrel", null) is not { } block) return;
        abilityEnabled = block.GetBool("enabled", false);
        range.maxRange = block.GetFloat("range");
        cooldown.total = block.GetFloat("cooldown");
        ConfigurationUtils.ConfigureDamage(configuration, projectileDamage, aim.Search, "toxicBarrel");
        areaConfiguration = ConfigurationUtils.ConfigureGenericAreaDamage(block.GetConfiguration("areaEffect"), areaConfiguration);
    }

    protected override void TakeEffect()
    {
        Throw();
        cooldown.Reset();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        aim.Init(targetable!);
    }

    private void Throw()
    {
        var barrel = PoolManager.Spawn(projectileTemplate);
        if (barrel == null) return;
        var offset = abilityAnimation.GetAttackOffset();
        if (sprite.FlipX) offset.X = -offset.X;
        var start = targetable!.GetPosition().ToVector3() + offset;
        var payload = barrel.Get<ProjectilePerformDamageScript>()!;
        payload.Configure(Object, projectileDamage, targetable.EnemyPlayers, null);
        payload.targetGround = true;
        barrel.Get<GenericAreaCreatorGrenadeScript>()!.Configure(areaConfiguration);
        var parabola = barrel.Get<ParabolaBehaviour>()!;
        parabola.Fire(start, aim.Target.GetTargetEstimatedPosition(estimatedTimeFraction * parabola.t1) with { Z = 0 }, noTarget);
    }
}
