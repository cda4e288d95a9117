using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Squads;

namespace Quellmarch.Command;

/// <summary>Squads that were sent together arrive together: nobody runs ahead, and who started farther away catches up.</summary>
public static class GroupMarch
{
    /// <summary>After each of them has its order.</summary>
    public static void KeepTogether(List<SquadBehaviour> squads)
    {
        var (slowest, longest) = (float.PositiveInfinity, 0f);
        foreach (var squad in squads)
        {
            var speed = squad.GetSpeed();
            if (speed <= 0) continue;
            slowest = Math.Min(slowest, speed);
            longest = Math.Max(longest, GetWay(squad) / speed);
        }
        if (longest <= 0) return;
        foreach (var squad in squads) squad.SetPace(Math.Max(slowest, GetWay(squad) / longest));
    }

    private static float GetWay(SquadBehaviour squad) => Vector2.Distance(squad.Transform.Position.ToVector2(), squad.rallyPoint);
}
