using System.Text.Json;
using Quellmarch.Meta;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>Writes all awards for the Google Play Games console.</summary>
public sealed class AchievementsGoogleFileGenerator
{
    private static readonly string[] languages = ["en_US", "es", "it", "fr", "de", "pt", "ru", "ja", "ko", "zh", "zh_HK", "id"];

    public static string GetAchievementsServicesFolder() => AchievementsExport.Folder;

    public void GenerateFile(List<IAchievement> achievements) => AchievementsExport.Write(
        nameof(AchievementsGoogleFileGenerator), GetAchievementsServicesFolder() + "google-achievements-export.json", () => JsonSerializer.Serialize(Describe(achievements)));

    private static List<AchievementGoogleData> Describe(List<IAchievement> achievements)
    {
        var identifiers = new SocialKeyMapper();
        AchievementIdentifierUtils.LoadAchievementIdentifiers(AchievementIdentifierUtils.GoogleIdentifiers, identifiers);
        Localization.ConfigureLocale(new Locale(AchievementsExport.FirstLanguage));
        var described = achievements.Select((achievement, order) => new AchievementGoogleData(achievement, order, identifiers)).ToList();
        foreach (var language in AchievementsExport.Spoken(languages))
        {
            Localization.ConfigureLocale(new Locale(language));
            for (var i = 0; i < achievements.Count; i++) described[i].Localization.Add(new AchievementLocalizationGoogleData(achievements[i], language));
        }
        return described;
    }

    // The names and order of the properties are those of the file's keys.
    public sealed class AchievementGoogleData(IAchievement achievement, int order, SocialKeyMapper identifiers)
    {
        private readonly AchievementDefinition definition = achievement.AchievementDefinition;

        public string NameId { get; } = AchievementsExport.GetName(achievement);
        public string Id => definition.id;
        public string GoogleId => identifiers.GetId(definition.id) ?? "";
        public string Type => definition.accumulable && Total > 1 ? "INCREMENTAL" : "STANDARD";
        public int Total => definition.GetTotal();
        public int Order => order;
        public string Icon => definition.iconName;
        public List<AchievementLocalizationGoogleData> Localization { get; } = [];
    }

    public sealed class AchievementLocalizationGoogleData(IAchievement achievement, string language)
    {
        public string Locale => language;
        public string Name { get; } = AchievementsExport.GetName(achievement);
        public string Description { get; } = AchievementsExport.GetDescription(achievement);
    }
}
