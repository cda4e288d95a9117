using Quellmarch.Engine.Content;
using Quellmarch.Meta;

namespace Quellmarch.Workshop.Checking;

/// <summary>
/// An alternative way to play a stage appears in three places, which must name each other: the list of stages, its rules in
/// <c>data/modes</c>, and the director of its scene.
/// </summary>
internal sealed class ModeCheck(string content) : IFileCheck
{
    private const string StagesFile = "settings/StagesSettings.json", ListFile = "data/AlternativeModes.json", RulesFolder = "modes";

    private readonly List<ContentProblem> problems = [];

    public static IEnumerable<ContentProblem> Run(CheckedContent content) => new ModeCheck(content.Folder).Run();

    public List<ContentProblem> Run()
    {
        if (Read(StagesFile)?["stages"] is not { } stages || Read(ListFile) is not { } list) return problems;
        var all = new Dictionary<string, ContentNode>(); // the rules by name
        foreach (var mode in list["missions"]?.Items ?? [])
            if (Read($"data/{mode.Text}.json") is { } rules) all[mode.Text] = rules;
        foreach (var (id, stage) in stages.Members)
        {
            if (!StagesManagerImpl.IsModeStage(id) || stage["hidden"]?.Flag == true) continue;
            if (all.FirstOrDefault(mode => mode.Value.TextOf("stageId") == id) is { Value: { } rules, Key: var name }) CheckScene(rules, id, name);
            else Report(stage, id, $"no rules in data/{RulesFolder} that {ListFile} lists are for this stage");
        }
        foreach (var (name, rules) in all)
            if (!StagesManagerImpl.IsModeStage(rules.TextOf("stageId") ?? ""))
                Report(rules, name, "its stage is none of those that are played in another way");
        return problems;
    }

    private void CheckScene(ContentNode rules, string id, string name)
    {
        var scene = rules.TextOf("stage") ?? "";
        if (Read($"stories/{scene}.json")?["director"] is not { } director) Report(rules, id, $"there is no story \"{scene}\" with a director");
        else if (director.TextOf("stageId") != id) Report(director, scene, $"its director must name the stage \"{id}\"");
        else if (director.TextOf("stageModeConfiguration") != name)
            Report(director, scene, $"its director must name its rules: \"stageModeConfiguration\": \"{name}\"");
    }

    private ContentNode? Read(string file) => FileCheck.Read(content, file);

    private void Report(ContentNode at, string place, string message) => problems.Add(at.Problem(place, "", message));
}
