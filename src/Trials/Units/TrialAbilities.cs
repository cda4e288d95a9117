using Quellmarch.Engine;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>What units learn only by an upgrade.</summary>
internal static class TrialAbilities
{
    /// <summary>Whoever has the ability can use it now, every so many seconds.</summary>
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
