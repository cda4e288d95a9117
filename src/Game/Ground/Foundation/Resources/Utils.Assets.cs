using System.IO;
using System.Text.Json;
using Quellmarch.Engine.Content;
using SmartFormat;
using SmartFormat.Core.Settings;
using SmartFormat.Extensions;

namespace Quellmarch.Foundation;

public static partial class Utils
{
    private static SmartFormatter? defaultTextFormatter;

    public static JsonElement LoadJsonData(string jsonFile) =>
        (Assets.LoadText(jsonFile) ?? throw new FileNotFoundException($"There is no text \"{jsonFile}\"", jsonFile)).Text.ToObject();

    /// <summary>Uses only the last part of the name. Null if the pack has no such asset.</summary>
    public static T? LoadAssetFromBundle<T>(string assetName, string assetBundleName) where T : class, IAsset =>
        AssetBundleManager.LoadAssetSync<T>(assetBundleName, assetName[(assetName.LastIndexOf('/') + 1)..]);

    public static T? LoadAssetFromIngameBundle<T>(string assetName) where T : class,
        IAsset => LoadAssetFromBundle<T>(assetName, AssetBundlesNames.IngameAssetsBundle);

    public static T? LoadAssetFromSoundsBundle<T>(string assetName) where T : class,
        IAsset => LoadAssetFromBundle<T>(assetName, AssetBundlesNames.SoundsAssetsBundle);

    /// <summary>Cleans up between two scenes, when a short delay isn't noticed.</summary>
    public static void UnloadUnusedAssets() => GC.Collect();

    /// <summary>
    /// Fills texts such as "({Current}/{Total}) remaining" from a dictionary. If something can't be filled, the text says so; there
    /// is no exception.
    /// </summary>
    public static SmartFormatter GetDefaultTextFormatter()
    {
        if (defaultTextFormatter != null) return defaultTextFormatter;
        var settings = new SmartSettings();
        settings.Formatter.ErrorAction = FormatErrorAction.OutputErrorInResult;
        settings.Parser.ErrorAction = ParseErrorAction.OutputErrorInResult;
        defaultTextFormatter = new SmartFormatter(settings);
        defaultTextFormatter.AddExtensions(new DictionarySource());
        defaultTextFormatter.AddExtensions(new DefaultFormatter());
        return defaultTextFormatter;
    }

    /// <summary>The first formatted text takes about 20 ms. This moves the delay to the loading of a scene.</summary>
    public static void PrepareTextFormatter() => GetDefaultTextFormatter().Format("{Any}", new Dictionary<string, string> { ["Any"] = "" });
}
