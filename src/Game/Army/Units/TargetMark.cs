using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Army;

/// <summary>Tells similar units that a target is taken, so that they choose a different one if possible.</summary>
public sealed class TargetMark(string identifier, float seconds)
{
    private readonly Action<BaseDurationModifier> configure = mark => mark.Configure(null, seconds);

    /// <summary>Puts targets without the mark first.</summary>
    public TargetComparerByModifier Comparer { get; } = new(identifier);

    public bool IsOn(TargetableBehaviour target) => target.modifiers != null && target.modifiers.GetModifier(identifier) != null;

    public void Put(TargetableBehaviour? target)
    {
        if (target != null) ModifierUtils.AddModifier(target.modifiers, identifier, configure);
    }

    /// <summary>Used by target searches.</summary>
    public int PreferUnmarked(float firstDistance, float secondDistance, TargetableBehaviour first, TargetableBehaviour second) =>
        Comparer.Compare(first, second);
}
