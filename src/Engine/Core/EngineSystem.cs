namespace Quellmarch.Engine;

/// <summary>A part of the engine that has work to do in every frame. The methods are listed in the order of the frame.</summary>
public abstract class EngineSystem
{
    /// <summary>Returns to an empty world.</summary>
    public virtual void Reset() { }

    /// <summary>Input is sampled, and then stays the same for the whole frame.</summary>
    public virtual void BeginFrame() { }

    /// <summary>Overlaps, and routines that wait for a physics step.</summary>
    public virtual void AfterPhysicsStep() { }

    /// <summary>Pointer and key events of the interface.</summary>
    public virtual void BeforeFrame() { }

    /// <summary>Routines, tweens, delayed calls.</summary>
    public virtual void Work() { }

    /// <summary>Nothing moves anymore in this frame: collects what will be drawn.</summary>
    public virtual void Settled() { }

    /// <summary>After drawing, pool returns and destroys: routines that wait for the end of the frame.</summary>
    public virtual void FrameEnd() { }

    public virtual void ObjectSwitchedOff(SceneObject o) { }

    public virtual void ObjectDestroyed(SceneObject o) { }

    /// <summary>Ends all work that belongs to a tree, because the tree goes back to its pool.</summary>
    public virtual void EndWork(SceneObject tree) { }

    /// <summary>The window was minimized or restored.</summary>
    public virtual void Pause(bool paused) { }

    public virtual void Quit() { }
}
