using Quellmarch.Battlefield;

namespace Quellmarch.Toolbox;

public static class PlayerExtensionMethods
{
    /// <summary>Adds this component of each of the player's units that has one.</summary>
    public static List<T> CollectUnits<T>(this PlayerControllerBase player, List<T> units) where T : class =>
        player.world!.CollectUnits(player.playerName, units);
}
