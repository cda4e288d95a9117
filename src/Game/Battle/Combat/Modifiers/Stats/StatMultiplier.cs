namespace Quellmarch.Combat;

/// <summary>Changes a number in a component of type T.</summary>
public abstract class StatMultiplier<T> : ModifierStatMultiplier where T : Component
{
    /// <summary>A factor or an increment, depending on the subclass.</summary>
    protected float multiplier;

    /// <summary>Null while it isn't on a unit, or if the unit has no such component.</summary>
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

    /// <summary>Undoes the change on the unit where it was made, regardless of the parameter.</summary>
    public virtual void Remove(SceneObject? unit)
    {
        if (behaviour != null) Unapply(behaviour);
        behaviour = null;
    }

    protected abstract void Apply(T behaviour);

    protected abstract void Unapply(T behaviour);
}
