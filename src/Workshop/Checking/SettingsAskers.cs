using System.Text.RegularExpressions;

namespace Quellmarch.Workshop.Checking;

/// <summary>
/// Knows which code may ask a block of the settings for a key: code that names the block,
/// and the components of each template that names it.
/// </summary>
internal sealed partial class SettingsAskers
{
    private readonly Dictionary<string, HashSet<string>> components = []; // by block name
    private readonly Dictionary<string, string> templates = [];

    public SettingsAskers(string content)
    {
        var folder = Path.Combine(content, "templates");
        if (!Directory.Exists(folder)) return;
        foreach (var path in Directory.EnumerateFiles(folder, "*.json", SearchOption.AllDirectories))
            templates[Path.ChangeExtension(Path.GetRelativePath(folder, path), null).Replace('\\', '/')] = File.ReadAllText(path);
        foreach (var (name, text) in templates)
        {
            var own = new HashSet<string>();
            for (var at = name; at != null; at = ParentOf(at)) own.UnionWith(Types().Matches(templates[at]).Select(static match => match.Groups[1].Value));
            for (var before = 0; before < own.Count;)
            {
                before = own.Count;
                own.UnionWith(own.SelectMany(ComponentKeys.Game.AddedBy).ToList());
            }
            foreach (Match value in Values().Matches(text))
                foreach (var block in value.Groups[1].Value.Split('.'))
                    if (components.TryGetValue(block, out var known)) known.UnionWith(own);
                    else components[block] = [.. own];
        }
    }

    /// <summary>
    /// Whether the key is read from blocks with that name. If the code doesn't name the block, a template does, the code opens everything
    /// in the block around it, or the name ends in a number that the code adds.
    /// </summary>
    public bool MayAsk(string around, string block, string key)
    {
        var code = BlockKeys.Game;
        if (code.Reads(block, key)) return true;
        if (code.ReadsElsewhere(key) && (char.IsDigit(block[^1]) || code.ReadsAll(around))) return true;
        return components.TryGetValue(block, out var all)
            ? (code.ReadsElsewhere(key) || code.ReadsFromEntries(key)) && all.Any(component => ComponentKeys.Game.KeysOfComponent(component).Contains(key))
            : code.ReadsElsewhere(key) && !code.Names(block);
    }

    /// <summary>Whether that component, on a template that names the entry, asks the entry itself for the key.</summary>
    public bool Asks(string component, string entry, string key) =>
        components.GetValueOrDefault(entry)?.Contains(component) == true && ComponentKeys.Game.AsksEntry(component, key);

    /// <summary>Also for entries that no template names.</summary>
    public bool MayAskEntry(string entry, string key) =>
        !components.TryGetValue(entry, out var own) || own.Any(component => ComponentKeys.Game.AsksEntry(component, key));

    private string? ParentOf(string template)
    {
        if (Parent().Match(templates[template]) is not { Success: true } match) return null;
        var name = match.Groups[1].Value;
        return templates.ContainsKey(name) ? name : templates.Keys.FirstOrDefault(other => other.EndsWith($"/{name}", StringComparison.Ordinal));
    }

    [GeneratedRegex("\"type\": \"(\\w+)\"")]
    private static partial Regex Types();

    [GeneratedRegex(": \"([\\w.]+)\"")]
    private static partial Regex Values();

    [GeneratedRegex("^(?:\\{ ?|  )\"extends\": \"([^\"]+)\"", RegexOptions.Multiline)]
    private static partial Regex Parent();
}
