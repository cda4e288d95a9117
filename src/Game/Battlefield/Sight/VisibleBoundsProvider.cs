using Quellmarch.Engine;

namespace Quellmarch.Battlefield;

/// <summary>The box that has to be seen for an object to be seen.</summary>
public interface VisibleBoundsProvider : IEngineObject
{
    Bounds GetBounds();
    int GetPlayer();
}
