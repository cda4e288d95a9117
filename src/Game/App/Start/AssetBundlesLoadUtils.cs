using System.IO;
using Quellmarch.Engine;
using Quellmarch.Services;

namespace Quellmarch.App;

/// <summary>The packs that a scene of the start needs before the game can go on.</summary>
public sealed class LoadAssetBundlesData
{
    public List<string> assetBundleNames = [];
}

public static class AssetBundlesLoadUtils
{
    /// <summary>Fails with the first that isn't there. They are opened as they are read, so nobody waits.</summary>
    public static void LoadListOfAssetBundles(List<string> assetBundleNames)
    {
        foreach (var name in assetBundleNames)
            if (AssetBundleManager.GetLoadedAssetBundleAutoVariants(name, out var error) == null)
                throw new DirectoryNotFoundException($"Failed to GetLoadedAssetBundle from bundle:{name}, error:{error}");
    }
}
