namespace Quellmarch.Combat;

/// <summary>Applies a different modifier to the unit when its time is over, unless it was removed before.</summary>
public abstract class DelayedModifier : BaseDurationModifier
{
    public abstract void AddDelayedModifier();

    public override void RemoveFromModifiers(ModifiersBehaviour? modifiers)
    {
        AddDelayedModifier();
        base.RemoveFromModifiers(modifiers);
    }
}
