using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Command;

public sealed class BuildingsBeforeSelectedTests : SceneTest
{
    [Fact]
    public void A_building_is_half_transparent_while_it_hides_somebody_selected()
    {
        Play("scuffle");
        GameLoop.RunSeconds(1);
        var soldier = SceneObject.FindFirst<CurrentSelectionViewControllerScript>()!.SelectedUnits[0];
        var egg = Assets.LoadTemplate("fellwright/great_egg")!.Instantiate();
        egg.Transform.Place(soldier.Transform.Position - new Vector3(60, 50, 0)); // he is beside the part that shots hit
        GameLoop.RunSeconds(0.4);
        Assert.InRange(Opacity(egg), 0.3f, 0.6f);

        egg.Transform.Place(soldier.Transform.Position + new Vector3(0, 300, 0)); // now it is behind everybody
        GameLoop.RunSeconds(0.4);
        Assert.Equal(1, Opacity(egg));
        Assert.Empty(complaints);
    }

    private static float Opacity(SceneObject building) => building.Child("Model")!.Get<Sprite>()!.Material?.Color.A ?? 1;
}
