using Quellmarch.Battlefield;

namespace Quellmarch.Enemies;

/// <summary>A vehicle of the Raad, with or without a driver.</summary>
public abstract class EnemyRaadVehicleBehaviour : Component
{
    protected IntLock pilotable;

    public TargetableBehaviour Targetable { get; private set; } = null!;

    public HealthBehaviour? Health { get; private set; }

    /// <summary>Requests to forbid this are counted, and each has to be taken back.</summary>
    public bool CanBePilot
    {
        get => !pilotable.IsLocked;
        set => pilotable.IsLocked = !value;
    }

    protected override void OnCreate()
    {
        Targetable = Get<TargetableBehaviour>()!;
        Health = Get<HealthBehaviour>();
    }
}
