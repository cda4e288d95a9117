using Quellmarch.Engine.Interface;

namespace Quellmarch.Toolbox;

/// <summary>Assigns the canvas on the same object to the interface camera. The canvas is then drawn among that camera's sprites.</summary>
public sealed class CanvasGuiCameraSetterScript : Component
{
    public void ChangeCanvasToWorldMode()
    {
        var canvas = Get<Canvas>();
        var camera = UniqueGameObjects.GetGuiCamera();
        if (canvas == null || camera == null) return;
        canvas.Camera = camera;
        canvas.Mode = CanvasMode.View; // its position and size match the camera's view
        canvas.Transform.LocalScale = System.Numerics.Vector3.One;
    }

    protected override void OnStart() => ChangeCanvasToWorldMode();
}
