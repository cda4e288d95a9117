using Quellmarch.Battlefield;
using Quellmarch.Squads;

namespace Quellmarch.Units;

/// <summary>A condition that ends a movement early.</summary>
public interface ChangeRallyPointStopCondition
{
    void Configure(TargetableBehaviour targetable, SquadBehaviour? squad);
    bool CheckStopCondition();

    /// <summary>If null, there is no target anymore.</summary>
    void SetTarget(TargetableBehaviour? t);
}
