using Quellmarch.Engine.Ground;

namespace Quellmarch.Battlefield;

/// <summary>Queries about the walkable ground of the scene, in game coordinates. Distances are in mesh units, which are 30 game units.</summary>
public static class NavMesh2dUtils
{
    public const float NAV_MESH_WORLD_SCALE = GroundScale.MeshUnit;

    // How far from the ground a selected position can be.
    public const float NAV_HERODEPLOY_ADJUST_DEFAULT_DISTANCE = 2;
    public const float NAV_POWERS_ADJUST_DEFAULT_DISTANCE = 2;
    public const float NAV_SQUADS_ADJUST_DEFAULT_DISTANCE = 20;

    private const float LongestWay = 100000;

    /// <summary>Converts game units to mesh units.</summary>
    public static float ConvertDistanceTo3d(float distance) => distance / NAV_MESH_WORLD_SCALE;

    /// <summary>Converts a position or a size to mesh units, as if the ground were seen from above.</summary>
    public static Vector2 ConvertTo3d(Vector2 position) => position.UndoGamePerspective() / NAV_MESH_WORLD_SCALE;

    public static Vector2 ConvertFrom3d(Vector2 position) => position.ApplyGamePerspective() * NAV_MESH_WORLD_SCALE;

    /// <summary>The nearest position on the ground within this distance, or the original position if there is none.</summary>
    public static Vector2 AdjustsPositionToWorld(Vector2 position2d, float distance, int navAreaMask)
    {
        TryAdjustPositionToWorld(position2d, distance, out var adjusted, navAreaMask);
        return adjusted;
    }

    public static bool TryAdjustPositionToWorld(Vector2 position2d, float distance, out Vector2 adjustedPosition2d, int navMeshAreaMask)
    {
        if (SceneGround.Current.Sample(position2d, distance, navMeshAreaMask, out adjustedPosition2d)) return true;
        adjustedPosition2d = position2d;
        return false;
    }

    /// <summary>Whether there is a straight walkable line between two positions. If not, it also returns where the line ends.</summary>
    public static bool CheckStraightNavPath(Vector3 source, Vector3 destination, out Vector3 samplePosition, int navMeshAreaMask)
    {
        var isBlocked = SceneGround.Current.RayCast(source.ToVector2(), destination.ToVector2(), navMeshAreaMask, out var end);
        samplePosition = isBlocked ? new Vector3(end, 0) : destination;
        return !isBlocked;
    }

    /// <summary>The position of the parent's child with the shortest path, or the origin if none can be reached.</summary>
    public static Vector2 GetBestPathDestination(Vector2 origin, SceneObject destinationReferenceParent, int navMeshAreaMask)
    {
        var (best, bestLength) = (origin, LongestWay);
        var path = new GroundPath();
        for (var i = 0; i < destinationReferenceParent.Transform.ChildCount; i++)
        {
            var destination = destinationReferenceParent.Transform.Child(i).Position.ToVector2();
            if (!SceneGround.Current.FindPath(origin, destination, navMeshAreaMask, path) || path.Length >= bestLength) continue;
            (best, bestLength) = (destination, path.Length);
        }
        return best;
    }

    /// <summary>Tries random positions within the range until one is close enough to the ground, and moves it there.</summary>
    public static bool GetRandomValidPositionAroundPoint(Vector2 origin, float minRange,
        float maxRange, int maxTries, int navMeshAreaMasks, out Vector2 position)
    {
        position = origin;
        for (var i = 0; i < maxTries; i++)
        {
            var candidate = origin + Utils.RandomizePositionInCircle(minRange, maxRange);
            if (TryAdjustPositionToWorld(candidate, NAV_SQUADS_ADJUST_DEFAULT_DISTANCE, out position, navMeshAreaMasks)) return true;
        }
        return false;
    }
}
