using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>The charge of a wreck, and of a machine made from it. It explodes when either of them dies or disappears.</summary>
public sealed partial class PeripheralChargeExplosionScript : Component, Poolable, IConfigurationReceiver
{
    private const float DefaultTimeToLive = 20;

    [NameOf("sound")] public string soundName = "";

    /// <summary>Shows that it is charged.</summary>
    public Template? chargeEffectTemplate;
    public ProjectileHitConfiguration explosionConfiguration = new();
    public List<string> targetTeams = [Players.PLAYER_0];
    public Vector3 explosionOffset;
    [Setting("chargeExplosion?.damage?")] public readonly Damage damage = new();

    private IAudiable? sound;
    private ModifierEffectsControllerBaseScript? chargeEffect;
    private TargetableBehaviour? targetable;
    private GenericDeathEffectScript? deathEffect;
    private HealthBehaviour? health;

    public bool IsCharged { get; private set; }

    /// <summary>How many seconds a wreck lasts after it is charged, if it would otherwise stay forever.</summary>
    [Setting("chargeExplosion?.timeTolive", DefaultTimeToLive)] public float ChargeTimeTolive { get; private set; } = DefaultTimeToLive;

    public void Activate()
    {
        if (IsCharged) return;
        IsCharged = true;
        CreateEffect();
        if (deathEffect != null) deathEffect.SetDisabled(true);
    }

    public void Deactivate()
    {
        RemoveEffect();
        if (!IsCharged) return;
        IsCharged = false;
        if (deathEffect != null) deathEffect.SetDisabled(false);
    }

    public void Explode()
    {
        DoDamage();
        PlayExplosion();
    }

    public void DoDamage() => Utils.DoDamage(Object, Transform.Position with { Z = 0 },
        new DamageParameter { targetPlayers = targetTeams, damage = damage, bleed = true });

    public void PlayExplosion()
    {
        if (explosionConfiguration.hitTemplate == null) return;
        var explosion = PoolManager.Spawn(explosionConfiguration.hitTemplate);
        if (explosion == null) return;
        var hit = explosion.Get<ProjectileHitScript>()!;
        hit.Configure(explosionConfiguration);
        hit.Hit(Transform.Position with { Z = 0 } + explosionOffset, targetable, Vector2.UnitX,
            hitOnTarget: true, hitOnGround: false, rotateToDirection: false, Layer.LayerName.Entities);
        sound?.Play(Transform);
        explosion.SetLayerRecursively(Object.Layer);
    }

    /// <summary>Copies the charge and its damage.</summary>
    public void Configure(PeripheralChargeExplosionScript source)
    {
        if (source.IsCharged) Activate();
        else Deactivate();
        damage.SetDamage(source.damage);
    }

    public void OnConfiguration(Configuration configuration)
    {
        ChargeTimeTolive = DefaultTimeToLive;
        ReadSettings(configuration);
    }

    /// <summary>The death effect resets itself.</summary>
    public void OnPooled()
    {
        RemoveEffect();
        IsCharged = false;
    }

    protected override void OnCreate()
    {
        if (soundName.Length > 0) sound = new AudioHandlerSoundGroup(soundName);
        targetable = Get<TargetableBehaviour>();
        deathEffect = Get<GenericDeathEffectScript>();
        health = Get<HealthBehaviour>();
        if (health != null) health.EventDeath.Add(OnDeath);
    }

    protected override void OnEnable()
    {
        if (IsCharged) CreateEffect();
    }

    protected override void OnDisable() => RemoveEffect();

    protected override void OnDestroy()
    {
        if (health != null) health.EventDeath.Remove(OnDeath);
    }

    private void OnDeath(HealthBehaviour dead)
    {
        if (IsCharged) Explode();
    }

    private void CreateEffect()
    {
        RemoveEffect();
        if (chargeEffectTemplate == null) return;
        var effect = PoolManager.Spawn(chargeEffectTemplate);
        if (effect == null) return;
        chargeEffect = effect.Get<ModifierEffectsControllerBaseScript>();
        if (chargeEffect != null) chargeEffect.CreateEffects(Transform);
    }

    private void RemoveEffect()
    {
        if (chargeEffect != null) chargeEffect.Remove();
        chargeEffect = null;
    }
}
