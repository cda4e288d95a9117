using Quellmarch.Engine;

namespace Quellmarch.Bosses;

/// <summary>The eye in the middle of the Peripherals' boss, with moods of its own.</summary>
public abstract class EnemyPeripheralBossEyeModel : Component
{
    public abstract void DestroyArmor();
    public abstract void DestroyCoreArmor();
    public abstract void Idle();

    /// <summary>Taunts until another mood comes.</summary>
    public abstract void TauntRandomLoop();

    public abstract void Taunt();
    public abstract void IdleCrazy();
    public abstract void Beaming();
    public abstract void Death();
    public abstract bool IsDestroyingArmor();
    public abstract bool IsDestroyingCoreArmor();
}
