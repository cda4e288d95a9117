using System.Numerics;

namespace Quellmarch.Heroes;

/// <summary>A portal on the ground, and the place from which one walks into it.</summary>
public readonly record struct RaadBossPortalPositionData(Vector2 Position, float Radius, Vector2 EntryPoint)
{
    /// <summary>Where an order to this point really leads.</summary>
    public Vector2 Redirect(Vector2 point) => Vector2.DistanceSquared(Position, point) <= Radius * Radius ? EntryPoint : point;
}
