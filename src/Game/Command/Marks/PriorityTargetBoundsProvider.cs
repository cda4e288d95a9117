using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Command;

/// <summary>Of big targets, which are marked around a part of them.</summary>
public interface PriorityTargetBoundsProvider : IEngineObject
{
    Bounds GetBounds();
    Vector3 GetPosition();
}
