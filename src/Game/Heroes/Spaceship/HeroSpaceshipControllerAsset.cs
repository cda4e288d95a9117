using Quellmarch.Engine;
using Quellmarch.Engine.Content;

namespace Quellmarch.Heroes;

/// <summary>How the ship flies, and how its big gun feels.</summary>
public class HeroSpaceshipControllerAsset : DataAsset
{
    // Of its speed, a second.
    public float acceleration = 3;
    public float deceleration = 7;

    /// <summary>The share of its speed with which it comes in, and how far before its destination.</summary>
    public float decelerationTargetSpeed = 0.25f;
    public float slowDistance = 50;

    // While it attacks it drifts around.
    public float randomPositionTime = 0.2f;
    public float attackMovementMinRange = 20;
    public float attackMovementMaxRange = 40;

    /// <summary>How near to its destination it begins to.</summary>
    public float attackMovementDestinationDistance = 10;

    /// <summary>Seconds in which a wasted shot gives back a whole charge.</summary>
    public float rechargeDuration = 1;

    /// <summary>From the charge to the size of the hit.</summary>
    public Curve heavyExplosionScaleCurve = new();

    /// <summary>Degrees: the big gun fires when the ship turns by less than this in a frame.</summary>
    public float heavygunAllowedFireAngle = 1;
}
