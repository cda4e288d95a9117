using Quellmarch.Battlefield;

namespace Quellmarch.Toolbox;

/// <summary>Targets marked by the player come first.</summary>
public sealed class TargetComparerByPlayerPriority(PlayerControllerBase player) : TargetSearcherComparer
{
    public int Compare(TargetableBehaviour? x, TargetableBehaviour? y) => player.IsManualTarget(y!).CompareTo(player.IsManualTarget(x!));
}
