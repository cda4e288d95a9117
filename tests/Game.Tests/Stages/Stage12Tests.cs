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

    /// <summary>The machines in the chasm look like enemies, but nobody can ever stand there. A click on them is for the side where the squads are.</summary>
    [Theory]
    [InlineData(395, 1, false)] // a little nearer to the far side
    [InlineData(420, 2, false)] // the second squad's place is beside the first one's, beyond the middle
    [InlineData(345, 1, true)] // just missed the far side
    [InlineData(250, 2, true)]
    public void Only_squads_sent_to_the_other_side_of_a_chasm_cross_it_once_there_is_a_bridge(float x, int count, bool cross)
    {
        Play("Stage12");
        GameLoop.RunSeconds(6);
        var squads = new List<SquadBehaviour>();
        for (var i = 0; i < count; i++)
            squads.Add(GenericLogic.SpawnSquad(new SpawnUnitConfiguration(SquadType.ARMY_RANGER, new Vector2(560, -150 + 60 * i)))!);
        GameLoop.RunSeconds(0.5);
        var orders = SceneObject.FindFirst<UnitMovementControllerTouchBehaviour>()!;
        orders.Select(squads);
        Assert.NotNull(orders.GetCurrentMovingSquad());
        orders.MoveTo(new Vector2(x, -150), showFeedback: true);
        Assert.All(squads, squad => Assert.InRange(squad.rallyPoint.X, 470, 620));
        SceneObject.Find("BridgeTwoFinalBottom")!.Get<SwitchableScript>()!.TurnOn();
        GameLoop.RunSeconds(6);
        Assert.All(squads, squad => Assert.Equal(cross, squad.rallyPoint.X < 330));
    }
}
