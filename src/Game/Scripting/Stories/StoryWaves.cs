using Quellmarch.Engine;
using Quellmarch.Engine.Content;

namespace Quellmarch.Scripting;

/// <summary>Writes the waves of a story anew: for each event records of spawners and what they queue.</summary>
internal sealed class StoryWaves(Action<ContentProblem> report)
{
    /// <summary>Spawners that are drawn from again and again, by the name that the story gives them.</summary>
    private readonly Dictionary<string, string> groups = [];

    public IEnumerable<ContentNode> Component(ContentNode? waves)
    {
        if (waves == null) return [];
        foreach (var (name, group) in waves.Members)
            if (group.Kind == NodeKind.Text) groups[name] = group.Text;
        var all = waves.Members.Where(static m => m.Value.Kind != NodeKind.Text).Select(m => m.Value.NewRecord(("name", m.Value.NewText(m.Key)),
            ("sendings", m.Value.NewList(StoryNodes.Items(m.Value).SelectMany(record => Sendings(m.Key, record)))),
            ("awakenings", m.Value.NewList(StoryNodes.Items(m.Value).Where(static record => record["wake"] != null).Select(Awakening)))));
        return [waves.NewComponent(nameof(StageWaves), ("waves", waves.NewList(all)))];
    }

    /// <summary>Words that hold for all of a record. Any other is a spawner.</summary>
    private static readonly string[] conditions = ["to", "group", "wake", "alive", "fallen", "open", "shut"];

    /// <summary>Where a list is queued, each of its texts goes to a spawner drawn anew.</summary>
    private List<ContentNode> Sendings(string name, ContentNode record)
    {
        var sendings = new List<ContentNode>();
        foreach (var (key, value) in record.Members)
        {
            if (conditions.Contains(key)) continue;
            foreach (var orders in StoryNodes.Items(value))
            {
                var mistake = orders.Kind == NodeKind.Text ? WaveOrder.FindMistake(orders.Text) : $"{orders}";
                if (mistake != null) Report(orders, name, $"\"{key}\" queues words such as Raid/0, Raid, p7/0, s0, fWedge/0 and w180, not \"{mistake}\"");
                var spawners = orders.NewList(groups.GetValueOrDefault(key, key).Split('|').Select(orders.NewText));
                if (mistake == null)
                    sendings.Add(orders.NewRecord(("spawners", spawners), ("to", record["to"]), ("group", record["group"]),
                        ("alive", ListOf(record["alive"])), ("fallen", ListOf(record["fallen"])),
                        ("open", ListOf(record["open"])), ("shut", ListOf(record["shut"])), ("orders", orders)));
            }
        }
        return sendings;
    }

    private static ContentNode? ListOf(ContentNode? names) => names?.NewList(StoryNodes.Items(names));

    private static ContentNode Awakening(ContentNode record) => record.NewRecord(("sleepers", record["wake"]), ("to", record["to"]));

    private void Report(ContentNode at, string name, string message) => report(new ContentProblem(at.File, at.Line, name, "", message));
}
