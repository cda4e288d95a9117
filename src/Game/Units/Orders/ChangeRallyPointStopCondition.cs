using Quellmarch.Battlefield;
using Quellmarch.Squads;

namespace Quellmarch.Units;

/// <summary>Ends a move early.</summary>
public interface ChangeRallyPointStopCondition
{
    void Configure(TargetableBehaviour targetable, SquadBehaviour? squad);
    bool CheckStopCondition();

    /// <summary>Null takes the target back.</summary>
    void SetTarget(TargetableBehaviour? t);
}
