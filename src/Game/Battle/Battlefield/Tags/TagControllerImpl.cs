namespace Quellmarch.Battlefield;

/// <summary>The scene's list of tagged objects, in the order in which they were added.</summary>
public sealed class TagControllerImpl : Component, TagController
{
    private readonly Dictionary<string, List<SceneObject>> tagObjectsDictionary = [];

    /// <summary>The live list.</summary>
    public List<SceneObject> GetTagObjects(string tag)
    {
        if (!tagObjectsDictionary.TryGetValue(tag, out var objects)) tagObjectsDictionary[tag] = objects = [];
        return objects;
    }

    public void CollectObjects(string tag, List<SceneObject> objects) => objects.AddRange(GetTagObjects(tag));

    public void CollectObjectsComponents<T>(string tag, List<T> components) where T : class
    {
        foreach (var o in GetTagObjects(tag))
            if (o.Get<T>() is { } component) components.Add(component);
    }

    public void RegisterObject(string tag, SceneObject o) => GetTagObjects(tag).Add(o);

    public void UnregisterObject(string tag, SceneObject o) => GetTagObjects(tag).Remove(o);

    protected override void OnCreate() => TagsController.SetTagsController(Object);
}
