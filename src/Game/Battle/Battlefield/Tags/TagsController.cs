namespace Quellmarch.Battlefield;

/// <summary>Finds objects by tag. When the scene has a register, only objects with the toolbox's TagsScript are found.</summary>
public static class TagsController
{
    public const string TAG_RESOURCE_SPOTS = "ResourceSpot";

    private const string HolderName = "~TagsController";

    private static SceneObject? tagsControllerObject;
    private static TagController? tagsController;

    /// <summary>Creates the scene's register if there is none.</summary>
    public static void Init()
    {
        if (tagsControllerObject != null) return;
        var holder = GameObjectExtensions.FindOrCreate(HolderName);
        if (!Exists(holder.Get<TagController>())) holder.Add<TagControllerImpl>();
        SetTagsController(holder);
    }

    public static void SetTagsController(SceneObject holder)
    {
        tagsControllerObject = holder;
        tagsController = holder.Get<TagController>();
    }

    public static void CollectObjects(string tag, List<SceneObject> objects)
    {
        if (Exists(tagsController)) tagsController.CollectObjects(tag, objects);
        else SceneObject.FindAllByTag(tag, objects);
    }

    /// <summary>Collects the component of this type from each object that has one.</summary>
    public static void CollectObjectsComponents<T>(string tag, List<T> components) where T : class
    {
        if (Exists(tagsController))
        {
            tagsController.CollectObjectsComponents(tag, components);
            return;
        }
        var objects = new List<SceneObject>();
        SceneObject.FindAllByTag(tag, objects);
        foreach (var o in objects)
            if (o.Get<T>() is { } component) components.Add(component);
    }

    public static void RegisterObject(string tag, SceneObject o)
    {
        if (Exists(tagsController)) tagsController.RegisterObject(tag, o);
    }

    public static void UnregisterObject(string tag, SceneObject o)
    {
        if (Exists(tagsController)) tagsController.UnregisterObject(tag, o);
    }
}
