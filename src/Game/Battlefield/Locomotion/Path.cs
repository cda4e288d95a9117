namespace Quellmarch.Battlefield.Locomotion;

/// <summary>A way through a stage: its centre line and the lanes beside it.</summary>
public class Path(List<Subpath> subpaths)
{
    public int SubpathCount => subpaths.Count;

    public Subpath GetSubpath(int subpath) => subpaths[subpath];
}
