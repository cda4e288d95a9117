using Quellmarch.Battlefield;

namespace Quellmarch.Toolbox;

/// <summary>Lets the fog hide and reveal an object that isn't a unit and has no owner.</summary>
public sealed class FixedVisibleBoundsProvider : Component, VisibleBoundsProvider
{
    public Bounds visibleBounds;

    public Bounds GetBounds() => visibleBounds;

    public int GetPlayer() => -1;
}
