using System.Numerics;

namespace Quellmarch.Battlefield.Locomotion;

/// <summary>One lane of a path: points in walking order, shared by all who walk it.</summary>
public class Subpath(List<Vector2> points)
{
    public List<Vector2> Points => points;
}
