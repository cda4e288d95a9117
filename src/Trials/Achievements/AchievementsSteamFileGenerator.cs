using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>Writes all awards in Steam's format.</summary>
public sealed class AchievementsSteamFileGenerator
{
    private const string LockedSuffix = "_gray";
    private const int LockedSuffixPlace = 24; // in the names that the format was made for

    private static readonly string[] steamLanguages = ["en_US", "es", "it", "fr", "de", "pt", "ru", "ja", "ko", "zh", "zh_HK"];

    public static string GetAchievementsServicesFolder() => AchievementsExport.Folder;

    public void GenerateFile(List<IAchievement> achievements) => AchievementsExport.Write(
        nameof(AchievementsSteamFileGenerator), GetAchievementsServicesFolder() + "steam-achievements-export.txt", () => string.Join(',', achievements.Select(Describe)));

    public static string GetNameLocalizedString(IAchievement achievement, string language) => Quote(AchievementsExport.GetName, achievement, language);

    public static string GetDescLocalizedString(IAchievement achievement, string language) => Quote(AchievementsExport.GetDescription, achievement, language);

    public static string EscapeRequiredChars(string text)
    {
        foreach (var sign in (string[])["'", "\"", "«", "»"]) text = text.Replace(sign, "\\" + sign);
        return text.ReplaceLineEndings("");
    }

    private static string Describe(IAchievement achievement)
    {
        var (id, icon) = (achievement.AchievementDefinition.id, achievement.AchievementDefinition.iconName);
        var locked = icon.Insert(Math.Min(LockedSuffixPlace, icon.Length), LockedSuffix);
        var languages = AchievementsExport.Spoken(steamLanguages);
        var names = string.Join(',', languages.Select(language => GetNameLocalizedString(achievement, language)));
        var descriptions = string.Join(',', languages.Select(language => GetDescLocalizedString(achievement, language)));
        return $"{{ id= '{id}', icon= '{icon}.png', icon_locked= '{locked}.png', name=  {{{names}}}, desc= {{{descriptions}}} }}\n";
    }

    private static string Quote(Func<IAchievement, string> get, IAchievement achievement, string language)
    {
        Localization.ConfigureLocale(new Locale(language));
        return $"'{EscapeRequiredChars(get(achievement))}'";
    }
}
