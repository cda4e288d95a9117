using System.Numerics;

namespace Quellmarch.Battlefield;

/// <summary>What one pair of eyes adds to its player's sight.</summary>
public interface UnitVision
{
    /// <summary>Also brings back what was removed.</summary>
    void Update(Vector2 position, float range);

    void Remove();
}
