namespace Quellmarch.Units;

/// <summary>A unit that doesn't walk long ways, but flies them, for example.</summary>
public interface LongWays
{
    /// <summary>How many times as fast as on foot it gets there.</summary>
    float GetHaste(Vector2 place);
}
