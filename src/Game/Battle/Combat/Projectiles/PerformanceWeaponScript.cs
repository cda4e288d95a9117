using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>A weapon without an owner that fires repeatedly at one place.</summary>
public sealed class PerformanceWeaponScript : Component
{
    public Template projectileTemplate;

    /// <summary>The muzzle.</summary>
    public SceneObject start;

    public SceneObject target;
    public Damage damage = new();
    public Accumulator fireCooldown = new() { total = 1 };

    /// <summary>The owner of the damage; its enemies are hit.</summary>
    [Authored] private TargetableBehaviour? _targetable;

    private readonly AttackTarget attackTarget = new();

    /// <summary>Fires now and restarts the whole pause.</summary>
    public void Fire()
    {
        fireCooldown.Reset();
        FireProjectile(Object, projectileTemplate, attackTarget, start.Transform.Position, damage, _targetable == null ? null : _targetable.EnemyPlayers);
    }

    public void ChangeTarget(Vector2 position) => target.Transform.Place(new Vector3(position, target.Transform.Position.Z));

    /// <summary>
    /// Launches any type of projectile; null if the pool can't provide one. Without target players, the projectile's own setting is
    /// used.
    /// </summary>
    public static SceneObject? FireProjectile(SceneObject source, Template projectileTemplate,
        AttackTarget attackTarget, Vector3 startPosition, Damage damage, List<string>? targetPlayers)
    {
        var fired = PoolManager.Spawn(projectileTemplate);
        if (fired == null) return null;
        var destination = attackTarget.GetTargetPosition();
        switch (fired.Get<ProjectileBaseScript>())
        {
            case MissileBehaviour missile: missile.Fire(startPosition, attackTarget); break;
            case ParabolaBehaviour parabola: parabola.Fire(startPosition, destination, attackTarget); break;
            case BulletProjectileScript bullet: bullet.Fire(startPosition, destination, attackTarget, delayToStart: 0, extraStartOffset: 0); break;
            case BaseRayScript ray: ray.Fire(startPosition, destination, attackTarget); break;
            case ProjectileAnimated animated: animated.Fire(attackTarget); break;
            case var fromSky when fromSky != null: fromSky.FireFromSky(destination.ToVector2()); break;
        }
        if (fired.GetInChildren<ProjectileDamageScript>() is { } load)
            load.Configure(source, damage, targetPlayers ?? load.TargetPlayers, damageModifier: null);
        fired.GetInChildren<RateDamageScript>()?.EnableDamage();
        return fired;
    }

    protected override void OnLateFrame()
    {
        attackTarget.SetTargetPosition(target.Transform.Position);
        fireCooldown.Increase(Time.Delta);
        if (fireCooldown.IsFull()) Fire();
    }
}
