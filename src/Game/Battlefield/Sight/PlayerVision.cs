using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Battlefield;

/// <summary>What one player sees of the battlefield.</summary>
public interface PlayerVision
{
    /// <summary>Opens the field around a place, until the answer is removed.</summary>
    UnitVision CreateVisionUnit(Vector2 position, float range);

    bool InsideVision(Vector2 position);

    /// <summary>Whether a corner of the box, placed at the position, is seen.</summary>
    bool InsideVision(Vector2 position, Bounds bounds);

    /// <summary>Off, the player sees everything.</summary>
    void SetEnabled(bool enabled);

    bool IsEnabled();
}
