using Quellmarch.Battlefield;

namespace Quellmarch.Enemies;

/// <summary>Finds the empty vehicles that belong to a structure's side.</summary>
public sealed class EnemyRaadGyrodromeVehiclesSearcher(TargetableBehaviour structure)
{
    /// <summary>The minimum distance between two vehicles.</summary>
    public const float Room = 20;

    private readonly List<TargetableBehaviour> tmpList = [];
    private readonly List<EnemyRaadVehicleInactiveBehaviour> near = [];

    /// <summary>Appends them to the list.</summary>
    public void CollectVehiclesInArea(Vector2 centre, float range, List<EnemyRaadVehicleInactiveBehaviour> vehicles)
    {
        tmpList.Clear();
        Utils.CollectTargetsInArea(structure.playerFlags, new TargetsFilter
        {
            areaCenter = centre, range = range, targets = tmpList, movementSpaceType = MovementSpaceType.All, targetType = TargetType.All
        });
        foreach (var target in tmpList)
            if (target.Get<EnemyRaadVehicleInactiveBehaviour>() is { } vehicle) vehicles.Add(vehicle);
    }

    public bool ExistsVehiclesNearPosition(Vector2 position)
    {
        near.Clear();
        CollectVehiclesInArea(position, Room, near);
        return near.Count > 0;
    }
}
