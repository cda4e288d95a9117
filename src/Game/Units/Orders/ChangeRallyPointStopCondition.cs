using Quellmarch.Battlefield;
using Quellmarch.Squads;

namespace Quellmarch.Units;

/// <summary>A condition that ends a movement early.</summary>
public interface ChangeRallyPointStopCondition
{
    void Configure(TargetableBehaviour targetable, SquadBehaviour? squad);
    bool CheckStopCondition();

    /// <summary>Null clears the target.</summary>
    void SetTarget(TargetableBehaviour? t);
}
