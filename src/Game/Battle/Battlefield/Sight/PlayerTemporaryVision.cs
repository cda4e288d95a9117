namespace Quellmarch.Battlefield;

/// <summary>Vision that <see cref="PlayerTemporaryVisionSystem"/> shows for a while, at a place or around a unit.</summary>
public sealed class PlayerTemporaryVision : Component, Poolable
{
    public FixedUnitVisionScript vision = null!;

    [PerUse] private double endsAt; // 0 while someone else decides when it ends
    private PoolableStructReference<TargetableBehaviour> watched;

    public bool IsWatching(TargetableBehaviour unit) => watched.Reference == unit;

    public void Show(int player, Vector2 position, float range, float seconds)
    {
        vision.Enabled = false;
        vision.visionRange = range;
        vision.SetPlayer(player);
        Transform.Place(new Vector3(position, 0));
        vision.Enabled = true;
        watched.Reference = null;
        ShowFor(seconds);
    }

    /// <summary>Follows a unit.</summary>
    public void Watch(int player, TargetableBehaviour unit, float range, float seconds)
    {
        Show(player, unit.GetPosition(), range, seconds);
        watched.Reference = unit;
    }

    public void OnPooled() => watched.Reference = null;

    public void ShowFor(float seconds) => endsAt = Time.Now + seconds;

    protected override void OnPhysicsStep()
    {
        if (watched.Reference is { } unit) Transform.SetPosition2(unit.GetPosition());
        if (endsAt > 0 && Time.Now >= endsAt) PoolManager.ReturnToPoolOrDestroy(Object);
    }
}
