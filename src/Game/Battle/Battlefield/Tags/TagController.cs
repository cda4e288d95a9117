namespace Quellmarch.Battlefield;

/// <summary>Knows the objects with each tag.</summary>
public interface TagController : IEngineObject
{
    void CollectObjects(string tag, List<SceneObject> objects);
    void CollectObjectsComponents<T>(string tag, List<T> components) where T : class;
    void RegisterObject(string tag, SceneObject o);
    void UnregisterObject(string tag, SceneObject o);
}
