namespace Quellmarch.Combat;

/// <summary>Counts the missiles on their way to a target.</summary>
public sealed class TargetingModifier : BaseDurationModifier
{
    public int TargetedCount { get; set; }

    /// <summary>It comes from the pool with the count of its last target.</summary>
    public override void OnAdded(ModifiersBehaviour modifiers)
    {
        base.OnAdded(modifiers);
        TargetedCount = 0;
    }
}
