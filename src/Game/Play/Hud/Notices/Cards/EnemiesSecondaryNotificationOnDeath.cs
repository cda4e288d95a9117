using Quellmarch.Battlefield;

namespace Quellmarch.Hud;

/// <summary>
/// Explains a kind of enemy when the first one has died, or when an enemy does something that needs an explanation. In some missions, wolves
/// and natives are friends, and then nobody calls them enemies.
/// </summary>
public sealed class EnemiesSecondaryNotificationOnDeath(SecondaryNotificationManager secondaryNotificationManager)
{
    public void Init(World world)
    {
        world.EventEntityRemoved.Add(OnEntityRemoved);
        world.EventEntityPuzzles.Add(Explain);
    }

    private void OnEntityRemoved(TargetableBehaviour entity)
    {
        var isEnemy = PlayersManager.GetAlliance(Players.PLAYER0, entity.player) == PlayerAllianceType.Enemy;
        if (isEnemy && entity.health != null && !entity.health.IsAlive()) Explain(entity);
    }

    private void Explain(TargetableBehaviour entity)
    {
        if (entity.notificationId != null) secondaryNotificationManager.ShowNotification(entity.notificationId);
    }
}
