using System.IO;

namespace Quellmarch.App;

/// <summary>The packs that one of the first scenes needs before the game can continue.</summary>
public sealed class LoadAssetBundlesData
{
    public List<string> assetBundleNames = [];
}

public static class AssetBundlesLoadUtils
{
    /// <summary>Fails at the first missing pack. Packs are opened when they are first used, so this doesn't take long.</summary>
    public static void LoadListOfAssetBundles(List<string> assetBundleNames)
    {
        foreach (var name in assetBundleNames)
            if (AssetBundleManager.GetLoadedAssetBundleAutoVariants(name, out var error) == null)
                throw new DirectoryNotFoundException($"Failed to GetLoadedAssetBundle from bundle:{name}, error:{error}");
    }
}
