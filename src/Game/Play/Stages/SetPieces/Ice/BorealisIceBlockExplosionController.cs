using Quellmarch.Controls;

namespace Quellmarch.Stages;

/// <summary>The pieces of breaking ice. It shakes the camera, and lasts a given time, however long its clip is.</summary>
public sealed class BorealisIceBlockExplosionController : Component
{
    /// <summary>Seconds.</summary>
    [Authored] private float _timeToLive = 0.6f;

    [Authored] private ShakeCameraParameters _shakeCameraParameters;

    private float _currentTimeToLive;
    private bool isShaking;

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

    /// <summary>Called in the first step, because the object isn't in its place before that.</summary>
    private void Shake()
    {
        if (isShaking) _shakeCameraParameters.Shake(Transform.Position);
        isShaking = false;
    }
}
