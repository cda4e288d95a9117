using Quellmarch.Battlefield;
using Quellmarch.Engine;

namespace Quellmarch.Combat;

public interface CanAttackValidator : IEngineObject
{
    bool CanAttackTarget(TargetableBehaviour? target);
}
