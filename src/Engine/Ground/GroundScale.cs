using System.Numerics;

namespace Quellmarch.Engine.Ground;

/// <summary>
/// The game is seen at a slant: on the ground, 22.5 game units up are as far as 30 across.
/// Sizes and distances on the ground are mesh units, of 30 game units across.
/// </summary>
public static class GroundScale
{
    public const float MeshUnit = 30;
    public const float Slant = 0.75f;

    /// <summary>Turns a game-plane offset into one whose length is the way on the ground, in game units across.</summary>
    internal static readonly Vector2 Flatten = new(1, 1 / Slant);

    internal static readonly Vector2 Unflatten = new(1, Slant);
}
