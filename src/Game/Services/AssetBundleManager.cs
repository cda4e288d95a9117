using Quellmarch.Engine;
using Quellmarch.Engine.Content;

namespace Quellmarch.Services;

/// <summary>The packs by the names that the game knows them by.</summary>
public static class AssetBundleManager
{
    /// <summary>The asset of that name and type, null when the pack has none.</summary>
    public static T? LoadAssetSync<T>(string bundleName, string assetName) where T : class, IAsset => Assets.Load<T>(bundleName, assetName);
}
