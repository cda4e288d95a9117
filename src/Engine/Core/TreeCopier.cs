namespace Quellmarch.Engine;

/// <summary>
/// Copies a tree. First the constructors make all objects and components, then these take over the authored fields, so that
/// references inside the tree can point to the copies.
/// </summary>
internal static class TreeCopier
{
    private static readonly Stack<CopyMap> idleMaps = [];
    private static long lastStamp;

    public static SceneObject Copy(SceneObject original, SceneObject? parent)
    {
        var map = idleMaps.TryPop(out var idle) ? idle : new CopyMap();
        map.Stamp = ++lastStamp;
        var copy = CopyObject(original, parent, map);
        foreach (var component in map.Originals)
            component.Type.Copier.Copy(component, component.Copy!, map);
        map.Forget();
        idleMaps.Push(map);
        return copy;
    }

    private static SceneObject CopyObject(SceneObject original, SceneObject? parent, CopyMap map)
    {
        var copy = new SceneObject(original.Name, parent, enter: false) { Tag = original.Tag, Layer = original.Layer, MadeFrom = original.MadeFrom };
        copy.SetActiveSelfSilently(original.ActiveSelf);
        copy.Transform.TakeOver(original.Transform);
        map.Add(original, copy);
        map.Add(original.Transform, copy.Transform);

        if (original.ComponentCount > 0) copy.Reserve(original.ComponentCount);
        for (var i = 0; i < original.ComponentCount; i++)
        {
            var from = original.ComponentAt(i);
            var to = (Component)from.Type.Copier.Make();
            to.Type = from.Type;
            to.Enabled = from.Enabled;
            copy.Attach(to);
            map.Add(from, to);
            map.Originals.Add(from);
        }
        for (var i = 0; i < original.Transform.ChildCount; i++)
            CopyObject(original.Transform.Child(i).Object, copy, map);
        return copy;
    }
}
