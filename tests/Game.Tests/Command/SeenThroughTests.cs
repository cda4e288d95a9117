using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Command;

public sealed class SeenThroughTests : SceneTest
{
    [Fact]
    public void A_rock_is_half_transparent_while_it_hides_somebody_and_a_building_while_he_is_selected()
    {
        Play("scuffle");
        GameLoop.RunSeconds(1);
        Assert.InRange(Opacity(SceneObject.Find("Rock")!), 0.3f, 0.6f);
        var soldier = SceneObject.FindFirst<CurrentSelectionViewControllerScript>()!.SelectedUnits[0];
        var egg = Assets.LoadTemplate("fellwright/great_egg")!.Instantiate();
        egg.Transform.Place(soldier.Transform.Position - new Vector3(60, 50, 0)); // he is beside the part that shots hit
        GameLoop.RunSeconds(0.4);
        Assert.InRange(Opacity(egg), 0.3f, 0.6f);

        egg.Transform.Place(soldier.Transform.Position + new Vector3(0, 300, 0)); // now it is behind everybody
        GameLoop.RunSeconds(0.4);
        Assert.Equal(1, Opacity(egg));

        var hatch = Assets.LoadTemplate("structures/deploy_platform")!.Instantiate();
        var nearest = SceneObject.FindFirst<CurrentSelectionViewControllerScript>()!.SelectedUnits.MinBy(static unit => unit.Transform.Position.Y)!;
        hatch.Transform.Place(nearest.Transform.Position - new Vector3(0, 30, 0)); // it is too flat to hide anybody
        GameLoop.RunSeconds(0.4);
        Assert.Equal(1, Opacity(hatch));

        var (rock, lone) = (SceneObject.Find("Rock")!, Assets.LoadTemplate("army/ranger")!.Instantiate());
        rock.Transform.Place(new Vector3(300, 300, 0));
        for (var i = 0; i < 30; i++)
        {
            lone.Transform.Place(new Vector3(300, 338, 0)); // only his feet are hidden
            GameLoop.Run(1);
        }
        Assert.InRange(Opacity(rock), 0.3f, 0.6f);
        Assert.Empty(complaints);
    }

    /// <summary>He often stands where his refinery rises.</summary>
    [Fact]
    public void A_building_never_hides_the_hero()
    {
        Play("Stage2");
        GameLoop.RunSeconds(15);
        UniqueGameObjects.GetMainHeroPortrait()!.ValidatePositionAndDeployHero(new(-369, -546));
        GameLoop.RunSeconds(8);
        UniqueGameObjects.GetGameBackgroundTouch()!.UnselectObject();
        var hero = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).GetMainHeroSquad()!.GetHeroUnit()!;
        var refinery = Assets.LoadTemplate("structures/refinery")!.Instantiate();
        refinery.Transform.Place(hero.Transform.Position - new Vector3(0, 20, 0));
        GameLoop.RunSeconds(0.4);
        Assert.InRange(Opacity(refinery), 0.3f, 0.6f);
    }

    private static float Opacity(SceneObject thing) => thing.GetInChildren<Sprite>()!.Material?.Color.A ?? 1;
}
