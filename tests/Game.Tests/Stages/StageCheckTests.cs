using System.Text.RegularExpressions;
using Quellmarch.Engine.Content;
using Quellmarch.Workshop.Checking;

namespace Quellmarch.Game.Tests.Stages;

public sealed class StageCheckTests
{
    // "…" stands for whatever is there, so that things can be moved without a change here.
    private static readonly (string File, string Right, string Wrong, string Message)[] mistakes =
    [
        ("scenes/Stage1.json", "\"size\": [7, 2.5]", "\"size\": [2, 2.5]", "one can get to \"Checkpoint2\" while \"ArmyStage1Barrier\" stands"),
        ("scenes/Stage1.json", "\"PickupCommandPoint\", \"position\": […]", "\"PickupCommandPoint\", \"position\": [20, -270]",
            "nobody can get to \"PickupCommandPoint\""),
        ("packs/Stage1.xml", "fellwright/fellplague", "fellwright/spitterbug", "\"fellwright/spitterbug\" of Stage1.xml could take the crystals"),
        ("scenes/Stage5.json", "\"size\": [3, 8.5]", "\"size\": [3, 2.5]", "one can get to \"LocateDetonatorIndicator\" while \"BigObstacle1\" stands"),
        ("scenes/Stage5.json", "\"ArmySwitch2\", \"position\": […]", "\"ArmySwitch2\", \"position\": [1430, 380]", "nobody can get to \"ArmySwitch2\""),
        ("scenes/Stage6.json", "\"MetBig2\", \"position\": […]", "\"MetBig2\", \"position\": [330, 430]",
            "\"MetBig2\" falls on whoever raises \"AreaTriggerMetBig2\""),
        ("scenes/Stage14.json", "\"minionTargetPositions\": […]", "\"minionTargetPositions\": [\"Stain west\"]",
            "2 minions have 1 places to fall"),
        ("stories/Stage14.json", "ShowAscendiiDialog\", 2]", "ShowAscendiiDialog\", 3]", "talk 0 has 3 lines of hers, and the story asks for 4"),
        ("scenes/Stage19.json", "[\"West from the slope\", \"West over the ice\"", "[\"West over the ice\", \"West from the slope\"",
            "its path leads past \"West from the slope\" before its turn"),
        ("scenes/Stage19.json", "\"East to the portal\", \"position\": […], \"children\": [{ \"name\": \"To\", \"position\": […]",
            "\"East to the portal\", \"position\": [20, -390], \"children\": [{ \"name\": \"To\", \"position\": [630, -210]",
            "by \"East to the portal\" it lands off the walkable ground"),
    ];

    [Fact]
    public void The_content_check_finds_what_would_end_a_stage()
    {
        var folder = Directory.CreateTempSubdirectory("stages-").FullName;
        foreach (var file in Directory.EnumerateFiles(GameFolders.Content, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(folder, Path.GetRelativePath(GameFolders.Content, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
        foreach (var (file, right, wrong, _) in mistakes)
        {
            var text = File.ReadAllText(Path.Combine(folder, file));
            var pattern = Regex.Escape(right).Replace("…", "[^]]*");
            Assert.Matches(pattern, text);
            File.WriteAllText(Path.Combine(folder, file), Regex.Replace(text, pattern, wrong));
        }
        var problems = GameContentCheck.Run(folder).ConvertAll(static problem => problem.ToString());
        Directory.Delete(folder, recursive: true);
        Assert.Equal(mistakes.Length, problems.Count(problem => mistakes.Any(mistake => problem.EndsWith(mistake.Message, StringComparison.Ordinal))));
    }
}
