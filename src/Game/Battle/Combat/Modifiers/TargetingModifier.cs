namespace Quellmarch.Combat;

/// <summary>Counts the missiles on their way to a target.</summary>
public sealed class TargetingModifier : BaseDurationModifier
{
    public int TargetedCount { get; set; }
}
