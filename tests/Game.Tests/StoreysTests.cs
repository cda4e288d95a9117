using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Quellmarch.Developer;
using Quellmarch.Engine.Content;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests;

/// <summary>The rooms of src/Game only use their own storey and those below. docs/architecture.md lists both.</summary>
public sealed class StoreysTests
{
    private static readonly string project = Path.GetDirectoryName(GameFolders.Content)!;
    private static readonly Dictionary<string, string> storeys = ReadStoreys();

    [Fact]
    public void Every_file_is_in_the_room_and_storey_that_the_architecture_names()
    {
        var faults = new SortedSet<string>();
        var house = Path.Combine(project, "src", "Game");
        foreach (var file in Directory.GetFiles(house, "*.cs", SearchOption.AllDirectories))
        {
            var name = Path.GetRelativePath(house, file);
            if (name.Split(Path.DirectorySeparatorChar) is not [var storey, var room, _, ..]) continue; // names for all rooms
            if (storeys.GetValueOrDefault(room) != storey) faults.Add($"docs/architecture.md doesn't list {room} in the storey {storey}");
            if (!File.ReadAllText(file).Contains($"namespace Quellmarch.{room};")) faults.Add($"{name} must say \"namespace Quellmarch.{room};\"");
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    /// <summary>Developers have the folders "developer" and "trials", and the scenes that begin with a small letter.</summary>
    [Fact]
    public void Content_of_the_game_names_no_class_of_the_toolbox_or_the_trials()
    {
        var upstairs = ((Type[])[typeof(DeveloperTools), typeof(TagsScript)]).SelectMany(static type => type.Assembly.GetTypes())
            .Where(static type => !type.IsDefined(typeof(CompilerGeneratedAttribute), inherit: false)).Select(static type => type.Name).ToHashSet();
        var faults = new List<string>();
        foreach (var file in Directory.GetFiles(GameFolders.Content, "*.json", SearchOption.AllDirectories))
        {
            var name = Path.GetRelativePath(GameFolders.Content, file).Replace('\\', '/');
            if (Regex.IsMatch(name, "/(developer|trials)/|^(scenes|stories)/[a-z]")) continue;
            foreach (Match used in Regex.Matches(File.ReadAllText(file), @"(?<=""type"": *"")\w+"))
                if (upstairs.Contains(used.Value)) faults.Add($"{name} names {used.Value}. If the game needs it now, move it to its room in src/Game");
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    /// <summary>Two files fit side by side on a screen. Text in quotes doesn't count, because it is better left whole.</summary>
    [Fact]
    public void No_line_is_longer_than_160_characters()
    {
        var faults = new List<string>();
        foreach (var folder in (string[])["src", "tests"])
            foreach (var file in Directory.GetFiles(Path.Combine(project, folder), "*.cs", SearchOption.AllDirectories))
            {
                var number = 0;
                foreach (var line in File.ReadLines(file))
                {
                    number++;
                    if (line.Length > 160 && Regex.Replace(line, "\"[^\"]*\"", "").Length > 160) faults.Add($"{Path.GetRelativePath(project, file)}({number})");
                }
            }
        Assert.True(faults.Count == 0, "Break these lines:\n" + string.Join("\n", faults));
    }

    // "3 Forces   Army · Heroes · Structures · Enemies"
    private static Dictionary<string, string> ReadStoreys() =>
        Regex.Matches(File.ReadAllText(Path.Combine(project, "docs", "architecture.md")), @"^\d (\w+) +(\w+(?: · \w+)*)\r?$", RegexOptions.Multiline)
            .SelectMany(line => line.Groups[2].Value.Split(" · "), (line, room) => (Room: room, Storey: line.Groups[1].Value))
            .ToDictionary(x => x.Room, x => x.Storey);
}
