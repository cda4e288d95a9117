using Quellmarch.Controls;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Battlefield;

/// <summary>
/// Stores the selected object of a battle, and unselects it when the player taps the ground. It is on the object
/// "GameBackgroundTouch", below everything else that can be touched.
/// </summary>
public sealed class GameBackgroundTouchBehaviour : TouchBehaviour
{
    private SceneObject? selected;
    private SelectedObjectCheckInterface? selectObjectCheck;
    private bool guiElementSelected;

    /// <summary>Passes the new selection or null. The old selection is only replaced after all handlers have run.</summary>
    public Event<GameBackgroundTouchBehaviour, SceneObject?> EventSelectedGameObjectChanged { get; } = new();

    /// <summary>Whether the selection in the latest event is a button of the HUD.</summary>
    public bool IsEventSelectedGameObjectGuiElement { get; private set; }

    /// <summary>Null if nothing is selected.</summary>
    public SceneObject? Selected => selected;

    /// <summary>The check can reject the next selection. A tap on the ground doesn't unselect elements of the HUD.</summary>
    public void SetSelected(SceneObject? o, SelectedObjectCheckInterface? check = null, bool isGuiElement = false)
    {
        if (o != selected)
        {
            IsEventSelectedGameObjectGuiElement = isGuiElement;
            EventSelectedGameObjectChanged.Raise(this, o);
            selected = o;
        }
        guiElementSelected = isGuiElement;
        selectObjectCheck = check;
    }

    public void UnselectObject() => SetSelected(null);

    public bool IsSelectedObject(SceneObject o) => selected == o;

    public bool IsGuiElementSelected() => selected != null && guiElementSelected;

    public bool CanSelect(SceneObject o) => !Exists(selectObjectCheck) || selectObjectCheck.CanSelect(o);

    public override bool BeginTouch(KelvTouch touch) => selected != null && !guiElementSelected;

    public override void EndTouch(KelvTouch touch)
    {
        if (touch.canceled || guiElementSelected || touch.fingerId != PlatformInputConfiguration.SELECTION_FINGER_ID) return;
        if (!Pointers.IsOverInterface(touch.fingerId)) UnselectObject(); // a counter of the HUD isn't the ground
    }

    /// <summary>Clears the selection whenever the player's input gets blocked.</summary>
    protected override void OnStart()
    {
        UniqueGameObjects.GetInputBlocker()?.OnBlocked.Add(UnselectObject);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        EventSelectedGameObjectChanged.Clear();
    }
}

/// <summary>Used while its owner is selected.</summary>
public interface SelectedObjectCheckInterface : IEngineObject
{
    bool CanSelect(SceneObject o);
}
