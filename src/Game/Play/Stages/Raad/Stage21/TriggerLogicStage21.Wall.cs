using Quellmarch.Battlefield;
using Quellmarch.Bosses;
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

    /// <summary>Not set in his arena.</summary>
    public RaadBossWallScript? iceWall;

    private readonly Accumulator wallWatch = new() { total = 0.5f };
    private readonly HashSet<SquadBehaviour> stuck = []; // those who have said so
    private double lastRemark = double.NegativeInfinity;

    private bool IsWalledOff => iceWall is { IsStanding: true } && bossPositionsController.CurrentPosition == bossPositionsController.Positions.Count;

    private void WatchWall()
    {
        if (!wallWatch.IsDue(Time.Delta) || !IsWalledOff || InCinematicMode || Time.Now < lastRemark + TimeToRead) return;
        var karst = bossPositionsController.CurrentPlace!.raadBoss.Get<TargetableBehaviour>()!;
        if (!karst.IsTargetable()) return;
        var wall = iceWall!.Transform.Position.ToVector2();
        foreach (var squad in world!.GetSquads())
        {
            if (!squad.IsSelectable() || !Utils.IsInRange(squad.rallyPoint, wall, BesideWall)) continue;
            var isFirst = lastRemark < 0;
            if (!isFirst && !(IsStuck(squad, karst.GetPosition()) && stuck.Add(squad))) continue;
            player!.ShowRemark(isFirst ? wall : squad.Transform.Position.ToVector2(), AboutWall);
            lastRemark = Time.Now;
            return;
        }
    }

    private static bool IsStuck(SquadBehaviour squad, Vector2 karst) =>
        squad.Order.Target != null && !squad.IsMoving() && !Utils.IsInRange(squad.Transform.Position.ToVector2(), karst, squad.GetEffectiveRange());
}
