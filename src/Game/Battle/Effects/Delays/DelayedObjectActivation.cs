namespace Quellmarch.Effects;

/// <summary>Keeps an object disabled for a while.</summary>
public class DelayedObjectActivation : Component
{
    protected float delay;
    protected SceneObject? target;
    private Action<SceneObject>? callback;

    /// <summary>The callback receives the target when it has been enabled again.</summary>
    public void DelayedActivation(SceneObject target, float delay, Action<SceneObject>? callback)
    {
        (this.target, this.delay, this.callback) = (target, delay, callback);
        target.SetActive(false);
    }

    protected override void OnPhysicsStep()
    {
        delay -= Time.Delta;
        if (delay >= 0) return;
        var (activated, told) = (target, callback);
        (target, callback) = (null, null);
        PoolManager.ReturnToPoolOrDestroy(Object);
        if (activated == null) return;
        activated.SetActive(true);
        told?.Invoke(activated);
    }
}
