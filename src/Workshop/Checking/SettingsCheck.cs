using Quellmarch.Engine.Content;
using Quellmarch.Settings;

namespace Quellmarch.Workshop.Checking;

/// <summary>Reads the balance tables as the game does, and knows all their entries.</summary>
internal sealed class SettingsCheck(string content)
{
    private static readonly string[] tables = ["general", "army", "fellwright", "peripheral", "raad"];

    /// <summary>Keys that are read although no table contains them.</summary>
    private static readonly string[] optional =
        ["player.startCommandPoints", "player.totalCommandPoints", "player.extraCommandPoints", "player.energy.startExtraEnergy", "enemyPlayer.maxUnits", "enemyPlayer.spawnDisableTime"];

    private readonly Configuration all = ConfigurationFactory.createConfiguration();

    /// <summary>Other files are read as documents, whose lists have one value per level.</summary>
    public static bool IsTable(string file) => tables.Contains(Path.GetFileNameWithoutExtension(file));

    public List<ContentProblem> Run()
    {
        var problems = new List<ContentProblem>();
        foreach (var table in tables)
        {
            var path = Path.Combine(content, "settings", table + ".json");
            if (!File.Exists(path)) continue;
            try { SettingsTable.Parse($"settings/{table}.json", File.ReadAllBytes(path)).LoadInto(all); }
            catch (InvalidDataException mistake) { problems.Add(new ContentProblem(mistake.Message, 0, "", "", "")); }
        }
        return problems;
    }

    /// <summary>Whether there is an entry with that dotted path.</summary>
    public bool Has(string path) => path.Length == 0 || Find(path) != null;

    /// <summary>
    /// Whether an entry has a value at that dotted path, or could have one, because other entries have it and many components
    /// read more than their tables contain.
    /// </summary>
    public bool Knows(string path)
    {
        var dot = path.IndexOf('.');
        if (dot < 0 || Find(path[..dot]) == null) return false;
        return TypeOf(path) != null || optional.Contains(path) || all.GetKeys()!.Any(entry => TypeOf(entry + path[dot..]) != null);
    }

    public bool HasNumber(string path) => TypeOf(path) is ConfigurationValueType.Float or ConfigurationValueType.Int;

    public Configuration? Find(string path) => path.Length == 0 ? null : all.GetConfigurationFromPath(path, null);

    /// <summary>Null for a block, and if there is nothing.</summary>
    private ConfigurationValueType? TypeOf(string path)
    {
        var dot = path.LastIndexOf('.');
        if (dot < 0 || Find(path[..dot]) is not { } block || !block.HasValue(path[(dot + 1)..])) return null;
        var type = block.GetValueType(path[(dot + 1)..]);
        return type == ConfigurationValueType.Configuration ? null : type;
    }
}
