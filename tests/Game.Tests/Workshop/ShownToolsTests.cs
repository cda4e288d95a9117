using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Quellmarch.Engine.Content;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Workshop;

/// <summary>Every tool of the toolbox can be seen in a trial.</summary>
public sealed class ShownToolsTests
{
    /// <summary>Tools that no trial has to name, and why.</summary>
    private static readonly Dictionary<string, string> reasons = new()
    {
        ["AudioLoaderObjectScript"] = "only keeps names",
        ["DuelDamage"] = "reads the settings of the duel with Grumble",
        ["GroundDecal"] = "the marks of Grumble's hands in that duel",
        ["NewsController"] = "only marks a scene",
        ["PlayerVisionImplementation"] = "what VisionImplementation returns",
        ["RewardProvidedEvent"] = "the base of ContentUnlockedEvent",
        ["SavedLayout"] = "what TransformLayoutElement stores",
        ["UnitVisionImplementation"] = "what VisionImplementation returns",
        ["VictoryTextAnimationScript"] = "does nothing, but animations of titles call it",
    };

    [Fact]
    public void A_trial_names_each_tool()
    {
        var project = Path.GetDirectoryName(GameFolders.Content)!;
        var named = new HashSet<string>();
        foreach (var (folder, files) in (ReadOnlySpan<(string, string)>)[("src/Trials", "*.cs"), ("content/scenes", "*.json"), ("content/templates", "*.json")])
            foreach (var file in Directory.GetFiles(Path.Combine(project, folder), files, SearchOption.AllDirectories))
                named.UnionWith(Regex.Matches(File.ReadAllText(file), @"\w+").Select(static word => word.Value));

        var missing = FindTools().Where(tool => !named.Contains(tool)).Order().ToList();
        Assert.Equal([], missing.Except(reasons.Keys).Select(static tool => $"Show {tool} in a trial (src/Trials/Toolbox)"));
        Assert.Equal([], reasons.Keys.Except(missing).Select(static tool => $"{tool} is shown or gone, and needs no reason"));
    }

    /// <summary>Interfaces and abstract classes are shown by whoever implements them, and enumerations and inner types by whoever has them.</summary>
    private static IEnumerable<string> FindTools() => typeof(TagsScript).Assembly.GetTypes()
        .Where(static type => type.Namespace == typeof(TagsScript).Namespace && !type.IsDefined(typeof(CompilerGeneratedAttribute), inherit: false))
        .Where(static type => !type.IsNested && !type.IsEnum && (!type.IsAbstract || type.IsSealed)) // static classes are both
        .Select(static type => Regex.Replace(type.Name, "`.*|Attribute$", ""));
}
