using Quellmarch.Engine;

namespace Quellmarch.Combat;

/// <summary>Through this a modifier changes one number of a unit, and later undoes exactly its own change.</summary>
public interface ModifierStatMultiplier
{
    /// <summary>While it is on a unit, the unit's number follows at once.</summary>
    void Set(float multiplier);
    void Set(ModifierStatMultiplier statMultiplier);
    float Get();
    void Add(SceneObject unit);
    void Remove(SceneObject? unit);
}
