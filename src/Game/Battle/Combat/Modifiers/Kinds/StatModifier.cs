namespace Quellmarch.Combat;

/// <summary>Changes one number of its unit while it lasts.</summary>
public abstract class StatModifier<T> : BaseDurationModifier where T : ModifierStatMultiplier, new()
{
    protected readonly T stat = new();

    public override void OnAdded(ModifiersBehaviour modifiers)
    {
        base.OnAdded(modifiers);
        stat.Add(modifiers.Object);
    }

    public override void OnRemoved(ModifiersBehaviour modifiers)
    {
        stat.Remove(target);
        base.OnRemoved(modifiers);
    }
}
