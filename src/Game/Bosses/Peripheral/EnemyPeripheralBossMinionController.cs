using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Bosses;

/// <summary>One of the flying minions around the boss of the Peripherals.</summary>
public class EnemyPeripheralBossMinionController : Component
{
    /// <summary>It arrives.</summary>
    public void Spawn() => throw new NotImplementedException();

    public void Explode() => throw new NotImplementedException();

    /// <summary>From now on nothing can stop it.</summary>
    public void PrepareForSacrifice() => throw new NotImplementedException();

    /// <summary>After so many seconds it dives there and explodes.</summary>
    public void Sacrifice(Vector3 destination, float windUp) => throw new NotImplementedException();

    public void SwapFormation(Vector3 destination) => throw new NotImplementedException();
}
