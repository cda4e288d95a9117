using Quellmarch.Controls;

namespace Quellmarch.Toolbox;

/// <summary>Shakes the view, centered on this object. It can do so each time it is enabled.</summary>
public sealed class ShakeCameraBehaviour : Component
{
    [Authored] private ShakeCameraParameters _shakeParameters;
    [Authored] private bool _shakeOnEnable = true;

    private CameraScrollBehaviour? _cameraScroll;

    public void Shake()
    {
        if (_cameraScroll == null) return;
        _shakeParameters.gameObject = Object;
        _cameraScroll.ShakeCamera(_shakeParameters, Transform.Position);
    }

    protected override void OnCreate() => _cameraScroll = UniqueGameObjects.GetScrollManager();

    protected override void OnEnable()
    {
        if (_shakeOnEnable) Shake();
    }
}
