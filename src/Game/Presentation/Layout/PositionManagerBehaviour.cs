using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Presentation;

/// <summary>Hands out places so that all are used alike.</summary>
public sealed class PositionManagerBehaviour : Component
{
    public List<Position> positions = [];

    /// <summary>The one that the fewest use now, from a random one on among equals; null when there are none. Give it back later.</summary>
    public Position? GetLessUsedPosition()
    {
        if (positions.Count == 0) return null;
        var best = positions[0];
        var i = Rng.Range(0, positions.Count);
        for (var asked = 0; asked < positions.Count; asked++)
        {
            if (positions[i].numUsed < best.numUsed) best = positions[i];
            i = (i + 1) % positions.Count;
        }
        best.numUsed++;
        return best;
    }

    public void ReturnPosition(Position pos) => pos.numUsed = Math.Max(0, pos.numUsed - 1);
}

public sealed class Position
{
    /// <summary>In the space of the object.</summary>
    public Vector2 pos;

    public int numUsed;
}
