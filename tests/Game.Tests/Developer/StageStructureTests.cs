namespace Quellmarch.Game.Tests.Developer;

/// <summary>The things that a stage gives to the player, with the real squads, refineries and towers.</summary>
public sealed class StageStructureTests : SceneTest
{
    [Fact]
    public void A_stage_builds_on_control_points()
    {
        Play("crystals");
        GameLoop.RunSeconds(1);
        GenericLogic.RenameRefineryInCheckpoint("Home", "Base");
        GenericLogic.RenameRefineryInCheckpoint("Middle", "Forge"); // it belonged to nobody until now
        for (var i = 0; i < 4; i++) GenericLogic.BuildArmyTowerMinigun("Base"); // three places
        GenericLogic.BuildArmyRadar("Forge");
        GameLoop.RunSeconds(1);
        var refineries = new List<TargetableBehaviour>();
        GenericLogic.CollectPlayerRefineries(Players.PLAYER_0, refineries);
        Assert.Equal(["Base", "Forge"], refineries.Select(refinery => refinery.Object.Name));
        Assert.All(refineries[0].Get<CheckpointStructureScript>()!.GetTowerHolders(), holder => Assert.True(holder.Tower != null));
        Assert.Equal(1, refineries[1].Get<CheckpointArmyStructureScript>()!.GetArmyRadarCurrentLevel());
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_stage_gives_squads_and_takes_everybody_home()
    {
        Play("crystals");
        GameLoop.RunSeconds(1);
        var rangers = GenericLogic.AddSquadRangers(new Vector2(400, 600), new Vector2(500, 600))!;
        var snipers = GenericLogic.SpawnSquad("Home", SquadType.ARMY_SNIPER)!;
        Assert.Equal(("ArmyMarine", "ArmySniper", true), (rangers.squadType, snipers.squadType, GenericLogic.HasSnipersDeployed()));
        GameLoop.RunSeconds(4);
        var members = rangers.squadSlots.Concat(snipers.squadSlots).Select(slot => slot.unit!).ToList();
        Assert.All(members, member => Assert.True(member.ActiveSelf));
        GenericLogic.TeleportEveryOne();
        GameLoop.RunSeconds(3);
        Assert.All(members, member => Assert.False(member.ActiveSelf));
        Assert.Empty(complaints);
    }
}
