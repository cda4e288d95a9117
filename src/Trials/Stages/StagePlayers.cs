using Quellmarch.Engine;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>Finds the scripted players of each stage by their <see cref="PlaysStageAttribute"/>.</summary>
internal static class StagePlayers
{
    private static readonly SortedDictionary<string, (Type Player, GameDifficulty Difficulty)[]> all = Find();

    public static IEnumerable<string> Stages => all.Keys;

    /// <summary>In the order in which they play.</summary>
    public static IReadOnlyList<(Type Player, GameDifficulty Difficulty)> Of(string stage) => all[stage];

    /// <summary>The careful player.</summary>
    public static Type WinnerOf(string stage) => all[stage][0].Player;

    private static SortedDictionary<string, (Type Player, GameDifficulty Difficulty)[]> Find()
    {
        var marked = from player in typeof(StagePlayer).Assembly.GetTypes()
                     from PlaysStageAttribute mark in player.GetCustomAttributes(typeof(PlaysStageAttribute), inherit: false)
                     select (player, mark, wins: ((StagePlayer)Copiers.Make(player)).Wins);
        var stages = marked.OrderByDescending(static entry => entry.wins).ThenBy(static entry => entry.mark.Order)
            .ThenBy(static entry => entry.player.Name, StringComparer.Ordinal).GroupBy(static entry => entry.mark.Stage);
        return new(stages.ToDictionary(static stage => stage.Key, static stage => stage.SelectMany(static entry =>
            entry.mark.Difficulties.Select(difficulty => (entry.player, difficulty))).ToArray()), StringComparer.Ordinal);
    }
}
