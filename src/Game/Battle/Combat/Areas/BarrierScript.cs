using Quellmarch.Engine.Ground;

namespace Quellmarch.Combat;

/// <summary>Blocks lines to targets, as walls and shields do.</summary>
public sealed class BarrierScript : Component, Barrier
{
    public const int IgnoreRaycastLayer = Layers.IgnoreRaycast;

    public bool isBarrier;

    private Collider? collider;

    public bool IsCollider(Collider collider) => this.collider != null && this.collider == collider;

    protected override void OnCreate()
    {
        if (isBarrier) collider = GetInChildren<Collider>();
        else Object.Layer = IgnoreRaycastLayer;
    }
}
