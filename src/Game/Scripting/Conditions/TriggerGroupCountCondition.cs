using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Scripting;

/// <summary>Whether so many of a group are on the field, whoever's they are.</summary>
public class TriggerGroupCountCondition : TriggerCondition
{
    [Authored] private int _group;
    [Authored] private int _count;

    private readonly List<TargetableBehaviour> targetables = [];

    public override bool Evaluate()
    {
        var world = UniqueGameObjects.GetWorld();
        if (world == null || _group == 0) return false;
        targetables.Clear();
        world.CollectGroupUnits(_group, targetables);
        return targetables.Count == _count;
    }

    public override void Validate(TriggerValidationContext context) => context.Validated("Group", _group != 0);
}
