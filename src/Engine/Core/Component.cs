namespace Quellmarch.Engine;

/// <summary>
/// One behavior of a scene object. The engine calls the steps below; only those that a class overrides cost anything.
/// <c>OnCreate</c> → <c>OnAssembled</c> → <c>OnEnable</c> → <c>OnStart</c> → steps → <c>OnDisable</c> → <c>OnDestroy</c>.
/// </summary>
public abstract class Component : EngineObject
{
    private bool enabled = true;

    // Set when the component joins its object, after its constructor has run.
    public SceneObject Object { get; internal set; } = null!;

    public Transform Transform => Object.Transform;

    internal ComponentType Type = null!;
    internal bool Created, Assembled, Live, Started;

    // Step lists store a component together with the life in which it was listed. A later life gets a new entry.
    internal int Life;

    /// <summary>A disabled component gets no steps but still answers calls and events.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            if (!ReferenceEquals(Object, null)) Lifecycle.EnabledChanged(this);
        }
    }

    public bool IsActiveAndEnabled => enabled && !Gone && Object.ActiveInScene;

    [Living]
    public T? Get<T>() where T : class => Object.Get<T>();

    [Living]
    public T? GetInChildren<T>(bool includeInactive = false) where T : class => Object.GetInChildren<T>(includeInactive);

    [Living]
    public T? GetInParents<T>(bool includeInactive = false) where T : class => Object.GetInParents<T>(includeInactive);

    /// <summary>Takes over the authored fields of a component of the same class or of a base class.</summary>
    public void TakeFieldsFrom(Component other) => Copiers.Of(other.GetType()).Copy(other, this, new CopyMap { Stamp = -1 });

    /// <summary>Removes this component from its object at the end of the frame.</summary>
    public void Destroy() => Lifecycle.Destroy(this);

    public void DestroyNow() => Lifecycle.DestroyNow(this);

    /// <summary>The object exists; other objects may not be created yet.</summary>
    protected virtual void OnCreate() { }

    /// <summary>The whole tree has been created.</summary>
    protected virtual void OnAssembled() { }

    protected virtual void OnEnable() { }

    /// <summary>Once, before the first step of any kind.</summary>
    protected virtual void OnStart() { }

    /// <summary>30 times per second of game time.</summary>
    protected virtual void OnPhysicsStep() { }

    protected virtual void OnFrame() { }

    /// <summary>After routines and tweens: sprite and state animators, skeletons.</summary>
    protected virtual void OnAnimate() { }

    /// <summary>For everything that follows moving things.</summary>
    protected virtual void OnLateFrame() { }

    /// <summary>Nothing moves anymore in this frame: depths are assigned, meshes built.</summary>
    protected virtual void OnFrameSettled() { }

    /// <summary>After drawing.</summary>
    protected virtual void OnFrameEnd() { }

    protected virtual void OnDisable() { }

    protected virtual void OnDestroy() { }

    protected virtual void OnApplicationPause(bool paused) { }

    protected virtual void OnQuit() { }

    /// <summary>
    /// A hook for the engine's own kinds of components. Unlike the callbacks, game classes
    /// can't override it and forget to call the base.
    /// </summary>
    internal virtual void WentLive() { }

    internal virtual void WentDown() { }

    internal void CallCreate() => OnCreate();
    internal void CallAssembled() => OnAssembled();
    internal void CallEnable() => OnEnable();
    internal void CallStart() => OnStart();
    internal void CallDisable() => OnDisable();
    internal void CallDestroy() => OnDestroy();
    internal void CallApplicationPause(bool paused) => OnApplicationPause(paused);
    internal void CallQuit() => OnQuit();

    internal void CallStep(StepKind kind)
    {
        switch (kind)
        {
            case StepKind.Physics: OnPhysicsStep(); break;
            case StepKind.Frame: OnFrame(); break;
            case StepKind.Animate: OnAnimate(); break;
            case StepKind.Late: OnLateFrame(); break;
            case StepKind.Settled: OnFrameSettled(); break;
            case StepKind.End: OnFrameEnd(); break;
        }
    }

    internal void MarkGone() => Gone = true;
}
