using Quellmarch.Engine;

namespace Quellmarch.Foundation;

/// <summary>Questions of debug tools and test scenes about the fog of war.</summary>
public static class FogUtils
{
    public static bool HasFogOfWar() => SceneObject.Find(UniqueGameObjects.FOG_OF_WAR_ID) != null;
}
