
namespace Quellmarch.Developer;

/// <summary>Names an object for games with cheats. There are none, so it is never created.</summary>
public sealed class CheatsEnabledObjectSpawner : Component
{
    public Template? gameObjectTemplate;
}
