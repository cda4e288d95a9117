using System.IO;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Storage;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>The common parts of the exports for different consoles. While an export is written, the game switches languages.</summary>
internal static class AchievementsExport
{
    public const string FirstLanguage = "en_US";

    public static string Folder => DataFolder.Path + "/";

    /// <summary>The languages of a console that the game supports.</summary>
    public static List<string> Spoken(IEnumerable<string> languages)
    {
        var spoken = Assets.Load<LanguagesConfigurationDataAsset>("", "languages")!.languageSelectionItems.Where(static item => !item.disabled);
        return [.. languages.Intersect(spoken.Select(static item => item.id))];
    }

    /// <summary>Replaces an earlier file. An error is logged, and then no file remains.</summary>
    public static void Write(string exporter, string file, Func<string> make)
    {
        var before = Localization.GetConfiguredLocale();
        try
        {
            File.Delete(file);
            File.WriteAllText(file, make());
        }
        catch (Exception e)
        {
            Log.Error($"ERROR {exporter}: {e.Message}");
        }
        finally
        {
            Localization.ConfigureLocale(before);
        }
    }

    public static string GetName(IAchievement achievement) => Localization.GetLocalizedString(achievement.AchievementDefinition.GetLocalizationKey() + "_NAME");

    public static string GetDescription(IAchievement achievement) => achievement.AchievementDefinition.GetLocalizedDescription();
}
