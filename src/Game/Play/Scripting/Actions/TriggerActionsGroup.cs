namespace Quellmarch.Scripting;

/// <summary>Several actions that count as one.</summary>
[TakesEntries(typeof(TriggerAction))]
public sealed class TriggerActionsGroup : TriggerAction
{
    private readonly ActionsContainer actionsContainer = new();

    public override string ActionName => "ActionGroup";

    public override void Collect(List<TriggerAction> into) => actionsContainer.CollectActions(into);

    protected override void OnCreate() => actionsContainer.CacheActions(Object);
}
