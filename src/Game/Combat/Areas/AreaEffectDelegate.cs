using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>An additional effect of an area on the units inside.</summary>
public interface AreaEffectDelegate
{
    void ApplyEffect(TargetableBehaviour target);
}
