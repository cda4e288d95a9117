namespace Quellmarch.Bosses;

/// <summary>The eye in the center of the Peripherals' boss, which has its own moods.</summary>
public abstract class EnemyPeripheralBossEyeModel : Component
{
    public abstract void DestroyArmor();
    public abstract void DestroyCoreArmor();
    public abstract void Idle();

    /// <summary>Taunts until its mood changes.</summary>
    public abstract void TauntRandomLoop();

    public abstract void Taunt();
    public abstract void IdleCrazy();
    public abstract void Beaming();
    public abstract void Death();
    public abstract bool IsDestroyingArmor();
    public abstract bool IsDestroyingCoreArmor();
}
