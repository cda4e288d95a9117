using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Enemies;

/// <summary>A vehicle of the Raad, with or without a driver.</summary>
public abstract class EnemyRaadVehicleBehaviour : Component
{
    protected IntLock pilotable;

    public TargetableBehaviour Targetable { get; private set; } = null!; // this and the next from its creation on

    public HealthBehaviour? Health { get; private set; }

    /// <summary>Counted: who forbids it has to allow it again.</summary>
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
