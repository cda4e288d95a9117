namespace Quellmarch.Foundation;

/// <summary>A component that exists once in a scene, available as <see cref="Instance"/>. A second one isn't registered.</summary>
public abstract class ComponentSingleton<T> : Component where T : ComponentSingleton<T>
{
    // A destroyed instance equals null, so an instance that was destroyed with its scene doesn't block the next one.
    private static T? m_Instance;

    /// <summary>
    /// The registered instance. If there is none, the first active one gets registered; if that is missing too, logs a warning and
    /// returns null.
    /// </summary>
    [Living]
    public static T? Instance
    {
        get
        {
            if (m_Instance != null) return m_Instance;
            m_Instance = SceneObject.FindFirst<T>();
            if (m_Instance != null) m_Instance.OnAwake();
            else Log.Warning($"cant find a gameobject of instance {typeof(T).FullName}!");
            return m_Instance;
        }
    }

    public static bool IsInstanceValid => m_Instance != null;

    protected sealed override void OnCreate()
    {
        if (m_Instance != null) return;
        m_Instance = (T)this;
        OnAwake();
    }

    protected sealed override void OnDestroy()
    {
        DoOnDestroy();
        if (ReferenceEquals(m_Instance, this)) m_Instance = null;
    }

    /// <summary>Sets up the registered instance; called once.</summary>
    protected virtual void OnAwake() { }

    protected virtual void DoOnDestroy() { }
}
