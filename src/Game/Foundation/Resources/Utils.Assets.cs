using System.IO;
using System.Text.Json;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Services;
using SmartFormat;
using SmartFormat.Core.Settings;
using SmartFormat.Extensions;

namespace Quellmarch.Foundation;

public static partial class Utils
{
    private static SmartFormatter? defaultTextFormatter;

    public static JsonElement LoadJsonData(string jsonFile) =>
        (Assets.LoadText(jsonFile) ?? throw new FileNotFoundException($"There is no text \"{jsonFile}\"", jsonFile)).Text.ToObject();

    /// <summary>Only the last part of the name counts; null when the pack has no such asset.</summary>
    public static T? LoadAssetFromBundle<T>(string assetName, string assetBundleName) where T : class, IAsset =>
        AssetBundleManager.LoadAssetSync<T>(assetBundleName, assetName[(assetName.LastIndexOf('/') + 1)..]);

    public static T? LoadAssetFromIngameBundle<T>(string assetName) where T : class,
        IAsset => LoadAssetFromBundle<T>(assetName, AssetBundlesNames.IngameAssetsBundle);

    public static T? LoadAssetFromSoundsBundle<T>(string assetName) where T : class,
        IAsset => LoadAssetFromBundle<T>(assetName, AssetBundlesNames.SoundsAssetsBundle);

    /// <summary>Clears up between two scenes, while nobody watches.</summary>
    public static void UnloadUnusedAssets() => GC.Collect();

    /// <summary>
    /// Fills texts such as "({Current}/{Total}) remaining" from a dictionary. What can't be filled says so in the text
    /// instead of failing.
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

    /// <summary>The first text that is filled takes some 20 ms: nobody sees them while a scene loads.</summary>
    public static void PrepareTextFormatter() => GetDefaultTextFormatter().Format("{Any}", new Dictionary<string, string> { ["Any"] = "" });
}
