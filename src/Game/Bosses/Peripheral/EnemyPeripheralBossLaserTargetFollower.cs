using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Bosses;

/// <summary>The end of a beam on the ground, which chases people.</summary>
public class EnemyPeripheralBossLaserTargetFollower : Component
{
    /// <summary>It heats for so long before it burns.</summary>
    public Accumulator preparationCooldown = new() { total = 3 };

    /// <summary>It takes part in the salvo.</summary>
    public bool IsActivated => throw new NotImplementedException();

    public void Activate() => throw new NotImplementedException();

    public void Deactivate() => throw new NotImplementedException();

    public void TurnOff() => throw new NotImplementedException();

    /// <summary>World units in a thirtieth of a second.</summary>
    public void SetSpeed(float speed) => throw new NotImplementedException();

    public void SetPosition(Vector3 position) => throw new NotImplementedException();
}
