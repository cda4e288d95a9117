using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>Machines that shake the ground, a sun that goes dark, and the march that ends the Raad's yard.</summary>
public sealed class ParkingYardTests : SceneTest
{
    [Fact]
    public void A_strike_takes_the_balance_of_both_sides_and_hurts_nobody()
    {
        var device = PlayDevice();
        var place = device.Transform.Position + new Vector3(90, 0, 0);
        var (ours, theirs) = (Unit("army/ranger", place), Unit("fenrir/wolf", place + new Vector3(-180, 0, 0)));
        foreach (var unit in new[] { ours, theirs }) unit.canAttack = false;
        var (strikes, stunned) = (0, 0);
        device.EventStruck.Add(_ => strikes++);
        device.StartAttack();
        for (var i = 0; i < 60; i++)
        {
            GameLoop.RunSeconds(0.1);
            if (i == 10) device.StartAttack(); // it is already working
            if (ours.Get<StunActionScript>()!.IsRunning() && theirs.Get<StunActionScript>()!.IsRunning()) stunned++;
        }
        Assert.Equal(1, strikes);
        Assert.InRange(stunned, 5, 11);
        Assert.True(ours.health!.IsFull() && theirs.health!.IsFull());
        Assert.Empty(complaints);
    }

    [Fact]
    public void Units_near_a_strike_see_half_as_far_until_the_dust_has_settled()
    {
        Play("Stage20");
        GameLoop.RunSeconds(0.5);
        var device = GameObjectExtensions.Find<EnemyRaadSeismicDeviceScript>("SeismicDevice1")!;
        var ranger = Unit("army/ranger", device.Transform.Position + new Vector3(90, 0, 0));
        device.Enabled = true;
        GameLoop.Run(5);
        var vision = ranger.GetInChildren<UnitVisionScript>()!;
        var (clearView, hasStruck) = (vision.GetVisionRange(), false);
        device.EventStruck.Add(_ => hasStruck = true);
        device.StartAttack();
        for (var i = 0; i < 100 && !hasStruck; i++) GameLoop.RunSeconds(0.1);
        Assert.Equal(clearView / 2, vision.GetVisionRange());
        GameLoop.RunSeconds(4.2);
        Assert.Equal(clearView, vision.GetVisionRange());
    }

    [Fact]
    public void A_device_that_falls_while_it_charges_strikes_no_more()
    {
        var device = PlayDevice();
        var struck = false;
        device.EventStruck.Add(_ => struck = true);
        device.StartAttack();
        GameLoop.RunSeconds(1.5);
        device.health.Kill();
        GameLoop.RunSeconds(15);
        Assert.False(struck);
    }

    [Fact]
    public void A_device_that_fell_before_its_time_stays_a_wreck()
    {
        Play("Stage20");
        GameLoop.RunSeconds(8);
        var device = GameObjectExtensions.Find<EnemyRaadSeismicDeviceScript>("SeismicDevice1")!;
        Unit("army/ranger", device.Transform.Position + new Vector3(120, 0, 0)); // if nobody sees it, there is no wreck
        UniqueGameObjects.GetScrollManager()!.ChangeCameraPosition(device.Transform.Position.ToVector2());
        GameLoop.Run(2);
        device.health.Kill();
        GameLoop.RunSeconds(3);
        device.Enabled = true;
        GameLoop.RunSeconds(0.5);
        Assert.True(device.IsActiveAndEnabled);
        Assert.NotEqual("raad_seismic_idle", device.animator.CurrentClip?.Name);
    }

    [Fact]
    public void Light_comes_back_from_however_dark_it_had_become()
    {
        Play("borealis");
        GameLoop.RunSeconds(0.5);
        var eclipse = GameObjectExtensions.Find<SpecialEclipseController>("Eclipse")!;
        var player = eclipse.player!;
        eclipse.StartEclipse();
        GameLoop.RunSeconds(0.2);
        var dusk = player.visionRangeGlobalMultiplier;
        Assert.InRange(dusk, 0.7f, 0.95f);
        eclipse.StopEclipse();
        for (var i = 0; i < 30; i++)
        {
            GameLoop.RunSeconds(0.1);
            Assert.InRange(player.visionRangeGlobalMultiplier, dusk - 0.03f, 1);
        }
        Assert.Equal((1, 1), (player.visionRangeGlobalMultiplier, player.greyVisionValue));
        eclipse.StartEclipse();
        GameLoop.RunSeconds(3);
        Assert.Equal((0.5f, 0.2f), (player.visionRangeGlobalMultiplier, player.greyVisionValue));
    }

    [Fact]
    public void The_last_Gyrodrome_still_counts_when_the_goal_is_ticked_off()
    {
        Play("Stage20");
        GameLoop.RunSeconds(12);
        for (var i = 1; i <= 4; i++) SceneObject.Find($"Gyrodrome{i}")!.Get<HealthBehaviour>()!.Kill();
        var lines = new List<ObjectiveIndividualTextScript>();
        for (var i = 0; i < 20 && !lines.Exists(static line => line.IsTicked); i++)
        {
            GameLoop.RunSeconds(0.5);
            SceneObject.FindAll(lines);
        }
        Assert.Contains("4/4", lines.Find(static line => line.IsTicked)!.text.Text);
    }

