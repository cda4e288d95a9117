using Quellmarch.Engine.Content;

namespace Quellmarch.Heroes;

/// <summary>How the ship flies, and how its big gun behaves.</summary>
public sealed class HeroSpaceshipControllerAsset : DataAsset
{
    // The share of its speed that it gains in a second.
    public float acceleration = 3;
    public float deceleration = 7;

    /// <summary>The share of its speed at which it arrives, and how far before its destination it slows down.</summary>
    public float decelerationTargetSpeed = 0.25f;
    public float slowDistance = 50;

    // The drifting movement while it attacks.
    public float randomPositionTime = 0.2f;
    public float attackMovementMinRange = 20;
    public float attackMovementMaxRange = 40;

    /// <summary>How close to its destination the drifting begins.</summary>
    public float attackMovementDestinationDistance = 10;

    /// <summary>Seconds until a wasted shot has restored the full charge.</summary>
    public float rechargeDuration = 1;

    /// <summary>The size of the hit for each charge.</summary>
    public Curve heavyExplosionScaleCurve = new();

    /// <summary>In degrees. The big gun fires when the ship turns by less than this in one frame.</summary>
    public float heavygunAllowedFireAngle = 1;
}
