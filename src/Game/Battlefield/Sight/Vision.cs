namespace Quellmarch.Battlefield;

/// <summary>The vision of all players.</summary>
public interface Vision
{
    PlayerVision GetPlayerVision(int player);
}
