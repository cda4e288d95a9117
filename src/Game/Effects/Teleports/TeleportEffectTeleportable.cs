using Quellmarch.Engine;

namespace Quellmarch.Effects;

/// <summary>Names another object whose picture is beamed in place of its own.</summary>
public interface TeleportEffectTeleportable : IEngineObject
{
    SceneObject GetTeleportObject();
}
