using Quellmarch.Squads;

namespace Quellmarch.Battlefield;

public static class TargetableExtensions
{
    /// <summary>The types of ground that it can be sent across.</summary>
    public static int GetNavMovementMask(this TargetableBehaviour targetable) =>
        targetable.movementSpaceType == MovementSpaceType.Air ? NavMeshAreaMasks.Walkable | NavMeshAreaMasks.Air : NavMeshAreaMasks.Walkable;
}

public static class SquadExtensions
{
    /// <inheritdoc cref="TargetableExtensions.GetNavMovementMask"/>
    public static int GetNavMovementMask(this SquadBehaviour squad) =>
        squad.targetable == null ? NavMeshAreaMasks.Walkable : squad.targetable.GetNavMovementMask();
}
