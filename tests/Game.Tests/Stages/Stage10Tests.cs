using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sound;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

public sealed class Stage10Tests : SceneTest
{
    public Stage10Tests()
    {
        Play("Stage10");
        GameLoop.RunSeconds(3);
    }

    [Fact]
    public void The_last_crystals_have_to_be_captured_and_nothing_is_lost_anymore_while_the_batteries_burst()
    {
        Destroy("CheckpointFinal");
        GameLoop.RunSeconds(12);
        Assert.Null(GameSceneScript.GetInstance().Outcome);
        Assert.False(TriggerLogic.Current!.InCinematicMode);
        SceneObject.Find("CheckpointFinal")!.Get<CapturableScript>()!.CaptureForSoldiers();
        GameLoop.RunSeconds(0.5);
        Destroy("Checkpoint0");
        GameLoop.RunSeconds(9.5);
        Assert.False(GenericLogic.IsGameFinished);
        Assert.Equal(Players.PLAYER_0, SceneObject.Find("CheckpointFinal")!.Get<CheckpointScript>()!.currentPlayer);
        for (var i = 0; i < 4; i++) Assert.True(SceneObject.Find($"ArmyBattery{i}")!.ActiveInScene);
        GameLoop.RunSeconds(6);
        Assert.True(GameSceneScript.GetInstance().Outcome!.Successful);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Whoever_does_nothing_new_on_a_step_has_visitors()
    {
        var visitors = EventOf("TimeTriggerAreaZeroDelay");
        var clock = ((TriggerLogicStage10)TriggerLogic.Current!).TimeTriggerDelayZero.cooldown;
        clock.Fill();
        GameLoop.RunSeconds(1);
        Assert.False(visitors.WasTriggered()); // the first bridge is closed
        SceneObject.Find("PeripheralBridgeZero")!.Get<SwitchableScript>()!.TurnOn();
        Assert.True(WaitFor(20, () => !clock.IsFull()));
        clock.current = clock.total - 1;
        EventOf("ZeroOculusAreaTrigger").RaiseTriggerEvent();
        GameLoop.RunSeconds(2);
        Assert.False(visitors.WasTriggered());
        clock.current = clock.total - 1;
        Assert.True(WaitFor(5, visitors.WasTriggered));
    }

    [Fact]
    public void The_base_is_only_in_danger_once_machines_can_cross_the_first_bridge()
    {
        var (banner, warning) = (SceneObject.FindFirst<NotificationsViewScript>()!.currentNotificationView, Localization.GetLocalizedString("STAGE_10_TO_BASE"));
        GameLoop.RunSeconds(9);
        SceneObject.Find("SwitchTwo")!.Get<CapturableScript>()!.CaptureForSoldiers(); // by somebody who flies
        Assert.False(WaitFor(8, IsWarned));
        SceneObject.Find("PeripheralBridgeZero")!.Get<SwitchableScript>()!.TurnOn();
        Assert.True(WaitFor(20, IsWarned));

        bool IsWarned() => banner.IsActive && banner.titleText.Text == warning;
    }

    [Fact]
    public void A_flying_hero_waits_for_a_closed_trap_and_crosses_the_open_one()
    {
        var trap = GameObjectExtensions.Find<PeripheralTrapScript>("TrapPress1")!;
        var (from, to) = (new Vector2(-83, -68), new Vector2(-49, -376));
        var ship = (HeroSquadBehaviour)((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).SpawnMainHeroSquad(from, Assets.LoadTemplate("heroes/spaceship")!)!;
        for (var i = 0; i < 900 && trap.OpenFor is 0 or > 1.5f; i++) GameLoop.Run(1);
        ship.ChangeSquadPosition(to, showFeedback: false);
        GameLoop.RunSeconds(9);
        Assert.True(ship.GetHeroUnit()!.Get<HealthBehaviour>()!.IsAlive());
        Assert.InRange(Vector2.Distance(ship.Transform.Position.ToVector2(), to), 0, 60);
    }

    [Fact]
    public void The_first_press_does_not_show_what_it_can_do_while_somebody_is_on_it()
    {
        var press = ((TriggerLogicStage10)TriggerLogic.Current!).trapPress1;
        Assert.True(WaitFor(40, () => press.OpenFor > 6));
        var squad = UniqueGameObjects.GetWorld()!.GetSquads()[0];
        squad.ForceRelocate(press.Transform.Position.ToVector2()); // it was ahead of the others
        EventOf("First press ahead").RaiseTriggerEvent();
        GameLoop.RunSeconds(3);
        Assert.All(squad.squadSlots, static slot => Assert.True(slot.unit!.Get<HealthBehaviour>()!.IsAlive()));
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)] // as on its way to a wreck
    public void A_press_only_counts_whom_it_has_crushed(bool isInvulnerable, int crushed)
    {
        var medal = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_STAGE_10_TRAP_KILLS_ENEMIES)!;
        var press = GameObjectExtensions.Find<PeripheralTrapScript>("TrapPress1")!;
        var oculus = PoolManager.Spawn(Assets.LoadTemplate("peripheral/oculus")!)!;
        oculus.Get<HealthBehaviour>()!.SetInvulnerable(isInvulnerable);
        foreach (var state in (PeripheralTrapScript.TrapState[])[PeripheralTrapScript.TrapState.ACTIVE, PeripheralTrapScript.TrapState.IDLE])
            Assert.True(WaitFor(60, () =>
            {
                oculus.Transform.Place(press.Transform.Position);
                return press.CurrentState == state;
            }));
        Assert.Equal(crushed, medal.Current);
    }

