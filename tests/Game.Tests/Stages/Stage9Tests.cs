using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

public sealed class Stage9Tests : SceneTest
{
    /// <summary>The player can be anywhere, and has seconds to come back.</summary>
    [Fact]
    public void A_banner_says_that_the_machines_are_taking_the_console()
    {
        Play("Stage9");
        GameLoop.RunSeconds(5);
        var console = SceneObject.Find("EyeSwitch")!.Get<CapturableScript>()!;
        console.Enabled = true;
        console.Capture(Players.PLAYER_0);
        for (var end = Time.Now + 120; console.GetCapturePlayer() != Players.PLAYER_1 && Time.Now < end;) GameLoop.RunSeconds(0.5);
        GameLoop.RunSeconds(2);
        Assert.Equal("The machines are taking it back!", SceneObject.FindFirst<NotificationsViewScript>()!.currentNotificationView.descriptionText.Text);
    }
}
