namespace Quellmarch.Combat;

/// <summary>Lets a modifier change one number of a unit, and later undo exactly that change.</summary>
public interface ModifierStatMultiplier
{
    /// <summary>While it is on a unit, the change takes effect immediately.</summary>
    void Set(float multiplier);
    void Set(ModifierStatMultiplier statMultiplier);
    float Get();
    void Add(SceneObject unit);
    void Remove(SceneObject? unit);
}
