using Quellmarch.Engine;

namespace Quellmarch.Foundation;

/// <summary>A place that stage scripts name: whoever comes near its object is in it.</summary>
public sealed class Region : Component
{
    /// <summary>How far it reaches on the ground.</summary>
    public float range = 100;
}
