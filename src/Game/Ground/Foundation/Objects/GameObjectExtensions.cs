namespace Quellmarch.Foundation;

/// <summary>Finds, completes and arranges scene objects. Names have to match exactly.</summary>
[Living]
public static class GameObjectExtensions
{
    /// <summary>The component on the first active object with this name. T can be an interface.</summary>
    public static T? Find<T>(string name) where T : class
    {
        var found = SceneObject.Find(name);
        return found == null ? null : found.Get<T>();
    }

    public static SceneObject FindOrCreate(string name)
    {
        var found = SceneObject.Find(name);
        return found == null ? new SceneObject(name) : found;
    }

    /// <summary>The only component of its kind in the scene, created at the first request.</summary>
    public static T GetSceneSingleton<T>(string name) where T : Component, new() => FindOrCreate(name).AddComponentIfNotExist<T>();

    public static T AddComponentIfNotExist<T>(this SceneObject o) where T : Component, new() => o.AddComponentIfNotExist<T>(null);

    /// <summary>Calls back only if the component was missing and has been added.</summary>
    public static T AddComponentIfNotExist<T>(this SceneObject o, Action<T>? callbackIfNotExist) where T : Component, new()
    {
        var component = o.Get<T>();
        if (component != null) return component;
        component = o.Add<T>();
        callbackIfNotExist?.Invoke(component);
        return component;
    }

    public static void WithComponentDo<T>(this SceneObject o, Action<T> action) where T : Component
    {
        var component = o.Get<T>();
        if (component != null) action(component);
    }

    public static void SetLayerRecursively(this SceneObject o, int layer)
    {
        o.Layer = layer;
        for (var i = 0; i < o.Transform.ChildCount; i++) o.Transform.Child(i).Object.SetLayerRecursively(layer);
    }

    /// <summary>Sets the layer of an object and everything below it. Objects on the ignored layer keep it, but not their children.</summary>
    public static void SetLayerRecursively(this SceneObject o, int layer, int ignoreLayer)
    {
        if (o.Layer != ignoreLayer) o.Layer = layer;
        for (var i = 0; i < o.Transform.ChildCount; i++) o.Transform.Child(i).Object.SetLayerRecursively(layer, ignoreLayer);
    }

    public static void SetParent(this SceneObject o, SceneObject parent, bool worldPositionStays = true) =>
        o.Transform.SetParent(parent.Transform, worldPositionStays);

    public static void SetParent(this SceneObject o, Component parent) => o.SetParent(parent.Object);

    public static void SetPositionFromObject(this SceneObject o, SceneObject referenceObject) =>
        o.Transform.Position = referenceObject.Transform.Position;

    /// <summary>The children stay in place until the end of the frame.</summary>
    public static void DestroyAllChildren(this SceneObject o)
    {
        for (var i = 0; i < o.Transform.ChildCount; i++) o.Transform.Child(i).Object.Destroy();
    }

    /// <summary>
    /// The component of the object itself or its nearest parent. Unless inactive objects are included, disabled parents are skipped.
    /// </summary>
    public static T? GetComponentInParent<T>(this SceneObject o, bool includeInactive) where T : class => o.GetInParents<T>(includeInactive);

    /// <summary>The component of the direct child with this name. A path with slashes leads to deeper ones.</summary>
    public static T? FindComponentByChildName<T>(this SceneObject o, string name) where T : class
    {
        var child = o.Child(name);
        return child == null ? null : child.Get<T>();
    }

    /// <summary>The component of the child with this name. A direct child is preferred to a deeper one.</summary>
    public static T? FindComponentByChildNameRecursively<T>(this SceneObject o, string name) where T : class
    {
        if (o.FindComponentByChildName<T>(name) is { } direct) return direct;
        for (var i = 0; i < o.Transform.ChildCount; i++)
        {
            var child = o.Transform.Child(i).Object;
            if (child.Name == name && child.Get<T>() is { } own) return own;
            if (child.FindComponentByChildNameRecursively<T>(name) is { } deeper) return deeper;
        }
        return null;
    }

    /// <summary>Collects the components of all objects with this name below this one. Parents come before their children.</summary>
    public static void CollectsComponentsByChildNameRecursively<T>(this SceneObject o, string name, List<T> objects) where T : class =>
        Collect(o, name, objects);

    /// <summary>Collects the components of all objects below this one. Parents come before their children.</summary>
    public static void CollectsComponentsRecursively<T>(this SceneObject o, List<T> objects) where T : class => Collect(o, null, objects);

    private static void Collect<T>(SceneObject o, string? name, List<T> objects) where T : class
    {
        for (var i = 0; i < o.Transform.ChildCount; i++)
        {
            var child = o.Transform.Child(i).Object;
            if ((name == null || child.Name == name) && child.Get<T>() is { } found) objects.Add(found);
            Collect(child, name, objects);
        }
    }
}
