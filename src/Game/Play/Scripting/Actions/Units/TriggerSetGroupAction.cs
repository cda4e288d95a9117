using Quellmarch.Battlefield;

namespace Quellmarch.Scripting;

/// <summary>Puts every unit on and below an object into a group, so that conditions can count them.</summary>
public sealed class TriggerSetGroupAction : TriggerAction
{
    [Authored] private Transform? targetsContainer;
    [Authored] private int group;

    private readonly List<TargetableBehaviour> targetables = [];

    public override string ActionName => targetsContainer == null || group == 0
        ? "SetGroup(not configured)" : $"SetGroup({targetsContainer.Object.Name}, {group})";

    public override bool Perform()
    {
        if (targetsContainer == null || group == 0) return true;
        targetables.Clear();
        targetsContainer.Object.GetAllInChildren(targetables);
        foreach (var targetable in targetables) targetable.group = group;
        return true;
    }

    public override void Validate(TriggerValidationContext context)
    {
        context.Validated("Group", group != 0);
        context.Validated("Parent", targetsContainer != null);
    }
}
