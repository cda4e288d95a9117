namespace Quellmarch.Battlefield;

/// <summary>A path through a stage: its center line, followed by the lanes next to it. Created once for all units that use it.</summary>
public sealed class Path(List<Subpath> subpaths)
{
    public int SubpathCount => subpaths.Count;

    public Subpath GetSubpath(int subpath) => subpaths[subpath];

    public Vector2 GetNode(int subpath, int node) => subpaths[subpath].GetNode(node);
}
