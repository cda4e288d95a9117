using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>Knows all flying lasers that a guardian can reflect.</summary>
public sealed class GuardianLasersManager : Component
{
    private readonly List<GuardianReflectableLaser> lasers = [];

    /// <summary>The one on the world, created at the first request. Null if there is no world.</summary>
    public static GuardianLasersManager? Find()
    {
        var world = UniqueGameObjects.GetWorld();
        return world == null ? null : world.Object.AddComponentIfNotExist<GuardianLasersManager>();
    }

    public void Register(GuardianReflectableLaser laser) => lasers.Add(laser);

    public void Unregister(GuardianReflectableLaser laser) => lasers.Remove(laser);

    /// <summary>The live list.</summary>
    public List<GuardianReflectableLaser> GetLasers() => lasers;
}
