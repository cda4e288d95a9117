namespace Quellmarch.Bosses;

/// <summary>The boss below the ground. It can't be hurt, regenerates, and continues to throw bombs.</summary>
public sealed class FellwrightBossHiddenStateLogic(FellwrightBossControllerImplementation controller) : FellwrightBossStateLogic(controller)
{
    private readonly Accumulator time = new();
    private float regenPerSecond, maxHealth;

    /// <summary>Seconds until it comes up.</summary>
    public float RemainingTime => time.total - time.current;

    public void Configure(FellwrightBossHiddenConfiguration configuration, float maxHealth)
    {
        ConfigureBombs(configuration.bombs, configuration.bombsWithEnemies, configuration.bombsCooldown);
        time.total = configuration.time;
        time.Reset();
        controller.SetInvulnerable(true);
        this.maxHealth = maxHealth;
        var spread = configuration.regenerationTime > 0 ? Math.Min(configuration.regenerationTime, configuration.time) : configuration.time;
        regenPerSecond = GetRegeneration(maxHealth - controller.Health.currentHealth, spread);
    }

    public override void Step(float dt)
    {
        time.Increase(dt);
        bombAttack.Increase(dt);
        Heal(regenPerSecond, maxHealth, dt);
        ContinueBombs();
        if (firingBombs || View.IsPerformingAction()) return;
        if (time.IsFull()) controller.EnterAttackingState(changeCycle: true, isFirstAttackState: false);
        else if (bombAttack.IsFull()) StartBombs();
    }
}
