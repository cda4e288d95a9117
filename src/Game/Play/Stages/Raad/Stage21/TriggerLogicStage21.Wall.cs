using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

// At Karst's last place, a wall of ice is between him and the squads. The first one that is sent there shows the player what the wall is, and so does
// everyone who can't hit him from there.
public sealed partial class TriggerLogicStage21
{
    [NameOf("text")] private const string AboutWall = "STAGE_21_WALL";
    private const float BesideWall = 130; // world units from its middle
    private const float TimeToRead = 6; // seconds between two remarks

    private readonly Accumulator wallWatch = new() { total = 0.5f };
    private readonly HashSet<SquadBehaviour> stuck = []; // those who have said so
    private double lastRemark = double.NegativeInfinity;

    private void WatchWall()
    {
        if (!wallWatch.IsDue(Time.Delta) || bossPositionsController.CurrentPlace is not { Exists: true, wall.IsStanding: true } place) return;
        if (InCinematicMode || Time.Now < lastRemark + TimeToRead || !place.raadBoss.Get<TargetableBehaviour>()!.IsTargetable()) return;
        var wall = place.wall.Transform.Position.ToVector2();
        foreach (var squad in world!.GetSquads())
        {
            if (!squad.IsSelectable() || !Utils.IsInRange(squad.rallyPoint, wall, BesideWall)) continue;
            var isFirst = lastRemark < 0;
            if (!isFirst && !(IsStuck(squad, place.raadBoss.Transform.Position.ToVector2()) && stuck.Add(squad))) continue;
            player!.ShowRemark(isFirst ? wall : squad.Transform.Position.ToVector2(), AboutWall);
            lastRemark = Time.Now;
            return;
        }
    }

    private static bool IsStuck(SquadBehaviour squad, Vector2 karst) =>
        squad.Order.Target != null && !squad.IsMoving() && !Utils.IsInRange(squad.Transform.Position.ToVector2(), karst, squad.GetEffectiveRange());
}
