using Quellmarch.Engine;

namespace Quellmarch.Controls;

/// <summary>Says how far a battlefield reaches.</summary>
public interface WorldBoundsProvider : IEngineObject
{
    Bounds GetWorldBounds();
}