    [Fact]
    public void The_last_drivers_are_not_beaten_before_they_have_come()
    {
        Play("Stage20");
        GameLoop.RunSeconds(12);
        foreach (var squad in UniqueGameObjects.GetWorld()!.GetSquads()) squad.ForceRelocate(new(-900, 100));
        for (var i = 1; i <= 4; i++) SceneObject.Find($"Gyrodrome{i}")!.Get<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(36);
        var director = (TriggerLogicCampaign)TriggerLogic.Current!;
        Assert.False(director.FindObjective(MissionType.Primary, "last", director)!.IsDone);
    }

    [Fact]
    public void No_drivers_are_announced_after_a_defeat()
    {
        Play("Stage20");
        GameLoop.RunSeconds(8);
        SceneObject.FindFirst<DriversTimetable>()!.Begin(); // they leave 15 s later
        GameLoop.RunSeconds(14);
        GenericLogic.Defeat();
        GameLoop.Run(60); // until the clock has slid out
        Assert.True(UniqueGameObjects.GetTimerView()!.IsHidden);
        GameLoop.Run(80);
        Assert.True(UniqueGameObjects.GetTimerView()!.IsHidden);
    }

    [Fact]
    public void A_flag_for_the_last_drivers_leaves_whoever_climbs_into_a_vehicle()
    {
        Play("Stage20");
        GameLoop.RunSeconds(8);
        var (timetable, director) = (SceneObject.FindFirst<DriversTimetable>()!, (TriggerLogicCampaign)TriggerLogic.Current!);
        timetable.End();
        director.FindObjective(MissionType.Primary, "gyrodromes", timetable)!.MarkDone();
        Unit("raad/ion_trooper", SceneObject.Find("Empty vehicle 1")!.Transform.Position + new Vector3(150, 0, 0));
        EnemyRaadVehicleActiveBehaviour? vehicle = null;
        Assert.True(WaitFor(30, () => (vehicle = SceneObject.FindFirst<EnemyRaadVehicleActiveBehaviour>()) != null));
        GameLoop.RunSeconds(2);
        var flags = new List<ObjectiveIndicatorScript>();
        SceneObject.FindAll(flags);
        var last = director.FindObjective(MissionType.Primary, "last", timetable)!;
        Assert.Contains(flags, flag => flag.IsFor(last) && flag.Marks(vehicle!.Targetable));
    }

    [Fact]
    public void The_goal_to_march_to_the_portal_counts_those_who_are_in_the_way()
    {
        Play("Stage20");
        GameLoop.RunSeconds(8);
        var (timetable, director) = (SceneObject.FindFirst<DriversTimetable>()!, SceneObject.FindFirst<TriggerLogicStage20>()!);
        timetable.End();
        foreach (var beaten in (string[])["gyrodromes", "last", "guards"]) Goal(beaten).MarkDone();
        var (home, portal) = (UniqueGameObjects.GetWorld()!.GetSquads()[1].Transform.Position, SceneObject.Find("Before the portal")!.Transform.Position);
        UniqueGameObjects.GetWorld()!.GetSquads()[0].ForceRelocate(portal.ToVector2());
        Unit("raad/ion_trooper", home + new Vector3(60, 0, 0)); // seen, but far behind the army
        var guard = Unit("raad/ion_trooper", portal + new Vector3(60, 0, 0)).health!;
        guard.initHealth = guard.currentHealth = 100_000;
        GameLoop.RunSeconds(1.5);
        Assert.EndsWith("\nStill in the way: 1", Objective.FormatObjectiveDescriptionWithProgress(Goal("portal")));
        guard.Kill();
        GameLoop.RunSeconds(1.5);
        Assert.Equal(Goal("portal").Description, Objective.FormatObjectiveDescriptionWithProgress(Goal("portal")));

        Objective Goal(string name) => director.FindObjective(MissionType.Primary, name, timetable)!;
    }

    [Fact]
    public void Nobody_waits_at_the_portal_for_a_hero_who_has_fallen()
    {
        Play("Stage20");
        GameLoop.RunSeconds(8);
        var director = SceneObject.FindFirst<TriggerLogicStage20>()!;
        var squads = UniqueGameObjects.GetWorld()!.GetSquads();
        squads.Find(static squad => squad is not HeroSquadBehaviour)!.DismissSquad(playSound: false);
        squads.Find(static squad => squad is not HeroSquadBehaviour)!.ForceRelocate(SceneObject.Find("Before the portal")!.Transform.Position.ToVector2());
        GameLoop.RunSeconds(0.1);
        Assert.Equal((3, false), (squads.Count, director.IsArmyThere()));
        squads.Find(static squad => squad is HeroSquadBehaviour)!.GetSquadUnit(0)!.GetHealthComponent()!.Kill();
        Assert.Equal((3, true), (squads.Count, director.IsArmyThere()));
    }

