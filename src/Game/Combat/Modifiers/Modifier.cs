namespace Quellmarch.Combat;

/// <summary>A named effect that lives on a unit for a while. Modifiers are pooled by class.</summary>
public abstract class Modifier
{
    private string? identifier;

    /// <summary>Under the same name it is refreshed, not doubled. Without one it answers with the name of its class.</summary>
    public string? Identifier
    {
        get => identifier ?? GetType().Name;
        set => identifier = value == null ? null : string.Intern(value);
    }

    /// <summary>Whose unit it is on; null before and after.</summary>
    internal ModifiersBehaviour? Carrier { get; set; }

    /// <summary>Idle in its pool.</summary>
    internal bool IsPooled { get; set; }

    /// <summary>Null where <see cref="Identifier"/> answers with the class.</summary>
    protected string? OwnIdentifier => identifier;

    public virtual void OnAdded(ModifiersBehaviour modifiers) { }

    /// <summary>Every physics step.</summary>
    public virtual void OnUpdated(ModifiersBehaviour modifiers) { }

    /// <summary>Applied again while it is on the unit.</summary>
    public virtual void OnRefresh(ModifiersBehaviour modifiers) { }

    public virtual void OnRemoved(ModifiersBehaviour modifiers) { }

    public virtual bool IsKindOfModifier(Type modifierType) => GetType() == modifierType;

    /// <summary>Asks to be taken off.</summary>
    public virtual void RemoveFromModifiers(ModifiersBehaviour? modifiers)
    {
        if (modifiers != null) modifiers.RemoveModifier(this);
    }

    /// <summary>False once it was taken off, which its own update may cause: then it belongs to the pool, or to somebody else.</summary>
    protected bool IsOn(ModifiersBehaviour modifiers) => Carrier == modifiers;
}
