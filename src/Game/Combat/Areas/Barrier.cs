using Quellmarch.Engine;
using Quellmarch.Engine.Ground;

namespace Quellmarch.Combat;

/// <summary>A body that shots and searches don't pass.</summary>
public interface Barrier : IEngineObject
{
    /// <summary>Whether this collider is the barrier's own.</summary>
    bool IsCollider(Collider collider);
}
