using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Scripting;

/// <summary>
/// Turns the films of a story into objects whose timeline begins when they are switched on. Each line has a time, an operation of the film
/// or of any other object, and an argument. A record before the lines is the film's own component.
/// </summary>
internal sealed class StoryCinematics(Action<ContentProblem> report)
{
    private const float CameraSpeed = 2; // at this speed, the camera has nearly arrived after two seconds

    public ContentNode Object(string name, ContentNode story)
    {
        var path = $"{UniqueGameObjects.CINEMATICS_CONTROLLER_ID}/{name}";
        var lines = StoryNodes.Items(story);
        var own = lines.FirstOrDefault() is { Kind: NodeKind.Record } first ? first : null;
        var film = own ?? story.NewComponent(nameof(CinematicAnimatorScript));
        var usesCamera = ContentTypes.Find(film.TextOf("type") ?? "", typeof(CinematicAnimatorScript)) != null && film["cameraController"] == null;
        if (usesCamera) film = film.NewRecord([.. film.Members, ("cameraController", story.NewText($"{path}/Camera"))]);

        var calls = lines.Where(line => line != own).Select(line => Call(name, $"{path}:{film.TextOf("type")}", line)).OfType<ContentNode>().ToList();
        var length = calls.Select(static call => call["time"]!.Number).DefaultIfEmpty().Max();
        var play = story.NewRecord(("name", story.NewText("Play")), ("length", story.NewNumber(length)), ("calls", story.NewList(calls)));
        return story.NewObject(name,
            [
                film,
                story.NewComponent(nameof(StateAnimator), ("firstState", story.NewText("Play")), ("states", story.NewList(play))),
                story.NewComponent(nameof(CinematicAnimatorImpl)),
            ],
            usesCamera ? [Camera(story)] : [], isActive: false);
    }

    private ContentNode? Call(string name, string film, ContentNode line)
    {
        if (line.Items is not [{ Kind: NodeKind.Number, Number: >= 0 } time, { Kind: NodeKind.Text } operation, ..] || line.Items.Count > 3)
        {
            report(line.Problem(name, "", "a line of a cinematic is [time, operation] or [time, operation, argument]"));
            return null;
        }
        var method = operation.Text.Contains(':') ? operation : operation.NewText($"{film}.{operation.Text}");
        return line.NewRecord(("time", time), ("method", line.Items.Count == 3 ? line.NewList(method, line.Items[2]) : method));
    }

    // The camera glides to whatever a line makes it follow.
    private static ContentNode Camera(ContentNode story)
    {
        var controller = story.NewComponent(nameof(CinematicsCameraController), ("smooth", story.NewFlag(true)), ("adjustSpeed", story.NewNumber(CameraSpeed)));
        return story.NewObject("Camera", [controller], isActive: false);
    }
}
