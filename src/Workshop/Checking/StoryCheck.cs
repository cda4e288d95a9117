using Quellmarch.Engine.Content;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Workshop.Checking;

/// <summary>
/// Finds mistakes in the packs and formations of stages, packs that a story sends though there are none, and goals that it ticks off but
/// never set.
/// </summary>
internal sealed class StoryCheck(string content)
{
    private readonly List<ContentProblem> problems = [];

    public List<ContentProblem> Run()
    {
        foreach (var file in Files("packs", "*.xml")) ReadPacks($"packs/{Path.GetFileName(file)}", File.ReadAllText(file));
        foreach (var file in Files("formations", "*.json")) ReadFormations($"formations/{Path.GetFileName(file)}", File.ReadAllText(file));
        foreach (var file in Files("stories", "*.json"))
            // What can't be read was reported with the scene.
            if (ContentReader.Read($"stories/{Path.GetFileName(file)}", File.ReadAllBytes(file), static _ => { }) is { } story) Check(story);
        return problems;
    }

    private IEnumerable<string> Files(string folder, string pattern) =>
        Directory.Exists(Path.Combine(content, folder)) ? Directory.EnumerateFiles(Path.Combine(content, folder), pattern).Order(StringComparer.Ordinal) : [];

    private void ReadPacks(string file, string text)
    {
        var waves = new PacksXMLParser(file, problems.Add).Parse(text).SelectMany(pack => pack.packVariation).SelectMany(variation => variation.gameWaves);
        CheckUnits(file, waves.SelectMany(wave => wave.spawns).Select(spawn => spawn.creep));
    }

    private void ReadFormations(string file, string text)
    {
        var formations = new SquadDefinitionsJsonProvider(file, text, problems.Add);
        CheckUnits(file, formations.GetDefinitionNames()
            .SelectMany(name => formations.GetSquadDefinition(name)!.unitDefinitions).Select(unit => unit.unitName));
    }

    private void CheckUnits(string file, IEnumerable<string> names)
    {
        foreach (var name in names.Distinct())
            if (Assets.LoadTemplate(UnitTemplateProviderFromResourcesAsset.GetTemplateName(name)) == null)
                problems.Add(new ContentProblem(file, 0, "", "", $"there is no unit \"{name}\""));
    }

    private void Check(ContentNode story)
    {
        CheckWaves(story, "packsFileName", WaveOrder.Pack);
        CheckWaves(story, "packsSpecialFileName", WaveOrder.SpecialPack);
        CheckGoals(story, [.. story["objectives"]?.Members.Select(goal => goal.Key) ?? []]);
    }

    private void CheckWaves(ContentNode story, string field, char kind)
    {
        var name = story["director"]?.TextOf(field);
        var path = Path.Combine(content, name + ".xml");
        if (name != null && !File.Exists(path)) Report(story["director"]![field]!, "director", $"there is no file \"{name}.xml\"");
        var packs = name == null || !File.Exists(path) ? 0 : new PacksXMLParser(path, static _ => { }).Parse(File.ReadAllText(path)).Count;
        foreach (var (key, wave) in story["waves"]?.Members ?? [])
            foreach (var (entry, orders) in (wave.Kind == NodeKind.List ? wave.Items : [wave]).SelectMany(static record => record.Members))
            {
                if (entry == "to" || orders.Kind != NodeKind.Text) continue;
                foreach (var order in WaveOrder.Read(orders.Text))
                    if (order.Kind == kind && order.Number >= packs) Report(orders, key, $"there is no pack {kind}{order.Number}");
            }
    }

    private void CheckGoals(ContentNode node, string[] goals)
    {
        if (node["MissionCompleteObjective"] is { } goal && !goals.Contains(goal.Text)) Report(goal, "events", $"there is no goal \"{goal.Text}\"");
        foreach (var item in node.Items) CheckGoals(item, goals);
        foreach (var (_, value) in node.Members) CheckGoals(value, goals);
    }

    private void Report(ContentNode at, string name, string message) => problems.Add(new ContentProblem(at.File, at.Line, name, "", message));
}
