using Quellmarch.Squads;

namespace Quellmarch.Command;

/// <summary>Makes squads that were sent together arrive together: none runs ahead, and those that start farther away catch up.</summary>
public static class GroupMarch
{
    /// <summary>Called after each of the squads has its order.</summary>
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
