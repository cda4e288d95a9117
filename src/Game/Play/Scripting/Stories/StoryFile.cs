using Quellmarch.Engine.Content;

namespace Quellmarch.Scripting;

/// <summary>Turns a file from <c>content/stories</c> into the objects of its scene: the director, the events and the films.</summary>
public sealed class StoryFile
{
    private readonly Func<string, ContentNode?> others;
    private readonly Action<ContentProblem> report;

    private StoryFile(Func<string, ContentNode?> others, Action<ContentProblem> report) => (this.others, this.report) = (others, report);

    public static void Register() => SceneParts.Add("stories", static (story, others, report) => new StoryFile(others, report).Trees(story));

    private ContentNode Trees(ContentNode own)
    {
        var story = Whole(own);
        var trees = story.NewList(story.NewObject(UniqueGameObjects.TRIGGER_PROCESSOR_ID, [story.NewComponent(nameof(TriggerProcessorScript))]));
        if (story.Kind != NodeKind.Record) Report(story, "", $"a story is a record, not {story}");
        foreach (var (key, value) in story.Members)
        {
            if (value.Kind != NodeKind.Record) Report(value, key, $"a record belongs here, not {value}");
            switch (key)
            {
                case "director":
                    var waves = new StoryWaves(report).Component(story["waves"], story["routes"]);
                    var director = new StorySettings(report).Join(value, Settings(story["settings"]));
                    trees.Items.Add(value.NewObject("Director", [director, .. Missions(story["objectives"]), .. waves, .. Scouts(story["scouts"])]));
                    break;
                case "settings" or "objectives" or "waves" or "routes" or "scouts":
                    if (story["director"] == null) Report(value, key, "this needs a director");
                    break;
                case "events":
                    var events = new StoryEvents(report);
                    trees.Items.Add(value.NewObject("Triggers", [], value.Members.Select(m => events.Object(m.Key, m.Value))));
                    break;
                case "cinematics":
                    var films = new StoryCinematics(report);
                    trees.Items.Add(value.NewObject(UniqueGameObjects.CINEMATICS_CONTROLLER_ID,
                        [value.NewComponent(nameof(CinematicsController))], value.Members.Select(m => films.Object(m.Key, m.Value))));
                    break;
                default:
                    Report(value, key, "unknown key of a story");
                    break;
            }
        }
        return trees;
    }

    /// <summary>The story merged with the one that it extends. If both define something, this story's version counts.</summary>
    private ContentNode Whole(ContentNode own)
    {
        if (own is not { Kind: NodeKind.Record } || own["extends"] is not { } name) return own;
        var inherited = others(name.Text);
        if (inherited == null || inherited["extends"] != null)
            Report(name, "extends", inherited == null ? $"there is no story {name}" : $"{name} extends another one itself");
        var rest = own.NewRecord([.. own.Members.Where(static member => member.Key != "extends")]);
        return inherited == null ? rest : ContentNode.Join(inherited, rest);
    }

    /// <summary>The settings merged with those of the story that they extend.</summary>
    private ContentNode? Settings(ContentNode? own)
    {
        if (own?["extends"] is not { } name) return own;
        var inherited = others(name.Text)?["settings"];
        if (inherited != null && inherited["extends"] == null) return ContentNode.Join(inherited, own);
        Report(name, "extends", inherited == null ? $"there is no story {name} with settings" : $"{name} extends another one itself");
        return own;
    }

    private IEnumerable<ContentNode> Missions(ContentNode? objectives)
    {
        if (objectives == null) return [];
        var all = objectives.Members.Select(m => m.Value.NewRecord(("key", m.Value.NewText(m.Key)), ("localizationKey", Description(m.Key, m.Value))));
        var mission = objectives.NewRecord(("type", objectives.NewText("Primary")), ("objectives", objectives.NewList(all)));
        return [objectives.NewComponent(nameof(MissionsConfiguration), ("missions", objectives.NewList(mission)))];
    }

    private static IEnumerable<ContentNode> Scouts(ContentNode? scouts) => scouts is not { Kind: NodeKind.Record } ? []
        : [scouts.NewComponent(nameof(EnemyScouts), scouts.Members.Select(static m =>
            (m.Key, (ContentNode?)(m.Key == "from" ? m.Value.NewList(StoryNodes.Items(m.Value)) : m.Value))))];

    // A goal without a text would abort the director's start.
    private ContentNode Description(string key, ContentNode text)
    {
        if (text is { Kind: NodeKind.Text, Text.Length: > 0 }) return text;
        Report(text, key, $"the key of a text belongs here, not {text}");
        return text.NewText(key.Length > 0 ? key : "?");
    }

    private void Report(ContentNode at, string name, string message) => report(at.Problem(name, "", message));
}
