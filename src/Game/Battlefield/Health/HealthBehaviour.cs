using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Meta;
using Quellmarch.Settings;

namespace Quellmarch.Battlefield;

/// <summary>
/// The health of everything that can be damaged. Every blow of the game ends in <see cref="doDamage"/>.
/// Who is dead stays dead: only a new use from the pool, or someone who sets the health, brings him back.
/// </summary>
public class HealthBehaviour : Component, HealthProvider, Poolable, IConfigurationReceiver
{
    private static readonly List<HealthObserver> observers = [];

    public float initHealth;
    public float currentHealth;
    public float healthMultiplier = 1;
    public bool canBeHeal = true;
    public ArmorBehaviour? armor;
    public bool lifebarVisible = true;
    [PerUse] public bool invulnerable;
    /// <summary>Several targetables share this health: an area hits it once.</summary>
    public bool hasMultipleTargets;

    private readonly HealthEvent healthEvent = new();
    private float[]? difficultyDamageResistanceMultiplier;
    private DamageData lastDamageData;
    private bool forcedKill;
    private bool deathAnimationDisabled;
    private int deaths; // tells a handler's kill from the blow that it heard of

    /// <summary>Raised once for each death.</summary>
    public Event<HealthBehaviour> EventDeath { get; } = new();

    /// <summary>Before armor: handlers may change the blow.</summary>
    public Event<HealthEvent> EventPreProcessDamage { get; } = new();

    /// <summary>After a blow was taken off, with what was left of it.</summary>
    public Event<HealthBehaviour, DamageData> EventDamageReceived { get; } = new();

    /// <summary>Its object went back to the pool or was destroyed.</summary>
    public Event<HealthBehaviour> EventDestroyed { get; } = new();

    public TargetableBehaviour? Targetable { get; set; }
    public bool Invulnerable { get => invulnerable; set => invulnerable = value; }
    public bool LifebarVisible { get => lifebarVisible; set => lifebarVisible = value; }
    public bool HasMultipleTargets => hasMultipleTargets;
    public bool IsForcedKill => forcedKill;

    /// <summary>For a death without clip and effects, by a script or by the blow itself.</summary>
    public bool IsDeathAnimationDisabled => deathAnimationDisabled || lastDamageData.disableAnimation;

    public bool IsAlive() => currentHealth > 0;
    public float GetTotalHealth() => initHealth;
    public float GetCurrentHealth() => currentHealth;
    public float GetMissingHealth() => initHealth - currentHealth;
    public float GetFactor() => initHealth == 0 ? 0 : currentHealth / initHealth;
    public void SetFactor(float factor) => currentHealth = initHealth * factor;
    public bool IsLessThan(float fraction) => fraction >= currentHealth / initHealth;
    public bool IsFull() => Math.Abs(initHealth - currentHealth) < Utils.EPSILON_HEALTH;
    public void SetToMax() => currentHealth = initHealth;

    /// <summary>Heals the dead as well: ask first.</summary>
    public void Heal(float amount) => currentHealth = Math.Min(initHealth, currentHealth + amount);

    public void SetInvulnerable(bool invulnerable) => this.invulnerable = invulnerable;
    public void ForceInvulnerable() => invulnerable = true;
    public void DisableDeathAnimation() => deathAnimationDisabled = true;

    /// <summary>The blow that killed it last.</summary>
    public DamageData GetLastDamageData() => lastDamageData;

    /// <summary>Applies one blow: difficulty, handlers, armor, then the health.</summary>
    public void doDamage(DamageData damageData)
    {
        if (currentHealth <= 0 || !Enabled) return;
        damageData.damage *= GetDifficultyFactor();
        var deathsBefore = deaths;
        if (EventPreProcessDamage.Count > 0) damageData = PreProcess(damageData);
        if (deaths != deathsBefore) return; // a handler struck back, and the answer to that killed
        if (armor != null) damageData = armor.RecalculateDamage(damageData);
        if (invulnerable) return;

        if (damageData.instakill) currentHealth = 0;
        else if (damageData.damage > 0) currentHealth -= damageData.damage;
        EventDamageReceived.Raise(this, damageData);
        if (currentHealth > 0 || deaths != deathsBefore) return;
        lastDamageData = damageData;
        Die(false);
    }

