using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Ground;
using Quellmarch.Foundation;

namespace Quellmarch.Battlefield;

/// <summary>Questions about the walkable ground of the scene, in game coordinates. Distances are mesh units of 30 game units.</summary>
public static class NavMesh2dUtils
{
    public const float NAV_MESH_WORLD_SCALE = GroundScale.MeshUnit;

    // How far a chosen place may lie beside the ground.
    public const float NAV_HERODEPLOY_ADJUST_DEFAULT_DISTANCE = 2;
    public const float NAV_POWERS_ADJUST_DEFAULT_DISTANCE = 2;
    public const float NAV_SQUADS_ADJUST_DEFAULT_DISTANCE = 20;

    private const float LongestWay = 100000;

    /// <summary>Game units to mesh units.</summary>
    public static float ConvertDistanceTo3d(float distance) => distance / NAV_MESH_WORLD_SCALE;

    /// <summary>The nearest place on the ground within the distance, or the position itself if there is none.</summary>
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

    /// <summary>Whether one can go straight from one place to the other; if not, where the way ends.</summary>
    public static bool CheckStraightNavPath(Vector3 source, Vector3 destination, out Vector3 samplePosition, int navMeshAreaMask)
    {
        var isBlocked = SceneGround.Current.RayCast(source.ToVector2(), destination.ToVector2(), navMeshAreaMask, out var end);
        samplePosition = isBlocked ? new Vector3(end, 0) : destination;
        return !isBlocked;
    }

    /// <summary>Which child of the parent is reached on the shortest way; the origin if none is.</summary>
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

    /// <summary>Tries places at a distance until one lies near the ground, and puts it on it.</summary>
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
