using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>One squad on six plates in the dark.</summary>
public sealed class Minigame9Tests : SceneTest
{
    [Fact]
    public void Nobody_is_told_of_a_command_point_that_he_has_already()
    {
        Play("Minigame9");
        GameLoop.RunSeconds(2);
        SceneObject.Find("PickupCommandPoint1")!.Get<CapturableScript>()!.CaptureForSoldiers();
        GameLoop.RunSeconds(2);
        SceneObject.Find("Peripheral_Switch_Laser_Left")!.Get<CapturableScript>()!.CaptureForSoldiers();
        var words = Localization.GetLocalizedString("MINIGAME_9_COMMAND_POINT");
        Assert.False(WaitFor(3, () =>
        {
            var hints = new List<ContextPopupTextScript>();
            SceneObject.FindAll(hints);
            return hints.Exists(hint => hint.IsShowing && hint.description.GetText().Text == words);
        }));
    }
}
