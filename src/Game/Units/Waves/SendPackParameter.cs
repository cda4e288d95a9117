using Quellmarch.Engine.Content;
using Quellmarch.Foundation;

namespace Quellmarch.Units;

/// <summary>Which pack a spawner sends, and where to.</summary>
public record struct SendPackParameter()
{
    /// <summary>Its name, in either file of the stage.</summary>
    [NameOf(Pack.NameKind)] public string pack = "";

    /// <summary>Its place in the stage's packs, if it isn't named.</summary>
    public int packId = -1;

    /// <summary>Without one, they go straight to their zone.</summary>
    public int pathId = Utils.NO_PATH;

    /// <summary>The zone that they guard from then on; empty for none.</summary>
    [NameOf(NameOfAttribute.SceneObject)] public string patrolId = "";
    public int group;
}
