using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Stages;

/// <summary>What flies about when ice breaks. It shakes the camera and lasts a given time, whatever its clip does.</summary>
public sealed class BorealisIceBlockExplosionController : Component
{
    /// <summary>Seconds.</summary>
    [Authored] private float _timeToLive = 0.6f;

    [Authored] private ShakeCameraParameters _shakeCameraParameters;

    private CameraScrollBehaviour? _cameraScroll;
    private float _currentTimeToLive;
    private bool isShaking;

    protected override void OnCreate() => _cameraScroll = UniqueGameObjects.GetScrollManager();

    protected override void OnEnable()
    {
        _currentTimeToLive = _timeToLive;
        isShaking = true;
    }

    protected override void OnPhysicsStep()
    {
        Shake();
        _currentTimeToLive -= Time.Delta;
        if (_currentTimeToLive < 0) PoolManager.ReturnToPoolOrDestroy(Object);
    }

    /// <summary>In its first step: only then it stands where it belongs.</summary>
    private void Shake()
    {
        if (isShaking && _cameraScroll != null) _cameraScroll.ShakeCamera(_shakeCameraParameters, Transform.Position);
        isShaking = false;
    }
}
