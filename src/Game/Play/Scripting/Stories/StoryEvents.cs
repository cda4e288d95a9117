using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Scripting;

/// <summary>Turns the events of a story into objects, laid out as <see cref="TriggerWithActions"/> expects them.</summary>
internal sealed class StoryEvents(Action<ContentProblem> report)
{
    private static readonly string[] keys = ["on", "if", "do", "once", "position", "enabled", "times", "loop", "eventCooldown"];

    private readonly StoryEntries entries = new(report);

    public ContentNode Object(string name, ContentNode story)
    {
        if (story.Kind != NodeKind.Record) Report(story, name, $"a record belongs here, not {story}");
        if (name.Contains('/')) Report(story, name, "the name of an event has no slash: paths have them");
        foreach (var (key, value) in story.Members)
        {
            if (!keys.Contains(key)) Report(value, name, $"unknown key \"{key}\" of an event");
            // The other keys are fields, which are checked where they are read.
            if ((key == "once" || key == "enabled" && story["do"] == null) && value.Kind != NodeKind.Flag)
                Report(value, name, $"\"{key}\" is true or false, not {value}");
        }
        return story["do"] == null && story["if"] == null ? Plain(name, story) : WithActions(name, story);
    }

    private ContentNode Plain(string name, ContentNode story)
    {
        var happens = story.NewComponent(nameof(TriggerEvent), ("times", story["times"]), ("loop", story["loop"]), ("eventCooldown", story["eventCooldown"]));
        return story.NewObject(name, [happens, .. Detectors(name, story)], position: story["position"]);
    }

    private ContentNode WithActions(string name, ContentNode story)
    {
        foreach (var key in (ReadOnlySpan<string>)["times", "loop", "eventCooldown"])
            if (story[key] is { } value) Report(value, name, $"\"{key}\" is for events without \"if\" and \"do\"; these fire always, or \"once\"");

        var hasActions = story["do"] != null;
        var actions = entries.Objects(story["do"], typeof(TriggerAction), name);
        if (story["once"] is { Flag: true } once) actions.InsertRange(0, entries.Objects(SwitchOff(once, name), typeof(TriggerAction), name));
        return story.NewObject(name,
            [
                story.NewComponent(nameof(TriggerWithActions), ("enabled", hasActions ? story["enabled"] : null)),
                story.NewComponent(nameof(TriggerActionsExecutor)),
                .. hasActions ? [] : Detectors(name, story),
            ],
            [
                story.NewObject("Events", hasActions ? Detectors(name, story) : []),
                story.NewObject("Conditions", [], entries.Conditions(story["if"], name)),
                story.NewObject("Actions", [], actions),
            ],
            story["position"]);
    }

    // An event without actions is handled by the stage's script, which switches the detectors on by the event's name.
    private List<ContentNode> Detectors(string name, ContentNode story) =>
        entries.Detectors(story["on"], story["do"] == null && story["enabled"] is { Kind: NodeKind.Flag, Flag: false }, name);

    private static ContentNode SwitchOff(ContentNode at, string name) =>
        at.NewRecord(("EnableComponent", at.NewText($"Triggers/{name}:{nameof(TriggerWithActions)}")), ("enable", at.NewFlag(false)));

    private void Report(ContentNode at, string name, string message) => report(at.Problem(name, "", message));
}
