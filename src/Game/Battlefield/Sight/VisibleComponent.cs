using Quellmarch.Engine;

namespace Quellmarch.Battlefield;

/// <summary>Shows an entity to the player only where he sees it.</summary>
public class VisibleComponent : Component
{
    public bool IsVisibleAndInsideCamera() => throw new NotImplementedException();
}
