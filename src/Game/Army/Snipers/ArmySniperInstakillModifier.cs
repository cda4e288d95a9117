using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Army;

/// <summary>Says which sniper is about to kill this unit, so that no other wastes his deadly shot on it.</summary>
public class ArmySniperInstakillModifier : BaseModifier
{
    private static readonly Action<ArmySniperInstakillModifier> renew = mark => mark.duration.total = 2;

    private readonly Accumulator duration = new();
    private PoolableStructReference<TargetableBehaviour> source;

    public TargetableBehaviour? Source => source.Reference;

    public static void Apply(TargetableBehaviour source, TargetableBehaviour target)
    {
        var mark = ModifierUtils.AddModifier(target.modifiers, nameof(ArmySniperInstakillModifier), renew);
        if (mark != null) mark.source.Reference = source;
    }

    public override void OnAdded(ModifiersBehaviour modifiers)
    {
        base.OnAdded(modifiers);
        duration.Deplete();
    }

    public override void OnRefresh(ModifiersBehaviour modifiers)
    {
        base.OnRefresh(modifiers);
        duration.Deplete();
    }

    public override void OnUpdated(ModifiersBehaviour modifiers)
    {
        base.OnUpdated(modifiers);
        duration.Increase(Time.Delta);
        if (duration.IsFull()) RemoveFromModifiers(modifiers);
    }
}
