using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Controls;
using Quellmarch.Engine.Sprites;
using Quellmarch.Settings;

namespace Quellmarch.Toolbox;

public enum BossState
{
    Idle = 0,
    BatteryBlast = 1,
    Dead = 2,
    Disabled = 3,
}

/// <summary>
/// The boss of the Fellwright in a duel. Nothing hurts him behind his shields, which are only down while he charges his battery blast.
/// Destroying the battery during that time takes a point from him.
/// </summary>
public partial class FellwrightBossControllerScript : Component, HealthProvider, IConfigurationReceiver
{
    public FellwrightBossHeadScript head = null!;
    public List<FellwrightBossHandScript> hands = [];

    /// <summary>The number of batteries that he can still lose.</summary>
    public HealthBehaviour health = null!;
    public HealthBehaviour batteryBlastHealth = null!;
    public List<TargetableBehaviour> targetables = [];

    public Sprite leftShield = null!;
    public Sprite rightShield = null!;
    public float shieldFadeTime = 1;
    public float shieldAlpha = 0.8f;

    public FellwrightBossParticlesSpawner deathParticlesSpawner = null!;
    public CameraFlashConfiguration bossDeathEffectConfiguration;

    /// <summary>Seconds until a battery is fully repaired.</summary>
    public Accumulator regenerateBatteryBlastHealthCooldown = new() { total = 3 };

    private readonly DamageData damageData = new(null, 1, DamageType.True, RangeType.Melee, 0, instakill: false, disableAnimation: false);

    public Event<FellwrightBossControllerScript> EventDeath { get; } = new();
    public Event<FellwrightBossControllerScript> EventDamage { get; } = new();
    public Event<FellwrightBossControllerScript> EventHitPlayer { get; } = new();
    public Event<FellwrightBossControllerScript> EventBatteryBlastStarted { get; } = new();

    public BossState BossState { get; private set; }

    public bool IsDisabled => BossState == BossState.Disabled;

    private bool IsActing => BossState is BossState.Idle or BossState.BatteryBlast;

    public virtual float GetTotalHealth() => health.initHealth;

    /// <summary>Falls smoothly while a battery is being damaged.</summary>
    public virtual float GetCurrentHealth() => health.currentHealth <= 0 ? 0 : health.currentHealth - 1 + batteryBlastHealth.GetFactor();

    public virtual float GetMissingHealth() => GetTotalHealth() - GetCurrentHealth();

    /// <summary>He does nothing until he is enabled.</summary>
    public virtual void Init()
    {
        batteryBlastHealth.EventDamageReceived.Add(OnBatteryDamaged);
        batteryBlastHealth.EventDeath.Add(OnBatteryDestroyed);
        SetShieldActive(true);
        foreach (var hand in hands) hand.Init();
        targetSearcher.Init();
        searcherParams.transform = Transform;
        searcherParams.source = head.Get<TargetableBehaviour>();
        head.Init();
        PrepareFlash();
        regenerateBatteryBlastHealthCooldown.Fill();
        DisableBoss();
    }

    public void EnableBoss()
    {
        BossState = BossState.Idle;
        SetShieldActive(true);
    }

    public void DisableBoss()
    {
        BossState = BossState.Disabled;
        head.AbortBatteryBlast();
        head.Idle();
        SetTargetablesActive(false);
    }

    public void Idle()
    {
        if (!IsActing) return;
        SetShieldActive(true);
        BossState = BossState.Idle;
    }

    public void Death()
    {
        if (!IsActing) return;
        BossState = BossState.Dead;
        head.DeathAnimation();
        var flash = bossDeathEffectConfiguration;
        if (flash.fadeOutTime > 0)
        {
            UniqueGameObjects.GetWorld()!.EffectsController!.GetCameraFlash().Flash(flash);
            Work.Call(flash.startDelay + flash.fadeInTime, static boss => boss.SetActive(false), Object);
        }
        deathParticlesSpawner.SpawnParticles();
        foreach (var hand in hands) hand.DeathAnimation();
        SetShieldActive(false);
        SetTargetablesActive(false);
        batteryBlastHealth.Enabled = false;
        EventDeath.Raise(this);
    }

    public void SetShieldActive(bool active)
    {
        foreach (var shield in (ReadOnlySpan<Sprite>)[leftShield, rightShield])
        {
            Work.Cancel(shield.Object);
            Tween.Alpha(shield.Object, active ? shieldAlpha : 0, shieldFadeTime);
        }
        SetTargetablesActive(!active);
    }

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        if (configuration.GetConfiguration("boss_health", null) is { } points) ConfigurationUtils.ConfigureHealth(points, health);
        if (configuration.GetConfigurationFromPath("batteryblast.hits", null) is { } hits)
            batteryBlastHealth.initHealth = batteryBlastHealth.currentHealth = hits.GetFloat("hits", 0);
        if (configuration.HasValue("spawnbomb_attack")) bombsDelayCooldown.Deplete();
    }

    protected override void OnPhysicsStep()
    {
        bombsDelayCooldown.Increase(Time.Delta);
        if (BossState == BossState.BatteryBlast || regenerateBatteryBlastHealthCooldown.IsFull()) return;
        regenerateBatteryBlastHealthCooldown.Increase(Time.Delta);
        batteryBlastHealth.SetFactor(regenerateBatteryBlastHealthCooldown.GetAlpha());
    }

    protected override void OnDestroy()
    {
        batteryBlastHealth.EventDamageReceived.Remove(OnBatteryDamaged);
        batteryBlastHealth.EventDeath.Remove(OnBatteryDestroyed);
    }

    private void SetTargetablesActive(bool active)
    {
        batteryBlastHealth.invulnerable = !active;
        foreach (var targetable in targetables) targetable.Enabled = active;
    }

    private void OnBatteryDestroyed(HealthBehaviour battery)
    {
        health.doDamage(damageData);
        EventDamage.Raise(this);
        if (health.IsAlive())
        {
            head.DamageAnimation();
            foreach (var hand in hands) hand.DamageAnimation();
            Idle();
        }
        else Death();
        battery.SetToMax();
    }
}
