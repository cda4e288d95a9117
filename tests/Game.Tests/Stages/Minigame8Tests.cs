using Quellmarch.Battlefield;
using Quellmarch.Game.Tests.Developer;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Game.Tests.Stages;

public sealed class Minigame8Tests : SceneTest
{
    private const float Crossing = -100; // the middle switch is below, the refinery above

    [Fact]
    public void Machines_that_drive_the_player_from_the_middle_switch_neither_take_it_nor_stay_there()
    {
        Play("Minigame8");
        GameLoop.RunSeconds(1);
        foreach (var side in (string[])["SwitchLeft", "SwitchRight"]) SceneObject.Find(side)!.Get<CapturableScript>()!.CaptureForSoldiers();
        foreach (var door in (string[])["Door left", "Door right"]) SceneObject.Find(door)!.Get<SwitchableScript>()!.TurnOn();
        GameLoop.RunSeconds(5);
        var middle = SceneObject.Find("SwitchCentral")!;
        var console = middle.Get<CapturableScript>()!;
        Assert.True(console.Enabled);
        var squad = UniqueGameObjects.GetWorld()!.GetSquads().First(static squad => squad.squadType == "ArmyMarine");
        var home = squad.rallyPoint;
        squad.ForceRelocate(middle.Transform.Position.ToVector2());
        GameLoop.RunSeconds(12);
        Assert.InRange(console.captureCooldown.current, 8, 13); // machines in the ring don't stop the clock
        squad.ForceRelocate(home);
        GameLoop.RunSeconds(20);
        Assert.True(CountBelow() > 3);
        GameLoop.RunSeconds(70);
        Assert.Equal("", console.currentPlayer);
        Assert.InRange(CountBelow(), 0, 8);
        Assert.Empty(complaints);
    }

    private static int CountBelow() =>
        UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1).Count(static unit => unit.IsAlive() && unit.GetPosition().Y < Crossing
            && MathF.Abs(unit.GetPosition().X) < 300);
}
