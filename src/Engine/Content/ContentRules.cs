namespace Quellmarch.Engine.Content;

/// <summary>The content check's demands on components beyond the types of their fields: the game's own rules.</summary>
public sealed class ContentRules
{
    private readonly List<Action<Component, ContentReview>> rules = [];

    /// <summary>
    /// Adds a rule for components of this class or interface. It is called for each of
    /// them once everything around it has been read.
    /// </summary>
    public void Add<T>(Action<T, ContentReview> rule) where T : class => rules.Add((component, review) =>
    {
        if (component is T known) rule(known, review);
    });

    internal void Ask(Component component, ContentReview review)
    {
        foreach (var rule in rules) rule(component, review);
    }
}

/// <summary>A component in its tree, as a rule sees it. Its steps have never run.</summary>
public sealed class ContentReview
{
    private readonly ContentLibrary library;
    private readonly FieldPlace place;
    private readonly ContentNode fields;

    internal ContentReview(ContentLibrary library, FieldPlace place, ContentNode fields) => (this.library, this.place, this.fields) = (library, place, fields);

    /// <summary>All trees of the scene, or the template's tree.</summary>
    public IReadOnlyList<SceneObject> Trees => place.Tree!.Roots;

    public bool IsScene => place.Tree!.IsScene;

    /// <summary>
    /// Reports a problem at the line where the component's fields contain this name,
    /// or at the component itself if a constant does.
    /// </summary>
    public void ReportName(string name, string message) => library.Report(place.Problem(FindText(fields, name) ?? fields, message));

    /// <summary>
    /// Reports a problem at the line of the field, given as "parameter.packId" or "waves[2].name",
    /// or at the value that contains it.
    /// </summary>
    public void Report(string message, string field = "")
    {
        var node = fields;
        foreach (var step in field.Split(['.', '['], StringSplitOptions.RemoveEmptyEntries))
        {
            var inner = step[^1] == ']' && int.TryParse(step[..^1], out var index) ? node.Items.ElementAtOrDefault(index) : node[step];
            if (inner == null) break;
            node = inner;
        }
        library.Report((field.Length == 0 ? place : place.In(field)).Problem(node, message));
    }

    private static ContentNode? FindText(ContentNode node, string text)
    {
        if (node.Kind == NodeKind.Text && node.Text == text) return node;
        var inner = node.Items.Concat(node.Members.Select(static member => member.Value));
        return inner.Select(part => FindText(part, text)).FirstOrDefault(static found => found != null);
    }
}
