using Quellmarch.Engine.Ground;

namespace Quellmarch.Battlefield;

/// <summary>A mover's path: corners on the ground, or a straight line through everything.</summary>
public sealed class PathImplementation
{
    /// <summary>How far from the ground the start and end can be, in mesh units.</summary>
    private const float Reach = 10;

    /// <summary>How much longer than the shortest way a way over another place can be, in horizontal game units.</summary>
    private const float LongestDetour = 250;

    private static readonly GroundPath first = new(), second = new();

    private readonly GroundPath path = new();

    /// <summary>How far apart the members of a pack walk around a corner, in game units.</summary>
    private const float PackWidth = 70;

    public bool navMeshEnabled = true;

    /// <summary>The share of that distance at which this mover passes corners.</summary>
    public float cornerShare;

    public GroundPath Path => path;

    /// <summary>The requested destination; null if there is none.</summary>
    public Vector2? Destination { get; set; }

    public int Length => navMeshEnabled ? path.Count : Destination == null ? 0 : 1;

    public Vector2 GetCorner(int index) => navMeshEnabled || Destination == null ? path[index] : Destination.Value;

    public Vector2 GetLastCorner() => GetCorner(Length - 1);

    public void ClearCorners() => path.Clear();

    /// <summary>If there is no ground near the start or the end, there are no corners and it returns false.</summary>
    public bool CalculatePath(Vector2 origin, Vector2 destination, int navArea)
    {
        Destination = destination;
        ClearCorners();
        if (!navMeshEnabled) return true;
        if (!FindPath(origin, destination, navArea, path)) return false;
        KeepOffCorners();
        return true;
    }

    /// <summary>Leads the calculated path over another place, unless that is a long way around.</summary>
    public void LeadOver(Vector2 place)
    {
        var longest = Measure(path) + LongestDetour;
        if (Measure(path[0], place) + Measure(place, path[^1]) > longest) return;
        if (!FindPath(path[0], place, path.Mask, first) || first.IsPartial || !FindPath(place, path.Target, path.Mask, second)) return;
        if (Measure(first) + Measure(second) > longest) return;
        path.Join(first, second);
        KeepOffCorners();
    }

    /// <summary>The way that a mover takes, even if the start or the end is slightly off the ground, as a squad's center is at a corner.</summary>
    public static bool FindPath(Vector2 origin, Vector2 destination, int navArea, GroundPath path)
    {
        var ground = SceneGround.Current;
        if (ground.FindPath(origin, destination, navArea, path)) return true;
        if (!ground.Sample(destination, Reach, navArea, out destination)) return false;
        if (ground.FindPath(origin, destination, navArea, path)) return true;
        return ground.Sample(origin, Reach, navArea, out origin) && ground.FindPath(origin, destination, navArea, path);
    }

    /// <summary>The path's length on the ground. On the screen, its vertical parts are shorter.</summary>
    public static float Measure(GroundPath path)
    {
        var length = 0f;
        for (var i = 1; i < path.Count; i++) length += Measure(path[i - 1], path[i]);
        return length;
    }

    private void KeepOffCorners()
    {
        if (cornerShare > 0) SceneGround.Current.KeepOffCorners(path, cornerShare, PackWidth);
    }

    private static float Measure(Vector2 from, Vector2 to) => (to - from).UndoGamePerspective().Length();
}
