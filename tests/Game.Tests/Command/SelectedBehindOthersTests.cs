using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Command;

public sealed class SelectedBehindOthersTests : SceneTest
{
    [Fact]
    public void Only_selected_units_behind_somebody_large_show_through()
    {
        Play("scuffle");
        GameLoop.RunSeconds(1);
        var (view, list) = (SceneObject.FindFirst<SelectedBehindOthers>()!, new DrawList());
        view.Trace(list, null);
        Assert.Equal(0, list.VertexCount);

        var soldier = SceneObject.FindFirst<CurrentSelectionViewControllerScript>()!.SelectedUnits[0];
        var giant = UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1)[0];
        giant.Get<ActionsBehaviour>()!.Enabled = false;
        giant.Transform.Place(soldier.Transform.Position - new Vector3(0, 10, 0));
        GameLoop.RunSeconds(0.3);
        view.Trace(list, null);
        Assert.True(list.VertexCount > 0);

        giant.Transform.Place(soldier.Transform.Position + new Vector3(0, 200, 0)); // behind all of them
        GameLoop.RunSeconds(0.3);
        view.Trace(list, null);
        Assert.Equal(0, list.VertexCount);

        var last = SceneObject.FindFirst<CurrentSelectionViewControllerScript>()!.SelectedUnits.MaxBy(static unit => unit.Transform.Position.X)!;
        var mother = Assets.LoadTemplate("bosses/mother/mother")!.Instantiate();
        for (var i = 0; i < 20; i++)
        {
            mother.Transform.Place(last.Transform.Position + new Vector3(104, -82, 0)); // he is behind her head, beside the part that attacks hit
            GameLoop.Run(1);
        }
        view.Trace(list, null);
        Assert.True(list.VertexCount > 0);
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData("fellwright/vilerunner", -6, true)]
    [InlineData("fellwright/vilerunner", 6, true)] // a squad looks the same everywhere in a crowd
    [InlineData("fellwright/vilerunner", 60, false)]
    [InlineData("army/ranger", -6, false)]
    [InlineData("army/ranger", 6, false)]
    public void A_selected_soldier_stands_out_among_enemies(string template, float higher, bool isShown)
    {
        Play("scuffle");
        GameLoop.RunSeconds(1);
        var (view, list) = (SceneObject.FindFirst<SelectedBehindOthers>()!, new DrawList());
        var soldier = SceneObject.FindFirst<CurrentSelectionViewControllerScript>()!.SelectedUnits[0];
        var other = Assets.LoadTemplate(template)!.Instantiate();
        for (var i = 0; i < 20; i++)
        {
            other.Transform.Place(soldier.Transform.Position + new Vector3(0, higher, 0));
            GameLoop.Run(1);
        }
        view.Trace(list, null);
        Assert.Equal(isShown, list.VertexCount > 0);
        if (isShown) Assert.NotEqual(Effect.Silhouette, list.Vertices[^1].Effect); // the figure itself lies above its outline
    }
}
