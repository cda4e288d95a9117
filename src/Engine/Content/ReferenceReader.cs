namespace Quellmarch.Engine.Content;

/// <summary>Finds what a text refers to. The field's type decides what kind of thing it names.</summary>
internal sealed class ReferenceReader(ContentLibrary library)
{
    /// <summary>Null if it doesn't exist, which is reported.</summary>
    public object? Find(ContentNode node, Type type, FieldPlace place)
    {
        var (found, problem) = type switch
        {
            _ when type == typeof(Template) => (library.Template(node.Text), library.WhyNoTemplate(node.Text)),
            _ when type == typeof(TextAsset) => (library.Text(node.Text), $"there is no text \"{node.Text}\""),
            _ when typeof(DataAsset).IsAssignableFrom(type) => (library.Data(node.Text, type), $"there is no {type.Name} \"{node.Text}\""),
            _ when typeof(IAsset).IsAssignableFrom(type) => (Assets.FindInAnyPack(type, node.Text), $"there is no {type.Name} \"{node.Text}\""),
            _ => InTree(node, type, place),
        };
        if (found == null) library.Report(place.Problem(node, problem));
        return found;
    }

    public static string Describe(Type type) =>
        typeof(IEngineObject).IsAssignableFrom(type) ? $"the path of a {type.Name}"
        : typeof(IAsset).IsAssignableFrom(type) ? $"the name of a {type.Name}" : $"a record ({type.Name})";

    private (object?, string) InTree(ContentNode node, Type type, FieldPlace place)
    {
        if (place.Tree != null && (type.IsInterface || typeof(IEngineObject).IsAssignableFrom(type)))
        {
            var found = place.Tree.Find(place.Holder!, node, type, out var problem);
            // An interface may be implemented by a component or by a data asset.
            if (found != null || typeof(EngineObject).IsAssignableFrom(type)) return (found, problem);
            return (library.Data(node.Text, type), problem);
        }
        if (type.IsInterface && !typeof(IEngineObject).IsAssignableFrom(type))
            return (library.Data(node.Text, type), $"there is no data asset \"{node.Text}\" that is a {type.Name}");
        return (null, typeof(IEngineObject).IsAssignableFrom(type)
            ? "a data asset can't refer to an object: it belongs to no tree"
            : $"{Describe(type)} belongs here, not {node}");
    }
}
