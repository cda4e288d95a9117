using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>Fires some missiles now and then, whatever else the ship is doing.</summary>
public sealed class HeroSpaceshipMissilesAttack : GenericAbilityBase, IConfigurationReceiver
{
    [Authored] private DamageModifierBehaviour? _damageModifier;
    [Authored] private RotationTrackingBehaviour _rotationTracking = null!;
    [Authored] private Template _missileTemplate = null!;
    [Authored] private ParticleConfigurationAsset? _fireEffectParticleAsset;
    [Authored] private float _delayBetweenMissiles = 0.15f;

    /// <summary>From the launcher to the missile's first destination, for a ship that flies to the right.</summary>
    [Authored] private Vector3 _fireOffset;
    [Authored] private AttachPoint[] _fireAttachPoints = [];

    private HeroSpaceshipSalvo salvo = null!;

    public override bool AbilityCondition() => salvo.HasTarget;

    public override void OnStartRunning() => salvo.Start();

    public override void RunPassive()
    {
        base.RunPassive();
        if (!isActive)
        {
            salvo.Search(Time.Delta);
            return;
        }
        if (salvo.Wait(Time.Delta)) Fire();
        if (salvo.IsOver) StopRunning();
    }

    public void OnConfiguration(Configuration configuration)
    {
        abilityEnabled = false;
        if (configuration.GetConfiguration("special_missiles", null) is not { } block) return;
        abilityEnabled = block.GetBool("enabled", false);
        cooldown.total = block.GetConfiguration("cooldown").GetFloat("cooldown", 5);
        checkMovementCondition = block.GetBool("checkMovementCondition", false);
        salvo.Configure(block);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        salvo = new HeroSpaceshipSalvo(_missileTemplate, _fireEffectParticleAsset, _delayBetweenMissiles);
        salvo.Init(Transform, targetable!);
    }

    private void Fire()
    {
        var from = _fireAttachPoints.Length == 0 ? null : _fireAttachPoints[salvo.CurrentMissile % _fireAttachPoints.Length];
        var start = targetable!.GetTargetPoint3d() + (from == null ? Vector3.Zero : from.GetPosition());
        var turned = _fireOffset.ToVector2().Rotate(float.DegreesToRadians(_rotationTracking.currentAngle));
        var direction = from == null ? _rotationTracking.GetLookingDirection() : from.GetLookingDirection();
        salvo.Fire(start, start + new Vector3(turned, _fireOffset.Z), new Vector3(direction, 0), Object, _damageModifier);
    }
}
