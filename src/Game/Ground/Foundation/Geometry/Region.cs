namespace Quellmarch.Foundation;

/// <summary>A place with a name for stage scripts. Any unit close enough to its object is inside.</summary>
public sealed class Region : Component
{
    /// <summary>The radius on the ground.</summary>
    public float range = 100;
}
