using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Battlefield;

/// <summary>What one player sees of the battlefield.</summary>
public interface PlayerVision
{
    /// <summary>Whether anything of the box, placed at the position, is seen.</summary>
    bool InsideVision(Vector2 position, Bounds bounds);
}
