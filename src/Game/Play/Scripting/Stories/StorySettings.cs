using System.Globalization;
using Quellmarch.Engine.Content;
using Quellmarch.Meta;

namespace Quellmarch.Scripting;

/// <summary>
/// Turns the settings of a story into fields of its director. Apart from a few words, each key is the path of a number in the balance
/// tables. Numbers in a block named after a difficulty only count at that difficulty.
/// </summary>
internal sealed class StorySettings(Action<ContentProblem> report)
{
    /// <summary>Every word that isn't here is a number.</summary>
    private static readonly string[] words = ["extends", "allowed", "squads", "towers", "cards", "song", "home"];

    /// <summary>Short names for the numbers that most stages change.</summary>
    private static readonly Dictionary<string, string[]> numbers = new()
    {
        ["energy"] = ["player.energy.startEnergy"],
        ["totalEnergy"] = ["player.energy.startTotalEnergy"],
        ["commandPoints"] = ["player.startCommandPoints", "player.totalCommandPoints"],
    };

    private static readonly string[] difficulties = Enum.GetNames<GameDifficulty>();

    /// <summary>Adds the settings to the director.</summary>
    public ContentNode Join(ContentNode director, ContentNode? settings)
    {
        if (settings is not { Kind: NodeKind.Record } || director.Kind != NodeKind.Record) return director;
        var own = settings.Members.Where(static member => !words.Contains(member.Key)).OrderBy(static member => difficulties.Contains(member.Key));
        return director.NewRecord(
        [
            .. director.Members, ("defaultStartSong", settings["song"]), ("home", settings["home"]),
            ("enabledActions", settings["allowed"] is { } allowed ? allowed.NewList(StoryNodes.Items(allowed)) : null),
            ("firstSquads", settings["squads"] is { } squads ? squads.NewList(StoryNodes.Items(squads).Select(Squad).OfType<ContentNode>()) : null),
            ("firstTowers", Entries(settings["towers"], "at", "towers", static towers => towers.NewList(StoryNodes.Items(towers)))),
            ("firstCards", Entries(settings["cards"], "card", "delay", static delay => delay)),
            ("numbers", settings.NewList(Numbers(own, null))),
        ]);
    }

    private IEnumerable<ContentNode> Numbers(IEnumerable<(string Key, ContentNode Value)> members, string? difficulty)
    {
        foreach (var (key, value) in members)
        {
            if (difficulty == null && value.Kind == NodeKind.Record && difficulties.Contains(key))
                foreach (var number in Numbers(value.Members, key)) yield return number;
            else if (key == "health" && value.Kind == NodeKind.Record)
                foreach (var (who, health) in value.Members)
                    foreach (var number in Number($"{who}.health.health", health, difficulty)) yield return number;
            else
                foreach (var path in numbers.GetValueOrDefault(key, [key]))
                    foreach (var number in Number(path, value, difficulty)) yield return number;
        }
    }

    /// <summary>Returns several numbers if a block groups those below one path.</summary>
    private IEnumerable<ContentNode> Number(string path, ContentNode value, string? difficulty)
    {
        if (value.Kind == NodeKind.Record && value["a"] == null)
            return value.Members.SelectMany(inner => Number($"{path}.{inner.Key}", inner.Value, difficulty));
        (string, ContentNode?)[] amount = value switch
        {
            { Kind: NodeKind.Number } => [("value", value)],
            { Kind: NodeKind.Flag } => [("value", value.NewNumber(value.Flag ? 1 : 0))],
            { Kind: NodeKind.Record } => [("value", value["a"]), ("upTo", value["b"])],
            { Kind: NodeKind.Text, Text: ['x', .. var factor] } when double.TryParse(factor, NumberStyles.Float, CultureInfo.InvariantCulture, out var times) =>
                [("value", value.NewNumber(times)), ("isFactor", value.NewFlag(true))],
            { Kind: NodeKind.Text } => [("word", value)],
            _ => [],
        };
        var only = difficulty == null ? null : value.NewText(difficulty);
        if (amount.Length > 0) return [value.NewRecord([("path", value.NewText(path)), .. amount, ("difficulty", only)])];
        Report(value, path, $"a number, true, false, a word or a factor such as \"x1.5\" belongs here, not {value}");
        return [];
    }

    /// <summary>Turns each member of a record into a record with two fields.</summary>
    private static ContentNode? Entries(ContentNode? record, string key, string value, Func<ContentNode, ContentNode> read) =>
        record is not { Kind: NodeKind.Record } ? record // the field's own check says what belongs there
            : record.NewList(record.Members.Select(m => m.Value.NewRecord((key, m.Value.NewText(m.Key)), (value, read(m.Value)))));

    /// <summary>The first member names the squad and its place.</summary>
    private ContentNode? Squad(ContentNode squad)
    {
        if (squad is { Kind: NodeKind.Record, Members: [var (name, place), .. var more] })
            return squad.NewRecord([("squad", squad.NewText(name)), ("at", place), .. more]);
        Report(squad, "squads", $"a squad and its place belong here, as {{ \"ArmyMarineSquad\": \"Landing\" }}, not {squad}");
        return null;
    }

    private void Report(ContentNode at, string name, string message) => report(at.Problem(name, "", message));
}
