using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Hud;

/// <summary>Shows something only while an object is selected.</summary>
public class ButtonSelectedTurnOnScript : Component
{
    public SceneObject selectedObject = null!;
    public SceneObject modelGameObject = null!;

    private GameBackgroundTouchBehaviour? gameBackground; // from its creation on

    protected override void OnCreate() => gameBackground = UniqueGameObjects.GetGameBackgroundTouch();

    protected override void OnLateFrame()
    {
        var isSelected = gameBackground != null && gameBackground.IsSelectedObject(selectedObject);
        if (modelGameObject.ActiveSelf != isSelected) modelGameObject.SetActive(isSelected);
    }
}
