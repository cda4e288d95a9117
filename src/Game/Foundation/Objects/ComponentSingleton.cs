using Quellmarch.Engine;

namespace Quellmarch.Foundation;

/// <summary>A component that exists once in a scene and is found through <see cref="Instance"/>. A second one stays unregistered.</summary>
public abstract class ComponentSingleton<T> : Component where T : ComponentSingleton<T>
{
    // A destroyed instance equals null, so one that died with its scene makes room by itself.
    private static T? m_Instance;

    /// <summary>The registered instance; else the first active one, which is registered now; null with a warning when there is none.</summary>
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

    /// <summary>Set-up of the registered instance, once.</summary>
    protected virtual void OnAwake() { }

    protected virtual void DoOnDestroy() { }
}
