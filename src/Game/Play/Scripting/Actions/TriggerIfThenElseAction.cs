namespace Quellmarch.Scripting;

/// <summary>Chooses its branch when the list starts, not when it is this action's turn. Without a readable condition it does nothing.</summary>
[TakesEntries(typeof(TriggerCondition), One = true)]
public sealed class TriggerIfThenElseAction : TriggerAction
{
    private readonly ActionsContainer thenAction = new(), elseAction = new();
    private TriggerCondition? condition;

    public override string ActionName => "If";

    public override void Collect(List<TriggerAction> into)
    {
        if (condition != null && condition.IsReadable) (condition.Evaluate() ? thenAction : elseAction).CollectActions(into);
    }

    protected override void OnCreate()
    {
        condition = GetInChildren<TriggerCondition>();
        thenAction.CacheActions(Object.Child("Then"));
        elseAction.CacheActions(Object.Child("Else"));
    }
}
