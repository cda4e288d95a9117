using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Presentation;

/// <summary>A way that has worn the ground of its stage: the painted lanes follow these.</summary>
public interface IRoad : IEngineObject
{
    /// <summary>0 leaves no trace.</summary>
    float RoadWidth { get; }

    /// <summary>Adds the way's points in the scene. The painted lane leans on those between its ends.</summary>
    void CollectRoad(List<Vector2> points);
}
