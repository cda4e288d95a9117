using Quellmarch.Combat;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>The enemy for the swap scenes. It never stops attacking, but doesn't do any damage.</summary>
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
