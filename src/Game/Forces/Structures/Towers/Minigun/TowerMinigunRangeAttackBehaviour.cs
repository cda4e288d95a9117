using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Structures;

/// <summary>Hits several times per second. Its special is an inferno that lasts a few seconds: it deals more damage and slows the targets.</summary>
public sealed class TowerMinigunRangeAttackBehaviour : RangeAttackBehaviour
{
    public const int SPECIAL_INFERNO = 1;

    private const string GroundFire = "army_tower_minigun_inferno_on_floor", BodyFire = "army_tower_minigun_inferno_on_enemies";
    private const float Endless = 9999; // seconds; it is removed when the inferno ends

    [NameOf("clip")] public string defaultFlareAnimationName = "";
    [NameOf("clip")] public string infernoFlareAnimationName = "";

    /// <summary>These are on the gun, at its muzzle, which moves in a normal circle instead of an ellipse.</summary>
    public List<SpriteAnimator> flareAnimators = [];
    public float barrelLength = 20;

    /// <summary>Shown where a shot hits.</summary>
    [Authored] private ProjectileParticleConfiguration attackParticleHitEffect = new();

    private readonly Accumulator infernoDuration = new() { total = 4 };
    private readonly Action<SpeedModifier> slow;
    private readonly Action<BaseDamageBuffModifier> strengthen;
    private TowerSpecialsController? specialsController;
    private float slowModifierDuration = 1.5f, slowModifierMultiplier = 0.25f, vulcanDamageMultiplier = 1;

    public TowerMinigunRangeAttackBehaviour()
    {
        slow = modifier => modifier.Configure(null, slowModifierMultiplier, slowModifierDuration);
        strengthen = modifier => modifier.Configure(null, Endless, vulcanDamageMultiplier);
    }

    public bool IsInferno { get; private set; }

    public void UpgradeSpecialVulcan(Configuration special, int level)
    {
        infernoDuration.total = special.GetFloatFromArray("duration", level);
        slowModifierDuration = special.GetFloatFromArray("slowDuration", level);
        slowModifierMultiplier = special.GetFloatFromArray("slowMultiplier", level);
        vulcanDamageMultiplier = special.GetFloatFromArray("damageMultiplier", level);
    }

    public override void RunPassive()
    {
        base.RunPassive();
        if (specialsController == null) return;
        if (IsInferno)
        {
            infernoDuration.Increase(Time.Delta);
            if (!infernoDuration.IsFull()) return;
            specialsController.ConsumeSpecial(SPECIAL_INFERNO);
            SetDefaultAttack();
        }
        else if (specialsController.GetAvailableSpecial() != SPECIAL_INFERNO) return;
        else if (!HasTarget()) specialsController.MoveLastSpecialNext(); // the drone comes even if nobody is in reach
        else if (isActive && IsAlive) SetInferno();
    }

    public override bool Fire()
    {
        if (!base.Fire()) return false;
        PlayFlares();
        var target = GetTarget();
        if (target == null) return true;
        if (attackParticleHitEffect.template != null)
            ParticleSystem.Instance.Spawn(Object, target.GetTargetPoint3d(), Vector3.UnitX, attackParticleHitEffect, 1);
        if (IsInferno) Burn(target);
        return true;
    }

    public override void OnConfiguration(Configuration configuration)
    {
        base.OnConfiguration(configuration);
        if (configuration.GetConfiguration("special2", null) is { } special) UpgradeSpecialVulcan(special, 0);
    }

    public override void OnPooled()
    {
        base.OnPooled();
        SetDefaultAttack();
        infernoDuration.Deplete();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        specialsController = Get<TowerSpecialsController>();
        foreach (var flare in flareAnimators) flare.Completed.Add(static (flare, _) => flare.Sprite!.SetSprite(null, 0)); // or the last smoke would stay
        SetDefaultAttack();
    }

    private void SetInferno()
    {
        IsInferno = true;
        targetBleed = false;
        infernoDuration.Deplete();
        ModifierUtils.AddModifier(Object, ModifierIdentifiers.TowerMinigunVulcanDamageSelf, strengthen);
    }

    private void SetDefaultAttack()
    {
        IsInferno = false;
        targetBleed = true;
        Get<ModifiersBehaviour>()?.RemoveModifier(ModifierIdentifiers.TowerMinigunVulcanDamageSelf);
    }

    private void PlayFlares()
    {
        if (rotationTracking == null || flareAnimators.Count == 0) return;
        var clip = SpriteCache.Instance.GetAnimation(IsInferno ? infernoFlareAnimationName : defaultFlareAnimationName);
        var muzzle = rotationTracking.GetLookingDirection() * barrelLength;
        foreach (var flare in flareAnimators)
        {
            flare.Transform.LocalPosition = new Vector3(muzzle, flare.Transform.LocalPosition.Z);
            flare.Transform.LocalAngle = rotationTracking.currentAngle;
            flare.PlayFromFrame(clip, 0);
        }
    }

    private void Burn(TargetableBehaviour target)
    {
        ModifierUtils.AddModifier(target.Object, ModifierIdentifiers.TowerMinigunRangeAttackSlow, slow);
        var point = target.GetTargetPoint3d();
        if (target.movementSpaceType != MovementSpaceType.Air) ShowFire(GroundFire, point with { Z = 0 }, Layer.LayerName.Decals);
        ShowFire(BodyFire, point, Layer.LayerName.Bullets);
    }

    private static void ShowFire(string clip, Vector3 point, Layer.LayerName layer)
    {
        var particle = ParticleSystem.Instance.Spawn();
        if (particle == null) return;
        particle.SetPosition3d(point);
        particle.layerScript!.SetLayer(layer);
        particle.PlayAnimation(clip, randomStartTime: false);
    }
}
