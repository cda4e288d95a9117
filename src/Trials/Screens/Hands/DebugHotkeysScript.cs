using Quellmarch.Battlefield;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>Lists the latest actions of the object that was last clicked.</summary>
internal sealed class DebugHotkeysScript : Component
{
    private const int TouchPriority = 15000; // before everything else that handles touches

    public Label text = null!;

    [NotAuthored] public SceneObject? touchedGameObject;

    protected override void OnCreate()
    {
        UniqueGameObjects.GetWorld()?.EventEntityAdded.Add(HandleEventEntityAdded);
    }

    protected override void OnFrame()
    {
        if (touchedGameObject == null) return;
        var actions = touchedGameObject.Get<DebugActionsOrder>()!.ActionsHistory;
        text.Text = string.Join('\n', actions.Select(static log => $"{log.action.GetType().Name}: {log.frames}").Prepend(touchedGameObject.Name));
    }

    private void HandleEventEntityAdded(TargetableBehaviour targetable)
    {
        var touch = targetable.Get<DebugHotkeysTouchScript>();
        if (touch == null) touch = targetable.Object.Add<DebugHotkeysTouchScript>();
        (touch.touchPriority, touch.debugHotkeysScript) = (TouchPriority, this);
        if (targetable.Get<DebugActionsOrder>() == null) targetable.Object.Add<DebugActionsOrder>();
    }
}
