namespace Quellmarch.Scripting;

/// <summary>Runs one of several actions, picked at random when the list starts.</summary>
[TakesEntries(typeof(TriggerAction))]
public sealed class TriggerRandomAction : TriggerAction
{
    private readonly ActionsContainer actionsContainer = new();

    public override string ActionName => "RandomAction()";

    public override void Collect(List<TriggerAction> into)
    {
        if (actionsContainer.Actions is { Count: > 0 } actions) actions[Rng.Range(0, actions.Count)].Collect(into);
    }

    protected override void OnCreate() => actionsContainer.CacheActions(Object);
}
