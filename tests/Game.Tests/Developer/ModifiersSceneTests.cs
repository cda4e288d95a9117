using Quellmarch.Developer;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Game.Tests.Developer;

/// <summary>Presses the buttons of the scene in which modifiers are tried out, on units with their real settings and pictures.</summary>
public sealed class ModifiersSceneTests : SceneTest
{
    public ModifiersSceneTests()
    {
        Play("modifiers");
        GameLoop.Run(4);
    }

    [Fact]
    public void Whatever_is_put_on_a_unit_its_numbers_return_to_the_last_digit()
    {
        var buttons = new List<Button>();
        SceneObject.FindAll(buttons);
        Assert.True(buttons.Count > 20);
        foreach (var unit in UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_0).ToList())
        {
            SceneObject.FindFirst<ModifierTrials>()!.Choose(unit);
            var before = StatLine.Read(unit);
            var objects = 0;
            for (var round = 0; round < 2; round++)
            {
                foreach (var button in buttons)
                    if (!button.Object.Name.Contains("off")) button.Clicked.Raise();
                GameLoop.Run(4);
                var during = StatLine.Read(unit);
                Assert.All(during.Zip(before).SkipLast(1), stat => Assert.NotEqual(stat.Second, stat.First));
                GameLoop.RunSeconds(14);
                Assert.Equal(before.SkipLast(1), StatLine.Read(unit).SkipLast(1)); // the last entry is the health
                if (round > 0) Assert.Equal(objects, SceneObject.CountInScenes); // pictures are taken from their pools again
                objects = SceneObject.CountInScenes;
            }
        }
        Assert.Empty(complaints);
    }
}
