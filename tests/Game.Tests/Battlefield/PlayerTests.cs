namespace Quellmarch.Game.Tests.Battlefield;

public sealed class PlayerTests
{
    private readonly PlayerControllerBase player;

    public PlayerTests()
    {
        _ = new Field();
        player = Template.Build("Player", o =>
        {
            o.Add<PlayerEnergyScript>();
            o.Add<PlayerControllerBase>().playerName = Players.PLAYER_0;
        }).Instantiate().Get<PlayerControllerBase>()!;
    }

    [Fact]
    public void Before_the_first_storage_a_full_bar_is_what_the_player_started_with()
    {
        player.OnConfiguration(Field.Settings("""{ "energy": { "startTotalEnergy": 0.0, "startEnergy": 150.0, "startExtraEnergy": 50.0 } }"""));
        var energy = player.energy!;
        Assert.Equal(1, energy.GetPercentage());
        energy.Consume(150, spent: true);
        Assert.Equal(0.25f, energy.GetPercentage());
        energy.IncreaseTotal(50);
        Assert.Equal(1, energy.GetPercentage());
    }

    /// <summary>Some battles begin with nothing at all.</summary>
    [Fact]
    public void Without_any_storage_a_full_bar_is_the_most_that_the_player_has_had()
    {
        player.OnConfiguration(Field.Settings("""{ "energy": { "startTotalEnergy": 0.0, "startEnergy": 0.0 } }"""));
        player.GiveEnergyReward(50);
        Assert.Equal(1, player.energy!.GetPercentage());
        player.energy.Consume(30, spent: true);
        Assert.Equal(0.4f, player.energy.GetPercentage());
    }

    [Fact]
    public void Energy_above_the_capacity_is_kept_and_outlives_the_last_storage()
    {
        player.OnConfiguration(Field.Settings("""{ "energy": { "startTotalEnergy": 100.0, "startEnergy": 90.0 } }"""));
        var energy = player.energy!;
        energy.Regenerate(30);
        Assert.Equal(100, energy.GetCurrentEnergy());
        player.GiveEnergyReward(20);
        energy.Regenerate(5);
        Assert.Equal(120, energy.GetCurrentEnergy());

        energy.Consume(60, spent: true);
        energy.DecreaseTotal(100);
        Assert.Equal(0.6f, energy.GetPercentage());
        energy.Regenerate(50);
        Assert.Equal((110, 1), (energy.GetCurrentEnergy(), energy.GetPercentage()));
        energy.IncreaseTotal(200);
        energy.Regenerate(500);
        Assert.Equal(200, energy.GetCurrentEnergy());
    }

    [Theory]
    [InlineData(3, 2, true)]
    [InlineData(3, 3, false)]
    [InlineData(80, 50, false)]
    public void Nobody_has_more_units_than_a_battle_bears(float budget, int units, bool isRoomLeft)
    {
        for (var i = 0; i < units; i++) Field.AddUnit(Players.PLAYER_0);
        player.currentMaxPerformance = budget;
        GameLoop.RunSeconds(0.1);
        Assert.Equal(isRoomLeft, player.PlayerSpawnControl.CanSpawnUnit());
        player.PlayerSpawnControl.SpawnDisabled = true;
        Assert.False(player.PlayerSpawnControl.CanSpawnUnit());
    }

    [Fact]
    public void New_prices_reach_the_actions_that_others_hold()
    {
        var actions = player.Object.Add<PlayerActionsScript>();
        actions.OnConfiguration(Field.Settings("""{ "player_actions": { "rangers": { "actionType": "spawn_squad", "squadType": "ArmyMarine", "energyCost": 30 } } }"""));
        var rangers = actions.GetAction<PlayerActionDeploySquad>("rangers")!;
        Assert.Equal((30, 1, "ArmyMarine"), (rangers.EnergyCost, rangers.CommandPointCost, rangers.SquadType));
        actions.OnConfiguration(Field.Settings("""{ "player_actions": { "rangers": { "actionType": "spawn_squad", "energyCost": 20, "commandPointsCost": 0 } } }"""));
        Assert.Equal((20, 0), (rangers.EnergyCost, rangers.CommandPointCost));
        Assert.Same(rangers, Assert.Single(actions.GetAllActions()));
    }

    [Fact]
    public void Marks_of_the_player_go_with_the_marked()
    {
        var (first, second, third) = (Field.AddUnit(Players.PLAYER_1), Field.AddUnit(Players.PLAYER_1), Field.AddUnit(Players.PLAYER_0));
        Assert.True(player.ToggleManualTargets([first, second]));
        player.AddManualTargetMove(first, third);
        player.AddManualTargetMove(second, third);
        Assert.Equal([new ManualTargetMove(second, third)], player.GetManualTargetsMove());

        second.Enabled = false;
        Assert.Equal((0, 0, false), (player.GetManualTargets().Count, player.GetManualTargetsMove().Count, player.IsManualTarget(first)));
        Assert.Null(third.ManualTargetMove);
        Assert.True(player.ToggleManualTarget(first));
        Assert.False(player.ToggleManualTarget(first));

        player.ToggleManualTarget(first);
        first.CanBeTarget = false; // a turret sinks into the floor
        GameLoop.Run(2);
        first.CanBeTarget = true;
        Assert.Empty(player.GetManualTargets());
    }
}
