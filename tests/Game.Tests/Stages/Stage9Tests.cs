using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

public sealed class Stage9Tests : SceneTest
{
    private static NotificationViewScript Banner => SceneObject.FindFirst<NotificationsViewScript>()!.currentNotificationView;

    private static bool IsAlarm => Banner.IsStaying && Banner.descriptionText.Text == "The machines are taking it back!";

    /// <summary>The player can be anywhere, and has seconds to come back.</summary>
    [Fact]
    public void A_banner_says_at_once_that_the_machines_are_taking_the_console()
    {
        var console = TakeConsole();
        UniqueGameObjects.GetNotificationsView()!.AddNotification(new Notification("a", "b") { duration = 200 });
        WaitFor(120, () => console.GetCapturePlayer() == Players.PLAYER_1);
        GameLoop.RunSeconds(2);
        Assert.True(IsAlarm);
    }

    private CapturableScript TakeConsole()
    {
        Play("Stage9");
        GameLoop.RunSeconds(5);
        var console = SceneObject.Find("EyeSwitch")!.Get<CapturableScript>()!;
        console.Enabled = true;
        console.Capture(Players.PLAYER_0);
        return console;
    }
}
