using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Combat;

/// <summary>What is seen of a shot's way. Points are places on the ground with a height.</summary>
public abstract class BulletTrace : Component
{
    public abstract void Trace(Vector3 origin, Vector3 destination);

    /// <summary>Ends as it likes, and goes back to its pool.</summary>
    public abstract void DestroyTrace();
}
