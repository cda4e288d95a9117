namespace Quellmarch.Engine.Ground;

/// <summary>
/// The kinds of ground, as bits to combine in a question: flying units ask with Walkable | Air. Scenes name them by
/// <see cref="GroundKind"/>.
/// </summary>
public static class AreaMask
{
    /// <summary>The kind of ground that nobody may enter. It takes other ground away, but not the air above it.</summary>
    public const int NotWalkable = 0;
    public const int Walkable = 1;
    public const int Air = 2;
}
