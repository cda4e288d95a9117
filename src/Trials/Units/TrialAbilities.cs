using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Abilities that units only have after an upgrade.</summary>
internal static class TrialAbilities
{
    /// <summary>Enables the ability on all units that have it, with this many seconds between two uses.</summary>
    public static void Enable<T>(float pause) where T : GenericAbilityBase
    {
        var all = new List<T>();
        SceneObject.FindAll(all);
        foreach (var ability in all)
        {
            ability.SetEnabled(true);
            ability.cooldown.total = pause;
            ability.cooldown.Reset();
        }
    }
}
