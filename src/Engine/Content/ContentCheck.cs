namespace Quellmarch.Engine.Content;

/// <summary>Loads everything in a content folder and reports all mistakes.</summary>
public static class ContentCheck
{
    public static List<ContentProblem> Run(string folder, ContentRules? rules = null)
    {
        var problems = new List<ContentProblem>();
        var library = new ContentLibrary(folder, problems.Add, rules ?? new ContentRules());
        foreach (var name in library.TemplateNames) _ = library.Template(name)!.Root;
        foreach (var name in library.DataNames) library.Data(name, typeof(DataAsset));
        foreach (var name in library.SceneNames) new SceneFiles(library).Open(name)!.Continue(int.MaxValue);
        foreach (var kind in SceneParts.Kinds.Keys)
            foreach (var name in new ContentFiles(folder, kind).Names.Except(library.SceneNames))
                problems.Add(new ContentProblem($"{kind}/{name}.json", 0, "", "", $"there is no scene \"{name}\""));
        var own = problems.Where(static problem => problem.Extending.Length == 0).Select(MistakeOf).ToHashSet();
        return [.. problems.Distinct().Where(problem => problem.Extending.Length == 0 || !own.Contains(MistakeOf(problem)))
            .OrderBy(p => p.File, StringComparer.Ordinal).ThenBy(p => p.Line)];
    }

    /// <summary>Identifies a mistake. The result is the same for every file that extends the faulty one.</summary>
    private static (string File, int Line, string Field, string Message) MistakeOf(ContentProblem problem) =>
        (problem.File, problem.Line, problem.Field, problem.Message);
}
