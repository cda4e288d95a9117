using Quellmarch.Engine.Content;
using Quellmarch.Squads;

namespace Quellmarch.Command;

/// <summary>
/// Makes squads that were sent together arrive together: they take the same road, none runs ahead, and those that start farther away catch up. If one
/// of them falls or gets a different order, the others no longer wait for it.
/// </summary>
public sealed class GroupMarch
{
    private const float Passed = 100; // a squad this close to a junction goes on to its goal

    private readonly List<(PoolableStructReference<SquadBehaviour> Squad, Vector2 Goal)> members = [];
    private readonly List<(PoolableStructReference<SquadBehaviour> Squad, Vector2 Junction)> detours = [];

    /// <summary>Each of the squads already has its order.</summary>
    public GroupMarch(List<SquadBehaviour> squads)
    {
        foreach (var squad in squads)
        {
            var reference = new PoolableStructReference<SquadBehaviour>(squad);
            members.Add((reference, squad.rallyPoint));
            if (squad == squads[0] || squad.IsTeleporting || CommonRoad.FindJunction(squads[0], squad) is not { } junction) continue;
            detours.Add((reference, junction));
            squad.MoveMembers(junction);
        }
        KeepTogether();
    }

    /// <summary>Has to be called now and then. Returns false when none of the squads belongs to the march anymore.</summary>
    public bool Continue()
    {
        if (members.RemoveAll(static member => member.Squad.Reference is not { IsActiveAndEnabled: true } squad || squad.rallyPoint != member.Goal) > 0)
            KeepTogether();
        if (detours.RemoveAll(GoOn) > 0) KeepTogether();
        return members.Count > 0;
    }

    /// <summary>Returns true when the detour is over.</summary>
    private bool GoOn((PoolableStructReference<SquadBehaviour> Squad, Vector2 Junction) detour)
    {
        if (detour.Squad.Reference is not { } squad || !members.Exists(member => member.Squad.Reference == squad)) return true;
        if (Vector2.Distance(squad.Transform.Position.ToVector2(), detour.Junction) > Passed) return false;
        var wasSelected = squad.isSelected;
        squad.MoveMembers(squad.rallyPoint);
        if (wasSelected) squad.SetSelected(true);
        return true;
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
