using Quellmarch.Engine.Content;

namespace Quellmarch.Scripting;

/// <summary>Turns the waves of a story into records: for each event, the spawners and what they queue.</summary>
internal sealed class StoryWaves(Action<ContentProblem> report)
{
    private static readonly string[] states = ["alive", "fallen", "open", "shut"];

    /// <summary>Words that apply to the whole record. Any other word is a spawner.</summary>
    private static readonly string[] wordsOfRecord = ["to", "group", "wake", .. states];

    /// <summary>Named groups of spawners, from which one is picked at random for each use.</summary>
    private readonly Dictionary<string, string> groups = [];

    /// <summary>Named routes for whole waves, each with its spawner, its path and the conditions for using it.</summary>
    private readonly Dictionary<string, List<ContentNode>> routes = [];

    public IEnumerable<ContentNode> Component(ContentNode? waves, ContentNode? routes)
    {
        if (waves == null) return [];
        foreach (var (name, ways) in routes?.Members ?? []) this.routes[name] = StoryNodes.Items(ways);
        foreach (var (name, group) in waves.Members)
            if (group.Kind == NodeKind.Text) groups[name] = group.Text;
        var all = waves.Members.Where(static m => m.Value.Kind != NodeKind.Text).Select(m => m.Value.NewRecord(("name", m.Value.NewText(m.Key)),
            ("sendings", m.Value.NewList(StoryNodes.Items(m.Value).SelectMany(record => Sendings(m.Key, record)))),
            ("awakenings", m.Value.NewList(StoryNodes.Items(m.Value).Where(static record => record["wake"] != null).Select(Awakening)))));
        return [waves.NewComponent(nameof(StageWaves), ("waves", waves.NewList(all)))];
    }

    /// <summary>If the queue is a list, a new spawner is picked at random for each of its texts.</summary>
    private List<ContentNode> Sendings(string name, ContentNode record)
    {
        var sendings = new List<ContentNode>();
        foreach (var (key, value) in record.Members)
        {
            if (wordsOfRecord.Contains(key)) continue;
            if (routes.TryGetValue(key, out var ways))
            {
                sendings.AddRange(ways.SelectMany(way => Sendings(name, Along(way, record, value))));
                continue;
            }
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

    /// <summary>The same queue for the spawner of a route, with the route's path added to each pack.</summary>
    private static ContentNode Along(ContentNode way, ContentNode record, ContentNode queue) => record.NewRecord(
    [
        ("to", record["to"]), ("group", record["group"]),
        .. states.Select(state => (state, (ContentNode?)record.NewList([.. StoryNodes.Items(record[state]), .. StoryNodes.Items(way[state])]))),
        .. way.Members.Where(static part => !wordsOfRecord.Contains(part.Key)).Select(spawner => (spawner.Key, (ContentNode?)queue.NewText(
            string.Join(' ', queue.Text.Split(' ').Select(order => order.StartsWith('w') ? order : $"{order}/{spawner.Value}"))))),
    ]);

    private static ContentNode? ListOf(ContentNode? names) => names?.NewList(StoryNodes.Items(names));

    private static ContentNode Awakening(ContentNode record) => record.NewRecord(("sleepers", record["wake"]), ("to", record["to"]));

    private void Report(ContentNode at, string name, string message) => report(at.Problem(name, "", message));
}
