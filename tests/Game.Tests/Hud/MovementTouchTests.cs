using Quellmarch.Engine.Content;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Hud;

public sealed class MovementTouchTests : HudTest
{
    [Fact]
    public void One_click_selects_a_soldier_and_the_next_one_sends_him()
    {
        var scout = SceneObject.Find("Scout")!;
        var place = scout.Transform.Position;
        ClickGround(place.X, place.Y + 20);
        Assert.True(scout.Get<MovementTouchBehaviour>()!.IsArmed());
        ClickGround(place.X + 60, place.Y - 60);
        Assert.False(scout.Get<MovementTouchBehaviour>()!.IsArmed());
        GameLoop.RunSeconds(3);
        Assert.InRange(scout.Transform.Position.X, place.X + 50, place.X + 70);
        Assert.Empty(complaints);
    }

    [Fact]
    public void When_he_falls_the_next_of_his_squad_takes_over()
    {
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var place = new System.Numerics.Vector2(500, 380);
        var squad = player.SpawnSquad(place, player.GetSquadTemplate("ArmyMarine")!, place, doTeleportAnim: false,
            unitTemplate: Assets.LoadTemplate("developer/hud/scout"), showFeedback: false)!;
        GameLoop.Run(2);
        var (first, second) = (squad.GetSquadUnit(0)!, squad.GetSquadUnit(1)!);
        first.Get<MovementTouchBehaviour>()!.Select();
        Assert.True(squad.isSelected);
        first.GetHealthComponent()!.Kill();
        Assert.Equal((false, true, true), (first.Get<MovementTouchBehaviour>()!.IsArmed(), second.Get<MovementTouchBehaviour>()!.IsArmed(), squad.isSelected));
    }
}
