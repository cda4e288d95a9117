using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Game.Tests.Developer;
using Quellmarch.Scripting;

namespace Quellmarch.Game.Tests.Stages;

public sealed class FourLongMinutesTests : SceneTest
{
    [Fact]
    public void The_swarm_waits_like_the_clock_while_nobody_stands_in_the_ring()
    {
        Play("Mode04");
        GameLoop.RunSeconds(1);
        var point = SceneObject.Find("CheckpointLarge")!;
        var area = point.Get<CapturableScript>()!;
        var squad = UniqueGameObjects.GetWorld()!.GetSquads()[0];
        squad.ForceRelocate(point.Transform.Position.ToVector2());
        GameLoop.RunSeconds(4);
        Assert.Equal((1, 0), (Count("After 2 s, from the north-west"), Count("After 25 s, from the south-east")));
        Assert.InRange(area.captureCooldown.current, 2, 4.1f);
        squad.ForceRelocate(new Vector2(-600, -60));
        GameLoop.RunSeconds(30);
        Assert.Equal((1, 0), (Count("After 2 s, from the north-west"), Count("After 25 s, from the south-east")));
        Assert.Equal(0, area.captureCooldown.current, 0.1f);
    }

    private static int Count(string name) => TriggerProcessorScript.GetTriggerProcessor()!.GetEvent(name)!.GetTimesTriggered();
}
