using Quellmarch.Engine;
using Quellmarch.Engine.Interface;
using Quellmarch.Foundation;

namespace Quellmarch.Presentation;

/// <summary>Hands the canvas beside it to the camera of the interface, among whose sprites it lies from then on.</summary>
public sealed class CanvasGuiCameraSetterScript : Component
{
    public void ChangeCanvasToWorldMode()
    {
        var canvas = Get<Canvas>();
        var camera = UniqueGameObjects.GetGuiCamera();
        if (canvas == null || camera == null) return;
        canvas.Camera = camera;
        canvas.Mode = CanvasMode.View; // its place and size are those of the camera's view
        canvas.Transform.LocalScale = System.Numerics.Vector3.One;
    }

    protected override void OnStart() => ChangeCanvasToWorldMode();
}
