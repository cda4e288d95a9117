using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Enemies;

/// <summary>Knows what is left of a player's buildings. It sits on his controller; without it nobody builds them anew.</summary>
public class PeripheralStructureRemainsManagerScript : Component
{
    private readonly List<PeripheralStructureRemainsScript> remains = [];

    public void RegisterRemain(PeripheralStructureRemainsScript remain)
    {
        if (!remains.Contains(remain)) remains.Add(remain);
    }

    public void UnregisterRemain(PeripheralStructureRemainsScript remain) => remains.Remove(remain);

    /// <summary>Of those that nobody has reserved.</summary>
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
