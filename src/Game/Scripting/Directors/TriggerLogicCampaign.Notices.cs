using Quellmarch.Hud;

namespace Quellmarch.Scripting;

// Notifications about things that are new to the player.
public partial class TriggerLogicCampaign
{
    /// <summary>Null until the stage begins.</summary>
    public SecondaryNotificationManager? NotificationsManager { get; private set; }

    private void CreateNotices()
    {
        NotificationsManager = new SecondaryNotificationManager();
        if (world != null) new EnemiesSecondaryNotificationOnDeath(NotificationsManager).Init(world);
    }
}
