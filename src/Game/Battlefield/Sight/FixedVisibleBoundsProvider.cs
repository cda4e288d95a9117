using Quellmarch.Engine;

namespace Quellmarch.Battlefield;

/// <summary>Lets something that is no unit, and nobody's, be hidden and seen.</summary>
public sealed class FixedVisibleBoundsProvider : Component, VisibleBoundsProvider
{
    public Bounds visibleBounds;

    public Bounds GetBounds() => visibleBounds;

    public int GetPlayer() => -1;
}
