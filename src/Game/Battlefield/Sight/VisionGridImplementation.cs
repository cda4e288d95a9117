using Quellmarch.Engine;

namespace Quellmarch.Battlefield;

/// <summary>A grid of its own for each player, made when it is first asked for.</summary>
public sealed class VisionGridImplementation(Bounds worldBounds, int players) : Vision
{
    private readonly PlayerVision?[] playerVisions = new PlayerVision?[players];

    public PlayerVision GetPlayerVision(int player) => playerVisions[player] ??= new PlayerVisionGridImplementation(worldBounds);
}
