namespace Quellmarch.Stages;

/// <summary>Where a snowball leaves the ground, and where it comes down again.</summary>
public sealed class BorealisSnowballFallArea : Component
{
    /// <summary>
    /// Where the snowball leaps. The point's height above this object is the height of the edge that it falls from; 0 on level ground.
    /// </summary>
    [Authored] private Transform _originTransform = null!;

    [Authored] private Transform _destinationTrasform = null!;

    /// <summary>How close the snowball has to come to the first point.</summary>
    public float range = 5;

    /// <summary>The point that the snowball has to pass.</summary>
    public Vector2 Edge => _originTransform.Position.ToVector2();

    public Vector2 Landing => (Transform.Position + GetDestination()).ToVector2();

    /// <summary>Relative to this object, with the height as the z value.</summary>
    public Vector3 GetOrigin() => new(_originTransform.LocalPosition.X, 0, _originTransform.LocalPosition.Y);

    /// <inheritdoc cref="GetOrigin"/>
    public Vector3 GetDestination() => new(_destinationTrasform.LocalPosition.ToVector2(), 0);

    public bool IsInside(Vector3 position) => Vector2.Distance(position.ToVector2(), Edge) < range;
}
