using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Toolbox;

/// <summary>Disappears when a shell lands, for the mark on the ground that announces it.</summary>
public sealed class ParabolaRemoveOnHitBehaviour : Component
{
    public ParabolaBehaviour? parabolaBehaviour;

    protected override void OnCreate()
    {
        if (parabolaBehaviour != null) parabolaBehaviour.EventDestinationReached.Add(OnLanded);
    }

    protected override void OnDestroy()
    {
        if (parabolaBehaviour != null) parabolaBehaviour.EventDestinationReached.Remove(OnLanded);
    }

    private void OnLanded(ProjectileBaseScript parabola, TargetableBehaviour? target)
    {
        if (Enabled) PoolManager.ReturnToPoolOrDestroy(Object);
    }
}
