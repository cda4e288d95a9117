using Quellmarch.Developer;
using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Army;

/// <summary>On the drill ground, which has every kind of squad with its real pictures.</summary>
public sealed class SwapTests : SceneTest
{
    private ArmyPlayerController player = null!;

    [Theory]
    [InlineData("ArmyMarine", "ArmySniper")]
    [InlineData("MechaBrawler", "MechaShellstorm")]
    [InlineData("MasterGuardian", "MasterDiplomat")]
    public void A_squad_becomes_another_where_it_stands(string from, string to)
    {
        var squad = Deploy(from);
        squad.GetSquadUnit(0)!.GetHealthComponent()!.SetFactor(0.4f);
        squad.HoldPosition();
        var (place, points, deaths) = (squad.rallyPoint, player.currentCommandPoints, 0);
        player.EventSquadDeath.Add(_ => deaths++);
        SquadBehaviour? successor = null;
        squad.EventSquadSwapCompleted.Add((_, target) => successor = target);

        Assert.True(player.SwapSquad(squad, player.GetSquadTemplate(to)!));
        Assert.False(player.SwapSquad(squad, player.GetSquadTemplate(to)!)); // once is enough
        Assert.False(player.RecallSquad(squad));
        GameLoop.RunSeconds(5);
        Assert.NotNull(successor);
        Assert.Equal((to, place, points, 0), (successor.squadType, successor.rallyPoint, player.currentCommandPoints, deaths));
        Assert.True(successor.Order.IsToStay);
        Assert.Equal(0.4f, successor.GetSquadUnit(0)!.GetHealthComponent()!.GetFactor(), 0.05f);
        Assert.All(successor.squadSlots, static slot => AssertInPlay(slot.unit!));
        Assert.True(player.RecallSquad(successor));
        GameLoop.RunSeconds(4);
        Assert.Equal(points + successor.Get<CommandPointsScript>()!.commandPoints, player.currentCommandPoints);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Whoever_was_to_replace_one_who_fell_comes_in_the_new_armor()
    {
        var squad = Deploy("ArmyMarine");
        squad.GetSquadUnit(1)!.GetHealthComponent()!.Kill();
        GameLoop.RunSeconds(5);
        SquadBehaviour? snipers = null;
        squad.EventSquadSwapCompleted.Add((_, target) => snipers = target);
        player.SwapSquad(squad, player.GetSquadTemplate("ArmySniper")!);
        GameLoop.RunSeconds(4);
        Assert.Null(snipers!.GetSquadUnit(1));
        GameLoop.RunSeconds(8);
        Assert.All(snipers!.squadSlots, static slot => Assert.Equal("Sniper", slot.unit!.Name));
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_squad_may_change_its_armor_in_the_middle_of_a_fight()
    {
        Deploy("ArmyMarine").DismissSquad(playSound: false);
        var squad = SceneObject.Find("Rangers")!.Get<DrillGround>()!.Squad!;
        GameLoop.RunSeconds(4);
        Assert.True(player.CanSwap(squad, player.GetSquadTemplate("ArmySniper")!.Get<SquadBehaviour>()!));
        Assert.True(player.SwapSquad(squad, player.GetSquadTemplate("ArmySniper")!));
        GameLoop.Run(4);
        Assert.True(squad.isSwapping);
    }

    /// <summary>During the swap, none of its members is in the world.</summary>
    [Fact]
    public void The_last_squad_may_change_its_armor()
    {
        var squad = Deploy("ArmyMarine");
        var grounds = new List<DrillGround>();
        SceneObject.FindAll(grounds);
        grounds.ForEach(static ground => ground.Object.SetActive(false));
        var world = UniqueGameObjects.GetWorld()!;
        foreach (var other in world.GetSquads().ToList())
            if (other != squad) other.DismissSquad(playSound: false);
        foreach (var unit in world.GetPlayerUnits(Players.PLAYER_0).ToList())
            if (unit.Object != squad.Object && unit.Get<SquadMemberBehaviour>()?.squad != squad) unit.Object.SetActive(false);
        var isLost = false;
        var condition = new AllUnitLostDefeatCondition(() => isLost = true);
        condition.Check(null!);
        Assert.True(player.SwapSquad(squad, player.GetSquadTemplate("ArmySniper")!));
        for (var i = 0; i < 50 && !isLost; i++)
        {
            GameLoop.RunSeconds(0.1);
            condition.Check(null!);
        }
        Assert.False(isLost);
        Assert.False(squad.isSwapping);
    }

    [Theory]
    [InlineData(0.3f, true)]
    [InlineData(1.5f, false)]
    [InlineData(2.7f, true)]
    public void One_that_ends_in_the_middle_leaves_nothing_behind(float after, bool endsNewOne)
    {
        var squad = Deploy("ArmyMarine");
        var points = player.currentCommandPoints;
        SquadBehaviour? target = null;
        squad.EventSquadSwapStarted.Add((_, started) => target = started);
        player.SwapSquad(squad, player.GetSquadTemplate("ArmyGunner")!);
        GameLoop.RunSeconds(after);
        (endsNewOne ? target! : squad).DismissSquad(playSound: false);
        GameLoop.RunSeconds(5);
        Assert.Equal(points + 1, player.currentCommandPoints);
        var effects = new List<SwapUnitEffectScript>();
        SceneObject.FindAll(effects);
        Assert.Empty(effects);

        var next = Deploy("ArmyGunner"); // from the pool
        Assert.True(next.CanSwap() && next.CanRecall());
        Assert.All(next.squadSlots, static slot => AssertInPlay(slot.unit!));
    }

    [Fact]
    public void However_wildly_squads_are_ordered_about_for_ten_minutes_nobody_stays_behind()
    {
        Deploy("ArmyMarine").DismissSquad(playSound: false);
        Rng.Seed(7);
        new DrillUpgrades().SwitchAll(true);
        var grounds = new List<DrillGround>();
        SceneObject.FindAll(grounds);
        var nests = new List<Rebuilding>();
        SceneObject.FindAll(nests);
        nests.ForEach(static nest => nest.Enabled = false); // its effect would come and go
        foreach (var unit in UniqueGameObjects.GetWorld()!.GetAllUnits().ToList())
            if (unit.playerName == Players.PLAYER_1 && unit.targetType == TargetType.Structure) PoolManager.ReturnToPoolOrDestroy(unit.Object);
        var before = ClearField(grounds);
        grounds.ForEach(static ground => ground.Enabled = true);
        var random = new Random(7);
        var swaps = 0;
        for (var i = 0; i < 1500; i++)
        {
            GameLoop.RunSeconds(0.4);
            var squad = grounds[random.Next(grounds.Count)].Squad;
            if (squad == null) continue;
            switch (random.Next(8))
            {
                case < 4: swaps += player.SwapSquad(squad, ChooseOther(squad, grounds, random)) ? 1 : 0; break;
                case 4: player.RecallSquad(squad); break;
                case 5: squad.ChangeSquadPosition(squad.rallyPoint + new Vector2(random.Next(-90, 90), random.Next(-60, 60)), showFeedback: true); break;
                default: squad.squadSlots.Find(static slot => slot.unit != null)?.unit!.GetHealthComponent()!.Kill(); break;
            }
        }
        Assert.InRange(swaps, 100, 1000);
        GameLoop.RunSeconds(8);
        grounds.ForEach(static ground => ground.Deploy());
        GameLoop.Run(2);
        foreach (var ground in grounds) Assert.All(ground.Members, AssertInPlay);
        Assert.Equal(before, ClearField(grounds));
        Assert.Empty(complaints);
    }

    private Template ChooseOther(SquadBehaviour squad, List<DrillGround> grounds, Random random)
    {
        var others = grounds.Select(ground => player.squadsData!.GetSquadTemplate(ground.squad)!)
            .Where(other => other.squadFamily == squad.squadFamily).ToList();
        return player.GetSquadTemplate(others[random.Next(others.Count)].squadType)!;
    }

    /// <summary>Sends all fighters home. Anything still missing from the pools once all is quiet belongs to the place itself.</summary>
    private static List<string> ClearField(List<DrillGround> grounds)
    {
        foreach (var ground in grounds)
        {
            ground.Dismiss();
            ground.Enabled = false;
        }
        var world = UniqueGameObjects.GetWorld()!;
        foreach (var squad in world.GetSquads().ToList()) squad.DismissSquad(playSound: false); // pilots have called some
        foreach (var unit in world.GetAllUnits().ToList())
            if (unit.targetType == TargetType.Unit && unit.Get<PoolableBehaviour>() != null) PoolManager.ReturnToPoolOrDestroy(unit.Object);
        GameLoop.RunSeconds(60);
        return [.. PoolManager.GetAllPools().OfType<GameObjectPool>().Where(static pool => pool.ObjectsInUse != 0)
            .Select(static pool => $"{pool.Template.Name}: {pool.ObjectsInUse}").Order()];
    }

    private static void AssertInPlay(SceneObject unit)
    {
        Assert.True(unit.ActiveInScene && unit.GetTargetable()!.IsTargetable() && unit.GetUnit()!.Selectable);
        Assert.False(unit.Get<DisableActionScript>()!.IsDisabled);
        Assert.Equal(1, unit.GetInChildren<Sprite>()!.Alpha);
    }

    private SquadBehaviour Deploy(string type)
    {
        if (player == null)
        {
            Play("drill");
            GameLoop.RunSeconds(1);
            player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        }
        var place = new Vector2(1250, 60); // away from all enemies
        var squad = player.SpawnSquad(place, player.GetSquadTemplate(type)!, place, doTeleportAnim: false, unitTemplate: null, showFeedback: false)!;
        GameLoop.RunSeconds(1);
        return squad;
    }
}
