using Quellmarch.Battlefield;
using Quellmarch.Engine;

namespace Quellmarch.Combat.Attacks;

public interface CanAttackValidator : IEngineObject
{
    bool CanAttackTarget(TargetableBehaviour? target);
}
