using Quellmarch.Battlefield;

namespace Quellmarch.Hud;

/// <summary>Explains a kind of enemy when the first one has fallen.</summary>
public sealed class EnemiesSecondaryNotificationOnDeath(SecondaryNotificationManager secondaryNotificationManager)
{
    public void Init(World world) => world.EventEntityRemoved.Add(OnEntityRemoved);

    private void OnEntityRemoved(TargetableBehaviour entity)
    {
        if (entity.notificationId != null && entity.health != null && !entity.health.IsAlive())
            secondaryNotificationManager.ShowNotification(entity.notificationId);
    }
}
