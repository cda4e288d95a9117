using Quellmarch.Battlefield;
using Quellmarch.Hud;

namespace Quellmarch.Toolbox;

/// <summary>Closes a menu as soon as something else is selected, or nothing.</summary>
public sealed class QuickMenuCloseWhenLostSelectionScript : Component
{
    public SceneObject selectableObject = null!;
    public QuickMenuManagerBehaviour quickMenuManager = null!;

    /// <summary>If it isn't set, the one of the scene is used.</summary>
    public GameBackgroundTouchBehaviour? gameBackground;

    protected override void OnEnable()
    {
        if (gameBackground == null) gameBackground = UniqueGameObjects.GetGameBackgroundTouch();
        if (gameBackground != null) gameBackground.EventSelectedGameObjectChanged.Add(HandleSelectionChanged);
    }

    protected override void OnDisable()
    {
        if (gameBackground != null) gameBackground.EventSelectedGameObjectChanged.Remove(HandleSelectionChanged);
    }

    private void HandleSelectionChanged(GameBackgroundTouchBehaviour holder, SceneObject? selection)
    {
        if (selection != selectableObject) quickMenuManager.HideQuickMenu();
    }
}
