/*
 * Keeps scene objects in one list, where an object's IndexInScene is its slot, and in one list for
 * each name. Enter appends; Leave empties the slot instead of shifting the others, and Close later
 * squeezes the holes out. Since both keep the relative order, slot numbers can be compared to tell
 * which object is older. Searches by name use the dictionary, the others walk the whole list and
 * skip holes.
 */
namespace Quellmarch.Engine;

/// <summary>All objects of the running scenes, in creation order and by name.</summary>
[Living]
internal static class SceneIndex
{
    private static readonly List<SceneObject?> all = [];
    private static readonly Dictionary<string, List<SceneObject>> byName = [];
    private static int holes;

    public static int Count => all.Count - holes;

    public static void Enter(SceneObject o)
    {
        o.IndexInScene = all.Count;
        all.Add(o);
        AddName(o, o.Name);
    }

    public static void Leave(SceneObject o)
    {
        all[o.IndexInScene] = null;
        o.IndexInScene = -1;
        holes++;
        RemoveName(o);
        // Closing costs a full pass, so it waits until holes are many and more than half: 65 holes
        // close a list of 129 slots, but not one of 130.
        if (holes > 64 && holes * 2 > all.Count) Close();
    }

    public static void Renaming(SceneObject o, string name)
    {
        // The object's own Name still holds the old name here, so the new one is passed in.
        RemoveName(o);
        AddName(o, name);
    }

    public static SceneObject? Find(string name)
    {
        if (!byName.TryGetValue(name, out var same)) return null;
        foreach (var o in same)
            if (o.ActiveInScene) return o;
        return null;
    }

    public static SceneObject? FindByTag(string tag)
    {
        foreach (var o in all)
            if (!ReferenceEquals(o, null) && o.ActiveInScene && o.Tag == tag) return o;
        return null;
    }

    public static void FindAllByTag(string tag, List<SceneObject> into)
    {
        foreach (var o in all)
            if (!ReferenceEquals(o, null) && o.ActiveInScene && o.Tag == tag) into.Add(o);
    }

    public static T? FindFirst<T>() where T : class
    {
        foreach (var o in all)
            if (!ReferenceEquals(o, null) && o.ActiveInScene && o.Get<T>() is { } found) return found;
        return null;
    }

    public static void FindAll<T>(List<T> into) where T : class
    {
        foreach (var o in all)
            if (!ReferenceEquals(o, null) && o.ActiveInScene) o.GetAll(into);
    }

    public static void Roots(List<SceneObject> into)
    {
        foreach (var o in all)
            if (!ReferenceEquals(o, null) && ReferenceEquals(o.Transform.Parent, null)) into.Add(o);
    }

    // Objects with the same name are in creation order, like all others.
    private static void AddName(SceneObject o, string name)
    {
        if (!byName.TryGetValue(name, out var same)) byName[name] = same = [];
        // A newly entered object has the highest slot and stays at the end. A renamed one may
        // belong earlier: slot 5 goes between 3 and 8.
        var at = same.Count;
        while (at > 0 && same[at - 1].IndexInScene > o.IndexInScene) at--;
        same.Insert(at, o);
        o.SameNamed = same;
    }

    private static void RemoveName(SceneObject o)
    {
        // SameNamed leads straight to the right list, so no name is needed. An emptied list stays
        // in the dictionary for reuse.
        o.SameNamed!.RemoveAt(o.SameNamed.LastIndexOf(o));
        o.SameNamed = null;
    }

    private static void Close()
    {
        var to = 0;
        for (var from = 0; from < all.Count; from++)
        {
            var o = all[from];
            if (ReferenceEquals(o, null)) continue;
            // The slot number must follow the move, or Leave would empty another object's slot.
            // For A, hole, B, the index of B goes from 2 to 1.
            o.IndexInScene = to;
            all[to++] = o;
        }
        all.RemoveRange(to, all.Count - to);
        holes = 0;
    }
}
