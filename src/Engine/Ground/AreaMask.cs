namespace Quellmarch.Engine.Ground;

/// <summary>
/// The kinds of ground, as bits to combine in a search: flying units search with Walkable | Air. Scenes name them by
/// <see cref="GroundKind"/>.
/// </summary>
public static class AreaMask
{
    /// <summary>Ground that nothing may enter. It removes other ground, but not the air above it.</summary>
    public const int NotWalkable = 0;
    public const int Walkable = 1;
    public const int Air = 2;
}
