namespace Quellmarch.Battlefield;

/// <summary>Vision at a place that ends automatically.</summary>
public sealed class PlayerTemporaryVision : Component
{
    private readonly Accumulator timeToLive = new();

    public FixedUnitVisionScript vision = null!;

    public void Show(int player, Vector2 position, float range, float timeToLive)
    {
        vision.Enabled = false;
        vision.visionRange = range;
        vision.SetPlayer(player);
        Transform.Place(new Vector3(position, 0));
        this.timeToLive.total = timeToLive;
        this.timeToLive.Deplete();
        vision.Enabled = true;
    }

    protected override void OnPhysicsStep()
    {
        timeToLive.Increase(Time.Delta);
        if (timeToLive.IsFull()) PoolManager.ReturnToPoolOrDestroy(Object);
    }
}
