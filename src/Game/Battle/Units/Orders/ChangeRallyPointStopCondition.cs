using Quellmarch.Battlefield;
using Quellmarch.Squads;

namespace Quellmarch.Units;

/// <summary>A condition that ends a movement early.</summary>
public interface ChangeRallyPointStopCondition
{
    void Configure(TargetableBehaviour targetable, SquadBehaviour? squad);
    bool CheckStopCondition();

    /// <summary>Sends the unit against this target, together with its squad; null ends that.</summary>
    void SetTarget(TargetableBehaviour? t);
}
