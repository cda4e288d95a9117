using Quellmarch.Army;

namespace Quellmarch.Battlefield.Orders;

/// <summary>Ends a move early.</summary>
public interface ChangeRallyPointStopCondition
{
    void Configure(TargetableBehaviour targetable, SquadBehaviour? squad);
    bool CheckStopCondition();

    /// <summary>Null takes the target back.</summary>
    void SetTarget(TargetableBehaviour? t);
}
