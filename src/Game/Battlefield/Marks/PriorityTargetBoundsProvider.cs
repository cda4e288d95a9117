using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Battlefield;

/// <summary>Of big targets, which are marked around a part of them.</summary>
public interface PriorityTargetBoundsProvider : IEngineObject
{
    /// <summary>Whoever marks the target does it anew.</summary>
    Event EventBoundsChanged { get; }

    Bounds GetBounds();
    Vector3 GetPosition();
}
