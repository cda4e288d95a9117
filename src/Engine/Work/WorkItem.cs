namespace Quellmarch.Engine;

/// <summary>Something that runs over time and has a number, usually on behalf of an object.</summary>
internal abstract class WorkItem
{
    // Each object knows its own work, so that ending it needs no search.
    private WorkItem? next, previous;

    public int Id { get; private set; }

    /// <summary>Null for work that must outlive its creator.</summary>
    public SceneObject? Object { get; private set; }

    /// <summary>Set when a component began the work, which then ends with it.</summary>
    public Component? Component { get; private set; }

    public bool Ended { get; private set; } = true;

    public EngineObject? Where => ReferenceEquals(Component, null) ? Object : Component;

    /// <summary>Nothing runs anymore for objects that are being destroyed.</summary>
    protected bool CanRun()
    {
        if (Where is { Gone: true }) End();
        return !Ended && (ReferenceEquals(Object, null) || !Object.Doomed);
    }

    public WorkItem? NextOfObject => next;

    public void Begin(int id, SceneObject? o, Component? component)
    {
        (Id, Object, Component, Ended) = (id, o, component, false);
        if (ReferenceEquals(o, null)) return;
        next = o.Work;
        if (next != null) next.previous = this;
        o.Work = this;
    }

    public void End()
    {
        if (Ended) return;
        Ended = true;
        if (!ReferenceEquals(Object, null))
        {
            if (previous != null) previous.next = next;
            else Object.Work = next;
            if (next != null) next.previous = previous;
        }
        next = previous = null;
        OnEnd();
    }

    /// <summary>Drops all references, so that it can be reused.</summary>
    public virtual void Clear()
    {
        next = previous = null;
        Object = null;
        Component = null;
    }

    protected virtual void OnEnd() { }
}
