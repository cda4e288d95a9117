namespace Quellmarch.Combat;

/// <summary>A temporary effect on a unit, identified by its name. Modifiers are pooled by class.</summary>
public abstract class Modifier
{
    private string? identifier;

    /// <summary>Applying a modifier with the same name refreshes the existing one. The default is the name of the class.</summary>
    public string? Identifier
    {
        get => identifier ?? GetType().Name;
        set => identifier = value == null ? null : string.Intern(value);
    }

    /// <summary>The component of the unit that has this modifier; null before and after its use.</summary>
    internal ModifiersBehaviour? Carrier { get; set; }

    /// <summary>Whether it is idle in its pool.</summary>
    internal bool IsPooled { get; set; }

    /// <summary>Null if <see cref="Identifier"/> returns the name of the class.</summary>
    protected string? OwnIdentifier => identifier;

    public virtual void OnAdded(ModifiersBehaviour modifiers) { }

    /// <summary>Called in every physics step.</summary>
    public virtual void OnUpdated(ModifiersBehaviour modifiers) { }

    /// <summary>Called when the modifier is applied again while it is on the unit.</summary>
    public virtual void OnRefresh(ModifiersBehaviour modifiers) { }

    public virtual void OnRemoved(ModifiersBehaviour modifiers) { }

    public virtual bool IsKindOfModifier(Type modifierType) => GetType() == modifierType;

    /// <summary>Requests its own removal.</summary>
    public virtual void RemoveFromModifiers(ModifiersBehaviour? modifiers)
    {
        if (modifiers != null) modifiers.RemoveModifier(this);
    }

    /// <summary>False after the modifier was removed, which its own update can cause. Then it is in the pool or already reused.</summary>
    protected bool IsOn(ModifiersBehaviour modifiers) => Carrier == modifiers;
}
