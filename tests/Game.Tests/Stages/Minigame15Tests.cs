using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>Pilots between doors, two of which have a switch.</summary>
public sealed class Minigame15Tests : SceneTest
{
    [Theory]
    [InlineData("SwitchMid", "DoorBottomLeft")]
    [InlineData("SwitchTop", "DoorTopRight")]
    public void Somebody_comes_out_of_a_door_that_machines_have_opened_again(string console, string door)
    {
        Play("Minigame15");
        GameLoop.RunSeconds(4);
        Find(console).CaptureForSoldiers();
        GameLoop.RunSeconds(1);
        Find(console).Capture(Players.PLAYER_1);
        GameLoop.RunSeconds(1);
        Assert.True(SceneObject.Find(door)!.GetInChildren<Spawner>()!.IsSpawning());
        Assert.Empty(complaints);
    }

    private static CapturableScript Find(string name) => SceneObject.Find(name)!.Get<CapturableScript>()!;
}
