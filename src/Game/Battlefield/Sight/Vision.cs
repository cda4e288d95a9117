namespace Quellmarch.Battlefield;

/// <summary>What all players see.</summary>
public interface Vision
{
    PlayerVision GetPlayerVision(int player);
}
