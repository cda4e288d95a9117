using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Developer;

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

    [Fact]
    public void Everybody_stands_still_while_he_arrives_and_then_goes_on()
    {
        Play("Stage14");
        GameLoop.RunSeconds(4);
        var world = UniqueGameObjects.GetWorld()!;
        var squad = world.GetSquads().Find(static squad => squad.Object.Name == "ArmyMarineSquad")!;
        var goal = new Vector2(-250, -480);
        squad.ChangeSquadPosition(goal, showFeedback: false);
        GameLoop.RunSeconds(1);
        Assert.True(squad.IsMoving());
        SceneObject.Find("He comes")!.Get<TriggerEvent>()!.RaiseTriggerEvent();
        GameLoop.Run(4);
        SceneObject.Find("West shift")!.Get<TriggerEvent>()!.RaiseTriggerEvent();
        var ascendii = SceneObject.Find("Ascendii")!.Transform;
        var (placeOfHers, enemies) = (ascendii.Position, CountEnemies());
        var places = world.GetPlayerUnits(Players.PLAYER_0).Concat(world.GetPlayerUnits(Players.PLAYER_1))
            .ToDictionary(static unit => unit, static unit => unit.GetPosition());
        var wereOnTheirWay = places.Keys.Where(static unit => unit.player == Players.PLAYER1 && unit.NavMovementBehaviour is { Exists: true } feet
            && feet.IsMoving()).ToList();
        Assert.NotEmpty(wereOnTheirWay);
        while (TriggerLogic.Current!.InCinematicMode)
        {
            Assert.All(places, static unit => Assert.Equal(unit.Value, unit.Key.GetPosition()));
            Assert.Equal(enemies, CountEnemies());
            GameLoop.Run(1);
        }
        Assert.NotEqual(placeOfHers, ascendii.Position);
        foreach (var unit in places.Keys)
            if (unit.health != null) unit.health.SetInvulnerable(true);
        GameLoop.RunSeconds(2);
        Assert.All(wereOnTheirWay, unit => Assert.NotEqual(places[unit], unit.GetPosition()));
        GameLoop.RunSeconds(8);
        Assert.InRange(Vector2.Distance(goal, squad.Transform.Position.ToVector2()), 0, 5);
        Assert.Equal(enemies + 3, CountEnemies()); // the next shift
        Assert.Empty(complaints);

        int CountEnemies() => world.GetPlayerUnits(Players.PLAYER_1).Count(static unit => unit.Object.Name == "Slavebot");
    }

    /// <summary>He comes minutes into the battle, so many have started over before.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Players_who_start_over_only_miss_a_conversation_that_they_have_heard(bool isHeard)
    {
        Play("Stage14");
        GameLoop.RunSeconds(2);
        if (isHeard) Assert.True(Hear());
        GameSceneScript.RestartScene();
        Assert.True(WaitFor(20, static () => !LoadingSceneScript.IsChanging && GameSceneScript.GetInstance() is { Exists: true, IsRestart: true }));
        GameLoop.RunSeconds(2);
        Assert.Equal(!isHeard, Hear());

        bool Hear()
        {
            var talk = SceneObject.FindFirst<SpecialLastAscendiiController>()!;
            SceneObject.Find("He comes")!.Get<TriggerEvent>()!.RaiseTriggerEvent();
            var hasSpoken = false;
            GameLoop.Run(4);
            Assert.True(WaitFor(60, () =>
            {
                hasSpoken |= talk.IsShowingDialog();
                return !TriggerLogic.Current!.InCinematicMode;
            }));
            return hasSpoken;
        }
    }

    /// <summary>Its defenders are in the east by then.</summary>
    [Fact]
    public void He_also_comes_if_the_first_refinery_has_fallen_before_the_second_is_taken()
    {
        Play("Stage14");
        GameLoop.RunSeconds(5);
        foreach (var name in (string[])["CheckpointWest", "CheckpointEast"])
        {
            Assert.False(TriggerLogic.Current!.InCinematicMode);
            var crystals = SceneObject.Find(name)!;
            crystals.Get<CapturableScript>()!.CaptureForSoldiers();
            GameLoop.RunSeconds(3);
            if (name == "CheckpointWest") crystals.Get<CheckpointScript>()!.GetStructure()!.Get<HealthBehaviour>()!.ForceKill();
            GameLoop.RunSeconds(1);
        }
        Assert.True(TriggerLogic.Current!.InCinematicMode);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // then he is gone before anybody could hit him
    public void He_takes_off_with_three_beams_before_he_is_beaten_on_the_ground(bool isHurtInFlight)
    {
        Play("Stage14");
        GameLoop.RunSeconds(4);
        var boss = ((TriggerLogicStage14)TriggerLogic.Current!).bossController;
        var clerk = boss.GetInChildren<EnemyPeripheralBossAI>(includeInactive: true)!;
        SceneObject.Find("He comes")!.Get<TriggerEvent>()!.RaiseTriggerEvent();
        for (var act = 1; act < 3; act++)
        {
            Assert.True(WaitFor(60, () => clerk.CurrentState != null && !clerk.IsTransitioning));
            boss.health.Kill();
        }
        Assert.True(WaitFor(60, () => clerk.ThirdState.Doing == EnemyPeripheralBossAIBeamState.State.FiringBeams));
        clerk.ThirdState.EndSalvo();
        if (isHurtInFlight) Assert.True(WaitFor(20, () => clerk.ThirdState.Doing == EnemyPeripheralBossAIBeamState.State.MovingToChargeStation));
        else
        {
            Assert.True(WaitFor(20, () => clerk.ThirdState.IsInChargeStation));
            GameLoop.RunSeconds(2);
            Assert.True(clerk.ThirdState.IsInChargeStation);
        }
        boss.health.currentHealth = boss.health.initHealth * 0.45f;
        var banner = SceneObject.FindFirst<NotificationsViewScript>()!.currentNotificationView;
        var (landing, isInvited) = (Localization.GetLocalizedString("NOTICE_CLERK_LANDS_TITLE"), false);
        var stations = new List<PeripheralBossChargingStation>();
        SceneObject.FindAll(stations);
        Assert.True(WaitFor(30, () =>
        {
            isInvited |= banner.IsActive && banner.titleText.Text == landing;
            var isGone = clerk.ThirdState.Doing == EnemyPeripheralBossAIBeamState.State.MovingToBeamStation && boss.airTargets.ActiveSelf;
            Assert.False(isGone && stations.Exists(static station => station.IsCharging));
            return clerk.ThirdState.IsLastSalvo;
        }));
        Assert.Equal(!isHurtInFlight, isInvited);
        Assert.Equal(3, boss.BeamGuns.Count(static gun => gun.IsActivated));
        Assert.Empty(complaints);
    }

    [Fact]
    public void Nothing_is_selected_from_his_fall_to_the_victory()
    {
        Play("Stage14");
        GameLoop.RunSeconds(4);
        var selection = SceneObject.FindFirst<CurrentSelectionViewControllerScript>()!;
        SceneObject.FindFirst<UnitMovementControllerTouchBehaviour>()!.Select([UniqueGameObjects.GetWorld()!.GetSquads()[0]]);
        GameLoop.Run(2);
        Assert.NotEmpty(selection.SelectedUnits);
        SceneObject.Find("He falls")!.Get<TriggerEvent>()!.RaiseTriggerEvent();
        GameLoop.RunSeconds(1);
        SceneObject.Find("He lies there")!.Get<TriggerEvent>()!.RaiseTriggerEvent();
        for (var end = Time.Now + 60; !GenericLogic.IsGameFinished; GameLoop.Run(1))
        {
            Assert.True(Time.Now < end);
            Assert.Empty(selection.SelectedUnits);
        }
        GameLoop.Run(5);
        Assert.Empty(selection.SelectedUnits);
    }

    [Fact]
    public void Squads_step_aside_where_a_tower_site_appears()
    {
        Play("Stage14");
        GameLoop.RunSeconds(4);
        var site = ((TriggerLogicStage14)TriggerLogic.Current!).towerSites[1];
        var center = site.Transform.Position.ToVector2();
        var squads = UniqueGameObjects.GetWorld()!.GetSquads();
        var places = new Vector2[] { center, center + new Vector2(40, 20), center + new Vector2(0, 120) };
        for (var i = 0; i < places.Length; i++) squads[i].ForceRelocate(places[i]);
        GameLoop.RunSeconds(0.5);
        site.SetActive(true);
        GameLoop.RunSeconds(3);
        for (var i = 0; i < places.Length; i++)
        {
            var place = squads[i].Transform.Position.ToVector2();
            Assert.InRange(Vector2.Distance(center, place), 70, 160);
            Assert.InRange(Vector2.Distance(place, squads[i].rallyPoint), 0, 3);
        }
        Assert.InRange(Vector2.Distance(places[2], squads[2].Transform.Position.ToVector2()), 0, 3);
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_first_squads_do_not_land_on_each_other()
    {
        Play("Stage14");
        GameLoop.RunSeconds(0.1);
        var squads = UniqueGameObjects.GetWorld()!.GetSquads();
        Assert.Equal(3, squads.Count);
        for (var i = 0; i < 3; i++)
            Assert.InRange(Vector2.Distance(squads[i].Transform.Position.ToVector2(), squads[(i + 1) % 3].Transform.Position.ToVector2()), 60, 1000);
    }

    [Fact]
    public void What_he_drops_while_he_arrives_hurts_nobody()
    {
        Play("Stage14");
        GameLoop.RunSeconds(5);
        var world = UniqueGameObjects.GetWorld()!;
        var squad = world.GetSquads().Find(static squad => squad.Object.Name == "ArmyMarineSquad")!;
        squad.ForceRelocate(new(150, -215));
        GameLoop.Run(2);
        SceneObject.Find("He comes")!.Get<TriggerEvent>()!.RaiseTriggerEvent();
        GameLoop.Run(4);
        Assert.True(WaitFor(60, static () => !TriggerLogic.Current!.InCinematicMode));
        foreach (var enemy in world.GetPlayerUnits(Players.PLAYER_1).ToArray())
            if (enemy.Object.Name != "Paperweight east" && enemy.health != null) enemy.health.ForceKill();
        GameLoop.RunSeconds(1);
        Assert.All(squad.squadSlots, static slot => Assert.Equal(1, slot.unit!.GetHealthComponent()!.GetFactor()));
    }
}
