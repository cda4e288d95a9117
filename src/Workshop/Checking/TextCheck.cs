using System.Text.Json;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Hud;
using Quellmarch.Menus;
using Quellmarch.Meta;
using Quellmarch.Settings;
using Quellmarch.Windows;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds texts that are missing in an available language, unreadable lines, and keys that only exist in a translation.</summary>
internal sealed class TextCheck : IFileCheck
{
    private const string Folder = "texts/Localization", FilePrefix = "strings-", GoalPrefix = "OBJECTIVE";
    private const int LongestGoal = 58; // in characters

    /// <summary>Texts that menu buttons request by themselves.</summary>
    private static readonly string[] ofButtons =
    [
        "TOOLTIP_ERROR_NOT_ENOUGH_VOZOVADU", "TOOLTIP_ERROR_NOT_ENOUGH_COMMAND_POINTS", "TOOLTIP_SELL_TOWER", "TOOLTIP_SELL_UNIT_TITLE", "TOOLTIP_SELL_UNIT",
        "TOOLTIP_ERROR_CHARGING", "TOOLTIP_ERROR_HERO_STAYS", "TOOLTIP_STOP_UNIT", "TOOLTIP_RECALL_HERO",
        "TOOLTIP_FAMILY_ARMY", "TOOLTIP_FAMILY_MECHA", "TOOLTIP_FAMILY_PSY",
        "TOOLTIP_ARMY_RADAR_TITLE", "TOOLTIP_ARMY_RADAR_DESCRIPTION", "TOOLTIP_ARMY_RADAR_FLAVOUR",
        "TOOLTIP_ARMY_SHIELD_TITLE", "TOOLTIP_ARMY_SHIELD_FLAVOUR",
    ];

    private readonly List<ContentProblem> problems = [];
    private readonly HashSet<string> keys;
    private readonly string edition, folder;

    public TextCheck(string content)
    {
        folder = Path.Combine(content, Folder);
        edition = FilePrefix + Localization.DefaultLocale.GetLanguageCode();
        var file = Path.Combine(folder, edition + ".txt");
        keys = File.Exists(file) ? Read(file) : [];
    }

    public bool Has(string key) => key.Length == 0 || keys.Contains(key);

    /// <summary>Whether a message dialog has a text and a title for this.</summary>
    public bool HasMessage(string name) => Has($"MESSAGE_TOOLTIP_TITLE_{name}") && Has($"MESSAGE_TOOLTIP_DESCRIPTION_{name}");

    public bool HasQuestion(string name) => Has($"CONFIRM_TOOLTIP_{name}");

    public static IEnumerable<ContentProblem> Run(CheckedContent content) => content.Texts.Run();

    public List<ContentProblem> Run()
    {
        if (!Directory.Exists(folder)) return problems;
        foreach (var key in NeededKeys().Concat(Tips()))
            if (!Has(key)) problems.Add(Problem(edition, 0, key, "this text is missing"));
        foreach (var language in Assets.Load<LanguagesConfigurationDataAsset>("", "languages")?.languageSelectionItems ?? [])
            if (!language.disabled && FilePrefix + language.id != edition) FindMissing(FilePrefix + language.id);
        foreach (var file in Directory.EnumerateFiles(folder, $"{FilePrefix}*.txt").Order(StringComparer.Ordinal))
        {
            var name = Path.GetFileNameWithoutExtension(file);
            if (name == edition) continue;
            foreach (var key in Read(file))
                if (!Has(key)) problems.Add(Problem(name, 0, key, $"{edition}.txt has no such text"));
        }
        return problems;
    }

