namespace Quellmarch.Battlefield;

/// <summary>What a search for targets looks for, and what it prefers.</summary>
public class TargetSearcherParams
{
    public enum ManualPriorityFilter
    {
        All = -1,
        None = 0,
        OnlyManual = 1,
    }

    public bool ignoreBarriers;
    public TargetType targetType = TargetType.All;
    /// <summary>Only targets with a straight walkable line to them.</summary>
    public bool checkStraightNavPath;
    /// <summary>Only targets that the searching player sees.</summary>
    public bool checkInsideVision = true;
    public MovementSpaceType movementTargetType = MovementSpaceType.Ground;
    /// <summary>Accepts targets that forbid being one.</summary>
    public bool ignoreCanBeTarget;

    // Exact values, not bit sets; −1 prefers nothing.
    public TargetType priorityTargetType = TargetType.All;
    public MovementSpaceType priorityMovementType = MovementSpaceType.All;
    public TargetRangeType priorityRangeType = TargetRangeType.All;

    public ManualPriorityFilter manualPriorityFilter = ManualPriorityFilter.All;
    /// <summary>Searches the allies, the enemies or both of the searching player; 0 leaves it to the players given.</summary>
    public PlayerAllianceType targetAllianceType;
}
