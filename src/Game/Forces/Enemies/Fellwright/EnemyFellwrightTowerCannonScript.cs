using Quellmarch.Battlefield;
using Quellmarch.Meta;

namespace Quellmarch.Enemies;

/// <summary>Counts destroyed cannons for the player's awards.</summary>
public sealed class EnemyFellwrightTowerCannonScript : Component
{
    private IAchievement? achievement;
    private HealthBehaviour? health;

    protected override void OnCreate()
    {
        achievement = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_DESTROY_FELLWRIGHT_CANNONS);
        health = Get<HealthBehaviour>();
        if (health != null) health.EventDeath.Add(OnDeath);
    }

    protected override void OnDestroy()
    {
        if (health != null) health.EventDeath.Remove(OnDeath);
    }

    private void OnDeath(HealthBehaviour health) => achievement?.CountDeath(health);
}
