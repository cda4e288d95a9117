using Quellmarch.Engine.Drawing;

namespace Quellmarch.Battlefield;

/// <summary>Keeps an object of the HUD above one in the world.</summary>
public sealed class GUIFollowUnitScript : Component
{
    public SceneObject? unit;

    private Camera? guiCamera, worldCamera;

    protected override void OnCreate() => (guiCamera, worldCamera) = (UniqueGameObjects.GetGuiCamera(), UniqueGameObjects.GetWorldCamera());

    protected override void OnLateFrame()
    {
        if (unit == null || guiCamera == null || worldCamera == null) return;
        Transform.SetPosition2(guiCamera.ScreenToWorld(worldCamera.WorldToScreen(unit.Transform.Shown.ToVector2())));
    }
}
