namespace Quellmarch.Toolbox;

/// <summary>Assigns positions so that all of them are used equally.</summary>
public sealed class PositionManagerBehaviour : Component
{
    public List<Position> positions = [];

    /// <summary>
    /// The position with the fewest current users. If there are several, the first one of the list if it is among them, otherwise a
    /// random one. Null if there are no positions. It has to be released later.
    /// </summary>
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
    /// <summary>In local space.</summary>
    public Vector2 pos;

    public int numUsed;
}
