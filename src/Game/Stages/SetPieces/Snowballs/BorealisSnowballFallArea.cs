using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Stages;

/// <summary>Where a snowball leaves the ground, and where it comes down again.</summary>
public sealed class BorealisSnowballFallArea : Component
{
    /// <summary>Whatever comes near it leaps. Its height above this object is that of the edge from which it falls; 0 for level ground.</summary>
    [Authored] private Transform _originTransform = null!;

    [Authored] private Transform _destinationTrasform = null!;

    /// <summary>How near to the first point.</summary>
    public float range = 5;

    /// <summary>Where the ball has to pass.</summary>
    public Vector2 Edge => _originTransform.Position.ToVector2();

    public Vector2 Landing => (Transform.Position + GetDestination()).ToVector2();

    /// <summary>From this object, with the height as the third number.</summary>
    public Vector3 GetOrigin() => new(_originTransform.LocalPosition.X, 0, _originTransform.LocalPosition.Y);

    /// <inheritdoc cref="GetOrigin"/>
    public Vector3 GetDestination() => new(_destinationTrasform.LocalPosition.ToVector2(), 0);

    public bool IsInside(Vector3 position) => Vector2.Distance(position.ToVector2(), Edge) < range;
}
