using Quellmarch.Engine;

namespace Quellmarch.Foundation;

/// <summary>Finding, completing and arranging scene objects. Names compare exactly.</summary>
[Living]
public static class GameObjectExtensions
{
    /// <summary>The component on the first active object of that name; T may be an interface.</summary>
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

    /// <summary>The one component of its kind in the scene, which is made when it is first asked for.</summary>
    public static T GetSceneSingleton<T>(string name) where T : Component, new() => FindOrCreate(name).AddComponentIfNotExist<T>();

    public static T AddComponentIfNotExist<T>(this SceneObject o) where T : Component, new() => o.AddComponentIfNotExist<T>(null);

    /// <summary>Calls back only with a component that was just added.</summary>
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

    /// <summary>Leaves objects on one layer alone, but not what is below them.</summary>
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

    /// <summary>They stay in place until the end of the frame.</summary>
    public static void DestroyAllChildren(this SceneObject o)
    {
        for (var i = 0; i < o.Transform.ChildCount; i++) o.Transform.Child(i).Object.Destroy();
    }

    /// <summary>Of the object itself or the nearest above it. Without inactive ones, parents that are switched off don't count.</summary>
    public static T? GetComponentInParent<T>(this SceneObject o, bool includeInactive) where T : class => o.GetInParents<T>(includeInactive);

    /// <summary>Of the direct child of that name, or the deeper one that names with slashes lead to.</summary>
    public static T? FindComponentByChildName<T>(this SceneObject o, string name) where T : class
    {
        var child = o.Child(name);
        return child == null ? null : child.Get<T>();
    }

    /// <summary>A direct child of that name comes before any deeper one.</summary>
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

    /// <summary>Of all objects of that name below this one, each before its own children.</summary>
    public static void CollectsComponentsByChildNameRecursively<T>(this SceneObject o, string name, List<T> objects) where T : class =>
        Collect(o, name, objects);

    /// <summary>Of all objects below this one, each before its own children.</summary>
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
