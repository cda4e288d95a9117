namespace Quellmarch.Engine;

// Finding things. A type may be a class, a base class or an interface. Searches begin with the object itself, which always
// counts, and go through its children depth first. An inactive child hides everything below it.
// Destroyed objects and components are never found.
public sealed partial class SceneObject
{
    [Living]
    public T? Get<T>() where T : class
    {
        for (var i = 0; i < ComponentCount; i++)
            if (components[i] is T found && !components[i].Gone) return found;
        return null;
    }

    public void GetAll<T>(List<T> into) where T : class
    {
        for (var i = 0; i < ComponentCount; i++)
            if (components[i] is T found && !components[i].Gone) into.Add(found);
    }

    [Living]
    public T? GetInChildren<T>(bool includeInactive = false) where T : class
    {
        if (Get<T>() is { } own) return own;
        for (var i = 0; i < Transform.ChildCount; i++)
        {
            var child = Transform.Child(i).Object;
            if (!includeInactive && !child.ActiveSelf) continue;
            if (child.GetInChildren<T>(includeInactive) is { } found) return found;
        }
        return null;
    }

    public void GetAllInChildren<T>(List<T> into, bool includeInactive = false) where T : class
    {
        GetAll(into);
        for (var i = 0; i < Transform.ChildCount; i++)
        {
            var child = Transform.Child(i).Object;
            if (includeInactive || child.ActiveSelf) child.GetAllInChildren(into, includeInactive);
        }
    }

    /// <summary>Searches the object itself, then its parents.</summary>
    [Living]
    public T? GetInParents<T>(bool includeInactive = false) where T : class
    {
        for (Transform? t = Transform; !ReferenceEquals(t, null); t = t.Parent)
            if ((includeInactive || t.Object.ActiveSelf || ReferenceEquals(t, Transform)) && t.Object.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>A direct child by name, or a deeper one by names separated with slashes.</summary>
    [Living]
    public SceneObject? Child(string path)
    {
        var slash = path.IndexOf('/');
        var first = slash < 0 ? path.AsSpan() : path.AsSpan(0, slash);
        for (var i = 0; i < Transform.ChildCount; i++)
        {
            var child = Transform.Child(i).Object;
            if (child.Gone || !first.SequenceEqual(child.name)) continue;
            return slash < 0 ? child : child.Child(path[(slash + 1)..]);
        }
        return null;
    }

    /// <summary>How many objects the running scenes have, including inactive ones.</summary>
    public static int CountInScenes => SceneIndex.Count;

    /// <summary>The first active object with exactly that name, in creation order.</summary>
    [Living]
    public static SceneObject? Find(string name) => SceneIndex.Find(name);

    [Living]
    public static SceneObject? FindByTag(string tag) => SceneIndex.FindByTag(tag);

    public static void FindAllByTag(string tag, List<SceneObject> into) => SceneIndex.FindAllByTag(tag, into);

    /// <summary>The first such component on an active object, in creation order of the objects.</summary>
    [Living]
    public static T? FindFirst<T>() where T : class => SceneIndex.FindFirst<T>();

    public static void FindAll<T>(List<T> into) where T : class => SceneIndex.FindAll(into);
}
