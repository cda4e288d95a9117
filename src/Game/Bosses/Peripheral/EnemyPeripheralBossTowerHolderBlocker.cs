using Quellmarch.Engine;

namespace Quellmarch.Bosses;

/// <summary>Keeps the tower holders around it empty.</summary>
public class EnemyPeripheralBossTowerHolderBlocker : Component
{
    protected override void OnPhysicsStep() => throw new NotImplementedException();
}
