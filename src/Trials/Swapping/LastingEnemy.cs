using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>The enemy of the scenes for swaps: he never stops attacking, nor does he do any harm.</summary>
internal static class LastingEnemy
{
    private const string Name = "EnemyFellwrightFellplague";

    public static void Prepare()
    {
        var enemy = SceneObject.Find(Name)!;
        var damage = enemy.Get<RangeAttackBehaviour>()!.damage;
        damage.minDamage = damage.maxDamage = 1;
        enemy.GetHealthComponent()!.Invulnerable = true;
    }
}
