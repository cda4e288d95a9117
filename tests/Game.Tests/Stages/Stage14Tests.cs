using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Developer;
using Quellmarch.Scripting;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>The stage in which Clerk Zero receives visitors.</summary>
public sealed class Stage14Tests : SceneTest
{
    [Fact]
    public void Nobody_fights_while_he_arrives_and_everybody_does_afterwards()
    {
        Play("Stage14");
        GameLoop.RunSeconds(5);
        var world = UniqueGameObjects.GetWorld()!;
        SceneObject.Find("He comes")!.Get<TriggerEvent>()!.RaiseTriggerEvent();
        GameLoop.RunSeconds(0.5);
        var late = PoolManager.Spawn(Assets.LoadTemplate("peripheral/slavebot")!)!.Get<TargetableBehaviour>()!;
        GameLoop.Run(2);
        Assert.False(late.CanAttack);
        var frames = 0;
        while (TriggerLogic.Current!.InCinematicMode)
        {
            Assert.True(frames++ < 60 * 60);
            Assert.Equal(0, CountFighters());
            GameLoop.Run(1);
        }
        GameLoop.Run(2);
        Assert.True(late.CanAttack);
        Assert.InRange(CountFighters(), 8, 100);
        Assert.Empty(complaints);

        int CountFighters() => world.GetPlayerUnits(Players.PLAYER_0).Concat(world.GetPlayerUnits(Players.PLAYER_1)).Count(static unit => unit.CanAttack);
    }
}
