using Quellmarch.Bosses;
using Quellmarch.Combat;
using Quellmarch.Enemies;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Settings;
using Quellmarch.Structures;

namespace Quellmarch.Workshop.Checking;

/// <summary>Checks that everything Karst's charges throw, release and leave behind can do what they expect.</summary>
internal sealed class KarstPowerCheck : IComponentCheck
{
    public static void AddTo(ContentRules rules, CheckedContent content)
    {
        rules.Add<RaadBossPowerProjectileAttackScript>(static (attack, review) =>
        {
            const string Bomb = "projectileTemplate";
            Expect<BossBombScript>(attack.projectileTemplate, Bomb, review);
            if (attack is RaadBossPowerFireAttackScript) Expect<TowerRocketNapalmBombScript>(attack.projectileTemplate, Bomb, review);
            if (attack is RaadBossPowerRockAttackScript { obstacleTemplate: not null })
                Expect<ProjectileActivateObjectOnHit>(attack.projectileTemplate, Bomb, review);
        });
        rules.Add<RaadBossPowerQuantumAttackScript>(static (attack, review) =>
        {
            Expect<EnemyRaadQuantumProjectileController>(attack.projectileTemplate, "projectileTemplate", review);
            Expect<GameSettingsConfigurationScript>(attack.projectileTemplate, "projectileTemplate", review);
        });
        rules.Add<RaadBossPowerSparkAttackScript>(static (attack, review) =>
            Expect<RaadBossPowerSparkProjectileController>(attack.projectileTemplate, "projectileTemplate", review));
        rules.Add<RaadBossPowerDynamicGroupScript>(static (group, review) => Expect<ParabolaBehaviour>(group.projectileTemplate, "projectileTemplate", review));
        rules.Add<RaadBossPowerGroupDynamicQuantumScript>(static (group, review) => Expect<RaadBossPowerBaseScript>(group.powerTemplate, "powerTemplate", review));
        rules.Add<RaadBossLaserModelScript>(static (laser, review) => Expect<RaadBossLaserRayScript>(laser.rayTemplate, "rayTemplate", review));
    }

    private static void Expect<T>(Template? template, string field, ContentReview review) where T : Component
    {
        if (template != null && template.Get<T>() == null) review.Report($"{template.Name} needs a {typeof(T).Name}", field);
    }
}
