namespace Quellmarch.Presentation;

/// <summary>
/// Makes sure that the sprite cache contains exactly the sheets and clips of the scene's data components. It does this when it is
/// created and on request.
/// </summary>
[Order(-800)] // after the data components have built their sheets, and before anything plays a clip
public sealed class SpriteResourceManager : Component
{
    /// <summary>Adds to the content of the cache instead of replacing it.</summary>
    [Authored] internal bool childrenResourceManager = false;

    /// <summary>Uses the data components below its own object instead of those of the whole scene.</summary>
    [Authored] internal bool loadFromChildren = false;

    public void Reload()
    {
        var sheets = Sources<SpriteSheetDataBehaviour>();
        var animations = Sources<AnimationsDataBehaviour>();

        // The sources remember what they loaded, and a name can't be registered twice.
        foreach (var source in animations) source.Unload();
        foreach (var source in sheets) source.Unload();
        if (!childrenResourceManager)
        {
            SpriteCache.Instance.sprites.Clear();
            SpriteCache.Instance.animations.Clear();
        }

        foreach (var source in sheets) source.Load();
        foreach (var source in animations) source.Load();
        SpriteCache.Instance.ExpectScene();
    }

    protected override void OnCreate()
    {
        if (EngineLog.IsLogEnabled) EngineLog.Log("SpriteResourceManager AWAKE");
        Reload();
    }

    private List<T> Sources<T>() where T : Component
    {
        var found = new List<T>();
        if (loadFromChildren) Object.GetAllInChildren(found);
        else SceneObject.FindAll(found);
        found.RemoveAll(source => !source.Object.ActiveInScene);
        return found;
    }
}
