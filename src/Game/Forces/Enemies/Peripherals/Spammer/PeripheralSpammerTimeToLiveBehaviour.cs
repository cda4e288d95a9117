namespace Quellmarch.Enemies;

/// <summary>Makes a thrown shocker disappear after a while, but only when it is below the ground. Switched off until the shocker is thrown.</summary>
public sealed class PeripheralSpammerTimeToLiveBehaviour : Component, Poolable
{
    private const float Respite = 1;

    private readonly Accumulator timeToDestroy = new() { total = 3 };
    private PeripheralShockerMovementActionBehaviour shockerMovement = null!;

    public void Init(float seconds)
    {
        timeToDestroy.total = seconds;
        timeToDestroy.Deplete();
        Enabled = true;
    }

    public void OnPooled()
    {
        Enabled = false;
        timeToDestroy.Deplete();
    }

    protected override void OnCreate() => shockerMovement = Get<PeripheralShockerMovementActionBehaviour>()!;

    protected override void OnPhysicsStep()
    {
        timeToDestroy.Increase(Time.Delta);
        if (!timeToDestroy.IsFull()) return;
        if (shockerMovement.IsHidden()) PoolManager.ReturnToPoolOrDestroy(Object);
        else timeToDestroy.Decrease(Respite);
    }
}
