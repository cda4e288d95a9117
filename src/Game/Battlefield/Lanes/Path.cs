using System.Numerics;

namespace Quellmarch.Battlefield;

/// <summary>A way through a stage: its center line and then the lanes beside it, made once for all who walk it.</summary>
public class Path(List<Subpath> subpaths)
{
    public int SubpathCount => subpaths.Count;

    public Subpath GetSubpath(int subpath) => subpaths[subpath];

    public Vector2 GetNode(int subpath, int node) => subpaths[subpath].GetNode(node);
}
