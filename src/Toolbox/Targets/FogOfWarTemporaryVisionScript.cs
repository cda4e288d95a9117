using Quellmarch.Battlefield;

namespace Quellmarch.Toolbox;

/// <summary>
/// A place that stays visible in one player's fog for a while. It finds the units inside itself, because the vision grids don't know
/// it.
/// </summary>
public sealed class FogOfWarTemporaryVisionScript : Component
{
    public Accumulator timeToLive = new();
    public float range = 50;

    private FogOfWarMultipleVisionScript? fogOfWar;
    private FogOfWarVisionSystemVersion1? teamFogOfWar;
    private bool shouldBeDestroyed;

    /// <summary>Uses the player whose view is shown. For the same player, the time starts over; for a different one, it continues.</summary>
    public void TemporaryShow()
    {
        Enabled = true;
        var selected = fogOfWar == null ? null : fogOfWar.GetSelectedFog();
        if (selected == teamFogOfWar) timeToLive.Deplete();
        else teamFogOfWar = selected;
    }

    /// <summary>Returns to its pool when its time is over.</summary>
    public void Release()
    {
        shouldBeDestroyed = true;
        if (!Enabled) PoolManager.ReturnToPoolOrDestroy(Object);
    }

    public bool InsideVision(Vector2 position) => Utils.IsInRange(Transform.Position.ToVector2(), position, range);

    public bool InsideVision(Vector2 position, Bounds bounds)
    {
        var (min, max) = (position + bounds.Min.ToVector2(), position + bounds.Max.ToVector2());
        return InsideVision(min) || InsideVision(new Vector2(min.X, max.Y)) || InsideVision(new Vector2(max.X, min.Y)) || InsideVision(max);
    }

    protected override void OnCreate() => fogOfWar = UniqueGameObjects.GetFogOfWar();

    protected override void OnEnable() => shouldBeDestroyed = false;

    protected override void OnPhysicsStep()
    {
        timeToLive.Increase(Time.Delta);
        if (!timeToLive.IsFull()) return;
        Enabled = false;
        if (shouldBeDestroyed) PoolManager.ReturnToPoolOrDestroy(Object);
    }
}
