using Quellmarch.Developer;

namespace Quellmarch.Workshop.Meeting;

/// <summary>Finds what exists in the content but never came up while the tests played.</summary>
public static class RollCall
{
    /// <param name="sightings">The folder in which the processes of the tests wrote down what came up.</param>
    /// <param name="reasons">Says what may stay away: <see cref="Excuse"/>.</param>
    /// <returns>What is missing without a reason, and every reason that isn't true.</returns>
    public static List<string> Run(string content, string sightings, TextReader reasons)
    {
        var excuses = Excuse.ReadAll(reasons);
        var settings = new SettingValues(content);
        var met = ReadSightings(sightings, excuses)
            .Select(seen => seen.Kind == "setting" ? (seen.Kind, settings.FindSource(seen.Name) ?? "") : seen).ToHashSet();
        if (met.Count == 0) return [$"Nothing was written down in {sightings}."];
        met.UnionWith(ComponentUses.Find(content, [.. Inventory.Components()]).Select(static name => ("component", name)));

        var mistakes = new List<string>();
        foreach (var (kind, name) in Inventory.Of(content, settings))
        {
            var excuse = Excuse.Find(excuses, kind, name);
            var isMet = met.Contains((kind, name));
            if (excuse == null && !isMet) mistakes.Add($"never met: {kind} {name}");
            else if (excuse is { IsChance: false } && isMet) mistakes.Add($"met, although there is a reason why not: {kind} {name} ({excuse.Reason})");
        }
        mistakes.AddRange(excuses.Where(static excuse => !excuse.IsUsed).Select(static excuse => $"a reason for something that doesn't exist: {excuse}"));
        return mistakes;
    }

    /// <summary>Leaves out what tests made outside of a scene, and what was only seen in scenes that show everything there is.</summary>
    private static HashSet<(string Kind, string Name)> ReadSightings(string folder, List<Excuse> excuses)
    {
        var seen = new HashSet<(string Kind, string Name)>();
        var counts = new Dictionary<string, bool> { [""] = false };
        foreach (var file in Directory.Exists(folder) ? Directory.EnumerateFiles(folder, "*" + Sightings.Extension) : [])
            foreach (var line in File.ReadLines(file))
            {
                if (line.Split('\t') is not [var kind, var name, var scene]) continue; // cut off when its process was killed
                if (!counts.TryGetValue(scene, out var doesCount)) counts[scene] = doesCount = Excuse.Find(excuses, "scene", scene) == null;
                if (doesCount) seen.Add((kind, name));
            }
        return seen;
    }
}
