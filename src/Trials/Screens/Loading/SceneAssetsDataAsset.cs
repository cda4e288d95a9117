using Quellmarch.Engine;

namespace Quellmarch.Developer;

/// <summary>What a scene loads: paths of lists.</summary>
internal sealed class SceneAssetsDataAsset : DataAsset
{
    /// <summary>Of sprite sheets. The first one counts.</summary>
    public List<string> spritesheetAssets = [];

    public List<string> animationsPlistNames = [];
}
