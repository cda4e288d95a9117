namespace Quellmarch.Foundation;

/// <summary>A component that exists once in a scene, available as <see cref="Instance"/>. A second one isn't registered.</summary>
public abstract class ComponentSingleton<T> : Component where T : ComponentSingleton<T>
{
    // A destroyed instance equals null, so an instance that was destroyed with its scene doesn't block the next one.
    private static T? instance;

    /// <summary>
    /// The registered instance. If there is none, the first active one gets registered; if that is missing too, logs a warning and
    /// returns null.
    /// </summary>
    [Living]
    public static T? Instance
    {
        get
        {
            if (instance != null) return instance;
            instance = SceneObject.FindFirst<T>();
            if (instance != null) instance.OnAwake();
            else Log.Warning($"cant find a gameobject of instance {typeof(T).FullName}!");
            return instance;
        }
    }

    public static bool IsInstanceValid => instance != null;

    protected sealed override void OnCreate()
    {
        if (instance != null) return;
        instance = (T)this;
        OnAwake();
    }

    protected sealed override void OnDestroy()
    {
        DoOnDestroy();
        if (ReferenceEquals(instance, this)) instance = null;
    }

    /// <summary>Sets up the registered instance; called once.</summary>
    protected virtual void OnAwake() { }

    protected virtual void DoOnDestroy() { }
}
