using System.IO;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Storage;
using Quellmarch.Foundation;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>What the exports for different consoles have in common. While they write, the game speaks other languages.</summary>
internal static class AchievementsExport
{
    public const string FirstLanguage = "en_US";

    public static string Folder => DataFolder.Path + "/";

    /// <summary>Those of a console's languages that the game speaks.</summary>
    public static List<string> Spoken(IEnumerable<string> languages)
    {
        var spoken = Assets.Load<LanguagesConfigurationDataAsset>("", "languages")!.languageSelectionItems.Where(static item => !item.disabled);
        return [.. languages.Intersect(spoken.Select(static item => item.id))];
    }

    /// <summary>In the place of an earlier one. A failure is logged, and leaves no file.</summary>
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
