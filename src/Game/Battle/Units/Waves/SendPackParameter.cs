using Quellmarch.Engine.Content;

namespace Quellmarch.Units;

/// <summary>The pack that a spawner sends, and its destination.</summary>
public record struct SendPackParameter()
{
    /// <summary>The name of the pack in one of the stage's two files.</summary>
    [NameOf(Pack.NameKind)] public string pack = "";

    /// <summary>The index of the pack in the stage's list, if there is no name.</summary>
    public int packId = -1;

    /// <summary>Without a path, the units go straight to their zone.</summary>
    public int pathId = Utils.NO_PATH;

    /// <summary>The zone that the units guard from then on; empty for none.</summary>
    [NameOf(NameOfAttribute.SceneObject)] public string patrolId = "";
    public int group;
}
