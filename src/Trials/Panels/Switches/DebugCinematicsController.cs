using Quellmarch.Engine;

namespace Quellmarch.Developer;

/// <summary>Names the films of a stage for whoever looks at its scene.</summary>
public sealed class DebugCinematicsController : Component
{
    public List<SceneObject> stageCinematics = [];
}
