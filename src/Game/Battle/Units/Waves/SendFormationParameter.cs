using Quellmarch.Engine.Content;

namespace Quellmarch.Units;

/// <summary>The formation that a spawner sends, and its destination.</summary>
public record struct SendFormationParameter()
{
    public string formationId = "";
    public int path = Utils.NO_PATH;

    /// <summary>The default is the first one.</summary>
    public int subPath = Utils.NO_SUBPATH;

    /// <summary>The zone that the units guard at the end of their path; empty for none.</summary>
    [NameOf(NameOfAttribute.SceneObject)] public string patrolZoneId = "";
}
