using Quellmarch.Engine;
using Quellmarch.Engine.Ground;

namespace Quellmarch.Combat;

/// <summary>Says whether its object stops lines to targets: walls and shields do.</summary>
public class BarrierScript : Component, Barrier
{
    public const int IgnoreRaycastLayer = Layers.IgnoreRaycast;

    public bool isBarrier;

    private Collider? _collider;

    public bool IsCollider(Collider collider) => _collider != null && _collider == collider;

    protected override void OnCreate()
    {
        if (isBarrier) _collider = GetInChildren<Collider>();
        else Object.Layer = IgnoreRaycastLayer;
    }
}
