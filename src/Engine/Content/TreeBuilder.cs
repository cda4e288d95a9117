using System.Reflection;
using System.Numerics;

namespace Quellmarch.Engine.Content;

/// <summary>
/// Builds the objects of a template or of a whole scene, outside the running scene. All objects are created before their
/// components get their fields, so that any of them can refer to any other.
/// </summary>
internal sealed class TreeBuilder(ContentLibrary library, string[] files, bool isAbstract = false)
{
    private readonly Queue<(Component Component, ComponentEntry Entry)> waiting = [];
    private readonly Dictionary<Component, string> ids = [];
    private readonly FieldReader fields = new(library);
    private readonly List<(Component Component, ContentReview Review)> read = []; // for the check
    private Dictionary<string, SceneObject?>? names; // null for names that several objects share

    public List<SceneObject> Roots { get; } = [];

    /// <summary>The files that are being built. Much may come from files that they extend.</summary>
    public string[] Files { get; } = files;

    public int Waiting => waiting.Count;

    public bool IsScene => Files[0].StartsWith("scenes/");

    public SceneObject Build(ObjectEntry entry)
    {
        var root = Create(entry, null);
        while (waiting.Count > 0) FillNext();
        return root;
    }

    /// <summary>Creates the object with its children. Their fields are set later.</summary>
    public SceneObject Create(ObjectEntry entry, SceneObject? parent)
    {
        var o = new SceneObject(entry.Name, parent, enter: false) { MadeFrom = entry.MadeFrom };
        if (ReferenceEquals(parent, null)) Roots.Add(o);
        Settle(o, entry.Settings);
        foreach (var component in entry.Components) Add(o, component);
        if (library.IsCheck && !isAbstract) FindMissing(o, entry.Components);
        foreach (var child in entry.Children) Create(child, o);
        return o;
    }

    public void FillNext()
    {
        var (component, entry) = waiting.Dequeue();
        var place = new FieldPlace($"{component.Object.Path} ({entry})", "", this, component.Object, isAbstract);
        if (entry.Fields["enabled"] is { } enabled)
        {
            if (enabled.Kind == NodeKind.Flag) component.Enabled = enabled.Flag;
            else library.Report(place.In("enabled").Problem(enabled, $"true or false belongs here, not {enabled}"));
        }
        var before = library.Problems;
        fields.Fill(component, entry.Fields, place, isEntry: true);
        var isDamaged = library.Problems > before;
        if (isDamaged && component.GetType().IsDefined(typeof(OffWhenDamagedAttribute), inherit: true)) component.Enabled = false;
        if (library.IsCheck && !isAbstract) Review(component, isDamaged, entry, place);
    }

    // Damaged components would only break more rules.
    private void Review(Component component, bool isDamaged, ComponentEntry entry, FieldPlace place)
    {
        fields.CheckConstants(component.GetType(), entry.Fields, place);
        if (!isDamaged) read.Add((component, new ContentReview(library, place, entry.Fields)));
        if (waiting.Count > 0) return;
        foreach (var (reviewed, review) in read) library.Rules!.Ask(reviewed, review);
        read.Clear();
    }

    /// <summary>Whether an object in the scene has that name.</summary>
    public bool Knows(string name)
    {
        Named(name);
        return names!.ContainsKey(name);
    }

    /// <summary>Follows a path from the root of the tree whose file contains it.</summary>
    public EngineObject? Find(SceneObject holder, ContentNode path, Type type, out string problem)
    {
        var top = holder.Transform;
        var levels = path.Levels;
        for (; levels > 0 && !ReferenceEquals(top.Parent, null); levels--) top = top.Parent;
        var inScene = levels > 0; // scenes have no root: their paths begin with the name of a tree

        var text = path.Text;
        var colon = text.LastIndexOf(':');
        var o = At(text); // names may contain colons
        if (o != null) return Pick(o, null, type, out problem);
        var name = colon < 0 ? text : text[..colon];
        if (colon >= 0) o = At(name);
        problem = names?.ContainsKey(name) == true ? $"several objects are called \"{name}\": say which by its path" : $"there is no object \"{name}\"";
        return o != null ? Pick(o, text[(colon + 1)..], type, out problem) : null;

        SceneObject? At(string at)
        {
            if (at == ".") return top.Object;
            if (!inScene) return top.Object.Child(at);
            foreach (var root in Roots)
            {
                if (root.Name == at) return root;
                if (!at.StartsWith(root.Name + "/")) continue;
                var found = root.Child(at[(root.Name.Length + 1)..]);
                if (found != null) return found;
            }
            return Named(at);
        }
    }

