using Quellmarch.Engine.Content;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>Portals that open one after the other, and who comes out of each if nobody shuts it.</summary>
public sealed class PortalRound
{
    [NameOf("pack")] public string pack = "";
    public List<PortalOpening> openings = [];

    /// <summary>Afterwards there is room for another squad.</summary>
    public bool givesCommandPoint;
}

public sealed class PortalOpening
{
    public Spawner portal = null!;

    /// <summary>Seconds after the round has begun.</summary>
    public float at;
}
