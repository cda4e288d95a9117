using Quellmarch.Engine;

namespace Quellmarch.Combat;

/// <summary>Changes a number that a component of class T holds.</summary>
public abstract class StatMultiplier<T> : ModifierStatMultiplier where T : Component
{
    /// <summary>A factor or an increment, by kind.</summary>
    protected float multiplier;

    /// <summary>Null while it is on no unit, or on one without such a component.</summary>
    protected T? behaviour;

    public virtual void Set(float multiplier)
    {
        if (behaviour != null) Unapply(behaviour);
        this.multiplier = multiplier;
        if (behaviour != null) Apply(behaviour);
    }

    public virtual void Set(ModifierStatMultiplier statMultiplier) => Set(statMultiplier.Get());

    public virtual float Get() => multiplier;

    public virtual void Add(SceneObject unit)
    {
        Remove(unit);
        behaviour = unit.Get<T>();
        if (behaviour != null) Apply(behaviour);
    }

    /// <summary>Undoes the change where it was made, whatever unit is given.</summary>
    public virtual void Remove(SceneObject? unit)
    {
        if (behaviour != null) Unapply(behaviour);
        behaviour = null;
    }

    protected abstract void Apply(T behaviour);

    protected abstract void Unapply(T behaviour);
}
