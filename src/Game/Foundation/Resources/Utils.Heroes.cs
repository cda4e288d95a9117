using System.Globalization;
using Quellmarch.Engine;
using Quellmarch.Services;
using Quellmarch.Settings;

namespace Quellmarch.Foundation;

// How the game finds what belongs to a hero: by the key of the hero's settings.
public static partial class Utils
{
    public static string UppercaseFirst(string? s) =>
        string.IsNullOrEmpty(s) ? "" : char.ToUpper(s[0], CultureInfo.InvariantCulture) + s[1..];

    /// <summary>"hero_dr_dirad" is HeroDrDirad in the names of assets.</summary>
    public static string ConvertHeroKeyToName(string heroKey) => string.Concat(heroKey.Split('_').Select(UppercaseFirst));

    public static HeroConfigurationData? GetHeroConfiguration(string heroName) =>
        AssetBundleManager.LoadAssetSync<HeroConfigurationDataAsset>(
            AssetBundlesNames.IngameAssetsBundle, ConvertHeroKeyToName(heroName) + "ConfigurationData")?.heroConfiguration;

    /// <summary>For test scenes.</summary>
    public static HeroConfigurationData? GetTestHeroData() => GetHeroConfiguration("hero_marine");

    /// <summary>A copy of its own for each caller; null when content has none.</summary>
    public static HeroesConfigurationDataAsset? GetHeroesConfigurationData() =>
        LoadAssetFromIngameBundle<HeroesConfigurationDataAsset>("HeroesConfigurationData") is { } asset ? DataAsset.Copy(asset) : null;
}
