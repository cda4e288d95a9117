namespace Quellmarch.Developer;

/// <summary>What a scene loads, as paths to lists.</summary>
internal sealed class SceneAssetsDataAsset : DataAsset
{
    /// <summary>The lists of sprite sheets. Only the first one is used.</summary>
    public List<string> spritesheetAssets = [];

    public List<string> animationsPlistNames = [];
}
