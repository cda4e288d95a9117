using Quellmarch.Engine;
using Quellmarch.Engine.Content;

namespace Quellmarch.Scripting;

/// <summary>Writes the waves of a story anew: for each event records of spawners and what they queue.</summary>
internal sealed class StoryWaves(Action<ContentProblem> report)
{
    public IEnumerable<ContentNode> Component(ContentNode? waves)
    {
        if (waves == null) return [];
        var all = waves.Members.Select(m => m.Value.NewRecord(("name", m.Value.NewText(m.Key)),
            ("sendings", m.Value.NewList(StoryNodes.Items(m.Value).SelectMany(record => Sendings(m.Key, record)))),
            ("awakenings", m.Value.NewList(StoryNodes.Items(m.Value).Where(static record => record["wake"] != null).Select(Awakening)))));
        return [waves.NewComponent(nameof(StageWaves), ("waves", waves.NewList(all)))];
    }

    /// <summary>"to" and "group" hold for all of a record.</summary>
    private List<ContentNode> Sendings(string name, ContentNode record)
    {
        var sendings = new List<ContentNode>();
        foreach (var (key, value) in record.Members)
        {
            if (key is "to" or "group" or "wake") continue;
            var mistake = value.Kind == NodeKind.Text ? WaveOrder.FindMistake(value.Text) : $"{value}";
            if (mistake != null) Report(value, name, $"\"{key}\" queues words such as p7/0, p7, s0 and w180, not \"{mistake}\"");
            var spawners = value.NewList(key.Split('|').Select(value.NewText));
            if (mistake == null) sendings.Add(value.NewRecord(("spawners", spawners), ("to", record["to"]), ("group", record["group"]), ("orders", value)));
        }
        return sendings;
    }

    private static ContentNode Awakening(ContentNode record) => record.NewRecord(("sleepers", record["wake"]), ("to", record["to"]));

    private void Report(ContentNode at, string name, string message) => report(new ContentProblem(at.File, at.Line, name, "", message));
}
