using System.Globalization;
using Quellmarch.Services;
using Quellmarch.Settings;

namespace Quellmarch.Foundation;

// Finds everything that belongs to a hero by the key of the hero's settings.
public static partial class Utils
{
    public static string UppercaseFirst(string? s) =>
        string.IsNullOrEmpty(s) ? "" : char.ToUpper(s[0], CultureInfo.InvariantCulture) + s[1..];

    /// <summary>Converts a key to the form used in asset names: "hero_dr_dirad" becomes HeroDrDirad.</summary>
    public static string ConvertHeroKeyToName(string heroKey) => string.Concat(heroKey.Split('_').Select(UppercaseFirst));

    public static HeroConfigurationData? GetHeroConfiguration(string heroName) =>
        AssetBundleManager.LoadAssetSync<HeroConfigurationDataAsset>(
            AssetBundlesNames.IngameAssetsBundle, ConvertHeroKeyToName(heroName) + "ConfigurationData")?.heroConfiguration;

    /// <summary>For test scenes.</summary>
    public static HeroConfigurationData? GetTestHeroData() => GetHeroConfiguration("hero_marine");

    /// <summary>Returns a new copy for each caller; null if the content has none.</summary>
    public static HeroesConfigurationDataAsset? GetHeroesConfigurationData() =>
        LoadAssetFromIngameBundle<HeroesConfigurationDataAsset>("HeroesConfigurationData") is { } asset ? DataAsset.Copy(asset) : null;
}
