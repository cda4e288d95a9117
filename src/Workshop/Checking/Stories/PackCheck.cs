using Quellmarch.Engine.Content;
using Quellmarch.Units;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds mistakes in the packs and formations of stages, and units that don't exist.</summary>
internal sealed class PackCheck(string content) : IFileCheck
{
    private readonly List<ContentProblem> problems = [];

    public static IEnumerable<ContentProblem> Run(CheckedContent content) => new PackCheck(content.Folder).Run();

    public List<ContentProblem> Run()
    {
        foreach (var (file, text) in Files("packs", "*.xml"))
        {
            var waves = new PacksXMLParser(file, problems.Add).Parse(text).SelectMany(pack => pack.packVariation).SelectMany(variation => variation.gameWaves);
            CheckUnits(file, text, waves.SelectMany(wave => wave.spawns).Select(spawn => spawn.creep));
        }
        foreach (var (file, text) in Files("formations", "*.json"))
        {
            var formations = new SquadDefinitionsJsonProvider(file, text, problems.Add);
            CheckUnits(file, text, formations.GetDefinitionNames()
                .SelectMany(name => formations.GetSquadDefinition(name)!.unitDefinitions).Select(unit => unit.unitName));
        }
        return problems;
    }

    private IEnumerable<(string Name, string Text)> Files(string folder, string pattern) => Directory.Exists(Path.Combine(content, folder))
        ? Directory.EnumerateFiles(Path.Combine(content, folder), pattern).Order(StringComparer.Ordinal)
            .Select(file => ($"{folder}/{Path.GetFileName(file)}", File.ReadAllText(file)))
        : [];

    private void CheckUnits(string file, string text, IEnumerable<string> names)
    {
        foreach (var name in names.Distinct())
            if (Assets.LoadTemplate(UnitTemplateProviderFromResourcesAsset.GetTemplateName(name)) == null)
                problems.Add(new ContentProblem(file, FindLine(text, name), "", "", $"there is no unit \"{name}\""));
    }

    /// <summary>The line where it first appears.</summary>
    private static int FindLine(string text, string name) => text.AsSpan(0, Math.Max(text.IndexOf(name, StringComparison.Ordinal), 0)).Count('\n') + 1;
}
