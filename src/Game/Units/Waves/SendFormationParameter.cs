using Quellmarch.Engine.Content;
using Quellmarch.Foundation;

namespace Quellmarch.Units;

/// <summary>Which formation a spawner sends, and where to.</summary>
public record struct SendFormationParameter()
{
    public string formationId = "";
    public int path = Utils.NO_PATH;

    /// <summary>The first one, where none is given.</summary>
    public int subPath = Utils.NO_SUBPATH;

    /// <summary>The zone that they guard at the end of their path; empty for none.</summary>
    [NameOf(NameOfAttribute.SceneObject)] public string patrolZoneId = "";
}
