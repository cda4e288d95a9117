namespace Quellmarch.Engine;

/// <summary>A part of the engine with work of its own in every frame. The operations stand in the order of the frame.</summary>
public abstract class EngineSystem
{
    /// <summary>Back to an empty world.</summary>
    public virtual void Reset() { }

    /// <summary>Input is sampled and stays the same for everybody.</summary>
    public virtual void BeginFrame() { }

    /// <summary>Overlaps, routines that wait for a physics step.</summary>
    public virtual void AfterPhysicsStep() { }

    /// <summary>Pointer and key events of the interface.</summary>
    public virtual void BeforeFrame() { }

    /// <summary>Routines, tweens, delayed calls.</summary>
    public virtual void Work() { }

    /// <summary>Nothing moves any more in this frame: collect what is drawn.</summary>
    public virtual void Settled() { }

    /// <summary>After drawing, pool returns and destroys: routines that wait for the end of the frame.</summary>
    public virtual void FrameEnd() { }

    public virtual void ObjectSwitchedOff(SceneObject o) { }

    public virtual void ObjectDestroyed(SceneObject o) { }

    /// <summary>Ends all work that belongs to a tree, because it goes back to its pool.</summary>
    public virtual void EndWork(SceneObject tree) { }

    /// <summary>The window was minimised or restored.</summary>
    public virtual void Pause(bool paused) { }

    public virtual void Quit() { }
}
