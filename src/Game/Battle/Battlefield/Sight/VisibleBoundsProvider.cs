namespace Quellmarch.Battlefield;

/// <summary>Provides the box that has to be visible for an object to appear.</summary>
public interface VisibleBoundsProvider : IEngineObject
{
    Bounds GetBounds();
    int GetPlayer();
}
