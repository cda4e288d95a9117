using Quellmarch.Battlefield;

namespace Quellmarch.Bosses;

/// <summary>Predicts how much health the boss will have when he comes back out of the ground.</summary>
public sealed class FellwrightBossHealthBarHelperScript : Component
{
    /// <summary>The health that he regains while he hides.</summary>
    public float healthRegeneration;

    /// <summary>His health can't regenerate beyond this value.</summary>
    public float healthMaxRegeneration;

    /// <summary>His health when he last came out.</summary>
    public float healthWhenAppeared;

    /// <summary>When his health falls below this, he leaves his place.</summary>
    public float minHealth;

    public bool regenerating;
    public bool traveling;

    private HealthBehaviour? health;

    /// <summary>From 0 to 1.</summary>
    [NotAuthored] public float regenerationFactor = 1;

    public void Configure(HealthBehaviour health) => this.health = health;

    protected override void OnLateFrame()
    {
        if (health == null || regenerating || traveling || health.currentHealth > healthWhenAppeared || health.initHealth == 0) return;
        var regained = Math.Min(Math.Max(health.currentHealth, minHealth) + healthRegeneration, healthWhenAppeared);
        regenerationFactor = Math.Min(healthMaxRegeneration, regained) / health.initHealth;
    }
}
