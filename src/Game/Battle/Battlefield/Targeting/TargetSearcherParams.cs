using Quellmarch.Settings;

namespace Quellmarch.Battlefield;

/// <summary>The settings of a search: who searches, for which targets, and with which preferences.</summary>
public sealed partial class TargetSearcherParams
{
    public enum ManualPriorityFilter
    {
        All = -1,
        None = 0,
        OnlyManual = 1,
    }

    public TargetableBehaviour? source;
    /// <summary>The position of the search if there is no source.</summary>
    public Transform? transform;
    /// <summary>Prefers units that have recently hit the source.</summary>
    public bool smartTarget;
    public bool ignoreBarriers;
    public TargetType targetType = TargetType.All;
    /// <summary>Only finds targets with a straight walkable line to them.</summary>
    public bool checkStraightNavPath;
    /// <summary>Only finds targets that the searching player can see.</summary>
    public bool checkInsideVision = true;
    public MovementSpaceType movementTargetType = MovementSpaceType.Ground;
    /// <summary>Also finds units that currently can't be targets.</summary>
    public bool ignoreCanBeTarget;
    public bool ignoreSelf = true;

    /// <summary>The players to search; if none, the alliances of the searching player decide.</summary>
    public PlayerFlags _targetPlayersFlags;
    /// <summary>The searching player; if none, the owner of the source.</summary>
    public int player = Players.NO_PLAYER;

    // Exact values, not sets of bits; −1 means no preference.
    public TargetType priorityTargetType = TargetType.All;
    public MovementSpaceType priorityMovementType = MovementSpaceType.All;
    public TargetRangeType priorityRangeType = TargetRangeType.All;

    public ManualPriorityFilter manualPriorityFilter = ManualPriorityFilter.All;
    /// <summary>Sorts the results, the best one first.</summary>
    [NotAuthored] public TargetSearcherComparer? sorter;
    /// <summary>Makes the final decision about each target.</summary>
    [NotAuthored] public TargetSearcherValidator? validator;
    /// <summary>Searches the allies, the enemies or both of the searching player; 0 uses the given players instead.</summary>
    public PlayerAllianceType targetAllianceType;

    /// <summary>Missing keys leave the value unchanged.</summary>
    public void Configure(Configuration block)
    {
        targetType = block.GetEnum("targetType", targetType);
        movementTargetType = block.GetEnum("movementTargetType", movementTargetType);
        priorityTargetType = block.GetEnum("priorityTargetType", priorityTargetType);
        priorityMovementType = block.GetEnum("priorityMovementType", priorityMovementType);
        priorityRangeType = block.GetEnum("priorityRangeType", priorityRangeType);
        ignoreBarriers = block.GetBool("ignoreBarriers", ignoreBarriers);
        ignoreCanBeTarget = block.GetBool("ignoreCanBeTarget", ignoreCanBeTarget);
        checkInsideVision = block.GetBool("checkInsideVision", checkInsideVision);
        checkStraightNavPath = block.GetBool("checkStraightNavPath", checkStraightNavPath);
        manualPriorityFilter = block.GetEnum("manualPriorityFilter", manualPriorityFilter);
        targetAllianceType = block.GetEnum("targetAllianceType", targetAllianceType);
    }
}
