using System.IO;
using Quellmarch.Engine.Content;

namespace Quellmarch.Foundation;

/// <summary>
/// Finds packs by the names used in the game. A pack is a folder created by the workshop, available as soon as it exists. If it has
/// variants, there is a folder for each, such as "ingameassets.hd". Templates and data assets aren't in any pack: they are found no
/// matter which one is named.
/// </summary>
public static class AssetBundleManager
{
    static AssetBundleManager() => GameLoop.OnReset(static () => ActiveVariants = []);

    /// <summary>The names of variants, the best first.</summary>
    public static string[] ActiveVariants { get; set; } = [];

    /// <summary>
    /// The asset with this name and type, or null if the pack doesn't have it. A missing pack is an error, because nothing works
    /// without it.
    /// </summary>
    public static T? LoadAssetSync<T>(string bundleName, string assetName) where T : class, IAsset
    {
        if (!LiesInPack<T>()) return Assets.Load<T>(bundleName, assetName);
        if (GetLoadedAssetBundleAutoVariants(bundleName, out var error) is { } bundle) return Assets.Load<T>(bundle, assetName);
        throw new DirectoryNotFoundException($"Failed to GetLoadedAssetBundle from originalBundle:{bundleName}, " +
            $"variantBundle:{RemapVariantName(bundleName)}, assetName:{assetName}, error:{error}");
    }

    /// <summary>The same, spread over several frames. Without the pack, the result is empty.</summary>
    public static AssetLoad<T> LoadAssetAsync<T>(string bundleName, string assetName) where T : class, IAsset
    {
        if (LiesInPack<T>() && GetLoadedAssetBundleAutoVariants(bundleName, out var error) == null) Log.Error($"{error}: {bundleName}");
        return Assets.LoadOverFrames<T>(RemapVariantName(bundleName), assetName);
    }

    /// <summary>The name of the pack including its variant. If the pack is missing, returns null and what is wrong.</summary>
    public static string? GetLoadedAssetBundleAutoVariants(string bundleName, out string error)
    {
        var bundle = RemapVariantName(bundleName);
        var isThere = Directory.Exists(Path.Combine(Assets.PackFolder, bundle));
        error = isThere ? "" : "Can't open bundle file";
        return isThere ? bundle : null;
    }

    /// <summary>If there are several variants, the one that comes first in the list of active variants.</summary>
    public static string RemapVariantName(string bundleName)
    {
        if (Directory.Exists(Path.Combine(Assets.PackFolder, bundleName)) || !Directory.Exists(Assets.PackFolder)) return bundleName;
        var variants = Directory.EnumerateDirectories(Assets.PackFolder, bundleName + ".*").Select(folder => Path.GetFileName(folder)!).Order().ToList();
        if (variants.Count == 0) return bundleName;
        var best = variants.MinBy(RankOf)!;
        if (RankOf(best) == int.MaxValue) Log.Warning($"Ambigious asset bundle variant chosen because there was no matching active variant: {best}");
        return best;
    }

    private static int RankOf(string variant) =>
        Array.IndexOf(ActiveVariants, variant[(variant.LastIndexOf('.') + 1)..]) is >= 0 and var rank ? rank : int.MaxValue;

    private static bool LiesInPack<T>() => typeof(T) != typeof(Template) && !typeof(DataAsset).IsAssignableFrom(typeof(T));
}
