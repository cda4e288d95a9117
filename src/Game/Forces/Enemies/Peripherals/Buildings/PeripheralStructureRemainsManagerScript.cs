namespace Quellmarch.Enemies;

/// <summary>Knows the remains of a player's buildings. It is on the player's controller. Without it, the buildings aren't rebuilt.</summary>
public sealed class PeripheralStructureRemainsManagerScript : Component
{
    private readonly List<PeripheralStructureRemainsScript> remains = [];

    public void RegisterRemain(PeripheralStructureRemainsScript remain)
    {
        if (!remains.Contains(remain)) remains.Add(remain);
    }

    public void UnregisterRemain(PeripheralStructureRemainsScript remain) => remains.Remove(remain);

    /// <summary>Only finds remains that no one has reserved.</summary>
    public PeripheralStructureRemainsScript? FindClosestRemainInRange(Vector2 center, float range)
    {
        PeripheralStructureRemainsScript? closest = null;
        var least = float.PositiveInfinity;
        foreach (var remain in remains)
        {
            var place = remain.Transform.Position.ToVector2();
            var distance = Vector2.DistanceSquared(center, place);
            if (remain.State != RemainState.Active || distance >= least || !Utils.IsInRange(center, place, range)) continue;
            (closest, least) = (remain, distance);
        }
        return closest;
    }
}
