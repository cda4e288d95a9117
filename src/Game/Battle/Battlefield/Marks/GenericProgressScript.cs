namespace Quellmarch.Battlefield;

/// <summary>Shows the progress of a task. It disappears when the task is done or its owner is gone.</summary>
public class GenericProgressScript : Component
{
    protected readonly Accumulator progress = new();

    private SceneObject? owner;
    private HealthBehaviour? health; // the owner's

    public virtual void StartProgress(SceneObject owner, float duration)
    {
        this.owner = owner;
        health = owner.Get<HealthBehaviour>();
        progress.total = duration;
        progress.Deplete();
    }

    protected override void OnLateFrame()
    {
        progress.Increase(Time.Delta);
        if (progress.IsFull() || owner == null || !owner.ActiveInScene || health != null && !health.IsAlive()) PoolManager.ReturnToPoolOrDestroy(Object);
    }
}
