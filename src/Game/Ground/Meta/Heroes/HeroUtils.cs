using System.Globalization;
using Quellmarch.Settings;

namespace Quellmarch.Meta;

// Finds everything that belongs to a hero by the key of the hero's settings.
public static class HeroUtils
{
    extension(Utils)
    {
        public static string UppercaseFirst(string? s) =>
            string.IsNullOrEmpty(s) ? "" : char.ToUpper(s[0], CultureInfo.InvariantCulture) + s[1..];

        /// <summary>Converts a key to the form used in asset names: "hero_dr_dirad" becomes HeroDrDirad.</summary>
        public static string ConvertHeroKeyToName(string heroKey) => string.Concat(heroKey.Split('_').Select(Utils.UppercaseFirst));

        public static HeroConfigurationData? GetHeroConfiguration(string heroName) =>
            Utils.LoadAssetFromIngameBundle<HeroConfigurationDataAsset>(Utils.ConvertHeroKeyToName(heroName) + "ConfigurationData")?.heroConfiguration;

        /// <summary>For test scenes.</summary>
        public static HeroConfigurationData? GetTestHeroData() => Utils.GetHeroConfiguration("hero_marine");

        /// <summary>Returns a new copy for each caller; null if the content has none.</summary>
        public static HeroesConfigurationDataAsset? GetHeroesConfigurationData() =>
            Utils.LoadAssetFromIngameBundle<HeroesConfigurationDataAsset>("HeroesConfigurationData") is { } asset ? DataAsset.Copy(asset) : null;
    }
}
