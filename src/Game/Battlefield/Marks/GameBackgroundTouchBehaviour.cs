using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Battlefield;

/// <summary>
/// Holds the one thing that is selected in a battle, and lets it go when the ground is tapped. It sits on the object
/// "GameBackgroundTouch", below everything else that can be touched.
/// </summary>
public class GameBackgroundTouchBehaviour : TouchBehaviour
{
    private SceneObject? selected;
    private SelectedObjectCheckInterface? selectObjectCheck;
    private bool guiElementSelected;

    /// <summary>With the new selection or null. Until every handler is through, the holder still answers for the old one.</summary>
    public Event<GameBackgroundTouchBehaviour, SceneObject?> EventSelectedGameObjectChanged { get; } = new();

    /// <summary>Whether the selection that was announced last is a button of the HUD.</summary>
    public bool IsEventSelectedGameObjectGuiElement { get; private set; }

    /// <summary>Null if nothing is.</summary>
    public SceneObject? Selected => selected;

    /// <summary>The check may refuse what would be selected next. A tap on the ground leaves elements of the HUD selected.</summary>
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
        if (!touch.canceled && !guiElementSelected && touch.fingerId == PlatformInputConfiguration.SELECTION_FINGER_ID) UnselectObject();
    }

    /// <summary>Whose hands are off the battle holds nothing.</summary>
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

/// <summary>Asked as long as its owner is selected.</summary>
public interface SelectedObjectCheckInterface : IEngineObject
{
    bool CanSelect(SceneObject o);
}
