using Quellmarch.Battlefield;

namespace Quellmarch.Toolbox;

public static class WorldExtensionMethods
{
    /// <summary>Adds this component of each of the player's units that has one.</summary>
    public static List<T> CollectUnits<T>(this World world, string player, List<T> list) where T : class
    {
        foreach (var unit in world.GetPlayerUnits(player))
            if (unit.Get<T>() is { } component) list.Add(component);
        return list;
    }
}
