using Quellmarch.Engine;

namespace Quellmarch.Combat;

/// <summary>Knows the lasers in the air that a guardian can send back. It sits on the world's object.</summary>
[Order(-99)] // lasers placed in a scene look for it
public class GuardianLasersManager : Component
{
    private readonly List<GuardianReflectableLaser> lasers = [];

    public void Register(GuardianReflectableLaser laser) => lasers.Add(laser);

    public void Unregister(GuardianReflectableLaser laser) => lasers.Remove(laser);

    /// <summary>The live list.</summary>
    public List<GuardianReflectableLaser> GetLasers() => lasers;
}
