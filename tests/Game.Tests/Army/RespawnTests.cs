using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Army;

/// <summary>Fallen squad members are replaced, ten seconds after their replacements are called.</summary>
public sealed class RespawnTests : SceneTest
{
    private const float UntilCalled = 3.5f, Delay = 10, Beam = 2;

    private readonly SquadBehaviour squad;
    private readonly SquadRespawnActionScript respawn;

    public RespawnTests()
    {
        Play("heroes");
        GameLoop.RunSeconds(1);
        squad = Deploy(SquadType.ARMY_RANGER);
        respawn = squad.Get<SquadRespawnActionScript>()!;
    }

    private int Members => squad.squadSlots.Count(slot => slot.unit != null);

    [Fact]
    public void The_fallen_are_replaced_at_their_places_once_it_is_quiet()
    {
        Kill(0);
        Kill(1);
        GameLoop.RunSeconds(2.5);
        Assert.Empty(respawn.delayedSpawnMainScripts); // under fire
        GameLoop.RunSeconds(UntilCalled - 2.5);
        Assert.Equal([0, 1], respawn.delayedSpawnMainScripts.Select(waiting => waiting.squadSlotIndex));

        squad.ChangeSquadPosition(new Vector2(800, 300), showFeedback: false);
        for (var i = 0; !respawn.delayedSpawnMainScripts.TrueForAll(static waiting => waiting.readyToSpawn); i++)
        {
            squad.ChangeSquadPosition(new Vector2(i % 2 == 0 ? 500 : 1000, 300), showFeedback: false); // on the march
            GameLoop.RunSeconds(1);
        }
        Assert.Equal(1, Members);
        while (squad.IsMoving()) GameLoop.Run(1);
        GameLoop.RunSeconds(Beam);
        Assert.Equal((3, false), (Members, squad.IsArriving));
        GameLoop.RunSeconds(2);
        Assert.All(squad.squadSlots, static slot => Assert.Equal((true, true, true),
            (slot.unit!.ActiveInScene, slot.memberBehaviour!.IsInFormation(), slot.unit.GetTargetable()!.IsTargetable())));
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_special_one_comes_at_once_but_not_where_nobody_may_come()
    {
        Kill(0);
        respawn.SetSpecialRespawn(0.5f);
        Assert.Equal((3, true), (Members, squad.IsArriving));
        GameLoop.RunSeconds(Beam);
        Assert.False(squad.IsArriving);

        Kill(1);
        GameLoop.RunSeconds(UntilCalled);
        respawn.DisableRespawns();
        respawn.SetSpecialRespawn(0);
        GameLoop.RunSeconds(UntilCalled + Delay + Beam);
        Assert.Equal((2, 0), (Members, respawn.delayedSpawnMainScripts.Count));
    }

    [Fact]
    public void A_replacement_that_waits_during_a_swap_joins_the_new_squad_after_the_rest_of_its_time()
    {
        Kill(2);
        GameLoop.RunSeconds(UntilCalled + 4);
        var snipers = Deploy(SquadType.ARMY_SNIPER);
        var left = respawn.GetTimeForUnit(2);
        Assert.InRange(left, 3, 6);
        PoolManager.ReturnToPoolOrDestroy(snipers.GetSquadUnit(2)!);
        snipers.squadSlots[2].SetUnit(null);
        squad.Object.SetActive(false); // the state that it has by then
        squad.EventSquadSwapCompleted.Raise(squad, snipers);
        squad.DismissSquad(playSound: false);
        Assert.Equal(left, snipers.Get<SquadRespawnActionScript>()!.GetTimeForUnit(2), 0.1f);
        GameLoop.RunSeconds(left + Beam);
        Assert.Equal(snipers.GetSquadUnit(0)!.Name, snipers.GetSquadUnit(2)!.Name);
    }

    [Fact]
    public void Nobody_stays_behind_when_the_squad_ends()
    {
        Kill(0);
        GameLoop.RunSeconds(UntilCalled + Delay + 0.2); // one of them is in his beam
        Kill(1);
        while (!((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).RecallSquad(squad)) GameLoop.Run(1);
        GameLoop.RunSeconds(8);
        var left = PoolManager.GetAllPools().OfType<GameObjectPool>()
            .Where(static pool => pool.ObjectsInUse > 0 && pool.Template.Name is "Ranger" or "Waiting member" or "ArmyMarineSquad");
        Assert.Empty(left.Select(pool => pool.Template.Name));
        var next = Deploy(SquadType.ARMY_RANGER);
        Assert.True(next.CanRecall());
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(100, 0, true)]
    [InlineData(100, 1, false)] // not twice within its time
    [InlineData(0, 0, false)]
    public void The_upgrade_replaces_some_straight_away(float chance, int earlier, bool comes)
    {
        var upgrade = squad.Get<ArmyUpgradeRespawnScript>()!;
        upgrade.OnConfiguration(new ConfigurationJSONImpl(SettingsFile.ParseJson(
            $$"""{ "upgrade_respawn": { "enabled": true, "cooldown": 10, "delay": 0.5, "chance": {{chance}} } }""", "upgrade")));
        for (var i = 0; i < earlier; i++) Kill(i + 1);
        Kill(0);
        Assert.Equal((comes, comes ? 3 : 2), (upgrade.Respawned, Members));
    }

    private static SquadBehaviour Deploy(SquadType type)
    {
        var squad = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).SpawnSquad(type, new Vector2(700, 500))!;
        GameLoop.RunSeconds(1);
        return squad;
    }

    private void Kill(int slot)
    {
        squad.UnitReceivedDamage();
        squad.GetSquadUnit(slot)!.GetHealthComponent()!.Kill();
    }
}
