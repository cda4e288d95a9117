
namespace Quellmarch.Scripting;

/// <summary>The actions on the children of an object.</summary>
public sealed class ActionsContainer
{
    public List<TriggerAction> Actions { get; } = [];

    public void CacheActions(SceneObject? parent)
    {
        Actions.Clear();
        for (var i = 0; parent != null && i < parent.Transform.ChildCount; i++)
        {
            var action = parent.Transform.Child(i).Object.Get<TriggerAction>();
            if (action != null) Actions.Add(action);
        }
    }

    public void CollectActions(List<TriggerAction> into)
    {
        foreach (var action in Actions)
            if (action.Object.ActiveSelf) action.Collect(into);
    }
}
