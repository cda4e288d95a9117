using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Foundation;

namespace Quellmarch.Scripting;

/// <summary>Writes a file of <c>content/stories</c> anew as trees of its scene: the director, the events, the cinematics.</summary>
public sealed class StoryFile
{
    private static readonly string[] EventKeys = ["on", "if", "do", "once", "position", "enabled", "times", "loop", "eventCooldown"];

    private readonly StoryEntries entries;

    private StoryFile(Action<ContentProblem> report) => entries = new StoryEntries(report);

    public static void Register() => SceneParts.Add("stories", (story, report) => new StoryFile(report).Trees(story));

    private ContentNode Trees(ContentNode story)
    {
        var trees = story.NewList(Object(story, UniqueGameObjects.TRIGGER_PROCESSOR_ID, [Component(story, nameof(TriggerProcessorScript))]));
        foreach (var (key, value) in story.Members)
        {
            if (value.Kind != NodeKind.Record) entries.Report(value, key, $"a record belongs here, not {value}");
            switch (key)
            {
                case "director": trees.Items.Add(Object(value, "Director", [value, .. Missions(story["objectives"]), .. Waves(story["waves"])])); break;
                case "objectives" or "waves":
                    if (story["director"] == null) entries.Report(value, key, "this needs a director");
                    break;
                case "events": trees.Items.Add(Object(value, "Triggers", [], value.Members.Select(m => Event(m.Key, m.Value)))); break;
                case "cinematics":
                    trees.Items.Add(Object(value, UniqueGameObjects.CINEMATICS_CONTROLLER_ID, [], value.Members.Select(m => Cinematic(m.Key, m.Value))));
                    break;
                default: entries.Report(value, key, "unknown key of a story"); break;
            }
        }
        return trees;
    }

    private ContentNode Event(string name, ContentNode story)
    {
        if (story.Kind != NodeKind.Record) entries.Report(story, name, $"a record belongs here, not {story}");
        foreach (var (key, value) in story.Members)
            if (!EventKeys.Contains(key)) entries.Report(value, name, $"unknown key \"{key}\" of an event");

        // Without actions the stage's script is the one who hears it, and switches its detectors on by the event's name.
        var detectors = entries.Detectors(story["on"], story["do"] == null && story["enabled"] is { Flag: false }, name);
        if (story["do"] == null && story["if"] == null)
        {
            var plain = Component(story, nameof(TriggerEvent), ("times", story["times"]), ("loop", story["loop"]), ("eventCooldown", story["eventCooldown"]));
            return Object(story, name, [plain, .. detectors], position: story["position"]);
        }

        foreach (var key in (ReadOnlySpan<string>)["times", "loop", "eventCooldown"])
            if (story[key] is { } value) entries.Report(value, name, $"\"{key}\" is for events without \"if\" and \"do\"; these fire always, or \"once\"");

        var before = entries.Problems;
        var conditions = entries.Objects(story["if"] is { Kind: NodeKind.List } all
            ? all.NewRecord(("And", all)) : story["if"], typeof(TriggerCondition), name);
        // What lost its condition would happen at any time: rather never.
        var enabled = entries.Problems > before ? story.NewFlag(false) : story["do"] != null ? story["enabled"] : null;
        var actions = entries.Objects(story["do"], typeof(TriggerAction), name);
        if (story["once"] is { Flag: true } once) actions.InsertRange(0, entries.Objects(SwitchOff(once, name), typeof(TriggerAction), name));
        return Object(story, name,
            [Component(story, nameof(TriggerWithActions), ("enabled", enabled)),
                Component(story, nameof(TriggerActionsExecutor)), .. story["do"] == null ? detectors : []],
            [
                Object(story, "Events", story["do"] != null ? detectors : []),
                Object(story, "Conditions", [], conditions),
                Object(story, "Actions", [], actions),
            ], story["position"]);
    }

    private static ContentNode SwitchOff(ContentNode at, string name) =>
        at.NewRecord(("EnableComponent", at.NewText($"Triggers/{name}:{nameof(TriggerWithActions)}")), ("enable", at.NewFlag(false)));

