using Quellmarch.Engine;

namespace Quellmarch.Battlefield;

/// <summary>Who searches for targets, what he looks for and what he prefers.</summary>
public partial class TargetSearcherParams
{
    public enum ManualPriorityFilter
    {
        All = -1,
        None = 0,
        OnlyManual = 1,
    }

    public TargetableBehaviour? source;
    /// <summary>The place of the search when there is no source.</summary>
    public Transform? transform;
    /// <summary>Prefers those who hit the source recently.</summary>
    public bool smartTarget;
    public bool ignoreBarriers;
    public TargetType targetType = TargetType.All;
    /// <summary>Only targets with a straight walkable line to them.</summary>
    public bool checkStraightNavPath;
    /// <summary>Only targets that the searching player sees.</summary>
    public bool checkInsideVision = true;
    public MovementSpaceType movementTargetType = MovementSpaceType.Ground;
    /// <summary>Accepts targets that forbid being one.</summary>
    public bool ignoreCanBeTarget;
    public bool ignoreSelf = true;

    /// <summary>Whom to search; none leaves it to the alliances of the searching player.</summary>
    public PlayerFlags _targetPlayersFlags;
    /// <summary>The searching player; none means the source's owner.</summary>
    public int player = Players.NO_PLAYER;

    // Exact values, not bit sets; −1 prefers nothing.
    public TargetType priorityTargetType = TargetType.All;
    public MovementSpaceType priorityMovementType = MovementSpaceType.All;
    public TargetRangeType priorityRangeType = TargetRangeType.All;

    public ManualPriorityFilter manualPriorityFilter = ManualPriorityFilter.All;
    /// <summary>Orders what is found; the first is the best.</summary>
    [NotAuthored] public TargetSearcherComparer? sorter;
    /// <summary>Has the last word on each target.</summary>
    [NotAuthored] public TargetSearcherValidator? validator;
    /// <summary>Searches the allies, the enemies or both of the searching player; 0 leaves it to the players given.</summary>
    public PlayerAllianceType targetAllianceType;
}
