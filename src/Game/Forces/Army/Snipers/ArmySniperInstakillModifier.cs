using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Army;

/// <summary>Marks a unit that a sniper is about to kill, so that others don't waste their deadly shots on it.</summary>
public sealed class ArmySniperInstakillModifier : BaseDurationModifier
{
    private const float LongestShot = 2; // seconds

    private static readonly Action<ArmySniperInstakillModifier> renew = static mark => mark.Configure(null, LongestShot);

    private PoolableStructReference<TargetableBehaviour> source;

    public TargetableBehaviour? Source => source.Reference;

    public static void Apply(TargetableBehaviour source, TargetableBehaviour target)
    {
        var mark = ModifierUtils.AddModifier(target.modifiers, nameof(ArmySniperInstakillModifier), renew);
        if (mark != null) mark.source.Reference = source;
    }
}
