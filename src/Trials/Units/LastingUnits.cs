using Quellmarch.Battlefield;

namespace Quellmarch.Developer;

/// <summary>Makes units almost immortal, for trials in which no one may die too soon.</summary>
internal static class LastingUnits
{
    private const float Health = 10_000_000, Armor = 90;

    /// <summary>Only affects the current units. Those without armor don't get any.</summary>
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