    /// <summary>Keys that the game composes from names in the settings.</summary>
    private static IEnumerable<string> NeededKeys()
    {
        foreach (var type in GameCode.Types)
            foreach (var (kind, key) in NameOfAttribute.ConstantsOf(type))
                if (kind == "text") yield return key;

        foreach (var power in Assets.Load<InappConfigurationDataAsset>("", "InappsConfigurationData")?.inappConfigurations ?? [])
            yield return PowerOfferRewardCard.TitlePrefix + power.inappConfigurationKey.ToUpperInvariant();

        foreach (var upgrade in UpgradeDefinition.LoadUpgradesFromJson(UpgradeDefinition.File))
        {
            yield return $"UPGRADE_NAME_{upgrade.name}";
            yield return $"TOOLTIP_{upgrade.name.ToUpperInvariant()}_NAME";
            for (var level = 0; level < upgrade.maxLevel; level++) yield return $"TOOLTIP_{upgrade.name.ToUpperInvariant()}_DESCRIPTION_{level}";
        }
        foreach (var obstacle in UpgradesViewScript.Obstacles) yield return $"TOOLTIP_{obstacle}_DESCRIPTION";

        foreach (var hero in ConfigurationFactory.createConfigurationFromJSON(HeroesManagerImpl.HeroesSettingsFile).GetKeys()!)
        {
            yield return $"{HeroesManagerImpl.GetHeroLocalizedKey(hero)}_NAME";
            yield return $"{HeroesManagerImpl.GetHeroLocalizedKey(hero)}_TEXT_1";
            yield return $"{HeroesManagerImpl.GetHeroLocalizedKey(hero)}_TEXT_2";
            for (var skill = 0; skill < HeroData.SkillsCount; skill++)
                foreach (var text in (string[])["NAME", "DESCRIPTION", "SPECIAL1", "SPECIAL2"])
                    yield return $"{HeroesManagerImpl.GetHeroLocalizedKey(hero)}_SKILL{skill}_{text}";
        }

        foreach (var achievement in AchievementsDefinitionsDataAsset.Load().achievements)
        {
            yield return $"ACHIEVEMENT_{achievement.id}_NAME";
            yield return $"ACHIEVEMENT_{achievement.id}_DESCRIPTION";
        }

        var general = ConfigurationFactory.createConfiguration();
        GameSettings.LoadSettings(general);
        foreach (var key in ofButtons) yield return key;
        var shield = general.GetConfigurationFromPath("army_checkpoint_structure.shield", null);
        for (var level = 0; level < (shield?.GetItemsCount<float>("costs") ?? 0); level++) yield return QuickMenuAddShieldActionScript.GetDescriptionKey(level);

        var actions = general.GetConfiguration("player").GetConfiguration("player_actions");
        foreach (var action in actions.GetKeys()!)
        {
            if (actions.GetConfiguration(action).GetString("tooltipKey", null) is not { } squad) continue;
            yield return $"TOOLTIP_UNIT_DEPLOY_{squad}_TITLE";
            yield return $"TOOLTIP_UNIT_DEPLOY_{squad}_DESCRIPTION";
        }
    }

    /// <summary>Reports texts that an available language lacks.</summary>
    private void FindMissing(string name)
    {
        var file = Path.Combine(folder, name + ".txt");
        var known = File.Exists(file) ? File.ReadLines(file).Select(StringsFile.ReadLine).Select(static line => line?.Key).ToHashSet() : [];
        foreach (var key in keys)
            if (!known.Contains(key)) problems.Add(Problem(name, 0, key, "this text is missing, and the language is offered"));
    }

    private List<string> Tips()
    {
        const string file = TipsProviderSmartImpl.DefaultTips;
        try
        {
            var tips = File.ReadAllText(Path.Combine(folder, "..", file + ".json")).ToObject<LoadingTips>()!;
            return [.. tips.generalTips!.tips, .. tips.tipsPerStage!.SelectMany(static stage => stage.tips)];
        }
        catch (Exception e) when (e is IOException or JsonException or NullReferenceException)
        {
            problems.Add(new ContentProblem($"texts/{file}.json", 0, "", "", $"no tips can be read: {e.Message}"));
            return [];
        }
    }

    private HashSet<string> Read(string file)
    {
        var name = Path.GetFileNameWithoutExtension(file);
        var read = new HashSet<string>();
        var number = 0;
        foreach (var line in File.ReadLines(file))
        {
            number++;
            if (StringsFile.ReadLine(line) is var (key, text))
            {
                if (!read.Add(key)) problems.Add(Problem(name, number, key, "this text stands twice"));
                if (text.Length > LongestGoal && key.StartsWith(GoalPrefix, StringComparison.Ordinal))
                    problems.Add(Problem(name, number, key, $"a goal has room for {LongestGoal} letters, this one has {text.Length}"));
            }
            else if (line.TrimStart() is { Length: > 0 } rest && !rest.StartsWith("//", StringComparison.Ordinal))
            {
                problems.Add(Problem(name, number, "", "a text is written as \"KEY\" = \"Text\", with nothing but a // note behind it"));
            }
        }
        return read;
    }

    private static ContentProblem Problem(string file, int line, string key, string message) => new($"{Folder}/{file}.txt", line, "", key, message);
}
