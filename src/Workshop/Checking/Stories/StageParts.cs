using System.Reflection;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Scripting;

namespace Quellmarch.Workshop.Checking;

/// <summary>The facts about a whole scene that rules about stories need.</summary>
internal sealed class StageParts
{
    private readonly Lazy<List<Component>> all;
    private readonly Lazy<HashSet<string>> scriptNames;
    private readonly Lazy<List<(Component From, EngineObject To)>> links;

    public StageParts(IReadOnlyList<SceneObject> trees)
    {
        Trees = trees;
        all = new(() =>
        {
            var found = new List<Component>();
            foreach (var tree in trees) tree.GetAllInChildren(found, includeInactive: true);
            return found;
        });
        scriptNames = new(() => [.. all.Value.Select(component => component.GetType()).Distinct().SelectMany(NamesIn)]);
        links = new(() => [.. all.Value.SelectMany(component => ObjectLinks.From(component).Select(to => (component, to)))]);
    }

    public IReadOnlyList<SceneObject> Trees { get; }

    public TriggerLogicCampaign? Director => All<TriggerLogicCampaign>().FirstOrDefault();

    /// <summary>The number of paths in the scene.</summary>
    public int Paths => All<PathProcessorBehaviour>().Sum(processor => processor.paths.Count > 0 ? processor.paths.Count : processor.GetPathBeziers().Count);

    public IEnumerable<T> All<T>() where T : class => all.Value.OfType<T>();

    /// <summary>Whether a class of the stage refers to that name, in a marked constant or as the event that it handles.</summary>
    public bool IsKnownToScripts(string name) => scriptNames.Value.Contains(name);

    /// <summary>Components elsewhere that refer to an object, to one below it, or to their components.</summary>
    public IEnumerable<Component> WhoRefersTo(SceneObject o) =>
        links.Value.Where(link => IsWithin(ObjectOf(link.To), o) && !IsWithin(link.From.Object, o)).Select(link => link.From);

    private static IEnumerable<string> NamesIn(Type type) => NameOfAttribute.ConstantsOf(type).Select(static constant => constant.Value)
        .Concat(type.GetMethods().SelectMany(static method => method.GetCustomAttributes<TriggerEventHandlerAttribute>())
            .Select(static mark => mark.EventName));

    private static SceneObject? ObjectOf(EngineObject o) =>
        o switch { SceneObject itself => itself, Component c => c.Object, Transform t => t.Object, _ => null };

    private static bool IsWithin(SceneObject? o, SceneObject outer)
    {
        for (var at = o; at != null; at = at.Transform.Parent == null ? null : at.Transform.Parent.Object)
            if (at == outer) return true;
        return false;
    }
}
