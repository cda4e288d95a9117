using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>The thrown shockers dig themselves in where they land, and stay nearby.</summary>
public sealed class PeripheralSpammerSpawnUnitsOnHitScript : ProjectileSpawnUnitsOnHitScript
{
    public float patrolRange = 80;
    public ProjectileParticleConfiguration landingParticleConfiguration = new();

    private PoolableStructReference<PeripheralSpammerRangeAttackBehaviour> launcher;

    /// <summary>Only for this flight. The launcher counts the first unit.</summary>
    public void Load(List<Template> units, PeripheralSpammerRangeAttackBehaviour launcher)
    {
        SetUnitsToSpawn(units);
        this.launcher.Reference = launcher;
    }

    public override void OnPooled()
    {
        base.OnPooled();
        launcher.Reference = null;
    }

    protected override void OnDestinationReached(ProjectileBaseScript projectile, TargetableBehaviour? target)
    {
        ParticleSystem.Instance.Spawn(Object, projectile.GetGroundPosition(), Vector3.UnitX, landingParticleConfiguration, 1);
        base.OnDestinationReached(projectile, target);
    }

    protected override void OnSpawned(SceneObject unit)
    {
        base.OnSpawned(unit);
        var thrower = launcher.Reference;
        if (thrower != null) thrower.OnUnitSpawned(unit);
        launcher.Reference = null;
        var shocker = unit.Get<PeripheralShockerMovementActionBehaviour>();
        if (shocker != null) shocker.ForceDig();
        // The patrol zone belongs to the unit, which forgets it at the end of this life.
        var patrol = unit.Get<PatrolZoneBaseActionBehaviour>();
        if (patrol != null) patrol.SetPatrolZone(unit, patrolRange, Vector2.Zero);
    }
}
