using System.IO;

namespace Quellmarch.Developer;

/// <summary>Counts in how many battles of a folder each thing happened, and how often. What never did comes first.</summary>
internal static class RecordSummary
{
    public const string Extension = ".tsv";

    /// <summary>Stands in place of the time in lines that only say that something might have happened.</summary>
    public const string Possible = "-";

    public static void Write(string folder)
    {
        var counts = new SortedDictionary<(string Kind, string Name), (int Battles, int Times)>();
        var files = Directory.GetFiles(folder, "*" + Extension);
        foreach (var file in files)
            foreach (var lines in File.ReadLines(file).Select(static line => line.Split('\t')).GroupBy(static cells => (cells[1], cells[2])))
            {
                var times = lines.Count(static cells => cells[0] != Possible);
                var (battles, before) = counts.GetValueOrDefault(lines.Key);
                counts[lines.Key] = (battles + (times > 0 ? 1 : 0), before + times);
            }
        var summary = counts.OrderBy(static count => count.Key.Kind, StringComparer.Ordinal).ThenBy(static count => count.Value.Battles)
            .Select(static count => $"{count.Value.Battles,4} battles {count.Value.Times,7} times  {count.Key.Kind}  {count.Key.Name}");
        File.WriteAllLines(Path.Combine(folder, "summary.txt"), summary.Prepend($"{files.Length} battles"));
    }
}
