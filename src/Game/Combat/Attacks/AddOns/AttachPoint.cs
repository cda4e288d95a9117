using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Combat;

/// <summary>A point on a part that turns: a muzzle, a grip.</summary>
public class AttachPoint : Component
{
    public float rangeMultiplier = Utils.RANGE_MULTIPLIER;

    [Authored] private Transform _attachParent = null!;
    [Authored] private Transform _attachPoint = null!;

    /// <summary>Between the part's own angle and the one for which the point was placed.</summary>
    [Authored] private float _angleOffset;
    [Authored] private bool _zOffsetFromLocalPosition;

    private TurningPart point;

    public void SetAngle(float currentAngle)
    {
        point.Turn(_angleOffset + currentAngle, _attachParent.LocalPosition.Z, _zOffsetFromLocalPosition);
        _attachPoint.LocalAngle = currentAngle;
    }

    public Vector3 GetPosition() => _attachPoint.LocalPosition;

    public Vector2 GetLookingDirection() => _attachPoint.Right;

    protected override void OnStart() => point = new TurningPart(_attachPoint, rangeMultiplier);
}
