namespace Quellmarch.Toolbox;

/// <summary>The view's position when the scene opens.</summary>
public sealed class CameraStartPosition : Component
{
    [Authored] private SceneObject _position = null!;

    protected override void OnCreate()
    {
        var camera = UniqueGameObjects.GetWorldCamera();
        if (camera != null) camera.Transform.Position = _position.Transform.Position;
    }
}
