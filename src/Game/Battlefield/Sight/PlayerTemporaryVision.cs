using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Battlefield;

/// <summary>Sight at a place that ends by itself.</summary>
public sealed class PlayerTemporaryVision : Component
{
    private readonly Accumulator _timeToLive = new();

    [Authored] private FixedUnitVisionScript _vision = null!;

    public void Show(int player, Vector2 position, float range, float timeToLive)
    {
        _vision.Enabled = false;
        _vision.visionRange = range;
        _vision.SetPlayer(player);
        Transform.Place(new Vector3(position, 0));
        _timeToLive.total = timeToLive;
        _timeToLive.Deplete();
        _vision.Enabled = true;
    }

    protected override void OnPhysicsStep()
    {
        _timeToLive.Increase(Time.Delta);
        if (_timeToLive.IsFull()) PoolManager.ReturnToPoolOrDestroy(Object);
    }
}
