using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Game.Tests.Developer;

/// <summary>Gives orders to squads with buttons and clicks, with the real units, prices and effects.</summary>
public sealed class CommandSceneTests : SceneTest
{
    private readonly World world;
    private readonly ArmyPlayerController player;

    public CommandSceneTests()
    {
        Play("command");
        GameLoop.Run(2);
        world = UniqueGameObjects.GetWorld()!;
        player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
    }

    private float Energy => player.energy!.GetCurrentEnergy();
    private SquadBehaviour Squad => world.GetSquads().Single();
    private List<TargetableBehaviour> Soldiers => world.GetPlayerUnits(Players.PLAYER_0).FindAll(unit => unit.Get<SquadMemberBehaviour>() != null);

    [Fact]
    public void Rangers_come_for_their_price_obey_and_go_home()
    {
        Deploy("ArmyMarine");
        Assert.Equal((140, 2), (Energy, player.currentCommandPoints));
        GameLoop.RunSeconds(0.45);
        Assert.Equal([true, false, false], Squad.squadSlots.Select(slot => slot.unit!.ActiveInScene));
        GameLoop.RunSeconds(4);
        Assert.Equal(3, Soldiers.Count);
        Assert.All(Soldiers, soldier => Assert.True(Squad.IsInFormation(Squad.GetSlotIndexForUnit(soldier.Object))));

        Click(Soldiers[1].GetTargetPoint());
        Assert.True(UniqueGameObjects.GetGameBackgroundTouch()!.IsSelectedObject(Squad.Object));
        Click(new Vector2(700, 520), Key.Mouse1);
        Assert.Single(Soldiers, soldier => soldier.NavMovementBehaviour!.IsMoving());
        GameLoop.RunSeconds(0.5);
        Assert.All(Soldiers, soldier => Assert.True(soldier.NavMovementBehaviour!.IsMoving()));
        InputFeed.Tap(Key.X);
        GameLoop.RunSeconds(5);
        Assert.All(Soldiers, soldier => Assert.InRange(soldier.GetPosition().X, 450, 560));

        Click(new Vector2(700, 520), Key.Mouse1);
        GameLoop.RunSeconds(4);
        Assert.All(Soldiers, soldier => Assert.InRange(Vector2.Distance(soldier.GetPosition(), new Vector2(700, 520)), 10, 26));

        Recall();
        GameLoop.RunSeconds(2);
        Assert.Empty(world.GetSquads());
        Assert.Equal((0, 140, 3), (Soldiers.Count, Energy, player.currentCommandPoints));
        Assert.Null(UniqueGameObjects.GetGameBackgroundTouch()!.Selected);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Squads_wait_at_another_rally_point_if_there_is_no_ground_at_the_first()
    {
        var platform = SceneObject.FindFirst<UnitDeployerScript>()!;
        platform.rallyPoints = [new Vector2(0, -9000), new Vector2(-60, -130)];
        Deploy("ArmyMarine");
        Assert.Equal(platform.Transform.Position.ToVector2() + platform.rallyPoints[1], Squad.rallyPoint);
    }

    [Fact]
    public void A_squad_told_to_attack_stops_on_its_way_and_shoots()
    {
        Deploy("ArmyMarine");
        Deploy("ArmyMarine");
        GameLoop.RunSeconds(4);
        var enemy = Assets.LoadTemplate("fellwright/grimcrusher")!.Instantiate().Get<TargetableBehaviour>()!;
        enemy.Object.Get<NavMovementBehaviour>()!.Enabled = enemy.Object.Get<ActionsBehaviour>()!.Enabled = false;
        enemy.Transform.Place(new Vector3(900, 520, 0));
        var (attackers, walkers) = (world.GetSquads()[0], world.GetSquads()[1]);
        foreach (var squad in world.GetSquads()) squad.ChangeSquadPosition(new Vector2(1100, 520), showFeedback: false);
        foreach (var slot in attackers.squadSlots) slot.unit!.Get<ChangeRallyPointBehaviour>()!.stopCondition!.SetTarget(enemy);
        GameLoop.RunSeconds(10);
        Assert.All(attackers.squadSlots, slot => Assert.InRange(slot.unit!.Transform.Position.X, 600, 880));
        Assert.All(walkers.squadSlots, slot => Assert.InRange(slot.unit!.Transform.Position.X, 1050, 1150));
        Assert.Contains(attackers.squadSlots, slot => slot.unit!.GetInChildren<RangeAttackBehaviour>()!.GetTarget() == enemy);
    }

    [Fact]
    public void A_flag_shows_where_a_squad_walks_but_not_whom_it_attacks()
    {
        Deploy("ArmyMarine");
        GameLoop.RunSeconds(4);
        var enemy = Assets.LoadTemplate("fellwright/grimcrusher")!.Instantiate().Get<TargetableBehaviour>()!;
        enemy.Transform.Position = Soldiers[0].Transform.Position + new Vector3(260, 0, 0);
        GameLoop.RunSeconds(1);
        var squad = world.GetSquads()[0];
        var flag = squad.RallyFlag!.Get<Sprite>()!;

        Click(Soldiers[0].GetTargetPoint());
        Click(new Vector2(800, 640), Key.Mouse1);
        GameLoop.RunSeconds(0.3);
        Assert.Equal(1f, flag.Alpha);
        Click(new Vector2(850, 640), Key.Mouse1);
        Assert.Equal((true, 1f), (squad.isSelected, flag.Alpha));
        Click(enemy.GetTargetPoint(), Key.Mouse1);
        Assert.Equal((true, true, true), (squad.isSelected, squad.IsMoving(), flag.Alpha < 1)); // it is fading
    }

    [Fact]
    public void Masters_of_the_blade_stay_where_they_were_stopped()
    {
        Deploy("MasterGuardian");
        GameLoop.RunSeconds(5);
        Squad.ChangeSquadPosition(new Vector2(900, 660), showFeedback: false);
        GameLoop.RunSeconds(1);
        Squad.StopSquad();
        GameLoop.RunSeconds(1);
        var places = Soldiers.ConvertAll(soldier => soldier.GetPosition());
        GameLoop.RunSeconds(6); // after this much idle time they look for their places
        Assert.Equal(places, Soldiers.ConvertAll(soldier => soldier.GetPosition()));
    }

    [Fact]
    public void Squads_that_wait_for_orders_stand_apart()
    {
        for (var i = 0; i < 6; i++) player.AddCommandPoints();
        player.GiveEnergyReward(500);
        for (var i = 0; i < 6; i++) Deploy("ArmyMarine");
        var places = world.GetSquads().ConvertAll(static squad => squad.rallyPoint);
        Assert.Equal(6, places.Count);
        foreach (var place in places) Assert.Single(places, other => Vector2.Distance(place, other) < 35);
    }

    [Fact]
    public void A_player_who_cannot_pay_gets_nobody()
    {
        for (var i = 0; i < 4; i++) Deploy("ArmyMarine");
        Assert.Equal((3, 80), (world.GetSquads().Count, Energy));
        player.AddCommandPoints();
        Deploy("MechaBrawler");
        Assert.Equal((3, 80), (world.GetSquads().Count, Energy));
        Deploy("MasterGuardian");
        Assert.Equal((4, 20), (world.GetSquads().Count, Energy));

        // Without a place to appear, and of a kind that doesn't exist.
        var mistake = Assert.Throws<InvalidOperationException>(() => Perform("ArmyMarine"));
        Assert.Contains("deploy ArmyMarine", mistake.Message);
        Assert.Throws<InvalidOperationException>(() => Perform("Army"));
        Assert.Equal((4, 20), (world.GetSquads().Count, Energy));
        Assert.Empty(complaints);

        void Perform(string type) => player.PerformAction(new PlayerActionDeploySquad { SquadType = type, EnergyCost = 5 }, new PlayerActionParametersImpl());
    }

    [Fact]
    public void A_squad_goes_home_once_and_not_before_all_have_arrived()
    {
        Deploy("ArmyMarine");
        while (Squad.squadSlots.Exists(slot => slot.isArriving))
        {
            Assert.False(player.RecallSquad(Squad));
            GameLoop.Run(1);
        }
        Assert.True(player.RecallSquad(Squad));
        Assert.False(player.RecallSquad(Squad));
    }

    [Fact]
    public void Effects_of_its_last_life_spare_a_squad_from_the_pool()
    {
        Deploy("ArmyMarine");
        GameLoop.RunSeconds(3);
        var (first, members) = (Squad, Soldiers.ToHashSet());
        player.RecallSquad(first);
        GameLoop.RunSeconds(0.1);
        first.DismissSquad(playSound: false);
        GameLoop.Run(1);
        var place = new Vector2(500, 660);
        Assert.Same(first,
            player.SpawnSquad(place, player.GetSquadTemplate("ArmyMarine")!, place, doTeleportAnim: false, unitTemplate: null, showFeedback: false));
        for (var i = 0; i < 120; i++)
        {
            Assert.Equal(members, Soldiers.ToHashSet());
            GameLoop.Run(1);
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Wild_orders_leave_nothing_behind(int seed)
    {
        var random = new Random(seed);
        string[] types = ["ArmyMarine", "ArmySniper", "ArmyGunner", "MechaShellstorm",
            "MechaFlamewalker", "MechaBrawler", "MasterGuardian", "MasterDiplomat", "MasterChanneller"];
        player.AddCommandPoints(5);
        for (var i = 0; i < 500; i++)
        {
            if (Energy < 100) player.GiveEnergyReward(300);
            switch (random.Next(7))
            {
                case 0: Deploy(types[random.Next(types.Length)]); break;
                case 1: InputFeed.Tap(Key.X); break;
                case 2: Recall(); break;
                case 3 when Soldiers is { Count: > 0 } soldiers: Click(soldiers[random.Next(soldiers.Count)].GetTargetPoint()); break;
                case 4 when Soldiers is { Count: > 0 } soldiers: soldiers[random.Next(soldiers.Count)].health!.Kill(); break;
                // Scripts do this at any time:
                case 5 when world.GetSquads() is { Count: > 0 } squads: squads[random.Next(squads.Count)].DismissSquad(playSound: true); break;
                default: Click(new Vector2(random.Next(250, 900), random.Next(450, 800)), random.Next(4) == 0 ? Key.Mouse0 : Key.Mouse1); break;
            }
            GameLoop.RunSeconds(random.NextDouble() * 0.4);
        }
        GameLoop.RunSeconds(8);
        Assert.All(world.GetSquads(), squad => Assert.True(squad.CanRecall()));
        Assert.All(Soldiers, soldier => Assert.True(soldier.IsSelectable() && soldier.IsTargetable()));
        Assert.Equal(world.GetSquads().Count, player.GetCurrentSlots());
        foreach (var squad in world.GetSquads().ToArray()) Assert.True(player.RecallSquad(squad));
        GameLoop.RunSeconds(3);
        Assert.Equal((0, 0, 0), (Soldiers.Count, world.GetSquads().Count, player.GetCurrentSlots()));
        Assert.Null(SceneObject.FindFirst<TeleportEffectScript>());
        Assert.Null(SceneObject.FindFirst<RallyFlagScript>());
        Assert.Empty(complaints);
    }

    /// <summary>The same as with the platform's menu.</summary>
    private void Deploy(string squadType)
    {
        var platform = SceneObject.FindFirst<UnitDeployerScript>()!;
        var action = player.Get<PlayerActionsContainer>()!.GetAllActions().OfType<PlayerActionDeploySquad>().First(deploy => deploy.SquadType == squadType);
        if (platform.CanPerformAction(action) == PlayerActionPerformResult.OK) platform.PerformAction(action, null);
        GameLoop.Run(1);
    }

    private void Recall()
    {
        var selected = world.GetSquads().Find(squad => squad.isSelected);
        if (selected != null && player.RecallSquad(selected)) selected.UnselectFromBackground();
        GameLoop.Run(1);
    }

    private static void Click(Vector2 place, Key button = Key.Mouse0)
    {
        InputFeed.Click(UniqueGameObjects.GetWorldCamera()!.WorldToScreen(place), button);
        GameLoop.Run(3);
    }
}
