using Quellmarch.Engine.Content;
using Quellmarch.Settings;

namespace Quellmarch.Workshop.Checking;

/// <summary>Reads the balance tables as the game does, and knows all their entries.</summary>
internal sealed class SettingsCheck(string content)
{
    private static readonly string[] Tables = ["general", "army", "fellwright", "peripheral", "raad"];

    private readonly Configuration all = ConfigurationFactory.createConfiguration();

    public List<ContentProblem> Run()
    {
        var problems = new List<ContentProblem>();
        foreach (var table in Tables)
        {
            var path = Path.Combine(content, "settings", table + ".json");
            if (!File.Exists(path)) continue;
            try { SettingsTable.Parse($"settings/{table}.json", File.ReadAllBytes(path)).LoadInto(all); }
            catch (InvalidDataException mistake) { problems.Add(new ContentProblem(mistake.Message, 0, "", "", "")); }
        }
        return problems;
    }

    /// <summary>Whether there is such an entry, by its dotted path.</summary>
    public bool Has(string path) => path.Length == 0 || Find(path) != null;

    public Configuration? Find(string path) => path.Length == 0 ? null : all.GetConfigurationFromPath(path, null);
}
