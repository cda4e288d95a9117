using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

// A single shot: the ship turns, the beams appear, and something arrives at their end. Damage beyond what the target could take can be
// returned as charge.
public partial class HeroSpaceshipHeavygunAbility
{
    private enum Stage
    {
        Rest,
        Turning,
        Beams,
        Afterglow
    }

    [Authored] private Template? _projectileTemplate;
    [Authored] private Template? _instakillProjectileTemplate;

    /// <summary>Hits the units around a target that was killed instantly.</summary>
    [Authored] private Template? _areaProjectileTemplate;
    [Authored] private HeroSpaceshipHeavygunAbilityRay[] _rays = [];

    /// <summary>Seconds until the beams end, and until the hit.</summary>
    [Authored] private float _rayDuration = 0.5f;
    [Authored] private float _raySpawnProjectileDelay = 0.1f;

    private readonly Damage _damage = new(), _areaDamage = new();
    private readonly AttackTarget aim = new();
    private readonly Action<float> setCharge;
    private HeroPowerState? power, recharged;
    private Stage stage;
    private float stageTime, charge, hitScale, extraDamage;
    private float _maxDamage, _instakillChanceMax, _maxExtraDamageFactor = 1, _maxRechargeFactor = 0.3f;
    private bool _incrementalDamage, _instakillRechargeEnabled, _extraDamageRechargeEnabled;

    public HeroSpaceshipHeavygunAbility() => setCharge = factor => recharged!.SetChargeFactor(factor);

    /// <summary>The charge is a value from 0 to 1. If a shot is already in progress, nothing happens.</summary>
    public void FireAttack(HeroPowerState? powerState, float chargeFactor)
    {
        if (stage != Stage.Rest) return;
        (power, charge, isActive) = (powerState, chargeFactor, true);
        if (!_attack.GetAttackTarget().HasTarget()) _attack.ForceCollect();
        ForgetFallen();
        aim.CopyFromAttackTarget(_attack.GetAttackTarget());
        Enter(Stage.Turning);
    }

    protected override void OnFrame()
    {
        if (stage == Stage.Rest) return;
        stageTime += Time.Delta;
        if (stage == Stage.Turning && aim.GetTarget() is { } victim && !victim.IsAlive())
        {
            ForgetFallen();
            aim.CopyFromAttackTarget(_attack.GetAttackTarget());
        }
        aim.Update();
        switch (stage)
        {
            case Stage.Turning when !IsTurning():
                FireRays();
                Enter(Stage.Beams);
                break;
            case Stage.Beams when stageTime >= _raySpawnProjectileDelay:
                FireProjectiles();
                Enter(Stage.Afterglow);
                break;
            case Stage.Afterglow when stageTime >= _rayDuration - _raySpawnProjectileDelay:
                stage = Stage.Rest;
                isActive = false;
                break;
        }
    }

    private bool IsTurning()
    {
        _rotationTracking.Targetable = null; // no one else can turn the ship in the meantime
        return _rotationTracking.SetPointToPosition(aim.GetTargetPosition().ToVector2(), _spaceshipControllerAsset.heavygunAllowedFireAngle);
    }

    private void ConfigureShot(Configuration block)
    {
        _maxDamage = _damage.maxDamage;
        _incrementalDamage = block.GetBool("incrementalDamage", _incrementalDamage);
        _instakillChanceMax = block.GetFloat("instakillChanceMax", 0);
        _instakillRechargeEnabled = block.GetBool("instakillRechargeEnabled", false);
        var refund = block.GetConfiguration("extraDamageRechargeCooldown");
        _maxExtraDamageFactor = refund.GetFloat("maxExtraDamageFactor", 1);
        _maxRechargeFactor = refund.GetFloat("maxRechargeFactor", 0.3f);
        _extraDamageRechargeEnabled = refund.GetBool("enabled", false);
    }

    private void Enter(Stage next) => (stage, stageTime) = (next, 0);

    private void FireRays()
    {
        var target = aim.GetTarget();
        if (_incrementalDamage) _damage.minDamage = _damage.maxDamage = charge * _maxDamage;
        extraDamage = _damage.maxDamage;
        if (target != null && target.health != null) extraDamage = Math.Max(extraDamage - target.health.currentHealth, 0);
        var isOverkill = target != null && extraDamage > 0;
        if (_maxExtraDamageFactor > 0) extraDamage = Math.Min(extraDamage, _maxExtraDamageFactor * _maxDamage);
        _damage.instakill = !isOverkill && _instakillChanceMax > 0 && Rng.Range(0f, 1f) < charge * _instakillChanceMax
            && (target == null || target.CanBeInstakilled && target.targetType == TargetType.Unit);
        if (_damage.instakill)
        {
            charge = 1;
            extraDamage = _instakillRechargeEnabled ? _damage.maxDamage : 0;
        }
        hitScale = _spaceshipControllerAsset.heavyExplosionScaleCurve.Evaluate(charge);
        foreach (var ray in _rays) ray.Fire(charge, _damage.instakill, aim);
    }

    private void FireProjectiles()
    {
        Fire(_damage.instakill ? _instakillProjectileTemplate : _projectileTemplate, _damage, hitScale);
        if (_damage.instakill) Fire(_areaProjectileTemplate, _areaDamage, 1);
        _attack.GetAttackTarget().LoseTarget();
        _delayAfterFire.Reset();
        if (_extraDamageRechargeEnabled) Refund();
    }

    private void Fire(Template? template, Damage damage, float scale)
    {
        var projectile = template == null ? null : PoolManager.Spawn(template);
        if (projectile == null) return;
        var payload = projectile.Get<ProjectileDamageScript>()!;
        payload.Configure(Object, damage, _targetable.EnemyPlayers, null);
        if (payload is ProjectilePerformDamageScript delivery) delivery.SetDisableAnimation(damage.instakill);
        var hit = projectile.GetInChildren<HeroSpaceshipHeavyGunHitPostProcessor>();
        if (hit != null) hit.chargeFactor = scale;
        projectile.Get<BulletProjectileScript>()!.Fire(_targetable.GetTargetPoint3d(), aim.GetTargetPosition(), aim, 0, 0);
    }

    private void Refund()
    {
        if (extraDamage <= 0 || power == null) return;
        var refund = Math.Min(extraDamage / (_maxDamage * _maxExtraDamageFactor), _maxRechargeFactor);
        recharged = power;
        if (_spaceshipControllerAsset.rechargeDuration <= 0.01f) setCharge(refund);
        else Tween.Value(Object, 0, refund, refund * _spaceshipControllerAsset.rechargeDuration, setCharge);
    }
}
