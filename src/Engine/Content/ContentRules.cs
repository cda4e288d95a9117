namespace Quellmarch.Engine.Content;

/// <summary>What the content check asks of components beyond the types of their fields: rules of the game.</summary>
public sealed class ContentRules
{
    private readonly List<Action<Component, ContentReview>> rules = [];

    /// <summary>A rule for components of this class or interface. It hears of each when everything around it is read.</summary>
    public void Add<T>(Action<T, ContentReview> rule) where T : class => rules.Add((component, review) =>
    {
        if (component is T known) rule(known, review);
    });

    internal void Ask(Component component, ContentReview review)
    {
        foreach (var rule in rules) rule(component, review);
    }
}

/// <summary>A component in its tree, as a rule sees it. Its steps never ran.</summary>
public sealed class ContentReview
{
    private readonly ContentLibrary library;
    private readonly FieldPlace place;
    private readonly ContentNode fields;

    internal ContentReview(ContentLibrary library, FieldPlace place, ContentNode fields) => (this.library, this.place, this.fields) = (library, place, fields);

    /// <summary>All trees of the scene, or that of the template.</summary>
    public IReadOnlyList<SceneObject> Trees => place.Tree!.Roots;

    public bool IsScene => place.Tree!.IsScene;

    /// <summary>With the line where the component's fields write this name, or of the component if a constant does.</summary>
    public void ReportName(string name, string message) => library.Report(place.Problem(FindText(fields, name) ?? fields, message));

    /// <summary>With the line of the field, given as "parameter.packId" or "waves[2].name", or of what holds it.</summary>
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
