namespace Quellmarch.Presentation;

/// <summary>A path that has worn the ground of its stage. The painted lanes follow these.</summary>
public interface IRoad : IEngineObject
{
    /// <summary>0 leaves no trace.</summary>
    float RoadWidth { get; }

    /// <summary>Adds the path's points in the scene. The painted lane curves along the points between its ends.</summary>
    void CollectRoad(List<Vector2> points);
}
