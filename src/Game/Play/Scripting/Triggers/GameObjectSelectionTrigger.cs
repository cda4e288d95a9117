using Quellmarch.Battlefield;

namespace Quellmarch.Scripting;

/// <summary>Raises its event when the player selects one of several objects.</summary>
public sealed class GameObjectSelectionTrigger : Trigger
{
    public List<SceneObject> units = [];

    private GameBackgroundTouchBehaviour? gameBackgroundTouch;

    protected override void OnCreate() => gameBackgroundTouch = UniqueGameObjects.GetGameBackgroundTouch();

    protected override void OnEnable()
    {
        if (gameBackgroundTouch != null) gameBackgroundTouch.EventSelectedGameObjectChanged.Add(OnSelectionChanged);
    }

    protected override void OnDisable()
    {
        if (gameBackgroundTouch != null) gameBackgroundTouch.EventSelectedGameObjectChanged.Remove(OnSelectionChanged);
    }

    private void OnSelectionChanged(GameBackgroundTouchBehaviour holder, SceneObject? selected)
    {
        if (selected == null) return;
        foreach (var unit in units)
            if (unit == selected) RaiseTriggerEvent();
    }
}
