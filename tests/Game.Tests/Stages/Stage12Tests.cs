using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

public sealed class Stage12Tests : SceneTest
{
    [Theory]
    [InlineData("", true)]
    [InlineData("SwitchBridgeTwoFinalTop", false)]
    [InlineData("SwitchBridgeTwoFinalBottom", false)]
    [InlineData("PickupCommandPoint2", false)] // the hero can fly there
    public void The_way_to_the_far_command_point_is_shown_to_those_who_have_not_found_it(string captured, bool isShown)
    {
        Play("Stage12");
        GameLoop.RunSeconds(5);
        if (captured.Length > 0) SceneObject.Find(captured)!.Get<CapturableScript>()!.CaptureForSoldiers();
        var (banner, way) = (SceneObject.FindFirst<NotificationsViewScript>()!.currentNotificationView, Localization.GetLocalizedString("STAGE_12_FAR_POINT"));
        Assert.Equal(isShown, WaitFor(40, () => banner.IsActive && banner.titleText.Text == way));
    }
}
