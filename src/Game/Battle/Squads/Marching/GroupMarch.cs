using Quellmarch.Battlefield;
using Quellmarch.Engine.Ground;

namespace Quellmarch.Squads;

/// <summary>
/// Makes squads that were sent together arrive together: they take the same road, none runs ahead, and those that start farther away catch up. If one
/// of them falls, stays behind or gets a different order, the others no longer wait for it.
/// </summary>
public sealed class GroupMarch
{
    private const float Passed = 100; // a squad this close to a junction goes on to its goal
    private const float Patience = 2; // seconds for a squad that stands

    private readonly List<Member> members = [];
    private readonly List<Member> joining = []; // those that aren't on the common road yet, also if nobody waits for them anymore

    /// <summary>Each of the squads already has its order.</summary>
    public GroupMarch(List<SquadBehaviour> squads)
    {
        foreach (var squad in squads)
        {
            var member = new Member(squad);
            members.Add(member);
            if (squad == squads[0] || squad.IsTeleporting) continue;
            member.Junction = CommonRoad.FindJunction(squads[0], squad);
            if (member.Junction is not { } junction) continue;
            joining.Add(member);
            squad.MoveMembers(junction);
        }
        KeepTogether();
    }

    /// <summary>
    /// Has to be called in every physics step. Returns false when none of the squads belongs to the march anymore. The pace is set each time, because
    /// members who get their order again on the way forget it, and those who replace the fallen don't know it.
    /// </summary>
    public bool Continue()
    {
        var hasChanged = members.RemoveAll(static member => !member.TakesPart()) > 0;
        hasChanged |= joining.RemoveAll(static member => !member.IsJoining()) > 0;
        if (hasChanged) KeepTogether();
        foreach (var member in members) member.Squad!.SetPace(member.Pace);
        return members.Count + joining.Count > 0;
    }

    private void KeepTogether()
    {
        var (slowest, longest) = (float.PositiveInfinity, 0f);
        foreach (var member in members)
        {
            var speed = member.Squad!.GetSpeed();
            if (speed <= 0) continue;
            slowest = Math.Min(slowest, speed);
            longest = Math.Max(longest, member.Way / speed);
        }
        if (longest <= 0) return;
        foreach (var member in members) member.Pace = Math.Max(slowest, member.Way / longest);
    }

    private sealed class Member(SquadBehaviour squad)
    {
        private static readonly GroundPath way = new();

        private readonly PoolableStructReference<SquadBehaviour> squad = new(squad);
        private readonly SquadOrder order = squad.Order;
        private readonly Vector2 goal = squad.rallyPoint;
        private float stood; // in seconds

        public float Pace { get; set; } = float.PositiveInfinity;
        public SquadBehaviour? Squad => squad.Reference;
        private Vector2 Place => Squad!.Transform.Position.ToVector2();
        private bool FollowsOrder => Squad is { IsActiveAndEnabled: true } living && living.Order == order && living.rallyPoint == goal;

        /// <summary>Its length on the ground, with all detours.</summary>
        public float Way => Junction is { } junction ? Measure(Place, junction) + Measure(junction, goal) : Measure(Place, goal);

        /// <summary>Where it joins the others' road, if it wouldn't take that by itself. Null once it is there.</summary>
        public Vector2? Junction { get; set; }

        /// <summary>Has to be called once in every step. A squad that leaves the march walks at its own pace again.</summary>
        public bool TakesPart()
        {
            if (Squad is not { Exists: true } living) return false;
            stood = living.IsMoving() || living.IsTeleporting ? 0 : stood + Time.Delta;
            if (FollowsOrder && stood < Patience) return true;
            living.SetPace(float.PositiveInfinity);
            return false;
        }

        /// <summary>Sends the squad on to its goal as soon as it has come to the junction, however long it stood before.</summary>
        public bool IsJoining()
        {
            if (!FollowsOrder) return false;
            if (!Squad!.IsMoving() || !IsAnybodyAt(Junction!.Value)) return true;
            Junction = null;
            Squad!.MoveMembers(goal);
            return false;
        }

        /// <summary>Whoever was stunned, or joins the squad on the way, goes straight to its goal.</summary>
        private bool IsAnybodyAt(Vector2 place)
        {
            foreach (var slot in Squad!.squadSlots)
                if (slot.unit != null && Vector2.Distance(slot.unit.Transform.Position.ToVector2(), place) <= Passed) return true;
            return false;
        }

        private float Measure(Vector2 from, Vector2 to) => PathImplementation.FindPath(from, to, Squad!.GetNavMovementMask(), way)
            ? PathImplementation.Measure(way) : (to - from).UndoGamePerspective().Length();
    }
}
