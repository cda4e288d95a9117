using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Battlefield.Locomotion;

public static class NavMovementExtensions
{
    /// <summary>For actions that end: the unit stays where it is, also if it is told to go on.</summary>
    public static void StandStill(this NavMovementBase movement, SceneObject unit)
    {
        movement.SetDestination(unit.Transform.Position.ToVector2());
        movement.Stop();
    }
}