    public void Kill() => InternalKill(false);

    public void InternalKill(bool isForcedKill)
    {
        if (IsAlive()) Die(isForcedKill);
    }

    /// <summary>For scripts: only what is on the field can die.</summary>
    public void ForceKill()
    {
        if (Object.ActiveInScene) InternalKill(true);
    }

    /// <summary>For code that dealt with a blow itself.</summary>
    public void OnRaiseDamageReceivedEvent(DamageData damageData) => EventDamageReceived.Raise(this, damageData);

    /// <summary>Factors on received damage from the easiest difficulty on; those not given stay.</summary>
    public void SetDifficultyDamageResistanceMultipliers(float[] multipliers)
    {
        difficultyDamageResistanceMultiplier ??= new float[GameDifficultyConstants.DifficultyCount];
        Array.Copy(multipliers, difficultyDamageResistanceMultiplier, Math.Min(multipliers.Length, difficultyDamageResistanceMultiplier.Length));
    }

    /// <summary>How the last life ended says nothing about this one.</summary>
    public void OnSpawned() => lastDamageData = default;

    public void OnPooled()
    {
        forcedKill = false;
        deathAnimationDisabled = false;
        lifebarVisible = true;
        invulnerable = false;
        EventDestroyed.Raise(this);
    }

    public void OnConfiguration(Configuration configuration)
    {
        var block = configuration.GetConfiguration("health", null);
        if (block == null) return;
        healthMultiplier = block.GetFloat("healthMultiplier", 1);
        initHealth = currentHealth = block.GetFloat("health", 0) * healthMultiplier;
        if (!block.HasValue("difficultyDamageResistanceMultiplier")) return;
        difficultyDamageResistanceMultiplier ??= new float[GameDifficultyConstants.DifficultyCount];
        block.GetFloatArray("difficultyDamageResistanceMultiplier", difficultyDamageResistanceMultiplier);
    }

    protected override void OnCreate()
    {
        if (armor == null) armor = Get<ArmorBehaviour>();
        healthEvent.health = this;
    }

    protected override void OnDestroy()
    {
        EventDeath.Clear();
        EventDamageReceived.Clear();
        healthEvent.health = null;
        EventDestroyed.Raise(this);
        EventDestroyed.Clear();
    }

    private float GetDifficultyFactor()
    {
        if (Targetable == null) return 1;
        var factor = 1f;
        var owner = Targetable.GetPlayerController();
        if (owner != null) factor = owner.DifficultyDamageReduction;
        if (difficultyDamageResistanceMultiplier is { } byDifficulty) factor *= byDifficulty[(int)GameQuality.GameDifficulty];
        return factor;
    }

    private DamageData PreProcess(DamageData damageData)
    {
        // A handler may strike back at once, and be struck again: the outer blow must find its own numbers afterwards.
        var outer = healthEvent.damageData;
        healthEvent.damageData = damageData;
        EventPreProcessDamage.Raise(healthEvent);
        damageData = healthEvent.damageData;
        healthEvent.damageData = outer;
        return damageData;
    }

    private void Die(bool isForcedKill)
    {
        currentHealth = 0;
        forcedKill = isForcedKill;
        deaths++;
        // Deaths cause deaths, so each works on its own part of the list.
        var first = observers.Count;
        Object.GetAllInChildren(observers, includeInactive: true);
        var end = observers.Count;
        for (var i = first; i < end; i++)
        {
            try { observers[i].OnDeath(this); }
            catch (Exception e) { Log.Exception(e, observers[i] as EngineObject); }
        }
        observers.RemoveRange(first, end - first);
        EventDeath.Raise(this);
    }

    /// <summary>A blow on its way to a health.</summary>
    public class HealthEvent
    {
        public HealthBehaviour? health;
        public DamageData damageData;
    }
}
