using Quellmarch.Engine;

namespace Quellmarch.Battlefield;

/// <summary>A grid of its own for each player, made when it is first asked for.</summary>
public sealed class VisionGridImplementation(Bounds worldBounds, int players) : Vision
{
    private readonly PlayerVision?[] _playerVisions = new PlayerVision?[players];

    public PlayerVision GetPlayerVision(int player) => _playerVisions[player] ??= new PlayerVisionGridImplementation(worldBounds);
}
