using Quellmarch.Combat;
using Quellmarch.Meta;
using Quellmarch.Settings;

namespace Quellmarch.Battlefield;

/// <summary>
/// The health of everything that can be damaged. Every hit in the game ends in <see cref="doDamage"/>. A dead unit stays dead until
/// it is reused from the pool or its health is set.
/// </summary>
public sealed partial class HealthBehaviour : Component, HealthProvider, Poolable, IConfigurationReceiver
{
    private static readonly List<HealthObserver> observers = [];

    public float initHealth;
    public float currentHealth;
    [Setting("health?.healthMultiplier", 1)] public float healthMultiplier = 1;
    public bool canBeHeal = true;
    public ArmorBehaviour? armor;
    public bool lifebarVisible = true;
    [PerUse] public bool invulnerable;
    /// <summary>Several targetables share this health, so an area effect only hits it once.</summary>
    public bool hasMultipleTargets;

    /// <summary>The battle ends with it, so its bar is always shown.</summary>
    [PerUse] public bool isLastOpponent;

    /// <summary>The share of its health with which it leaves.</summary>
    [PerUse] public float leavesAt;

    private readonly HealthEvent healthEvent = new();
    private float[]? difficultyDamageResistanceMultiplier;
    private DamageData lastDamageData;
    private bool forcedKill;
    private bool deathAnimationDisabled;
    private int deaths; // shows whether a handler has already caused the death

    /// <summary>Raised once for each death.</summary>
    public Event<HealthBehaviour> EventDeath { get; } = new();

    /// <summary>Raised before armor is applied; handlers can change the hit.</summary>
    public Event<HealthEvent> EventPreProcessDamage { get; } = new();

    /// <summary>Raised after a hit has reduced the health, with the damage that was left.</summary>
    public Event<HealthBehaviour, DamageData> EventDamageReceived { get; } = new();

    /// <summary>Raised when the object has returned to the pool or was destroyed.</summary>
    public Event<HealthBehaviour> EventDestroyed { get; } = new();

    /// <summary>Raised when another unit takes this one's place in the battle. The second one is the new unit's.</summary>
    public Event<HealthBehaviour, HealthBehaviour> EventReplaced { get; } = new();

    public TargetableBehaviour? Targetable { get; set; }
    public bool Invulnerable { get => invulnerable; set => invulnerable = value; }

    /// <summary>True if content made it invulnerable, not a film or a power.</summary>
    public bool IsIndestructible { get; private set; }

    public bool LifebarVisible { get => lifebarVisible; set => lifebarVisible = value; }
    public bool HasMultipleTargets => hasMultipleTargets;
    public bool IsForcedKill => forcedKill;

    /// <summary>When its last death was, in game time.</summary>
    public double DiedAt { get; private set; }

    /// <summary>True for deaths without a clip and effects, as requested by a script or by the hit itself.</summary>
    public bool IsDeathAnimationDisabled => deathAnimationDisabled || lastDamageData.disableAnimation;

    public bool IsAlive() => currentHealth > 0;
    public float GetTotalHealth() => initHealth;
    public float GetCurrentHealth() => currentHealth;
    public float GetMissingHealth() => initHealth - currentHealth;
    public float GetFactor() => initHealth == 0 ? 0 : currentHealth / initHealth;

    /// <summary>What is left until it is beaten, from 0 to 1.</summary>
    public float GetFactorToLose() => Math.Max(0, (GetFactor() - leavesAt) / (1 - leavesAt));

    public void SetFactor(float factor) => currentHealth = initHealth * factor;
    public bool IsLessThan(float fraction) => fraction >= currentHealth / initHealth;
    public bool IsFull() => Math.Abs(initHealth - currentHealth) < Utils.EPSILON_HEALTH;
    public void SetToMax() => currentHealth = initHealth;

    /// <summary>Also heals the dead, so check first.</summary>
    public void Heal(float amount) => currentHealth = Math.Min(initHealth, currentHealth + amount);

