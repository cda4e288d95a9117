using Quellmarch.Combat;

namespace Quellmarch.Heroes;

/// <summary>Each shot fires one bullet from every gun. The bullets share the damage.</summary>
public sealed class HeroSpaceshipRangeAttack : RangeAttackBehaviour
{
    /// <summary>The guns.</summary>
    [Authored] private Transform[] _flares = [];
    [Authored] private Template? _projectileTemplate;
    [Authored] private Template? _projectileTracerTemplate;

    /// <summary>How much farther ahead each bullet starts than the one before.</summary>
    [Authored] private float _bulletOffset;

    /// <summary>How far from the target the bullets can land.</summary>
    [Authored] private float _destinationOffset;

    private readonly Damage _bulletDamage = new();

    public override bool Fire()
    {
        if (_projectileTemplate == null) return false;
        fireCount++;
        for (var i = 0; i < _flares.Length; i++) FireFrom(_flares[i].LocalPosition, i);
        return true;
    }

    private void FireFrom(Vector3 flare, int number)
    {
        var bullet = PoolManager.Spawn(_projectileTemplate!);
        var flight = bullet == null ? null : bullet.Get<BulletProjectileScript>();
        if (flight == null) return;
        _bulletDamage.SetDamage(damage);
        (_bulletDamage.minDamage, _bulletDamage.maxDamage) = (damage.minDamage / _flares.Length, damage.maxDamage / _flares.Length);
        bullet!.Get<ProjectilePerformDamageScript>()!.Configure(Object, _bulletDamage, targetable!.EnemyPlayers, damageModifier);
        var origin = targetable.GetTargetPoint3d() + new Vector3(flare.X, 0, flare.Y);
        flight.Fire(origin, attackTarget.GetTargetPosition() + Scatter(), attackTarget, 0, _bulletOffset * number);
        if (_projectileTracerTemplate == null || !bullet.ActiveInScene) return;
        var tracer = PoolManager.Spawn(_projectileTracerTemplate);
        if (tracer != null) tracer.Get<BulletTracerScript>()!.TraceProjectile(flight);
    }

    private Vector3 Scatter()
    {
        var (sin, cos) = MathF.SinCos(Rng.Range(0, MathF.Tau));
        var (rise, far) = (Rng.Range(-1f, 1f), MathF.Cbrt(Rng.Range(0f, 1f)) * _destinationOffset);
        var level = MathF.Sqrt(1 - rise * rise);
        return new Vector3(cos * level, sin * level, rise) * far;
    }
}
