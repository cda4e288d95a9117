using Quellmarch.Engine;

namespace Quellmarch.Scripting;

/// <summary>The actions on the children of an object.</summary>
public sealed class ActionsContainer
{
    private readonly List<TriggerAction> actions = [];

    public void CacheActions(SceneObject? parent)
    {
        actions.Clear();
        for (var i = 0; parent != null && i < parent.Transform.ChildCount; i++)
        {
            var action = parent.Transform.Child(i).Object.Get<TriggerAction>();
            if (action != null) actions.Add(action);
        }
    }

    public void CollectActions(List<TriggerAction> into)
    {
        foreach (var action in actions)
            if (action.Object.ActiveSelf) action.Collect(into);
    }
}
