namespace Quellmarch.Combat;

/// <summary>The flight times for the nearest and the farthest shots. In between, the time increases evenly.</summary>
public sealed class ParabolaTimeConfiguration
{
    public Interval range = new();
    /// <summary>In seconds.</summary>
    public Interval time = new();
}
