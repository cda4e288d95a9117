using Quellmarch.Battlefield;

namespace Quellmarch.Toolbox;

/// <summary>Only shows an object while a certain object is selected.</summary>
public sealed class ButtonSelectedTurnOnScript : Component
{
    public SceneObject selectedObject = null!;
    public SceneObject modelGameObject = null!;

    private GameBackgroundTouchBehaviour? gameBackground;

    protected override void OnCreate() => gameBackground = UniqueGameObjects.GetGameBackgroundTouch();

    protected override void OnLateFrame()
    {
        var isSelected = gameBackground != null && gameBackground.IsSelectedObject(selectedObject);
        if (modelGameObject.ActiveSelf != isSelected) modelGameObject.SetActive(isSelected);
    }
}