    /// <summary>Finds an object anywhere in the scene, if no other has the same name.</summary>
    private SceneObject? Named(string name)
    {
        if (names == null)
        {
            names = [];
            foreach (var root in Roots) Note(root);
        }
        return names.GetValueOrDefault(name);

        void Note(SceneObject o)
        {
            if (!names.TryAdd(o.Name, o)) names[o.Name] = null;
            for (var i = 0; i < o.Transform.ChildCount; i++) Note(o.Transform.Child(i).Object);
        }
    }

    private EngineObject? Pick(SceneObject o, string? component, Type type, out string problem)
    {
        problem = "";
        if (component == null)
        {
            if (type.IsAssignableFrom(typeof(SceneObject))) return o;
            if (type == typeof(Transform)) return o.Transform;
        }
        var hash = component?.IndexOf('#') ?? -1;
        var (name, id) = hash < 0 ? (component, null) : (component![..hash], component[(hash + 1)..]);
        foreach (var c in o.Components)
            if (type.IsInstanceOfType(c) && (name == null || IsCalled(c.GetType(), name)) && (id == null || ids.GetValueOrDefault(c) == id)) return c;
        problem = $"\"{o.Path}\" has no {component ?? type.Name}" + (component != null && o.Components.Count > 0 ? $" that is a {type.Name}" : "");
        return null;
    }

    private static bool IsCalled(Type? type, string name)
    {
        for (; type != null; type = type.BaseType)
            if (type.Name == name) return true;
        return false;
    }

    private void Add(SceneObject o, ComponentEntry entry)
    {
        if (ContentTypes.Find(entry.Type, typeof(Component)) is not { } type)
        {
            library.Report(entry.Fields.Problem(o.Path, "", $"there is no component \"{entry.Type}\""));
            return;
        }
        try
        {
            var component = o.Add(type);
            if (entry.Id != null) ids[component] = entry.Id;
            waiting.Enqueue((component, entry));
        }
        catch (Exception e)
        {
            library.Report(entry.Fields.Problem(o.Path, "", $"{entry.Type} can't be made: {e.Message}"));
        }
    }

    private void FindMissing(SceneObject o, IEnumerable<ComponentEntry> entries)
    {
        foreach (var entry in entries)
            foreach (var need in ContentTypes.Find(entry.Type, typeof(Component))?.GetCustomAttributes<RequiresAttribute>() ?? [])
                if (!Has(o, need.Type))
                    library.Report(entry.Fields.Problem(o.Path, "", $"{entry.Type} needs a {need.Type.Name} beside it"));
    }

    private static bool Has(SceneObject o, Type type)
    {
        foreach (var component in o.Components)
            if (type.IsInstanceOfType(component)) return true;
        return false;
    }

    private void Settle(SceneObject o, ContentNode settings)
    {
        foreach (var (key, node) in settings.Members)
        {
            object? value = key switch
            {
                "tag" => ValueReader.Read(node, typeof(string)),
                "layer" => ValueReader.Read(node, typeof(int)),
                "active" => ValueReader.Read(node, typeof(bool)),
                "angle" => ValueReader.Read(node, typeof(float)),
                "scale" when ValueReader.Read(node, typeof(float)) is float both => new Vector3(both, both, 1),
                _ => ValueReader.Read(node, typeof(Vector3)),
            };
            switch (key, value)
            {
                case ("tag", string tag): o.Tag = tag; break;
                case ("layer", int layer): o.Layer = layer; break;
                case ("active", bool active): o.SetActive(active); break;
                case ("angle", float angle): o.Transform.LocalAngle = angle; break;
                case ("position", Vector3 position): o.Transform.LocalPosition = position; break;
                case ("scale", Vector3 scale): o.Transform.LocalScale = scale.Z == 0 ? scale with { Z = 1 } : scale; break;
                default:
                    library.Report(node.Problem(o.Path, key, key is "position" or "scale" ? "[x, y] belongs here" : $"{node} doesn't belong here"));
                    break;
            }
        }
    }
}
