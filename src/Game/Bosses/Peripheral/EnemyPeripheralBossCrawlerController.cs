using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Bosses;

/// <summary>Walks to a group of tower holders and blocks them.</summary>
public class EnemyPeripheralBossCrawlerController : Component
{
    /// <summary>It arrives.</summary>
    public void Spawn() => throw new NotImplementedException();

    public void MoveTo(Vector2 destination) => throw new NotImplementedException();

    public bool IsMovingTo(Vector2 point) => throw new NotImplementedException();

    /// <summary>Unless it blocks holders already.</summary>
    public void Explode() => throw new NotImplementedException();
}
