using Quellmarch.Battlefield;

namespace Quellmarch.Scripting;

/// <summary>Holds while a group has a certain number of units on the field, whichever player they belong to.</summary>
public sealed class TriggerGroupCountCondition : TriggerCondition
{
    [Authored] private int group;
    [Authored] private int count;

    private readonly List<TargetableBehaviour> targetables = [];
    private World? world;

    public override string ConditionName => group == 0 ? "GroupCount(not configured)" : $"GroupCount({group}) is {count}";

    public override bool Evaluate()
    {
        if (world == null || group == 0) return false;
        targetables.Clear();
        world.CollectGroupUnits(group, targetables);
        return targetables.Count == count;
    }

    public override void Validate(TriggerValidationContext context) => context.Validated("Group", group != 0);

    protected override void OnCreate()
    {
        base.OnCreate();
        world = UniqueGameObjects.GetWorld();
    }
}
