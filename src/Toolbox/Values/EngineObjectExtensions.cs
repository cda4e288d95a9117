namespace Quellmarch.Toolbox;

public static class EngineObjectExtensions
{
    /// <summary>The object itself if it is a T. For a scene object, the first T on it or on its active children.</summary>
    public static T? GetInterface<T>(this EngineObject? engineObject) where T : class => engineObject switch
    {
        T itself => itself,
        SceneObject o => o.GetInChildren<T>(),
        _ => null,
    };
}
