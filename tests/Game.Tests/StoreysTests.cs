using System.IO;
using System.Text.RegularExpressions;
using Quellmarch.Developer;
using Quellmarch.Engine.Content;

namespace Quellmarch.Game.Tests;

/// <summary>The rooms of src/Game only use their own storey and those below. docs/architecture.md lists both.</summary>
public class StoreysTests
{
    private static readonly string Project = Path.GetDirectoryName(GameFolders.Content)!;
    private static readonly Dictionary<string, int> Storeys = ReadStoreys();

    [Fact]
    public void Every_file_stays_in_its_room_and_uses_no_storey_above()
    {
        var faults = new SortedSet<string>();
        var house = Path.Combine(Project, "src", "Game");
        foreach (var file in Directory.GetFiles(house, "*.cs", SearchOption.AllDirectories))
        {
            var code = File.ReadAllText(file);
            var name = Path.GetRelativePath(house, file);
            var room = name.Split(Path.DirectorySeparatorChar)[0];
            var everywhere = room == "GlobalUsings.cs";
            var storey = everywhere ? 1 : Storeys.GetValueOrDefault(room);
            if (storey == 0) faults.Add($"docs/architecture.md gives {room} no storey");
            if (!everywhere && !code.Contains($"namespace Quellmarch.{room};")) faults.Add($"{name} must say \"namespace Quellmarch.{room};\"");
            foreach (Match used in Regex.Matches(code, @"(?<=\bQuellmarch\.)\w+|(?<![\w.])[A-Z]\w+(?=\.\w)"))
                if (Storeys.GetValueOrDefault(used.Value) > storey) faults.Add($"{name} uses {used.Value}, which lies above");
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    /// <summary>Developers have the folders "developer" and "trials", and the scenes that begin with a small letter.</summary>
    [Fact]
    public void Content_of_the_game_names_no_class_of_the_trials()
    {
        var trials = typeof(DeveloperTools).Assembly.GetTypes().Select(static type => type.Name).ToHashSet();
        var faults = new List<string>();
        foreach (var file in Directory.GetFiles(GameFolders.Content, "*.json", SearchOption.AllDirectories))
        {
            var name = Path.GetRelativePath(GameFolders.Content, file).Replace('\\', '/');
            if (Regex.IsMatch(name, "/(developer|trials)/|^(scenes|stories)/[a-z]")) continue;
            foreach (Match used in Regex.Matches(File.ReadAllText(file), @"(?<=""type"": *"")\w+"))
                if (trials.Contains(used.Value)) faults.Add($"{name} names {used.Value}");
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    /// <summary>Two files fit side by side on a screen. Text in quotes doesn't count, because it is better left whole.</summary>
    [Fact]
    public void No_line_is_longer_than_160_characters()
    {
        var faults = new List<string>();
        foreach (var folder in (string[])["src", "tests"])
            foreach (var file in Directory.GetFiles(Path.Combine(Project, folder), "*.cs", SearchOption.AllDirectories))
            {
                var number = 0;
                foreach (var line in File.ReadLines(file))
                {
                    number++;
                    if (line.Length > 160 && Regex.Replace(line, "\"[^\"]*\"", "").Length > 160) faults.Add($"{Path.GetRelativePath(Project, file)}({number})");
                }
            }
        Assert.True(faults.Count == 0, "Break these lines:\n" + string.Join("\n", faults));
    }

    // "3 Forces   Army · Heroes · Structures · Enemies"
    private static Dictionary<string, int> ReadStoreys() =>
        Regex.Matches(File.ReadAllText(Path.Combine(Project, "docs", "architecture.md")), @"^(\d) \w+ +(\w+(?: · \w+)*)\r?$", RegexOptions.Multiline)
            .SelectMany(line => line.Groups[2].Value.Split(" · "), (line, room) => (Room: room, Storey: int.Parse(line.Groups[1].Value)))
            .ToDictionary(x => x.Room, x => x.Storey);
}
