using Quellmarch.Engine;

namespace Quellmarch.Foundation;

public static class EngineObjectExtensions
{
    /// <summary>The object itself as a T; of a scene object, which is none, the first T on it or on what is active below it.</summary>
    public static T? GetInterface<T>(this EngineObject? engineObject) where T : class => engineObject switch
    {
        T itself => itself,
        SceneObject o => o.GetInChildren<T>(),
        _ => null,
    };
}
