namespace Quellmarch.Effects;

/// <summary>Replaces its own object with a different one for the teleport effect.</summary>
public interface TeleportEffectTeleportable : IEngineObject
{
    SceneObject GetTeleportObject();
}
