using Quellmarch.Engine.Content;
using Quellmarch.Menus;
using Quellmarch.Meta;
using Quellmarch.Settings;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds stages in the wrong order, and things that heroes and powers would learn for nothing.</summary>
internal sealed class ProgressCheck : IFileCheck
{
    private const string StagesFile = "settings/StagesSettings.json", LevelsFile = "settings/ProgressionSettings.json";
    private const string HeroesFile = "settings/HeroesProgressionSettings.json", PowersFile = "settings/PowersProgressionSettings.json";

    private readonly List<ContentProblem> problems = [];
    private readonly string content;
    private readonly SettingsCheck settings;
    private readonly ContentNode? stages;

    public ProgressCheck(string content, SettingsCheck settings)
    {
        (this.content, this.settings) = (content, settings);
        stages = Read(StagesFile)?["stages"];
    }

    public bool HasStage(string id) => id.Length == 0 || stages == null || stages[id] != null;

    public ContentNode? FindStage(string id) => stages?[id];

    /// <summary>The next stage in the campaign, if there is one.</summary>
    public string? NextStage(string id) => stages?.Members.Where(static stage => stage.Value["specialMission"]?.Flag != true)
        .Select(static stage => stage.Key).SkipWhile(stage => stage != id).ElementAtOrDefault(1);

    public static IEnumerable<ContentProblem> Run(CheckedContent content) => content.Progress.Run();

    public List<ContentProblem> Run()
    {
        if (stages != null) CheckStages(stages);
        if (Read(LevelsFile) is { } levels) CheckLevels(levels);
        foreach (var (planet, powers) in Read(PowersFile)?.Members ?? [])
            if (Enum.TryParse<Planet>(planet, out _)) CheckProgression(powers, planet, "", 1);
            else Report(powers, planet, "", "there is no such planet");
        return problems;
    }

    /// <summary>A planet's stages are numbered from its first one.</summary>
    private void CheckStages(ContentNode stages)
    {
        var reached = new List<string>();
        foreach (var (id, stage) in stages.Members)
        {
            var planet = stage.TextOf("planet") ?? "";
            if (!Enum.TryParse<Planet>(planet, out _)) Report(stage, id, "planet", $"there is no planet \"{planet}\"");
            foreach (var field in (ReadOnlySpan<string>)["dependencies", "lockedby"])
                foreach (var other in stage[field]?.Items ?? [])
                    if (stages[other.Text] == null) Report(stage, id, field, $"there is no stage \"{other.Text}\"");
            if (stage["lockedby"]?.Items.Count > MinigamesProgressionController.MaxLocks)
                Report(stage, id, "lockedby", $"more than {MinigamesProgressionController.MaxLocks} stages can't lock another");
            if (stage["specialMission"]?.Flag == true || reached.LastOrDefault() == planet) continue;
            if (reached.Contains(planet)) Report(stage, id, "planet", $"other stages of \"{planet}\" stand further up, apart from this one");
            reached.Add(planet);
        }
    }

    private void CheckLevels(ContentNode levels)
    {
        var heroLevels = (int)(levels["general"]?["maxHeroLevel"]?.Number ?? 0);
        var skillLevels = (int)(levels["general"]?["maxHeroSkillLevel"]?.Number ?? 0);
        foreach (var name in (ReadOnlySpan<string>)["xpPerLevel", "skillpointPerLevel"])
            if (levels["xpSettings"]?[name] is not { } list) Report(levels, "xpSettings", name, "it is missing");
            else CheckLength(list, "xpSettings", name, heroLevels);
        foreach (var (hero, progression) in Read(HeroesFile)?.Members ?? [])
            foreach (var section in (ReadOnlySpan<string>)["power_1", "power_2", "stats", "level"])
                if (progression[section] is { } part) CheckProgression(part, $"{hero}.{section}", "", section == "level" ? heroLevels - 1 : skillLevels);
                else Report(progression, hero, section, "it is missing");
    }

    /// <summary>The progression must match the balance tables.</summary>
    private void CheckProgression(ContentNode progression, string place, string path, int levels)
    {
        foreach (var (key, value) in progression.Members)
        {
            var name = HeroProgression.GetPercentagePrefix(key);
            var setting = path + name;
            if (value.Kind == NodeKind.Record)
            {
                if (settings.Has(setting)) CheckProgression(value, place, $"{setting}.", levels);
                else Report(value, place, setting, "the settings have no such block");
                continue;
            }
            CheckLength(value, place, path + key, levels);
            var scales = HeroProgression.IsPercentage(key);
            if (settings.Find(path.TrimEnd('.')) is not { } block || !block.HasValue(name))
                Report(value, place, setting, "the settings have no such value");
            else if (scales && block.GetValueType(name) is not (ConfigurationValueType.Float or ConfigurationValueType.Int))
                Report(value, place, setting, "only a number has percentages");
        }
    }

    private void CheckLength(ContentNode list, string place, string field, int levels)
    {
        if (list.Items.Count != levels) Report(list, place, field, $"there are {levels} levels, but {list.Items.Count} values");
    }

    private ContentNode? Read(string file) => FileCheck.Read(content, file);

    private void Report(ContentNode at, string place, string field, string message) => problems.Add(at.Problem(place, field, message));
}
