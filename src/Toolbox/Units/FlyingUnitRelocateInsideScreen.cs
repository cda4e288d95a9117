using Quellmarch.Battlefield;

namespace Quellmarch.Toolbox;

/// <summary>Returns a flying unit that has left the world to its last position inside.</summary>
public sealed class FlyingUnitRelocateInsideScreen : RelocateActionBehaviour
{
    /// <summary>Added to the height of the body.</summary>
    [Authored] private float extraOffset;

    private Bounds worldBounds;
    private Vector2 lastValidPosition;

    public override void RunPassive()
    {
        base.RunPassive();
        if (IsInside()) lastValidPosition = targetable!.GetPosition();
    }

    protected override bool SetOut(NavMovementBehaviour movement) => !IsInside() && movement.SetDestination(lastValidPosition);

    protected override void OnStart()
    {
        if (world != null) worldBounds = world.GetWorldBounds();
        lastValidPosition = Transform.Position.ToVector2();
    }

    // Without a world, nothing is outside.
    private bool IsInside()
    {
        if (world == null || targetable == null) return true;
        var body = targetable.GetTargetPoint() + new Vector2(0, extraOffset);
        return worldBounds.Contains(new Vector3(body, worldBounds.Center.Z));
    }
}
