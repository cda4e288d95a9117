using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>Missiles that are fired one after the other, each at a different target if possible. Used by the ship and by its pilot.</summary>
internal sealed partial class HeroSpaceshipSalvo(Template missileTemplate, ParticleConfigurationAsset? fireEffect, float delayBetweenMissiles)
{
    private const float DistributeTargetDuration = 3;

    private readonly CustomAttackSingleTarget _attack = new();
    private readonly Damage _damage = new(), _missileDamage = new();
    private readonly Accumulator pause = new() { total = delayBetweenMissiles };
    [Setting("missiles")] private int _missilesToFire;
    private int _currentMissiles;
    [Setting("retargetRange")] private float _retargetRange;
    [Setting("distributionDisabledByPriorityTarget", true)] private bool _distributionDisabledByPriorityTarget = true;
    [Setting("distributeDamage", false)] private bool _distributeDamage;
    [Setting("_distributeTargets", true)] private bool _distributeTargets = true;

    /// <summary>The index of the next missile, which decides where it starts.</summary>
    public int CurrentMissile => _currentMissiles;

    public bool IsOver => _currentMissiles >= _missilesToFire;

    public bool HasTarget => _attack.GetAttackTarget().HasTarget();

    private TargetableBehaviour? Shooter => _attack.searcherParameters.source;

    /// <summary>Searches around a position, on behalf of a unit.</summary>
    public void Init(Transform centre, TargetableBehaviour source)
    {
        _attack.searcherParameters.source = source;
        _attack.searcherParameters.sorter = new TargetingComparar(ModifierIdentifiers.HeroSpaceshipMissileDistributeTargets);
        _attack.Init(new ClosestTargetSearcher(), centre);
    }

    public void Configure(Configuration block)
    {
        ReadSettings(block);
        ConfigurationUtils.ConfigureRange(block, _attack.range);
        ConfigurationUtils.ConfigureDamage(block, _damage, _attack.searcherParameters);
    }

    public void Search(float dt) => _attack.Update(dt);

    public void Start()
    {
        _currentMissiles = 0;
        pause.Reset();
    }

    /// <summary>True when the next missile is due.</summary>
    public bool Wait(float dt)
    {
        pause.Increase(dt);
        return !IsOver && pause.IsFull();
    }

    /// <summary>The missile first rises to a point. If there is no target, it comes down at a given place.</summary>
    public void Fire(Vector3 start, Vector3 firstAim, Vector3 fireDirection, SceneObject source, DamageModifierBehaviour? strength, Vector3? nobody = null)
    {
        pause.Reset();
        _currentMissiles++;
        _attack.ForceCollect();
        var target = _attack.GetAttackTarget();
        if (!target.HasTarget() && nobody is { } place) target.SetTargetPosition(place);
        var missile = PoolManager.Spawn(missileTemplate);
        if (missile == null) return;
        _missileDamage.SetDamage(_damage);
        if (_distributeDamage)
        {
            _missileDamage.minDamage /= _missilesToFire;
            _missileDamage.maxDamage /= _missilesToFire;
        }
        missile.GetInChildren<ProjectileDamageScript>()!.Configure(source, _missileDamage, Shooter!.EnemyPlayers, strength);
        missile.Get<MissileBehaviour>()!.Fire(start, firstAim, target, Vector3.Zero);
        missile.Get<ProjectileRetargetScript>()?.Configure(_attack.searcherParameters, _retargetRange);
        if (fireEffect != null) ParticleSystem.Instance.Spawn(source, start, fireDirection, fireEffect);
        Spread(target.GetTarget());
    }

    /// <summary>
    /// Marks a target, so that the next missile prefers a different one. A target that the player has chosen isn't marked, so it gets all
    /// missiles.
    /// </summary>
    private void Spread(TargetableBehaviour? target)
    {
        if (target == null || !_distributeTargets || target.modifiers == null || !target.CanReceiveModifier) return;
        var player = Shooter!.GetPlayerController();
        if (_distributionDisabledByPriorityTarget && player != null && player.IsManualTarget(target)) return;
        ModifierUtils.AddModifier<TargetingModifier>(target.modifiers, ModifierIdentifiers.HeroSpaceshipMissileDistributeTargets,
            static mark => mark.Configure(null, DistributeTargetDuration));
    }
}
