namespace Quellmarch.Engine.Content;

/// <summary>The files of one kind by path, and by the last part of the path if that is unique.</summary>
internal sealed class ContentFiles
{
    private readonly string kind;
    private readonly HashSet<string> paths = [];
    private readonly Dictionary<string, string?> lastParts = [];

    public ContentFiles(string folder, string kind)
    {
        this.kind = kind;
        var root = Path.Combine(folder, kind);
        if (!Directory.Exists(root)) return;
        foreach (var file in Directory.EnumerateFiles(root, "*.json", SearchOption.AllDirectories))
        {
            var path = Path.GetRelativePath(root, file)[..^".json".Length].Replace('\\', '/');
            paths.Add(path);
            var last = path[(path.LastIndexOf('/') + 1)..];
            lastParts[last] = lastParts.ContainsKey(last) ? null : path;
        }
    }

    public IEnumerable<string> Names => paths.Order(StringComparer.Ordinal);

    /// <summary>A name with a slash is a path. Without one, the last part is enough.</summary>
    public string? Find(string name) => paths.Contains(name) ? name : lastParts.GetValueOrDefault(name);

    /// <summary>Why <see cref="Find"/> returned nothing.</summary>
    public string WhyNot(string name) => lastParts.ContainsKey(name)
        ? $"several are called \"{name}\": {string.Join(", ", Names.Where(p => p.EndsWith("/" + name)))}"
        : $"there is no {kind.TrimEnd('s')} \"{name}\"";
}
