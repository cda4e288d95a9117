namespace Quellmarch.Bosses;

/// <summary>The look and the movements of the boss of the Raad. Each callback is called once, at its moment in the animation.</summary>
public abstract class RaadBossModel : Component
{
    public abstract void Configure(float delayAfterAttack);
    public abstract void Spawn(Action spawnCompleted);
    public abstract void Idle();
    public abstract void Death(Action? deathCompleted);
    public abstract void Respawn(Action respawnCompleted);

    /// <param name="loopDuration">How many seconds his charges take to appear.</param>
    public abstract void CastPower(Action castEvent, Action castCompleted, RaadBossPowerType type, RaadBossPowerPosition position, float loopDuration);

    /// <param name="loopDuration">How many seconds he fires.</param>
    public abstract void FirePower(Action fireEvent, Action fireCompleted, RaadBossPowerType type, RaadBossPowerPosition position, float loopDuration);

    public abstract void Hit(Action hitCompleted);
    public abstract void FireRepulsion(Action fireEvent, Action fireCompleted);
    public abstract void FireSpark(Action fireEvent, Action fireCompleted);
    public abstract void StartTotalRage();
    public abstract void StopTotalRage(Action? specialCompleted);
    public abstract void OnTotalRageStopped();
    public abstract void PlayFinalDeath();
}
