namespace Quellmarch.Heroes;

/// <summary>Knows where powers can't be cast. It is on the object "World". Powers that can be cast anywhere don't use it.</summary>
public sealed class PowerBlockedRegionsContainer : Component
{
    private readonly List<PowerBlockedRegion> powerBlockedRegions = [];

    public void Add(PowerBlockedRegion region) => powerBlockedRegions.Add(region);

    public void Remove(PowerBlockedRegion region) => powerBlockedRegions.Remove(region);

    public bool IsBlocked(Vector2 position)
    {
        foreach (var region in powerBlockedRegions)
            if (region.IsBlocked(position)) return true;
        return false;
    }
}

public interface PowerBlockedRegion : IEngineObject
{
    bool IsBlocked(Vector2 position);
}
