using Quellmarch.Engine;
using Quellmarch.Engine.Content;

namespace Quellmarch.Developer;

/// <summary>Names what a game with cheats would have. There is none, so it is never made.</summary>
public sealed class CheatsEnabledObjectSpawner : Component
{
    public Template? gameObjectTemplate;
}
