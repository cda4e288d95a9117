using System.Runtime.CompilerServices;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>Finds the scripted players of each stage by their <see cref="PlaysStageAttribute"/>.</summary>
public static class StagePlayers
{
    private static readonly SortedDictionary<string, (Type Player, GameDifficulty Difficulty)[]> all = Find();

    /// <summary>The stages that have some.</summary>
    public static IEnumerable<string> Stages => all.Keys;

    /// <summary>In the order in which they play.</summary>
    internal static IReadOnlyList<(Type Player, GameDifficulty Difficulty)> Of(string stage) => all[stage];

    /// <summary>The first one, who has to win.</summary>
    internal static Type WinnerOf(string stage) => all[stage][0].Player;

    /// <summary>Adds the first one to the running stage.</summary>
    internal static StagePlayer JoinWinner(string stage) => Join(WinnerOf(stage));

    internal static StagePlayer Join(Type player) => (StagePlayer)new SceneObject("Player of the stage").Add(player);

    private static SortedDictionary<string, (Type Player, GameDifficulty Difficulty)[]> Find()
    {
        // Without its constructor, because that may look around in the stage.
        var marked = from player in typeof(StagePlayer).Assembly.GetTypes()
                     from PlaysStageAttribute mark in player.GetCustomAttributes(typeof(PlaysStageAttribute), inherit: false)
                     select (player, mark, wins: ((StagePlayer)RuntimeHelpers.GetUninitializedObject(player)).Wins);
        var stages = marked.OrderByDescending(static entry => entry.wins).ThenBy(static entry => entry.mark.Order)
            .ThenBy(static entry => entry.player.Name, StringComparer.Ordinal).GroupBy(static entry => entry.mark.Stage);
        return new(stages.ToDictionary(static stage => stage.Key, static stage => stage.SelectMany(static entry =>
            entry.mark.Difficulties.Select(difficulty => (entry.player, difficulty))).ToArray()), StringComparer.Ordinal);
    }
}
