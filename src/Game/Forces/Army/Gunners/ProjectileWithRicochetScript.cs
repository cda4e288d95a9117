using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Settings;

namespace Quellmarch.Army;

/// <summary>Starts a chain of jumps where its projectile hits.</summary>
public class ProjectileWithRicochetScript : Component
{
    [Carries(typeof(RicochetPowerProjectileController))] public Template ricochetControllerTemplate = null!;

    /// <summary>If content sets none, the one on the same object is used.</summary>
    public ProjectileBaseScript? projectile;

    private readonly AttackTarget attackTarget = new();
    private readonly TargetSearcherParams searcherParams = new();
    private readonly Action<ProjectileBaseScript, TargetableBehaviour?> onArrived; // created once, because gunners shoot all the time
    private Configuration? ricochetConfiguration;
    private PoolableStructReference<TargetableBehaviour> targetable;

    public ProjectileWithRicochetScript() => onArrived = (arrived, _) =>
    {
        arrived.EventDestinationReached.Remove(onArrived!);
        CreateRicochetProjectile();
    };

    public Event<ProjectileWithRicochetScript, RicochetPowerProjectileController> EventRicochetControllerCreated { get; } = new();

    public void Init(Configuration? ricochetConfiguration, TargetableBehaviour? targetable, AttackTarget attackTarget, TargetSearcherParams searcherParams)
    {
        this.ricochetConfiguration = ricochetConfiguration;
        this.targetable.Reference = targetable;
        this.attackTarget.CopyFromAttackTarget(attackTarget);
        this.searcherParams.Configure(searcherParams);
        projectile!.EventDestinationReached.Remove(onArrived);
        projectile.EventDestinationReached.Add(onArrived);
    }

    protected virtual void CreateRicochetProjectile()
    {
        var shooter = targetable.Reference;
        var chain = shooter == null ? null : PoolManager.Spawn(ricochetControllerTemplate);
        if (chain == null) return;
        var controller = chain.Get<RicochetPowerProjectileController>()!;
        var payload = Get<ProjectileDamageScript>()!;
        controller.projectileDamage.SetDamage(payload.damage);
        controller.targetPlayers.Clear();
        controller.targetPlayers.AddRange(payload.TargetPlayers);
        Prepare(controller, shooter!);
        EventRicochetControllerCreated.Raise(this, controller);
        controller.Init(attackTarget, shooter, ricochetConfiguration, searcherParams);
    }

    /// <summary>Subclasses can change a chain before it begins.</summary>
    protected virtual void Prepare(RicochetPowerProjectileController controller, TargetableBehaviour shooter) { }

    protected override void OnCreate()
    {
        if (projectile == null) projectile = Get<ProjectileBaseScript>();
    }

    protected override void OnDestroy()
    {
        if (projectile != null) projectile.EventDestinationReached.Remove(onArrived);
    }
}
