using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Presentation;

/// <summary>A drop between areas to walk on, with nothing to walk on in it but what spans it. It is only painted.</summary>
public sealed class GroundChasm : Component
{
    /// <summary>Corners in the object's own coordinates. They may reach under the ground on both sides.</summary>
    public List<Vector2> points = [];
}
