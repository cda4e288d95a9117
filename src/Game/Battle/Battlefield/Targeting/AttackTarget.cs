namespace Quellmarch.Battlefield;

/// <summary>
/// An attacker's target. When the target returns to its pool, this becomes empty but keeps its last position, so that a shot already
/// on its way still lands there. Positions contain the point on the ground and the height above it.
/// </summary>
public sealed class AttackTarget
{
    private PoolableStructReference<TargetableBehaviour> target;
    private NavMovementBehaviour? targetMovement;
    private Vector3 targetPosition;

    [Living]
    public TargetableBehaviour? GetTarget() => target.Reference;

    public bool HasTarget() => target.Reference != null;

    public void SetTarget(TargetableBehaviour? t)
    {
        target.Reference = t;
        targetMovement = t == null ? null : t.NavMovementBehaviour;
        Update();
    }

    public void LoseTarget() => SetTarget(null);

    /// <summary>Stores the target's current position.</summary>
    public void Update()
    {
        var t = target.Reference;
        if (t != null) targetPosition = t.GetTargetPoint3d();
    }

    public Vector3 GetTargetPosition() => targetPosition;

    public Vector3 GetGroundTargetPosition() => targetPosition with { Z = 0 };

    public void SetTargetPosition(Vector3 position) => targetPosition = position;

    /// <summary>The estimated position of a walking target after some seconds.</summary>
    public Vector3 GetTargetEstimatedPosition(float time, bool checkValidPosition = true) =>
        HasTarget() && targetMovement != null && targetMovement.IsMoving()
            ? new Vector3(targetMovement.EstimatePosition(time, checkValidPosition), targetPosition.Z)
            : targetPosition;

    public void CopyFromAttackTarget(AttackTarget? other)
    {
        if (other == null) return;
        SetTarget(other.GetTarget());
        if (!HasTarget()) targetPosition = other.targetPosition;
    }
}
