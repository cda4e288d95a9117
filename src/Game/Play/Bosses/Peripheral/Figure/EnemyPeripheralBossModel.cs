namespace Quellmarch.Bosses;

/// <summary>The look and the movements of the boss of the Peripherals.</summary>
public abstract class EnemyPeripheralBossModel : Component
{
    public abstract void Land();
    public abstract void TakeOff();
    public abstract bool IsLanded();
    public abstract bool IsInAir();
    public abstract bool IsDying();
    public abstract void SetPosition(Vector2 position);
    public abstract void DestroyArmor();
    public abstract void DestroyCore();
    public abstract EnemyPeripheralBossEyeModel GetEyeModel();
    public abstract void StartBeam();
    public abstract void StopBeam();
    public abstract void Spawn();
    public abstract void Death();
    public abstract void CinematicStart();
}
