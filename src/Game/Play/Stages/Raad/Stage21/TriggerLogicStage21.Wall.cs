using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Engine.Content;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

// At Karst's last place, a wall of ice is between him and the squads. The first one that is sent there shows the player what the wall is, and later so
// does one that can't hit him from there.
public sealed partial class TriggerLogicStage21
{
    [NameOf("text")] private const string AboutWall = "STAGE_21_WALL";
    private const int MostRemarks = 2;
    private const float BesideWall = 130; // world units from its middle
    private const float TimeToRead = 6; // seconds between the remarks

    /// <summary>Not set in his arena.</summary>
    public RaadBossWallScript? iceWall;

    private readonly Accumulator wallWatch = new() { total = 0.5f };
    private double nextRemark;
    private int remarks;

    private bool IsWalledOff => iceWall is { IsStanding: true } && bossPositionsController.CurrentPosition == bossPositionsController.Positions.Count;

    private void WatchWall()
    {
        if (remarks == MostRemarks || !wallWatch.IsDue(Time.Delta) || !IsWalledOff || InCinematicMode || Time.Now < nextRemark) return;
        var karst = bossPositionsController.CurrentPlace!.raadBoss.Get<TargetableBehaviour>()!;
        var wall = iceWall!.Transform.Position.ToVector2();
        if (!karst.IsTargetable() || world!.GetSquads().Find(IsConcerned) is not { Exists: true } squad) return;
        player!.ShowRemark(remarks == 0 ? wall : squad.Transform.Position.ToVector2(), AboutWall);
        nextRemark = Time.Now + TimeToRead;
        remarks++;

        bool IsConcerned(SquadBehaviour squad) =>
            squad.IsSelectable() && Utils.IsInRange(squad.rallyPoint, wall, BesideWall) && (remarks == 0 || IsStuck(squad, karst.GetPosition()));
    }

    private static bool IsStuck(SquadBehaviour squad, Vector2 karst) =>
        squad.Order.Target != null && !squad.IsMoving() && !Utils.IsInRange(squad.Transform.Position.ToVector2(), karst, squad.GetEffectiveRange());
}
