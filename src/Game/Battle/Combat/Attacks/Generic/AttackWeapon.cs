namespace Quellmarch.Combat;

/// <summary>The ammunition of an attack.</summary>
public interface AttackWeapon
{
    bool IsLoaded();
    void Consume();

    /// <summary>Has to be called while it isn't loaded.</summary>
    void Reload(float dt);
}

/// <summary>A magazine that is refilled completely after some time.</summary>
public sealed class BasicAttackWeapon : AttackWeapon
{
    public int bullets;
    public int currentBullets;
    public readonly Accumulator reload = new();

    public void Configure(int bullets, float reloadTime)
    {
        this.bullets = currentBullets = bullets;
        reload.total = reload.current = reloadTime;
    }

    public bool IsLoaded() => currentBullets > 0;

    public void Consume()
    {
        // The reload time starts with the last shot, not with the previous refill.
        if (--currentBullets == 0 && reload.IsFull()) reload.Reset();
    }

    public void ReloadWeapon() => currentBullets = bullets;

    public void Reload(float dt)
    {
        reload.Increase(dt);
        if (!reload.IsFull()) return;
        ReloadWeapon();
        reload.Reset();
    }
}
