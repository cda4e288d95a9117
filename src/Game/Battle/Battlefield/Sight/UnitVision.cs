namespace Quellmarch.Battlefield;

/// <summary>One unit's contribution to its player's vision.</summary>
public interface UnitVision
{
    /// <summary>Also restores a vision that was removed.</summary>
    void Update(Vector2 position, float range);

    void Remove();
}
