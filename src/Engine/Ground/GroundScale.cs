using System.Numerics;

namespace Quellmarch.Engine.Ground;

/// <summary>
/// The game is seen at a slant: on the ground, 22.5 game units up are as far as 30 across. Sizes and distances on the ground are
/// in mesh units; one is 30 game units across.
/// </summary>
public static class GroundScale
{
    public const float MeshUnit = 30;
    public const float Slant = 0.75f;

    /// <summary>Turns an offset on the screen into one whose length is the distance on the ground, in horizontal game units.</summary>
    internal static readonly Vector2 Flatten = new(1, 1 / Slant);

    internal static readonly Vector2 Unflatten = new(1, Slant);
}
