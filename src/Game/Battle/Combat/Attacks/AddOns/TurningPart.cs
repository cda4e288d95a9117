namespace Quellmarch.Combat;

/// <summary>A point that moves with a rotating object, along an ellipse because of the tilted view.</summary>
internal readonly struct TurningPart(Transform part, float rangeMultiplier)
{
    // As seen from above.
    private readonly Vector2 offset = new(part.LocalPosition.X, part.LocalPosition.Y / rangeMultiplier);

    /// <summary>
    /// Places the point for an angle in degrees. When it points away from the viewer, it is behind its owner; optionally, its own
    /// position determines its depth.
    /// </summary>
    public void Turn(float angle, float ownerDepth, bool depthFromPlace)
    {
        var turned = offset.Rotate(float.DegreesToRadians(angle));
        var isBehind = depthFromPlace ? turned.Y >= 0 : angle is >= 90 and <= 180 or >= -180 and <= -90;
        part.LocalPosition = new Vector3(turned.X, turned.Y * rangeMultiplier, (isBehind ? 1 : -1) + ownerDepth);
    }
}
