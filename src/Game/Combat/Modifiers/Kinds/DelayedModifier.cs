namespace Quellmarch.Combat;

/// <summary>Puts another modifier on the unit when its time is over; not if it is taken off before.</summary>
public abstract class DelayedModifier : BaseDurationModifier
{
    public abstract void AddDelayedModifier();

    public override void RemoveFromModifiers(ModifiersBehaviour? modifiers)
    {
        AddDelayedModifier();
        base.RemoveFromModifiers(modifiers);
    }
}