    public void SetInvulnerable(bool invulnerable) => this.invulnerable = invulnerable;
    public void ForceInvulnerable() => invulnerable = true;
    public void DisableDeathAnimation() => deathAnimationDisabled = true;

    /// <summary>The hit that caused the last death.</summary>
    public DamageData GetLastDamageData() => lastDamageData;

    /// <summary>Applies one hit: difficulty, handlers, armor, and then health.</summary>
    public void doDamage(DamageData damageData)
    {
        if (currentHealth <= 0 || !Enabled) return;
        damageData.damage *= GetDifficultyFactor();
        var deathsBefore = deaths;
        if (EventPreProcessDamage.Count > 0) damageData = PreProcess(damageData);
        if (deaths != deathsBefore) return; // a handler struck back, and the response to that was deadly
        if (armor != null) damageData = armor.RecalculateDamage(damageData);
        if (invulnerable) return;

        if (damageData.instakill) currentHealth = 0;
        else if (damageData.damage > 0) currentHealth -= damageData.damage;
        EventDamageReceived.Raise(this, damageData);
        if (currentHealth > 0 || deaths != deathsBefore) return;
        lastDamageData = damageData;
        Die(isForcedKill: false);
    }

    public void Kill() => InternalKill(isForcedKill: false);

    public void InternalKill(bool isForcedKill)
    {
        if (IsAlive()) Die(isForcedKill);
    }

    /// <summary>For scripts. Only units on the battlefield can die.</summary>
    public void ForceKill()
    {
        if (Object.ActiveInScene) InternalKill(isForcedKill: true);
    }

    /// <summary>For code that has applied a hit itself.</summary>
    public void OnRaiseDamageReceivedEvent(DamageData damageData) => EventDamageReceived.Raise(this, damageData);

    /// <summary>The factors for received damage, from the easiest difficulty upward. Missing ones stay unchanged.</summary>
    public void SetDifficultyDamageResistanceMultipliers(float[] multipliers)
    {
        difficultyDamageResistanceMultiplier ??= new float[GameDifficultyConstants.DifficultyCount];
        Array.Copy(multipliers, difficultyDamageResistanceMultiplier, Math.Min(multipliers.Length, difficultyDamageResistanceMultiplier.Length));
    }

    /// <summary>Clears the data of the previous life. Settings with a health replace this one right after.</summary>
    public void OnSpawned()
    {
        currentHealth = initHealth;
        lastDamageData = default;
    }

    public void OnPooled()
    {
        forcedKill = false;
        deathAnimationDisabled = false;
        lifebarVisible = true;
        EventDestroyed.Raise(this);
    }

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        var block = configuration.GetConfiguration("health", null);
        if (block == null) return;
        initHealth = currentHealth = block.GetFloat("health", 0) * healthMultiplier;
        if (!block.HasValue("difficultyDamageResistanceMultiplier")) return;
        difficultyDamageResistanceMultiplier ??= new float[GameDifficultyConstants.DifficultyCount];
        block.GetFloatArray("difficultyDamageResistanceMultiplier", difficultyDamageResistanceMultiplier);
    }

    protected override void OnCreate()
    {
        if (armor == null) armor = Get<ArmorBehaviour>();
        IsIndestructible = invulnerable;
        healthEvent.health = this;
    }

    protected override void OnDestroy()
    {
        EventDeath.Clear();
        EventDamageReceived.Clear();
        healthEvent.health = null;
        EventDestroyed.Raise(this);
        EventDestroyed.Clear();
        EventReplaced.Clear();
    }

    /// <summary>Every hit is multiplied by it: by the difficulty, the stage and the unit's own settings.</summary>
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
        // A handler can strike back immediately and be hit again. Then the outer hit must find its own data unchanged.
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
        DiedAt = Time.Now;
        forcedKill = isForcedKill;
        deaths++;
        // A death can cause further deaths, so each call works on its own part of the list.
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

    /// <summary>A hit before it is applied.</summary>
    public sealed class HealthEvent
    {
        public HealthBehaviour? health;
        public DamageData damageData;
    }
}
