using Quellmarch.Controls;

namespace Quellmarch.Battlefield;

/// <summary>Lets a tap select an object and the next tap unselect it. Its touch areas report here.</summary>
public sealed class SelectObjectBehaviour : DelegatedTouchBehaviour
{
    /// <summary>The object that gets selected, if it isn't this one.</summary>
    public SceneObject? objectGameObject;

    /// <summary>If none is set, that of the scene is used.</summary>
    public GameBackgroundTouchBehaviour? gameBackground;

    private const double KeptFor = 2; // seconds

    private TargetableBehaviour? targetable;
    private double keptUntil;

    public Event<SelectObjectBehaviour> EventSelected { get; } = new();
    public Event<SelectObjectBehaviour> EventUnselected { get; } = new();

    public bool IsObjectSelected() => gameBackground != null && gameBackground.IsSelectedObject(objectGameObject!);

    public bool CanBeSelected() =>
        gameBackground != null && (targetable == null || targetable.IsSelectable()) && gameBackground.CanSelect(objectGameObject!);

    public void Unselect()
    {
        if (IsObjectSelected()) gameBackground!.UnselectObject();
    }

    /// <summary>Something else has just selected it for the player. If he then taps it too, he wants it to be selected.</summary>
    public void KeepSelected() => keptUntil = Time.Now + KeptFor;

    public void OnSelected() => EventSelected.Raise(this);

    public void OnUnselected() => EventUnselected.Raise(this);

    /// <summary>The squad of a drop gun that can't walk is switched off. A click on the gun is for what is below it.</summary>
    public override bool ShouldEvaluateTouch() => objectGameObject!.ActiveInScene;

    public override bool BeginTouch(KelvTouch touch) => touch.fingerId == PlatformInputConfiguration.SELECTION_FINGER_ID && CanBeSelected();

    public override void EndTouch(KelvTouch touch)
    {
        if (touch.fingerId != PlatformInputConfiguration.SELECTION_FINGER_ID) return;
        if (IsObjectSelected())
        {
            if (Time.Now >= keptUntil) Unselect();
        }
        else if (CanBeSelected() && objectGameObject!.ActiveInScene) gameBackground!.SetSelected(objectGameObject);
    }

    protected override void OnCreate()
    {
        if (objectGameObject == null) objectGameObject = Object;
        targetable = objectGameObject.Get<TargetableBehaviour>();
    }

    protected override void OnEnable()
    {
        if (gameBackground == null) gameBackground = UniqueGameObjects.GetGameBackgroundTouch();
        if (gameBackground != null) gameBackground.EventSelectedGameObjectChanged.Add(HandleGameObjectChanged);
    }

    protected override void OnDisable()
    {
        Unselect();
        if (gameBackground != null) gameBackground.EventSelectedGameObjectChanged.Remove(HandleGameObjectChanged);
    }

    protected override void OnLateFrame()
    {
        if (targetable != null && !targetable.IsSelectable()) Unselect();
    }

    private void HandleGameObjectChanged(GameBackgroundTouchBehaviour holder, SceneObject? selection)
    {
        var was = holder.IsSelectedObject(objectGameObject!);
        var isSelected = selection == objectGameObject;
        if (isSelected && !was) OnSelected();
        else if (was && !isSelected) OnUnselected();
    }
}
