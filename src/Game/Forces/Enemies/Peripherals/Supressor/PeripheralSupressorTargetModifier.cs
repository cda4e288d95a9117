using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Enemies;

/// <summary>Remembers which supressor has chosen this unit, so that no others aim at it.</summary>
public sealed class PeripheralSupressorTargetModifier : BaseDurationModifier
{
    private const float Seconds = 7;

    private static readonly Action<PeripheralSupressorTargetModifier> renew = static mark => mark.Configure(null, Seconds);

    private PoolableStructReference<TargetableBehaviour> source;

    /// <summary>False if a different supressor has claimed the target. Targets that can't receive modifiers can be claimed by everyone.</summary>
    public static bool Claim(TargetableBehaviour source, TargetableBehaviour target)
    {
        if (IsTakenByAnother(source, target)) return false;
        var mark = ModifierUtils.AddModifier(target.modifiers, ModifierIdentifiers.PreipheralsSupressorUniqueTarget, renew);
        if (mark != null) mark.source.Reference = source;
        return true;
    }

    public static bool IsTakenByAnother(TargetableBehaviour source, TargetableBehaviour target) =>
        target.modifiers != null
        && target.modifiers.GetModifier(ModifierIdentifiers.PreipheralsSupressorUniqueTarget) is PeripheralSupressorTargetModifier mark
        && mark.source.Reference is { } owner && owner != source && owner.IsAlive();
}
