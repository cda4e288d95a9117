using Quellmarch.Engine;
using Quellmarch.Hud;

namespace Quellmarch.Developer;

/// <summary>The card of an enemy, also if the player knows him.</summary>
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
