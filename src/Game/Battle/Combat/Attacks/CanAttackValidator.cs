using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

public interface CanAttackValidator : IEngineObject
{
    bool CanAttackTarget(TargetableBehaviour? target);
}
