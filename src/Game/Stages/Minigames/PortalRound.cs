using Quellmarch.Engine.Content;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>Portals that open one after the other, and the enemies that come out if no one closes them.</summary>
public sealed class PortalRound
{
    [NameOf("pack")] public string pack = "";
    public List<PortalOpening> openings = [];

    /// <summary>If true, the player can have one more squad after the round.</summary>
    public bool givesCommandPoint;
}

public sealed class PortalOpening
{
    public Spawner portal = null!;

    /// <summary>Seconds after the beginning of the round.</summary>
    public float at;
}
