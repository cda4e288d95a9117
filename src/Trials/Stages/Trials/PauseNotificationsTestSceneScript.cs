using Quellmarch.Hud;

namespace Quellmarch.Developer;

/// <summary>Two explanations that pause the game.</summary>
internal sealed class PauseNotificationsTestSceneScript : Component
{
    private SecondaryNotificationManager notificationManager = null!;

    protected override void OnStart()
    {
        notificationManager = new SecondaryNotificationManager();
        var keys = TrialKeys.Of(this);
        keys.Pressed(Key.Alpha1, "what lies about", () => notificationManager.ShowNotification("pickup"));
        keys.Pressed(Key.Alpha2, "crystals", () => notificationManager.ShowNotification("energy"));
    }
}
