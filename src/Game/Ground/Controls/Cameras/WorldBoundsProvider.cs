namespace Quellmarch.Controls;

/// <summary>Provides the size of a battlefield.</summary>
public interface WorldBoundsProvider : IEngineObject
{
    Bounds GetWorldBounds();
}
