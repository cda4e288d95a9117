using Quellmarch.Foundation;

namespace Quellmarch.Combat;

/// <summary>The time of flight for the nearest and the farthest shots; between them it grows evenly.</summary>
public class ParabolaTimeConfiguration
{
    public Interval range = new();
    /// <summary>Seconds.</summary>
    public Interval time = new();
}
