namespace Quellmarch.Developer;

/// <summary>Lists a stage's films, for anyone who looks at the scene.</summary>
public sealed class DebugCinematicsController : Component
{
    public List<SceneObject> stageCinematics = [];
}
