using Quellmarch.Engine.Content;

namespace Quellmarch.Scripting;

/// <summary>Helpers that create objects and components in the same form as scene files. Messages about them name the line in the story.</summary>
internal static class StoryNodes
{
    extension(ContentNode at)
    {
        public ContentNode NewComponent(string type, params IEnumerable<(string, ContentNode?)> fields) =>
            at.NewRecord([("type", at.NewText(type)), .. fields]);

        public ContentNode NewObject(string name, IEnumerable<ContentNode> components,
            IEnumerable<ContentNode>? children = null, ContentNode? position = null, bool isActive = true) =>
            at.NewRecord(
                ("name", at.NewText(name)), ("active", isActive ? null : at.NewFlag(false)), ("position", position),
                ("components", at.NewList(components)), ("children", at.NewList(children ?? [])));
    }

    /// <summary>A single entry doesn't need a list around it.</summary>
    public static List<ContentNode> Items(ContentNode? node) => node == null ? [] : node.Kind == NodeKind.List ? node.Items : [node];
}
