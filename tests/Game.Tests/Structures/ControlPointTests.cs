using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Structures;

/// <summary>A player whose refinery is on a field of crystals, with two places for towers.</summary>
public sealed class ControlPointTests
{
    private readonly ArmyPlayerController player;
    private readonly CheckpointScript point;

    public ControlPointTests()
    {
        _ = new Field();
        var holder = Structure("holder", o => o.Add<ArmyTowerHolderEmptyScript>(), health: 0);
        player = Template.Build("Player", o =>
        {
            o.Add<PlayerEnergyScript>().energy.total = 0;
            var controller = o.Add<ArmyPlayerController>();
            controller.playerName = Players.PLAYER_0;
            controller.checkpointStructureTemplate = Structure("refinery", refinery =>
            {
                var structure = refinery.Add<CheckpointStructureScript>();
                (structure.towerHolderTemplate, structure.energyTotalIncrement) = (holder, 50);
                refinery.Add<EnergySourceCollectorScript>();
            });
        }).Instantiate().Get<ArmyPlayerController>()!;
        point = Template.Build("point", o =>
        {
            o.Add<CapturableScript>();
            o.Add<EnergySourceScript>().extractionState = ExtractionState.High;
            var script = o.Add<CheckpointScript>();
            script.currentPlayer = Players.PLAYER_0;
            script.teamHoldersLocation.Add(new CheckpointPlayerHoldersLocation { player = Players.PLAYER_0,
                positions = [new Vector2(80, 0), new Vector2(-80, 0)] });
        }).Instantiate().Get<CheckpointScript>()!;
        GameLoop.RunSeconds(0.1);
    }

    private CheckpointStructureScript Refinery => point.GetStructure()!.Get<CheckpointStructureScript>()!;
    private PlayerEnergyScript Energy => player.energy!;

    [Fact]
    public void A_refinery_fills_its_owners_store_and_the_point_is_free_again_after_its_fall()
    {
        Assert.Equal(50, Energy.GetTotalEnergy());
        Refinery.Get<EnergySourceCollectorScript>()!.EnergyCollectionAmount = 4;
        GameLoop.RunSeconds(5.5);
        Assert.Equal(4 + 4 * 2, Energy.GetCurrentEnergy()); // there was no reserve: after the first second it comes at half the pace
        Refinery.Get<HealthBehaviour>()!.Kill();
        Assert.Equal((0f, true, false), (Energy.GetTotalEnergy(), point.NotControlled, point.capturableScript!.IsCapturable()));
        GameLoop.RunSeconds(2.4);
        Assert.False(point.capturableScript.IsCapturable());
        GameLoop.RunSeconds(0.2);
        Assert.True(point.capturableScript.IsCapturable());
    }

    [Fact]
    public void A_point_given_to_a_player_while_it_recovers_stays_closed()
    {
        Refinery.Get<HealthBehaviour>()!.Kill();
        point.BuildCheckpointStructure(instantaneous: true, Players.PLAYER_0);
        var refinery = point.GetStructure();
        point.BuildCheckpointStructure(instantaneous: true, Players.PLAYER_0);
        GameLoop.RunSeconds(3);
        Assert.Same(refinery, point.GetStructure());
        Assert.False(point.capturableScript!.IsCapturable());
    }

    [Fact]
    public void Towers_keep_a_refinery_from_harm_and_cost_once()
    {
        Energy.SetCurrentEnergy(200);
        var tower = Structure("tower", o => o.Add<TowerScript>());
        var (first, second) = (Refinery.towerHolders[0], Refinery.towerHolders[1]);
        var built = player.FortifyTowerHolder(tower, first, 50)!.Get<TowerScript>()!;
        Assert.Null(player.FortifyTowerHolder(tower, first, 50));
        player.FortifyTowerHolder(tower, second, 50);
        Assert.Equal(100, Energy.GetCurrentEnergy());
        var health = Refinery.Get<HealthBehaviour>()!;

        player.RecallTower(built);
        player.RecallTower(built);
        GameLoop.RunSeconds(0.2);
        Assert.Equal((false, true), (health.Enabled, first.CanFortify));
        second.Tower!.GetHealth()!.Kill();
        GameLoop.RunSeconds(0.2);
        Assert.Equal((true, true), (health.Enabled, second.CanFortify));
    }

    [Fact]
    public void What_falls_takes_its_towers_along_and_leaves_its_next_life_nothing()
    {
        var tower = player.FortifyTowerHolder(Structure("tower", o => o.Add<TowerScript>()), Refinery.towerHolders[0], 0)!.Get<TowerScript>()!;
        Refinery.Get<HealthBehaviour>()!.ForceKill();
        GameLoop.RunSeconds(1);
        Assert.False(tower.GetHealth()!.IsAlive());
        point.BuildCheckpointStructure(instantaneous: true, Players.PLAYER_0);
        Assert.Equal((2, true), (Refinery.towerHolders.Count, Refinery.Get<HealthBehaviour>()!.Enabled));
        Assert.All(Refinery.towerHolders, holder => Assert.True(holder.CanFortify));
    }

    private static Template Structure(string name, Action<SceneObject> fill, float health = 100) => Template.Build(name, o =>
    {
        o.Add<PoolableBehaviour>();
        o.Add<TargetableBehaviour>().playerName = Players.PLAYER_0;
        if (health > 0)
        {
            var body = o.Add<HealthBehaviour>();
            body.initHealth = body.currentHealth = health;
        }
        fill(o);
    });
}
