namespace Quellmarch.Settings;

/// <summary>
/// One balance table, which is a file in content/settings. It is read once. Every settings tree gets its own copy of the entries, so
/// a stage can change its numbers freely.
/// </summary>
public sealed class SettingsTable
{
    private static readonly Dictionary<string, SettingsTable> loaded = [];

    private readonly ConfigurationDictionaryImpl entries;

    private SettingsTable(ConfigurationDictionaryImpl entries)
    {
        this.entries = entries;
        entries.Locate();
    }

    /// <summary>Tells whoever records the game of every value that is read: the path of its block, and its key.</summary>
    public static Event<string, string> Read { get; } = new();

    /// <summary>The table content/settings/<paramref name="name"/>.json, which is built into the game.</summary>
    public static SettingsTable Get(string name)
    {
        if (!loaded.TryGetValue(name, out var table))
            loaded[name] = table = Parse(SettingsFile.PathOf(name), SettingsFile.Read(name));
        return table;
    }

    /// <summary>Reads a table from UTF-8 text; errors name the file and the line.</summary>
    public static SettingsTable Parse(string file, ReadOnlySpan<byte> text) => new(new SettingsTableReader(file, text).Read());

    public IReadOnlyCollection<string> Keys => entries.GetKeys();

    /// <summary>Adds a new copy of every entry to a tree, in the order of the file.</summary>
    public void LoadInto(Configuration gameSettings)
    {
        var copy = entries.Copy();
        foreach (var key in copy.GetKeys())
            gameSettings.SetConfiguration(key, copy.GetConfiguration(key));
    }
}
