using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>Something more that an area does to those who stand in it.</summary>
public interface AreaEffectDelegate
{
    void ApplyEffect(TargetableBehaviour target);
}
