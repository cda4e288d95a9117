using Quellmarch.Battlefield;
using Quellmarch.Command;
using Quellmarch.Controls;

namespace Quellmarch.Toolbox;

/// <summary>A button that uses the next tap on the battlefield after it has been tapped. Tapping it again cancels this.</summary>
public abstract class ButtonPowerPortraitBehaviour : DelegatedTouchBehaviour, SelectedObjectCheckInterface, ArmedPower
{
    /// <summary>The object that is selected in the meantime. If it isn't set, this object.</summary>
    public SceneObject? selectableObject;

    protected GameBackgroundTouchBehaviour? gameBackground; // set when it is first enabled

    private UnitMovementControllerTouchBehaviour? drag;
    private ScreenTouchBehaviour? screenTouch;
    private bool isSelected;

    public Event<ButtonPowerPortraitBehaviour> RaiseScreenTouchSelectedEvent { get; } = new();
    public Event<ButtonPowerPortraitBehaviour> RaiseScreenTouchUnselectedEvent { get; } = new();

    public bool IsArmed() => isSelected;

    /// <summary>In the meantime, only objects on the same layer can be selected.</summary>
    public virtual bool CanSelect(SceneObject o) => o.Layer == selectableObject!.Layer;

    public virtual bool CanBeSelected() => gameBackground != null && gameBackground.CanSelect(selectableObject!);

    public override bool BeginTouch(KelvTouch touch) => CanBeSelected();

    public override void EndTouch(KelvTouch touch)
    {
        if (isSelected) Unselect();
        else Select();
    }

    public void Select()
    {
        if (gameBackground == null) return;
        gameBackground.SetSelected(selectableObject, this, isGuiElement: true);
        if (screenTouch != null) screenTouch.screenTouchEventHandler.Add(HandleScreenTouchEventHandler);
        isSelected = true;
        OnSelected();
        if (drag != null) drag.Enabled = false;
    }

    public void Unselect()
    {
        if (gameBackground != null) gameBackground.UnselectObject(); // this notifies the button too
    }

    protected abstract void HandleScreenTouchEventHandler(Vector2 position, KelvTouch touch);

    protected virtual void OnSelected() => RaiseScreenTouchSelectedEvent.Raise(this);

    protected virtual void OnUnselected() => RaiseScreenTouchUnselectedEvent.Raise(this);

    protected override void OnEnable()
    {
        if (selectableObject == null) selectableObject = Object;
        if (gameBackground == null) gameBackground = UniqueGameObjects.GetGameBackgroundTouch();
        if (drag == null) drag = SceneObject.FindFirst<UnitMovementControllerTouchBehaviour>();
        if (screenTouch == null) screenTouch = SceneObject.FindFirst<ScreenTouchBehaviour>();
        if (gameBackground != null) gameBackground.EventSelectedGameObjectChanged.Add(HandleSelectionChanged);
    }

    protected override void OnDisable()
    {
        if (isSelected) Unselect(); // otherwise nothing else could be selected
        if (gameBackground != null) gameBackground.EventSelectedGameObjectChanged.Remove(HandleSelectionChanged);
    }

    private void HandleSelectionChanged(GameBackgroundTouchBehaviour holder, SceneObject? selection)
    {
        if (selection != selectableObject) LetGo();
    }

    private void LetGo()
    {
        if (!isSelected) return;
        isSelected = false;
        if (screenTouch != null) screenTouch.screenTouchEventHandler.Remove(HandleScreenTouchEventHandler);
        OnUnselected();
        if (drag != null) drag.Enabled = true;
    }
}