    private static IEnumerable<ContentNode> Missions(ContentNode? objectives)
    {
        if (objectives == null) return [];
        var all = objectives.Members.Select(m => m.Value.NewRecord(("key", m.Value.NewText(m.Key)), ("localizationKey", m.Value)));
        var mission = objectives.NewRecord(("type", objectives.NewText("Primary")), ("objectives", objectives.NewList(all)));
        return [Component(objectives, "MissionsConfiguration", ("missions", objectives.NewList(mission)))];
    }

    /// <summary>For each event records of spawners and what they queue; "to" and "group" hold for all of a record.</summary>
    private IEnumerable<ContentNode> Waves(ContentNode? waves)
    {
        if (waves == null) return [];
        var all = waves.Members.Select(m => m.Value.NewRecord(
            ("name", m.Value.NewText(m.Key)), ("sendings", m.Value.NewList(StoryEntries.Items(m.Value).SelectMany(record => Sendings(m.Key, record))))));
        return [Component(waves, nameof(StageWaves), ("waves", waves.NewList(all)))];
    }

    private List<ContentNode> Sendings(string name, ContentNode record)
    {
        var sendings = new List<ContentNode>();
        foreach (var (key, value) in record.Members)
        {
            if (key is "to" or "group") continue;
            var mistake = value.Kind == NodeKind.Text ? WaveOrder.FindMistake(value.Text) : $"{value}";
            if (mistake != null) entries.Report(value, name, $"\"{key}\" queues words such as p7/0, p7, s0 and w180, not \"{mistake}\"");
            var spawners = value.NewList(key.Split('|').Select(value.NewText));
            if (mistake == null) sendings.Add(value.NewRecord(("spawners", spawners), ("to", record["to"]), ("group", record["group"]), ("orders", value)));
        }
        return sendings;
    }

    /// <summary>
    /// Each line is a time, an operation of the cinematic or of anything else, and its argument. A record before them is the cinematic's
    /// own class.
    /// </summary>
    private ContentNode Cinematic(string name, ContentNode story)
    {
        var path = $"{UniqueGameObjects.CINEMATICS_CONTROLLER_ID}/{name}";
        var own = story.Items.FirstOrDefault(i => i.Kind == NodeKind.Record);
        var calls = story.NewList();
        var end = 0.0;
        foreach (var line in StoryEntries.Items(story))
        {
            if (line == own) continue;
            if (line.Items is not [{ Kind: NodeKind.Number } time, { Kind: NodeKind.Text } operation, ..] || line.Items.Count > 3)
            {
                entries.Report(line, name, "a line of a cinematic is [time, operation] or [time, operation, argument]");
                continue;
            }
            end = Math.Max(end, time.Number);
            var method = operation.Text.Contains(':') ? operation
                : operation.NewText($"{path}:{own?.TextOf("type") ?? "CinematicAnimatorScript"}.{operation.Text}");
            calls.Items.Add(line.NewRecord(("time", time), ("method", line.Items.Count == 3 ? line.NewList(method, line.Items[2]) : method)));
        }

        // The camera glides to whatever a line lets it follow.
        var camera = own != null ? []
            : new[] { Object(story, "Camera", [Component(story, "CinematicsCameraController", ("smooth", story.NewFlag(true)))], isActive: false) };
        var state = story.NewRecord(("name", story.NewText("Play")), ("length", story.NewNumber(end)), ("calls", calls));
        return Object(story, name,
        [
            own ?? Component(story, "CinematicAnimatorScript", ("cameraController", story.NewText($"{path}/Camera"))),
            Component(story, nameof(StateAnimator), ("firstState", story.NewText("Play")), ("states", story.NewList(state))),
        ], camera, isActive: false);
    }

    private static ContentNode Component(ContentNode at, string type, params IEnumerable<(string, ContentNode?)> fields) =>
        at.NewRecord([("type", at.NewText(type)), .. fields]);

    private static ContentNode Object(
        ContentNode at, string name, IEnumerable<ContentNode> components,
            IEnumerable<ContentNode>? children = null, ContentNode? position = null, bool isActive = true) =>
        at.NewRecord(
            ("name", at.NewText(name)), ("active", isActive ? null : at.NewFlag(false)), ("position", position),
            ("components", at.NewList(components)), ("children", at.NewList(children ?? [])));
}
