namespace Quellmarch.Combat;

/// <summary>A point on a rotating part, such as a muzzle or a grip.</summary>
public sealed class AttachPoint : Component
{
    public float rangeMultiplier = Utils.RANGE_MULTIPLIER;

    [Authored] private Transform attachParent = null!;
    [Authored] private Transform attachPoint = null!;

    /// <summary>The difference between the part's angle and the one for which the point was placed.</summary>
    [Authored] private float angleOffset;
    [Authored] private bool zOffsetFromLocalPosition;

    private TurningPart point;

    public void SetAngle(float currentAngle)
    {
        point.Turn(angleOffset + currentAngle, attachParent.LocalPosition.Z, zOffsetFromLocalPosition);
        attachPoint.LocalAngle = currentAngle;
    }

    public Vector3 GetPosition() => attachPoint.LocalPosition;

    public Vector2 GetLookingDirection() => attachPoint.Right;

    protected override void OnStart() => point = new TurningPart(attachPoint, rangeMultiplier);
}
