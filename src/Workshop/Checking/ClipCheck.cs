using System.Reflection;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Workshop.Checking;

/// <summary>
/// Finds clips with more or fewer events than the waiting component expects, endless clips for a component that waits for the
/// end, and clips without layers for an animator that only plays clips with layers.
/// </summary>
internal sealed class ClipCheck : IComponentCheck
{
    private const string OwnClip = "ClipName"; // fields for a figure's own clips end like this; those for effects have other names

    private readonly Dictionary<string, Pictures.Clip> clips;

    public ClipCheck(IEnumerable<Pictures.Clip> clips) => this.clips = clips.ToDictionary(static clip => clip.Name);

    public static void AddTo(ContentRules rules, CheckedContent content)
    {
        var check = new ClipCheck(content.Clips);
        rules.Add<Component>((component, review) =>
        {
            foreach (var (field, message) in check.FindMistakes(component)) review.Report(message, field);
        });
    }

    public IEnumerable<(string Field, string Message)> FindMistakes(Component component)
    {
        var type = component.GetType();
        foreach (var expected in type.GetCustomAttributes<ClipEventsAttribute>())
            foreach (var name in ClipsIn(type.GetField(expected.Field)!, component))
                if (clips.TryGetValue(name, out var clip) && clip.Events.Count != expected.Count)
                    yield return (expected.Field, $"the clip {name} has {clip.Events.Count} events instead of {expected.Count}");

        foreach (var field in type.GetFields().Where(static field => field.IsDefined(typeof(EndAwaitedAttribute))))
            foreach (var name in ClipsIn(field, component))
                if (clips.TryGetValue(name, out var clip) && clip.Wrap != ClipWrap.Once)
                    yield return (field.Name, $"the clip {name} never ends, and the code waits for its end");

        if (!PlaysOnLayers(component)) yield break;
        foreach (var field in type.GetFields().Where(static field => field.Name.EndsWith(OwnClip, StringComparison.Ordinal)))
            foreach (var name in ClipsIn(field, component))
                if (clips.TryGetValue(name, out var clip) && clip.Layers == 0)
                    yield return (field.Name, $"the clip {name} has no layers, and its animator plays no other");
    }

    private static IEnumerable<string> ClipsIn(FieldInfo field, Component component) => field.GetValue(component) switch
    {
        string name => [name],
        Sprite2dCachedAnimationClip clip => [clip.animationName],
        IEnumerable<string> names => names,
        _ => []
    };

    /// <summary>
    /// On the animators that it names, or on the first one of its figure. A component that also
    /// has other animators plays some of its clips there.
    /// </summary>
    private static bool PlaysOnLayers(Component component)
    {
        var named = component.GetType().GetFields().Select(field => field.GetValue(component)).OfType<SpriteAnimator>().ToList();
        return named.Count > 0
            ? named.TrueForAll(static animator => animator is Sprite2dSpriteAnimatorByLayers)
            : component.Object.GetInChildren<SpriteAnimator>(includeInactive: true) is Sprite2dSpriteAnimatorByLayers;
    }
}
