using Quellmarch.Hud;

namespace Quellmarch.Developer;

/// <summary>Shows the card for an enemy, even if the player already knows it.</summary>
internal sealed class BugSecondaryNotificationSceneController : BaseTestSceneScript
{
    protected override void OnStart()
    {
        base.OnStart();
        SecondaryNotificationManager.CHECK_SAVEGAME = false;
        var notificationManager = new SecondaryNotificationManager();
        Keys.Released(Key.Alpha1, "the Fellplague's card", () => notificationManager.ShowNotification("fellplague"));
    }
}
