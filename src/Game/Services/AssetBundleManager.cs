using System.IO;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;

namespace Quellmarch.Services;

/// <summary>
/// The packs by the names that the game knows them by. A pack is a folder that the workshop has made, and open as soon as it is
/// there. One that is made in variants has a folder for each, such as "ingameassets.hd". Templates and data assets lie in no pack:
/// they are found whichever is named.
/// </summary>
public static class AssetBundleManager
{
    static AssetBundleManager() => GameLoop.OnReset(static () => ActiveVariants = []);

    /// <summary>Names of variants, the best first.</summary>
    public static string[] ActiveVariants { get; set; } = [];

    /// <summary>The asset of that name and type, null when the pack has none. Without the pack nothing can go on, so that fails.</summary>
    public static T? LoadAssetSync<T>(string bundleName, string assetName) where T : class, IAsset
    {
        if (!LiesInPack<T>()) return Assets.Load<T>(bundleName, assetName);
        if (GetLoadedAssetBundleAutoVariants(bundleName, out var error) is { } bundle) return Assets.Load<T>(bundle, assetName);
        throw new DirectoryNotFoundException($"Failed to GetLoadedAssetBundle from originalBundle:{bundleName}, " +
            $"variantBundle:{RemapVariantName(bundleName)}, assetName:{assetName}, error:{error}");
    }

    /// <summary>The same over several frames. It ends with nothing when the pack isn't there.</summary>
    public static AssetLoad<T> LoadAssetAsync<T>(string bundleName, string assetName) where T : class, IAsset
    {
        if (LiesInPack<T>() && GetLoadedAssetBundleAutoVariants(bundleName, out var error) == null) Log.Error($"{error}: {bundleName}");
        return Assets.LoadOverFrames<T>(RemapVariantName(bundleName), assetName);
    }

    /// <summary>The name of the pack with its variant. Null, with an error, when it isn't there.</summary>
    public static string? GetLoadedAssetBundleAutoVariants(string bundleName, out string error)
    {
        var bundle = RemapVariantName(bundleName);
        var isThere = Directory.Exists(Path.Combine(Assets.PackFolder, bundle));
        error = isThere ? "" : "Can't open bundle file";
        return isThere ? bundle : null;
    }

    /// <summary>Of several variants the one that is named first among the active ones.</summary>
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
