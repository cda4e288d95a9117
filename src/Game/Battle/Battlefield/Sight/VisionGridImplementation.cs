namespace Quellmarch.Battlefield;

/// <summary>Uses a separate grid for each player, created on demand.</summary>
public sealed class VisionGridImplementation(Bounds worldBounds, int players) : Vision
{
    private readonly PlayerVision?[] playerVisions = new PlayerVision?[players];

    public PlayerVision GetPlayerVision(int player) => playerVisions[player] ??= new PlayerVisionGridImplementation(worldBounds);
}
