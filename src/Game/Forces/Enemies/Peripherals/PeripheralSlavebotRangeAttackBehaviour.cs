using Quellmarch.Battlefield;
using Quellmarch.Meta;

namespace Quellmarch.Enemies;

/// <summary>A slavebot's burst of lasers. Destroying a slavebot that was revived from a wreck counts toward an award.</summary>
public sealed class PeripheralSlavebotRangeAttackBehaviour : PeripheralLoopedAttackRangeAttackBehaviour
{
    private IAchievement? achievement;
    private PeripheralSpawnOnDeathScript? spawnOnDeathBeahviour;

    protected override void OnCreate()
    {
        base.OnCreate();
        achievement = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_WRECKED_ROBOTS);
        spawnOnDeathBeahviour = Get<PeripheralSpawnOnDeathScript>();
        Get<HealthBehaviour>()?.EventDeath.Add(OnDeath);
    }

    private void OnDeath(HealthBehaviour dead)
    {
        if (spawnOnDeathBeahviour != null && spawnOnDeathBeahviour.IsResurrected) achievement?.CountDeath(dead);
    }
}
