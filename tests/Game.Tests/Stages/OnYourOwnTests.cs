using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

public sealed class OnYourOwnTests : SceneTest
{
    [Fact]
    public void The_view_follows_the_hero_out_of_the_picture_but_not_a_player_who_looks_elsewhere()
    {
        Play("Mode05");
        GameLoop.RunSeconds(8); // he has landed
        var view = UniqueGameObjects.GetScrollManager()!;
        var hero = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).GetMainHeroSquad()!.GetHeroUnit()!;
        view.CenterOn(hero.Transform.Position.ToVector2(), 0, block: false);
        GameLoop.RunSeconds(0.5);

        var far = SceneObject.Find("SwitchLast")!.Transform.Position;
        hero.Transform.Place(far);
        GameLoop.RunSeconds(2);
        Assert.True(view.IsInsideCamera(far));

        var elsewhere = SceneObject.Find("SwitchZero")!.Transform.Position.ToVector2();
        view.CenterOn(elsewhere, 0, block: false);
        var place = view.LastCameraPosition;
        GameLoop.RunSeconds(2);
        Assert.Equal(place, view.LastCameraPosition);
    }
}
