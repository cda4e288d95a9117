using Quellmarch.Game.Tests.Battlefield;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Scripting;

public sealed class StageHelperTests
{
    private readonly World world = new Field().World;

    [Fact]
    public void The_leftovers_fall_one_after_the_other()
    {
        for (var i = 0; i < 100; i++) Field.AddUnit(Players.PLAYER_1, i);
        GenericLogic.KillAllLeftoverEnemies(); // 100 units in 63 steps: two in each
        GameLoop.RunSeconds(0.1 + 0.5);
        Assert.InRange(CountLiving(), 64, 74);
        GameLoop.RunSeconds(1.4);
        Assert.Equal(0, CountLiving());
    }

    [Fact]
    public void Only_those_within_the_ellipse_are_struck()
    {
        var (beside, above) = (Field.AddUnit(Players.PLAYER_1, 90), Field.AddUnit(Players.PLAYER_1, 0, 80));
        beside.health!.initHealth = beside.health.currentHealth = 1e6f;
        Assert.Equal(1, GenericLogic.InstakillNearbyUnits([Players.PLAYER_0, Players.PLAYER_1], Vector2.Zero, 100));
        Assert.Equal((false, true), (beside.health.IsAlive(), above.health!.IsAlive()));
    }

    [Fact]
    public void A_stage_waits_for_the_first_squad()
    {
        var player = new SceneObject(UniqueGameObjects.PLAYER_MAIN_ID).Add<ArmyPlayerController>();
        var (clock, asleep) = (TriggerLogic.CreateTimeTrigger("Clock", 2), TriggerLogic.CreateTimeTrigger("Asleep", 1));
        asleep.Enabled = false;
        new SceneObject("Delay").Add<DelayStartOfGameScript>();
        GameLoop.RunSeconds(5);
        var squad = new SceneObject("Squad").Add<SquadBehaviour>();
        player.OnSquadDeployed(squad);
        GameLoop.RunSeconds(1.5);
        Assert.False(clock.WasTriggered());
        GameLoop.RunSeconds(1);
        Assert.Equal((true, false), (clock.WasTriggered(), asleep.WasTriggered()));
    }

    private int CountLiving() => world.GetPlayerUnits(Players.PLAYER_1).Count(unit => unit.health!.IsAlive());
}
