namespace Quellmarch.Heroes;

/// <summary>A portal on the ground, and the place from which units walk into it.</summary>
public readonly record struct RaadBossPortalPositionData(Vector2 Position, float Radius, Vector2 EntryPoint)
{
    /// <summary>The actual destination of an order to this point.</summary>
    public Vector2 Redirect(Vector2 point) => Vector2.DistanceSquared(Position, point) <= Radius * Radius ? EntryPoint : point;
}
