using Quellmarch.Engine.Ground;

namespace Quellmarch.Combat;

/// <summary>An object that blocks shots and searches.</summary>
public interface Barrier : IEngineObject
{
    /// <summary>Whether this collider belongs to the barrier.</summary>
    bool IsCollider(Collider collider);
}
