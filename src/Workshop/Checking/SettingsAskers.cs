using System.Text.RegularExpressions;

namespace Quellmarch.Workshop.Checking;

/// <summary>
/// Knows which code may ask a block of the settings for a key: classes that name the block,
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
                own.UnionWith(own.SelectMany(SettingsBlocks.Game.AddedBy).ToList());
            }
            foreach (Match value in Values().Matches(text))
                foreach (var block in value.Groups[1].Value.Split('.'))
                    if (components.TryGetValue(block, out var known)) known.UnionWith(own);
                    else components[block] = [.. own];
        }
    }

    public bool Knows(string block) => SettingsBlocks.Game.AskersOf(block).Any() || components.ContainsKey(block);

    /// <summary>If components of an entry's templates know the block, others with the same name don't matter to it.</summary>
    public bool MayAsk(string entry, string block, string key)
    {
        var askers = SettingsBlocks.Game.AskersOf(block).ToList();
        if (components.TryGetValue(entry, out var own) && askers.FindAll(asker => own.Contains(asker.Class)) is { Count: > 0 } nearest) askers = nearest;
        return askers.Exists(asker => asker.Keys.Contains(key))
            || components.TryGetValue(block, out var all) && all.Any(component => SettingsBlocks.Game.KeysOfComponent(component).Contains(key));
    }

    /// <summary>Whether that component, on a template that names the entry, asks the entry itself for the key.</summary>
    public bool Asks(string component, string entry, string key) =>
        components.GetValueOrDefault(entry)?.Contains(component) == true && SettingsBlocks.Game.AsksEntry(component, key);

    /// <summary>Also for entries that no template names.</summary>
    public bool MayAskEntry(string entry, string key) =>
        !components.TryGetValue(entry, out var own) || own.Any(component => SettingsBlocks.Game.AsksEntry(component, key));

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
