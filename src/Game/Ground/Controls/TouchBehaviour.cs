namespace Quellmarch.Controls;

/// <summary>An object that can be touched. The scene's <see cref="InputManagerBehaviour"/> offers it each new touch.</summary>
public abstract class TouchBehaviour : Component
{
    /// <summary>Higher priorities are asked first.</summary>
    public int touchPriority;

    private InputManagerBehaviour? inputManager;

    public bool IsTouchEnabled { get; private set; } = true;

    public void EnableTouch() => IsTouchEnabled = true;

    public void DisableTouch() => IsTouchEnabled = false;

    /// <summary>Returns true to accept the touch and be told of its moves and its end.</summary>
    public abstract bool BeginTouch(KelvTouch touch);

    public virtual void MovedTouch(KelvTouch touch) { }

    public abstract void EndTouch(KelvTouch touch);

    /// <summary>Whether an accepted touch is hidden from objects with a lower priority.</summary>
    public virtual bool SwallowTouches() => true;

    /// <summary>Whether the object accepts touches that begin while a different finger is down.</summary>
    public virtual bool CanHandleMultitouch() => false;

    // A disabled object stays registered; the manager skips it.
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
