using Quellmarch.Squads;

namespace Quellmarch.Battlefield;

/// <summary>Those that a player marked first.</summary>
public class TargetComparerByPlayerPriority(PlayerControllerBase player) : TargetSearcherComparer
{
    public int Compare(TargetableBehaviour? x, TargetableBehaviour? y) => player.IsManualTarget(y!).CompareTo(player.IsManualTarget(x!));
}
