using Quellmarch.Engine;

namespace Quellmarch.Controls;

/// <summary>Something that can be touched. The scene's <see cref="InputManagerBehaviour"/> offers it each new touch.</summary>
public abstract class TouchBehaviour : Component
{
    /// <summary>Higher ones are asked first.</summary>
    public int touchPriority;

    private InputManagerBehaviour? inputManager;

    public bool IsTouchEnabled { get; private set; } = true;

    public void EnableTouch() => IsTouchEnabled = true;

    public void DisableTouch() => IsTouchEnabled = false;

    /// <summary>True to be told of the touch's moves and its end.</summary>
    public abstract bool BeginTouch(KelvTouch touch);

    public virtual void MovedTouch(KelvTouch touch) { }

    public abstract void EndTouch(KelvTouch touch);

    /// <summary>Whether an accepted touch is kept from those with a lower priority.</summary>
    public virtual bool SwallowTouches() => true;

    /// <summary>Whether it wants touches that begin beside another one.</summary>
    public virtual bool CanHandleMultitouch() => false;

    // It stays registered while disabled; the manager passes over it.
    protected override void OnEnable()
    {
        if (inputManager != null) return;
        inputManager = InputManagerBehaviour.GetMainInputManager();
        if (inputManager != null) inputManager.RegisterTouchBehaviour(this);
    }

    protected override void OnDestroy()
    {
        if (inputManager != null) inputManager.UnregisterTouchBehaviour(this);
    }
}
