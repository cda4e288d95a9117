using Quellmarch.Engine.Content;
using Quellmarch.Workshop.Checking;

namespace Quellmarch.Workshop.Meeting;

/// <summary>Where the values of the settings tables are written.</summary>
internal sealed class SettingValues
{
    private readonly HashSet<string> written = [];
    private readonly Dictionary<string, string> bases = []; // of the entries that extend others

    public SettingValues(string content)
    {
        foreach (var path in Directory.EnumerateFiles(Path.Combine(content, "settings"), "*.json").Where(SettingsCheck.IsTable).Order(StringComparer.Ordinal))
            foreach (var (entry, block) in ContentReader.Read(path, File.ReadAllBytes(path), static _ => { })?.Members ?? [])
            {
                if (block.TextOf("extends") is { } extended) bases[entry] = extended;
                Add(entry, block);
            }
    }

    /// <summary>The paths of all values, in the order of their tables.</summary>
    public IReadOnlyCollection<string> Paths => written;

    /// <summary>An entry can inherit the value that is read from there. This finds where it is written; null if it is nowhere.</summary>
    public string? FindSource(string path)
    {
        var dot = path.IndexOf('.');
        if (dot < 0) return null;
        var (entry, key) = (path[..dot], path[dot..]);
        while (!written.Contains(entry + key))
            if (!bases.TryGetValue(entry, out entry!)) return null;
        return entry + key;
    }

    private void Add(string place, ContentNode block)
    {
        foreach (var (key, value) in block.Members)
        {
            if (key == "extends") continue;
            if (value.Kind != NodeKind.Record || value.Members is [("a", _), ("b", _)]) written.Add($"{place}.{key}");
            else Add($"{place}.{key}", value);
        }
    }
}
