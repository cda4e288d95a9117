namespace Quellmarch.Battlefield;

/// <summary>One player's vision of the battlefield.</summary>
public interface PlayerVision
{
    /// <summary>Makes the area around a position visible until the returned vision is removed.</summary>
    UnitVision CreateVisionUnit(Vector2 position, float range);

    bool InsideVision(Vector2 position);

    /// <summary>Whether the ground looks lit in the player's fog. This is exact, also where <see cref="InsideVision(Vector2)"/> is not.</summary>
    bool IsLit(Vector2 position);

    /// <summary>Whether a corner of the box at this position is visible.</summary>
    bool InsideVision(Vector2 position, Bounds bounds);

    /// <summary>Whether something in this box can be seen. Nothing hides where the ground looks lit.</summary>
    bool Sees(Vector2 position, Bounds bounds) => InsideVision(position, bounds) || IsLit(position);

    /// <summary>If false, the player sees everything.</summary>
    void SetEnabled(bool enabled);

    bool IsEnabled();
}