    [Theory]
    [InlineData("SwitchOne", "TrapPress1")]
    [InlineData("SwitchTwo", "TrapPress2")]
    public void Squads_sent_to_a_switch_stand_clear_of_the_press_beside_it(string name, string pressName)
    {
        var press = GameObjectExtensions.Find<PeripheralTrapScript>(pressName)!;
        var (place, deadly) = (SceneObject.Find(name)!.Transform.Position.ToVector2(), press.Transform.Position.ToVector2());
        SquadType[] types = [SquadType.ARMY_GUNNER, SquadType.ARMY_RANGER, SquadType.MASTER_GUARDIAN];
        var squads = types.Select(type => GenericLogic.SpawnSquad(new SpawnUnitConfiguration(type, place))!).ToList();
        GameLoop.RunSeconds(0.5);
        foreach (var towardPress in (float[])[0, 30, 60]) Assert.Equal(0, Send(place + towardPress * Vector2.Normalize(deadly - place)));
        Assert.NotEqual(0, Send(deadly)); // whoever wants somebody there can send him

        int Send(Vector2 to) // returns how many places are on the press
        {
            var orders = SceneObject.FindFirst<UnitMovementControllerTouchBehaviour>()!;
            orders.Select([.. squads]);
            Assert.NotNull(orders.GetCurrentMovingSquad());
            orders.MoveTo(to, showFeedback: true);
            return squads.Sum(squad => squad.squadSlots.Count(slot => press.Strikes(squad.rallyPoint + slot.position)));
        }
    }

    [Theory]
    [InlineData("SwitchTwo", "TrapPress2", 5)]
    [InlineData("SwitchThree", "TrapFire1", 7)]
    public void Whoever_holds_the_switch_behind_a_trap_sees_it_hit_a_crowd(string name, string trapName, int atLeast)
    {
        var trap = GameObjectExtensions.Find<PeripheralTrapScript>(trapName)!;
        var place = SceneObject.Find(name)!.Transform.Position.ToVector2();
        ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).SpawnMainHeroSquad(place, Assets.LoadTemplate("heroes/spaceship")!);
        Assert.True(WaitFor(40, () => trap.CurrentState == PeripheralTrapScript.TrapState.ACTIVATING && CountMachines() >= atLeast));
        Assert.True(WaitFor(1, () => CountMachines() == 0));

        int CountMachines() => UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1).Count(unit => unit.IsAlive() && trap.Strikes(unit.GetPosition()));
    }

    [Theory]
    [InlineData("Last refinery hit")]
    [InlineData("Last refinery fallen")]
    public void The_last_fight_has_its_song_even_if_the_first_crystals_are_captured_late(string fight)
    {
        EventOf("AreaTriggerCaptureSwitchThree").RaiseTriggerEvent();
        GameLoop.RunSeconds(0.5);
        EventOf("Checkpoint1CaptureTrigger").RaiseTriggerEvent();
        GameLoop.RunSeconds(0.5);
        Assert.Equal("Combat1Peripherals", Music.CurrentSong);
        EventOf(fight).RaiseTriggerEvent();
        GameLoop.RunSeconds(0.5);
        Assert.Equal("HighCombat1Peripherals", Music.CurrentSong);
    }

    private static TriggerEvent EventOf(string name) => SceneObject.Find("Triggers")!.Child(name)!.Get<TriggerEvent>()!;

    private static void Destroy(string controlPoint) => SceneObject.Find(controlPoint)!.Get<CheckpointScript>()!.GetStructure()!
        .Get<HealthBehaviour>()!.doDamage(new DamageData { damage = float.MaxValue, instakill = true });
}