    /// <summary>Somebody who has lost all squads can still drop a gun there, and his base can send new ones.</summary>
    [Fact]
    public void Only_soldiers_march_through_the_portal()
    {
        Play("Stage20");
        GameLoop.RunSeconds(8);
        var (player, squads) = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!, UniqueGameObjects.GetWorld()!.GetSquads());
        SceneObject.FindFirst<CheckpointScript>()!.Get<CapturableScript>()!.Capture(Players.PLAYER_0);
        Assert.True(WaitFor(20, static () => SceneObject.FindFirst<UnitDeployerScript>() != null));
        var soldiers = squads.SelectMany(static squad => squad.squadSlots).Select(static slot => slot.unit!.GetHealthComponent()!).ToList();
        soldiers.ForEach(static soldier => soldier.Kill());
        var march = SceneObject.Find("Triggers")!.Child("March")!.Get<TriggerWithActions>()!;
        march.Enabled = true;
        var portal = SceneObject.Find("Before the portal")!.Transform.Position;
        Assets.LoadTemplate("structures/dropgun")!.Instantiate().Transform.Place(portal);
        GameLoop.RunSeconds(2);
        Assert.Equal((false, false), (march.WasTriggered(), GenericLogic.IsGameFinished));
        player.SpawnSquad(SquadType.ARMY_RANGER, portal.ToVector2());
        GameLoop.RunSeconds(2);
        Assert.True(march.WasTriggered());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_hero_leads_the_last_march_whatever_has_become_of_him(bool hasFallen)
    {
        Play("Stage20");
        GameLoop.RunSeconds(8);
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var hero = player.GetMainHeroSquad()!.GetHeroUnit()!;
        if (hasFallen) hero.GetHealthComponent()!.Kill();
        var place = new Vector2(0, -330);
        var fourth = player.SpawnSquad(place, player.GetSquadTemplate("ArmyMarine")!, place, doTeleportAnim: false, unitTemplate: null, showFeedback: false)!;
        GameLoop.RunSeconds(2);
        fourth.ChangeSquadPosition(new Vector2(0, -600), showFeedback: false);
        GameLoop.RunSeconds(0.5);
        var (director, points) = (SceneObject.FindFirst<TriggerLogicStage20>()!, player.currentCommandPoints);
        director.MoveOrActivateHeroForEndCinematic();
        director.MoveHero();
        GameLoop.RunSeconds(14);
        Assert.True(hero.GetHealthComponent()!.IsAlive());
        Assert.InRange(Vector2.Distance(hero.Transform.Position.ToVector2(), director.heroCinematicEndPosition.Transform.Position.ToVector2()), 0, 60);
        Assert.Equal(points, player.currentCommandPoints);
        Assert.Equal(5 + 3, UniqueGameObjects.GetWorld()!.GetSquads().Count); // the player's own and the fresh ones
        Assert.Equal(fourth.rallyPoint, fourth.Transform.Position.ToVector2()); // it waits behind the others
    }

    [Fact]
    public void A_driver_thrown_out_of_his_vehicle_has_forgotten_the_lane_on_which_he_climbed_in()
    {
        Play("Stage20");
        GameLoop.RunSeconds(0.5);
        var (driver, vehicle) = (Unit("raad/ion_trooper", default), Unit("raad/vehicle_ion", default));
        var (walks, flies) = (driver.Get<PatrolZoneAIActionBehaviour>()!, vehicle.Get<PatrolZoneAIActionBehaviour>()!);
        walks.SetPatrolZoneId("Gate");
        walks.DisableForFollowPath();
        flies.SetPatrolZoneId("Gate");
        Utils.CopyBehaviour(vehicle.Object, driver.Object);
        Assert.False(walks.IsDisabledForFollowPath);
        Assert.True(walks.Enabled);
    }

    [Fact]
    public void Squads_that_cross_the_moat_keep_off_the_edge_of_the_bridge()
    {
        Play("Stage20");
        GameLoop.RunSeconds(9);
        var squad = SceneObject.Find("MasterDiplomatSquad")!.Get<SquadBehaviour>()!;
        var (farthest, isAcross) = (0f, false);
        squad.ChangeSquadPosition(new(640, -325), showFeedback: false);
        Assert.True(WaitFor(40, () =>
        {
            foreach (var slot in squad.squadSlots)
                if (slot.unit!.Transform.Position is { Y: > -660 and < -500 } place) (farthest, isAcross) = (Math.Max(farthest, MathF.Abs(place.X)), true);
            return isAcross && squad.squadSlots.TrueForAll(static slot => slot.unit!.Transform.Position.Y > -500);
        }));
        Assert.InRange(farthest, 0, 80); // it ends at 95
    }

    private static TargetableBehaviour Unit(string template, Vector3 place)
    {
        var unit = PoolManager.Spawn(Assets.LoadTemplate(template)!)!;
        unit.Transform.Place(place);
        return unit.Get<TargetableBehaviour>()!;
    }

    private EnemyRaadSeismicDeviceScript PlayDevice()
    {
        Play("borealis");
        GameLoop.RunSeconds(0.5);
        return GameObjectExtensions.Find<EnemyRaadSeismicDeviceScript>("Seismic device")!;
    }
}
