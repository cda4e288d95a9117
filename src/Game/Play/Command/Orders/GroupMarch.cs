using Quellmarch.Engine.Content;
using Quellmarch.Squads;

namespace Quellmarch.Command;

/// <summary>
/// Makes squads that were sent together arrive together: none runs ahead, and those that start farther away catch up. If one of them falls or gets
/// a different order, the others no longer wait for it.
/// </summary>
public sealed class GroupMarch
{
    private readonly List<(PoolableStructReference<SquadBehaviour> Squad, Vector2 Goal)> members = [];

    /// <summary>Each of the squads already has its order.</summary>
    public GroupMarch(List<SquadBehaviour> squads)
    {
        foreach (var squad in squads) members.Add((new PoolableStructReference<SquadBehaviour>(squad), squad.rallyPoint));
        KeepTogether();
    }

    /// <summary>Has to be called now and then. Returns false when none of the squads belongs to the march anymore.</summary>
    public bool Continue()
    {
        if (members.RemoveAll(static member => member.Squad.Reference is not { IsActiveAndEnabled: true } squad || squad.rallyPoint != member.Goal) > 0)
            KeepTogether();
        return members.Count > 0;
    }

    private static float GetWay(SquadBehaviour squad) => Vector2.Distance(squad.Transform.Position.ToVector2(), squad.rallyPoint);

    private void KeepTogether()
    {
        var (slowest, longest) = (float.PositiveInfinity, 0f);
        foreach (var (member, _) in members)
        {
            var squad = member.Reference!;
            var speed = squad.GetSpeed();
            if (speed <= 0) continue;
            slowest = Math.Min(slowest, speed);
            longest = Math.Max(longest, GetWay(squad) / speed);
        }
        if (longest <= 0) return;
        foreach (var (member, _) in members) member.Reference!.SetPace(Math.Max(slowest, GetWay(member.Reference!) / longest));
    }
}
