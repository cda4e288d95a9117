using Quellmarch.Battlefield;

namespace Quellmarch.Bosses;

/// <summary>What the boss does in a state, and the bombs that it throws in two of the states.</summary>
public abstract class FellwrightBossStateLogic
{
    private const float LeastRegeneration = 1500, RetrySeconds = 0.1f;

    protected readonly FellwrightBossControllerImplementation controller;
    protected readonly Accumulator bombAttack = new();
    protected bool firingBombs;

    private readonly AttackTarget currentAttackTarget = new();
    private readonly Action<Vector3> throwBomb;

    private int[] bombsCfg = [];
    private FellwrightBossBombsWithEnemiesConfiguration[] bombsWithEnemiesCfg = [];

    /// <summary>The number of throws since this stay began.</summary>
    private int currentBombAttack;

    // Only for the current throw.
    private FellwrightBossBombsWithEnemiesConfiguration? pack, bombPack;
    private int bombsLeft, packsLeft;

    protected FellwrightBossStateLogic(FellwrightBossControllerImplementation controller)
    {
        this.controller = controller;
        throwBomb = start => controller.FireBomb(start, currentAttackTarget, bombPack);
    }

    protected FellwrightBossModelView View => controller.Model;

    /// <summary>Health regained per second. There is a minimum, so that a small amount never takes long.</summary>
    public static float GetRegeneration(float missing, float seconds) => Math.Max(Math.Max(0, missing) / seconds, LeastRegeneration);

    public abstract void Step(float dt);

    /// <summary>Called after each bomb, each strike of a hand and the blast.</summary>
    protected virtual void OnAttackFinished() { }

    protected void ConfigureBombs(int[] bombs, FellwrightBossBombsWithEnemiesConfiguration[] bombsWithEnemies, float cooldown)
    {
        (bombsCfg, bombsWithEnemiesCfg, currentBombAttack, firingBombs) = (bombs, bombsWithEnemies, 0, false);
        bombAttack.total = cooldown;
        bombAttack.Reset();
    }

    protected void StartBombs()
    {
        if (controller.BombTargets.Count == 0)
        {
            bombAttack.Decrease(RetrySeconds);
            return;
        }
        bombsLeft = bombsCfg.GetItemOrLast(currentBombAttack);
        pack = bombsWithEnemiesCfg.GetItemOrLast(currentBombAttack);
        packsLeft = pack == null ? 0 : Math.Min(bombsLeft, pack.bombCount);
        currentBombAttack++;
        bombAttack.Reset();
        firingBombs = true;
        ThrowNextBomb();
    }

    /// <summary>Continues a throw: one bomb after the other, as fast as the body can.</summary>
    protected void ContinueBombs()
    {
        if (!firingBombs || View.IsPerformingAction()) return;
        OnAttackFinished();
        if (firingBombs) ThrowNextBomb();
    }

    protected void Heal(float perSecond, float ceiling, float dt)
    {
        var health = controller.Health;
        if (health.IsFull() || health.currentHealth > ceiling) return;
        health.Heal(perSecond * dt);
        health.currentHealth = Math.Min(health.currentHealth, ceiling);
    }

    private void ThrowNextBomb()
    {
        if (bombsLeft <= 0)
        {
            firingBombs = false;
            return;
        }
        // The previous target may have died. If there is no new one, its last position is used.
        if (controller.BombTargets.DFRandomItem() is { Exists: true } target) currentAttackTarget.SetTarget(target);
        // Exactly as many bombs as there are packs carry enemies, and each bomb is equally likely to do so.
        var carries = Rng.Range(0, bombsLeft) < packsLeft;
        bombPack = carries ? pack : null;
        if (carries) packsLeft--;
        bombsLeft--;
        View.FireBomb(throwBomb);
    }
}
