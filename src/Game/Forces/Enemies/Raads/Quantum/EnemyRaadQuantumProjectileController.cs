using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Enemies;

/// <summary>
/// An orb that creeps to a place and hurts everything it passes. There it charges, harmless and clearly visible, and then bursts. If its
/// caster dies first, the orb itself counts as the attacker.
/// </summary>
public sealed partial class EnemyRaadQuantumProjectileController : Component, Poolable, IConfigurationReceiver
{
    public enum State
    {
        Traveling = 0,
        Charging = 1,
        Exploding = 2,
        Disabling = 3,
    }

    /// <summary>Moves the orb.</summary>
    public MissileBehaviour projectile = null!;

    /// <summary>Deals damage on the way.</summary>
    public RateDamageScript rateDamage = null!;
    [Setting("areaDamage?", Into = "Damage")] public ProjectileDamageScript projectileDamage = null!;
    public EnemyRaadQuantumProjectileModel model = null!;
    public Particle3dBehaviour particleBehaviour = null!;

    [Setting("explosionDamage?")] public Damage explosionDamage = new();
    [Setting("chargeTime?")] public readonly Accumulator chargeCooldown = new() { total = 4 };

    /// <summary>The distance from the destination where it starts charging.</summary>
    [Setting("distanceToStartCharging?")] public float distanceToStartCharging = 50;

    /// <summary>If set, it shows how far the explosion reaches as soon as the orb charges.</summary>
    public Template? warningTemplate;

    /// <summary>In world units per second.</summary>
    public float speed = 30;
    [NameOf("sound")] public string preExplosionSoundName = "", explosionSoundName = "";

    private readonly Action explode, leave;
    private PoolableGameObjectStructReference source; // only valid for the caster's current life
    private IAudiable preExplosionSound = null!, explosionSound = null!;
    private State state;
    private ProjectileWarningDecal? warning;

    public EnemyRaadQuantumProjectileController() => (explode, leave) = (Explode, Leave);

    public State GetState() => state;

    /// <summary>Starts charging immediately, wherever the orb is.</summary>
    public void StartCharging()
    {
        state = State.Charging;
        chargeCooldown.Deplete();
        model.Charge();
        rateDamage.DisableDamage();
        preExplosionSound.Play(Transform);
        ShowWarning();
    }

    /// <summary>Makes the orb fizzle out. Only works while it is still on its way.</summary>
    public void Disable()
    {
        if (state != State.Traveling) return;
        state = State.Disabling;
        rateDamage.DisableDamage();
        model.Disable(leave);
    }

    public void OnPooled()
    {
        state = State.Traveling;
        source.Reference = null;
        preExplosionSound.Stop();
        HideWarning();
    }

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        speed = particleBehaviour.maxSpeed = configuration.GetFloat("speed", speed);
    }

    protected override void OnCreate()
    {
        preExplosionSound = new AudioHandlerSoundGroup(preExplosionSoundName);
        explosionSound = new AudioHandlerSoundGroup(explosionSoundName);
        projectile.DestroyOnDestinationReached = false;
        projectile.EventFired.Add(OnFired);
        projectile.EventDestinationReached.Add(OnDestinationReached);
        particleBehaviour.maxSpeed = speed;
    }

    protected override void OnDestroy()
    {
        projectile.EventFired.Remove(OnFired);
        projectile.EventDestinationReached.Remove(OnDestinationReached);
    }

    protected override void OnPhysicsStep()
    {
        if (projectileDamage.DamageSource != Object && source.Reference == null) projectileDamage.DamageSource = Object;
        if (state == State.Traveling && IsNearDestination()) StartCharging();
        else if (state == State.Charging) Charge();
    }

    private bool IsNearDestination() =>
        Vector3.Distance(projectile.GetPosition(), projectile.AttackTarget.GetTargetPosition()) < distanceToStartCharging;

    private void Charge()
    {
        if (warning != null) warning.Transform.Place(projectile.GetGroundPosition()); // it still moves a little
        chargeCooldown.Increase(Time.Delta);
        if (!chargeCooldown.IsFull()) return;
        chargeCooldown.Deplete();
        state = State.Exploding;
        model.Explode(explode, leave);
    }

    private void Explode()
    {
        HideWarning();
        preExplosionSound.Stop();
        explosionSound.Play(Transform);
        Utils.DoDamage(projectileDamage.DamageSource, projectile.GetPosition(), new DamageParameter
        {
            damage = explosionDamage, target = projectile.AttackTarget.GetTarget(), targetPlayersFlags = projectileDamage.TargetPlayerFlags,
        });
    }

    private void ShowWarning()
    {
        HideWarning();
        var sign = warningTemplate == null ? null : PoolManager.Spawn(warningTemplate);
        if (sign == null) return;
        warning = sign.Get<ProjectileWarningDecal>()!;
        var ground = projectile.GetGroundPosition();
        warning.ShowWarning(ground.X, ground.Y);
    }

    private void HideWarning()
    {
        if (warning != null) warning.HideWarning();
        warning = null;
    }

    private void Leave()
    {
        state = State.Traveling;
        projectile.PerformDestroy();
    }

    private void OnFired(ProjectileBaseScript fired)
    {
        source.Reference = projectileDamage.DamageSource;
        state = State.Traveling;
        projectile.Enabled = true;
        model.Travel();
        rateDamage.EnableDamage();
    }

    private void OnDestinationReached(ProjectileBaseScript arrived, Battlefield.TargetableBehaviour? target) => projectile.Enabled = false;
}
