using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;

namespace Quellmarch.Developer;

/// <summary>In some trials nobody may die before one has seen enough.</summary>
internal static class LastingUnits
{
    private const float Health = 10_000_000, Armor = 90;

    /// <summary>Whoever is there now. Those without armour get none.</summary>
    public static void Strengthen()
    {
        var all = new List<HealthBehaviour>();
        SceneObject.FindAll(all);
        foreach (var health in all)
        {
            health.initHealth = Health;
            health.SetToMax();
            if (health.armor != null) health.armor.Armor.value = Armor;
        }
    }
}
