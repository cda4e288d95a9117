using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>Dangers of the machines' planet, in the scene that has buttons for each.</summary>
public sealed class SetPiecesTests : SceneTest
{
    [Fact]
    public void A_trap_keeps_its_times_and_kills_both_sides_but_nobody_beside_it()
    {
        Play("works");
        GameLoop.RunSeconds(0.1);
        var press = GameObjectExtensions.Find<PeripheralTrapPressScript>("Press")!;
        press.SetIdleTimes([3, 5]);
        var (ours, theirs) = (Unit("army/ranger", press.Transform.Position), Unit("peripheral/slavebot", press.Transform.Position));
        var beside = Unit("army/ranger", press.Transform.Position - new Vector3(0, 70, 0));
        GameLoop.RunSeconds(2.8);
        Assert.True(ours.IsAlive() && theirs.IsAlive());
        GameLoop.RunSeconds(0.8);
        Assert.False(ours.IsAlive() || theirs.IsAlive());
        Assert.True(beside.IsAlive());
        press.TurnOff(); // it opens anyway, and then never closes again
        GameLoop.RunSeconds(12);
        Assert.Equal(PeripheralTrapScript.TrapState.IDLE, press.CurrentState);
        Assert.Equal(6, press.trapTimer!.Shown);
        press.TurnOn();
        GameLoop.RunSeconds(6);
        Assert.NotEqual(PeripheralTrapScript.TrapState.IDLE, press.CurrentState);
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)] // otherwise it would close on them
    public void Whoever_is_on_his_way_waits_before_a_trap(bool isClosed)
    {
        Play("Stage10");
        GameLoop.RunSeconds(10);
        var press = GameObjectExtensions.Find<PeripheralTrapPressScript>("TrapPress1")!;
        press.SetIdleTimes([isClosed ? 1 : 3, 20]);
        var guards = UniqueGameObjects.GetWorld()!.GetSquads().First(static squad => squad.squadType == "MasterGuardian");
        var before = press.Transform.Position.ToVector2() + new Vector2(190, 0);
        foreach (var slot in guards.squadSlots) slot.unit!.Transform.Place(before.ToVector3());
        while (isClosed && press.CurrentState != PeripheralTrapScript.TrapState.ACTIVE) GameLoop.RunSeconds(0.1);
        guards.ChangeSquadPosition(before - new Vector2(380, 0), showFeedback: false);
        GameLoop.RunSeconds(20);
        Assert.All(guards.squadSlots, slot => Assert.InRange(slot.unit!.Transform.Position.X, before.X - 420, before.X - 300));
    }

    [Theory]
    [InlineData("TrapFire1", 500, 620, 20, 710, 12)]
    [InlineData("TrapPress1", 110, -230, -400, -230, 30)]
    [InlineData("TrapPress2", -20, 205, 430, 250, 9)]
    public void Everyone_who_waited_before_a_trap_goes_on_even_after_a_fight(string name, float x, float y, float toX, float toY, float openFor)
    {
        Play("Stage10");
        GameLoop.RunSeconds(6);
        var trap = GameObjectExtensions.Find<PeripheralTrapScript>(name)!;
        var (start, goal) = (new Vector2(x, y), new Vector2(toX, toY));
        SquadType[] types = [SquadType.ARMY_GUNNER, SquadType.ARMY_RANGER, SquadType.ARMY_SNIPER, SquadType.MASTER_GUARDIAN];
        var squads = types.Select((type, i) => GenericLogic.SpawnSquad(new SpawnUnitConfiguration(type, start + new Vector2(0, 20 * i)))!).ToList();
        var hero = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).GetMainHeroSquad()!;
        hero.GetSquadUnit(0)!.Transform.Place(start.ToVector3());
        squads.Add(hero);
        var soldiers = squads.SelectMany(OnlyTrapsKill).ToList();
        GameLoop.RunSeconds(0.5);
        trap.SetIdleTimes([4, openFor]);
        foreach (var squad in squads) squad.ChangeSquadPosition(goal, showFeedback: false);
        GameLoop.RunSeconds(2.5);
        for (var i = 0; i < 4; i++) Unit("peripheral/slavebot", (start + new Vector2(0, 20 * i)).ToVector3());
        GameLoop.RunSeconds(20);
        var across = Vector2.Distance(trap.Transform.Position.ToVector2(), goal); // somebody may be chasing the next machine there
        Assert.All(soldiers, soldier => Assert.True(soldier.IsAlive() && Vector2.Distance(soldier.GetPosition(), goal) < across, $"{soldier.GetPosition()}"));
    }

    /// <summary>He flies, but along the ways on the ground.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(1.5)]
    [InlineData(2)]
    [InlineData(2.5)]
    public void Duzevu_waits_before_a_trap_too(float openFor)
    {
        Play("Stage10");
        GameLoop.RunSeconds(6);
        SceneObject.Find("PeripheralBridgeOne")!.Get<SwitchableScript>()!.TurnOn();
        GameLoop.RunSeconds(5);
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var squad = player.SpawnMainHeroSquad(new Vector2(450, 250), Assets.LoadTemplate("heroes/duzevu")!)!;
        GameLoop.RunSeconds(0.5);
        var press = GameObjectExtensions.Find<PeripheralTrapPressScript>("TrapPress2")!;
        while (press.CurrentState != PeripheralTrapScript.TrapState.IDLE) GameLoop.Run(1);
        press.SetIdleTimes([openFor, 30]);
        squad.ChangeSquadPosition(new Vector2(840, -240), showFeedback: false);
        GameLoop.RunSeconds(6);
        Assert.True(squad.HasLivingUnits());
    }

    [Fact]
    public void The_mecha_that_whirls_on_its_way_still_waits_before_a_trap()
    {
        Play("Stage10");
        GameLoop.RunSeconds(6);
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var squad = player.SpawnMainHeroSquad(new Vector2(150, -230), Assets.LoadTemplate("heroes/mecha")!)!;
        GameLoop.RunSeconds(0.5);
        GameObjectExtensions.Find<PeripheralTrapPressScript>("TrapPress1")!.SetIdleTimes([5, 30]);
        squad.ChangeSquadPosition(new Vector2(-400, -230), showFeedback: false);
        GameLoop.RunSeconds(0.3);
        var powers = new List<InvokeHeroPowerScript>();
        squad.GetHeroUnit()!.GetAll(powers);
        Assert.True(powers[1].InvokeSpecial(Vector2.Zero));
        GameLoop.RunSeconds(20);
        Assert.True(squad.HasLivingUnits());
        Assert.InRange(squad.Transform.Position.X, -450, -350);
    }

    /// <summary>For his squad, there was enough time.</summary>
    [Fact]
    public void No_trap_closes_on_a_soldier_who_was_stunned_before_it_and_follows_his_squad()
    {
        Play("Stage10");
        GameLoop.RunSeconds(6);
        var trap = GameObjectExtensions.Find<PeripheralTrapScript>("TrapPress1")!;
        var squad = GenericLogic.SpawnSquad(new SpawnUnitConfiguration(SquadType.ARMY_RANGER, new Vector2(90, -230)))!;
        var soldiers = OnlyTrapsKill(squad);
        GameLoop.RunSeconds(0.5);
        trap.SetIdleTimes([9, 30]);
        squad.ChangeSquadPosition(new Vector2(-400, -230), showFeedback: false);
        var (last, fallen) = (soldiers[0], 0);
        foreach (var soldier in soldiers) soldier.health!.EventDeath.Add(_ => fallen++);
        while (!trap.Strikes(last.GetPosition(), 25))
        {
            GameLoop.Run(1);
            last = soldiers.MaxBy(static soldier => soldier.GetPosition().X)!;
        }
        var stun = last.Get<StunActionScript>()!;
        stun.Stun();
        while (trap.OpenFor > 2) GameLoop.Run(1);
        stun.RemoveStun();
        GameLoop.RunSeconds(20);
        Assert.Equal(0, fallen);
        Assert.InRange(last.GetPosition().X, -450, -350);
    }

    [Fact]
    public void The_bridge_behind_a_trap_can_be_missing_too()
    {
        Play("Stage10");
        GameLoop.RunSeconds(6);
        var squad = GenericLogic.SpawnSquad(new SpawnUnitConfiguration(SquadType.ARMY_RANGER, new Vector2(90, -230)))!;
        OnlyTrapsKill(squad);
        GameLoop.RunSeconds(0.5);
        GameObjectExtensions.Find<PeripheralTrapScript>("TrapPress1")!.SetIdleTimes([2, 30]);
        var farSide = new Vector2(-330, 230);
        squad.ChangeSquadPosition(new Vector2(-330, -100), showFeedback: false);
        squad.Delay(farSide);
        GameLoop.RunSeconds(2);
        Assert.NotNull(squad.Order.Delay?.Gate); // the trap
        GameLoop.RunSeconds(18);
        Assert.Equal(new Delay(farSide, null), squad.Order.Delay);
    }

    /// <summary>The enemy is a marked goal that they don't see yet.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Neither_the_wait_nor_a_change_of_armor_makes_them_forget_whom_they_were_sent_against(bool changesArmor)
    {
        Play("Stage10");
        GameLoop.RunSeconds(6);
        var trap = GameObjectExtensions.Find<PeripheralTrapScript>("TrapPress1")!;
        var squad = GenericLogic.SpawnSquad(new SpawnUnitConfiguration(SquadType.ARMY_RANGER, new Vector2(90, -230)))!;
        var goal = Unit("peripheral/slavebot", new Vector3(-420, -230, 0));
        goal.Get<ActionsBehaviour>()!.Enabled = false;
        goal.isAutotargetable = false;
        GameLoop.RunSeconds(0.5);
        trap.SetIdleTimes([2, 30]);
        squad.ChangeSquadPosition(new Vector2(-330, -230), showFeedback: false);
        squad.Object.AddComponentIfNotExist<StandaloneAttackMoveSquadScript>().Await(goal, isToldWhy: false);
        GameLoop.RunSeconds(2);
        Assert.False(squad.IsMoving());
        squad.EventSquadSwapCompleted.Add((_, successor) => squad = successor);
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        if (changesArmor) Assert.True(player.SwapSquad(squad, player.GetSquadTemplate("ArmySniper")!));
        for (var second = 0; second < 30 && goal.IsAlive(); second++) GameLoop.RunSeconds(1);
        Assert.False(goal.IsAlive());
    }

    [Theory]
    [InlineData(SquadType.ARMY_GUNNER, 6)] // they have to wait, with their target in sight
    [InlineData(SquadType.ARMY_RANGER, 7)] // there is time, but the trap is where they could begin to shoot
    [InlineData(SquadType.MASTER_CHANNELLER, 3)] // they never chase anybody by themselves
    public void Nobody_attacks_from_a_trap(SquadType type, float openFor)
    {
        Play("Stage10");
        GameLoop.RunSeconds(6);
        var trap = GameObjectExtensions.Find<PeripheralTrapScript>("TrapPress1")!;
        var (start, goal) = (new Vector2(90, -230), new Vector2(-400, -230));
        var squad = GenericLogic.SpawnSquad(new SpawnUnitConfiguration(type, start))!;
        var scouts = GenericLogic.SpawnSquad(new SpawnUnitConfiguration(SquadType.ARMY_RANGER, goal))!; // they only look
        foreach (var scout in OnlyTrapsKill(scouts)) scout.Get<ActionsBehaviour>()!.Enabled = false;
        var soldiers = OnlyTrapsKill(squad);
        var enemy = Unit("peripheral/slavebot", goal.ToVector3());
        enemy.Get<ActionsBehaviour>()!.Enabled = false;
        GameLoop.RunSeconds(0.5);
        trap.SetIdleTimes([openFor, 12]);
        GameLoop.RunSeconds(1);
        squad.ChangeSquadPosition(goal, showFeedback: false);
        squad.Object.AddComponentIfNotExist<StandaloneAttackMoveSquadScript>().SetTarget(enemy);
        for (var second = 0; second < 40 && enemy != null && enemy.IsAlive(); second++) GameLoop.RunSeconds(1);
        Assert.False(enemy != null && enemy.IsAlive());
        Assert.All(soldiers, static soldier => Assert.True(soldier.IsAlive()));
    }

    [Fact]
    public void A_new_order_stops_nobody_on_a_trap()
    {
        Play("Stage10");
        GameLoop.RunSeconds(10);
        var press = GameObjectExtensions.Find<PeripheralTrapPressScript>("TrapPress1")!;
        var guards = UniqueGameObjects.GetWorld()!.GetSquads().First(static squad => squad.squadType == "MasterGuardian");
        var place = press.Transform.Position.ToVector2();
        press.SetIdleTimes([4, 20]);
        GameLoop.RunSeconds(1.5);
        foreach (var slot in guards.squadSlots) slot.unit!.Transform.Place(place.ToVector3());
        guards.ChangeSquadPosition(place - new Vector2(220, 0), showFeedback: false);
        GameLoop.RunSeconds(4);
        Assert.Equal(guards.maxUnits, guards.squadSlots.Count(static slot => slot.unit != null && slot.unit.Get<TargetableBehaviour>()!.IsAlive()));
    }

    [Theory]
    [InlineData(150, true, false)]
    [InlineData(150, false, true)] // it is off, so they may
    [InlineData(0, true, true)] // they have been sent there
    public void Nobody_lures_waiting_guardians_onto_a_press(float postBeside, bool isOn, bool goThere)
    {
        Play("Stage10");
        GameLoop.RunSeconds(10);
        var press = GameObjectExtensions.Find<PeripheralTrapPressScript>("TrapPress1")!;
        press.SetIdleTimes([60]);
        press.Turn(isOn);
        var guards = UniqueGameObjects.GetWorld()!.GetSquads().First(static squad => squad.squadType == "MasterGuardian");
        var place = press.Transform.Position.ToVector2();
        foreach (var slot in guards.squadSlots) slot.unit!.Transform.Place((place + new Vector2(150, 0)).ToVector3());
        guards.ChangeSquadPosition(place + new Vector2(postBeside, 0), showFeedback: false);
        GameLoop.RunSeconds(4);
        Unit("peripheral/slavebot", place.ToVector3()).Get<ActionsBehaviour>()!.Enabled = false;
        var wereThere = false;
        for (var i = 0; i < 50; i++)
        {
            GameLoop.RunSeconds(0.1);
            wereThere |= guards.squadSlots.Exists(slot => slot.unit != null && press.Strikes(slot.unit.Transform.Position.ToVector2()));
        }
        Assert.Equal(goThere, wereThere);
    }

    [Fact]
    public void Waiting_guardians_fight_whoever_stands_beside_a_press()
    {
        Play("Stage10");
        GameLoop.RunSeconds(10);
        var press = GameObjectExtensions.Find<PeripheralTrapPressScript>("TrapPress1")!;
        press.SetIdleTimes([2]);
        var guards = UniqueGameObjects.GetWorld()!.GetSquads().First(static squad => squad.squadType == "MasterGuardian");
        var place = press.Transform.Position.ToVector2();
        var soldiers = OnlyTrapsKill(guards);
        foreach (var slot in guards.squadSlots) slot.unit!.Transform.Place((place + new Vector2(210, 0)).ToVector3());
        guards.ChangeSquadPosition(place + new Vector2(210, 0), showFeedback: false);
        var machine = Unit("peripheral/slavebot", (place + new Vector2(press.instakillRange + 8, 0)).ToVector3());
        machine.Get<ActionsBehaviour>()!.Enabled = false;
        for (var second = 0; second < 20 && machine.IsAlive(); second++) GameLoop.RunSeconds(1);
        Assert.False(machine.IsAlive());
        Assert.All(soldiers, static soldier => Assert.True(soldier.IsAlive()));
    }

    [Fact]
    public void Idle_times_that_a_stage_gives_to_a_trap_before_its_creation_hold()
    {
        Play("works");
        GameLoop.RunSeconds(0.1);
        var holder = new SceneObject("Later");
        holder.SetActive(false);
        var press = Assets.LoadTemplate("structures/trap_press")!.Instantiate(holder).Get<PeripheralTrapPressScript>()!;
        press.SetIdleTimes([1]);
        holder.SetActive(true);
        GameLoop.RunSeconds(1.5);
        Assert.Equal(PeripheralTrapScript.TrapState.ACTIVE, press.CurrentState);
    }

    [Fact]
    public void Whoever_guesses_the_password_brings_every_machine_down_and_thinks_no_more()
    {
        Play("works");
        GameLoop.RunSeconds(0.1);
        var desk = GameObjectExtensions.Find<SpecialProcessorControllerScript>("Processor with a password")!;
        var machine = Unit("peripheral/slavebot", new Vector3(1000, 60, 0));
        Assert.True(desk.hackerBalloonObject.ActiveSelf);
        desk.PlayHacked();
        GameLoop.RunSeconds(5);
        Assert.False(machine.IsAlive());
        for (var seconds = 0; seconds < 8; seconds++)
        {
            Assert.False(desk.hackerBalloonObject.ActiveSelf);
            GameLoop.RunSeconds(1);
        }
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_wave_takes_a_bridge_only_once_it_is_open()
    {
        Play("works");
        GameLoop.RunSeconds(0.1);
        var bridge = GameObjectExtensions.Find<PeripheralBridgeScript>("East bridge")!;
        WaveSending over = new() { open = [bridge] }, around = new() { shut = [bridge] };
        Assert.True(around.IsDue && !over.IsDue);
        bridge.TurnOn();
        Assert.True(over.IsDue && !around.IsDue);
    }

    [Fact]
    public void A_barrier_slows_and_burns_whoever_stands_on_it_while_it_is_up_and_burns()
    {
        Play("works");
        GameLoop.RunSeconds(0.5);
        var barrier = GameObjectExtensions.Find<PeripheralBarrierScript>("Barrier")!;
        var victim = Unit("army/ranger", new Vector3(115, 130, 0));
        var beside = Unit("army/ranger", new Vector3(115, 175, 0));
        var health = victim.health!.GetCurrentHealth();
        GameLoop.RunSeconds(1);
        Assert.Equal(health, victim.health.GetCurrentHealth());
        barrier.TurnOn();
        GameLoop.RunSeconds(2);
        Assert.True(victim.health.GetCurrentHealth() < health);
        Assert.NotNull(victim.modifiers!.GetModifier("PeripheralBarrierSlowModifier"));
        Assert.Null(beside.modifiers!.GetModifier("PeripheralBarrierSlowModifier"));
        barrier.TurnAttack(false);
        GameLoop.RunSeconds(3);
        health = victim.health.GetCurrentHealth();
        GameLoop.RunSeconds(1);
        Assert.True(victim.health.GetCurrentHealth() >= health);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_post_stands_as_long_as_one_barrier_wants_it_to_and_ends_as_it_was_switched_last()
    {
        Play("works");
        GameLoop.RunSeconds(0.5);
        var barrier = GameObjectExtensions.Find<PeripheralBarrierScript>("Barrier")!;
        var second = new SceneObject("Second").Add<PeripheralBarrierScript>();
        (second.nodes, second.startsOn, second.startsAttacking) = (barrier.nodes, false, false);
        barrier.TurnOn();
        GameLoop.RunSeconds(1);
        Assert.All(barrier.nodes, node => Assert.True(node.IsTurnedOn && node.IsAttackOn));
        second.TurnOn();
        barrier.TurnOff();
        Assert.All(barrier.nodes, node => Assert.True(node.IsTurnedOn));
        second.TurnOff();
        GameLoop.RunSeconds(0.1);
        second.TurnOn(); // while it goes out
        GameLoop.RunSeconds(2);
        Assert.Equal("peripheral_barrier_post_on", barrier.nodes[0].Get<SpriteAnimator>()!.CurrentClip!.Name);
        Assert.Equal(6, Beams());
        second.TurnOff();
        GameLoop.RunSeconds(2);
        Assert.Equal("peripheral_barrier_post_hidden", barrier.nodes[0].Get<SpriteAnimator>()!.CurrentClip!.Name);
        Assert.Equal(0, Beams());

        static int Beams()
        {
            var beams = new List<PeripheralBarrierLaserScript>();
            SceneObject.FindAll(beams);
            return beams.Count(static beam => beam.turnOnLaserAnimationName == "peripheral_barrier_ray_on" && beam.Object.ActiveInScene);
        }
    }

    [Fact]
    public void The_eye_shows_whose_it_is_but_looks_away_from_nothing_while_it_attacks()
    {
        Play("works");
        GameLoop.RunSeconds(0.5);
        var eye = GameObjectExtensions.Find<PeripheralSpecialEyeScript>("Great eye")!;
        Assert.Equal(EyeState.RED, eye.currentState);
        eye.capturable.Capture(Players.PLAYER_0);
        GameLoop.RunSeconds(1.5);
        Assert.Equal(EyeState.BLUE, eye.currentState);
        var (looked, burst) = (0, 0);
        eye.EventAttackCompleted.Add(() => looked++);
        eye.EventDeathCompleted.Add(() => burst++);
        eye.PlayAttack();
        eye.capturable.Capture(Players.PLAYER_1);
        Assert.Equal(EyeState.ATTACK, eye.currentState);
        GameLoop.RunSeconds(3.5);
        Assert.Equal((1, EyeState.RED), (looked, eye.currentState));
        eye.PlayDeath();
        GameLoop.RunSeconds(8);
        Assert.Equal((1, true, false), (burst, eye.deadModel.ActiveSelf, eye.model.ActiveSelf));
        Assert.Empty(complaints);
    }

    [Fact]
    public void What_leaves_with_whoever_takes_it_leaves_once_in_each_life()
    {
        Play("works");
        GameLoop.RunSeconds(0.5);
        var lever = GameObjectExtensions.Find<CapturableScript>("Lever that leaves")!;
        lever.Capture(Players.PLAYER_0);
        GameLoop.RunSeconds(3);
        Assert.True(lever == null || !lever.Object.ActiveSelf);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_tentacle_bubbles_rises_and_comes_back_after_it_was_shot()
    {
        Play("works");
        GameLoop.RunSeconds(0.5);
        var tentacle = GameObjectExtensions.Find<PeripheralTentacleMonsterController>("Tentacle")!;
        var health = tentacle.Get<HealthBehaviour>()!;
        var medal = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_STAGE_13_TENTACLES)!;
        var defeated = medal.Current;
        var victim = Unit("army/ranger", tentacle.Transform.Position + new Vector3(-150, 0, 0));
        victim.health!.initHealth = victim.health.currentHealth = 100000;
        GameLoop.RunSeconds(4);
        Assert.Equal(PeripheralTentacleMonsterController.State.Hidden, tentacle.CurrentState); // the scene lets it sleep

        tentacle.Activate();
        GameLoop.RunSeconds(0.7);
        Assert.Equal((PeripheralTentacleMonsterController.State.Alert, true), (tentacle.CurrentState, health.Invulnerable));
        GameLoop.RunSeconds(5);
        Assert.Equal(PeripheralTentacleMonsterController.State.Attacking, tentacle.CurrentState);
        Assert.True(victim.health.currentHealth < 100000);
        Assert.NotNull(victim.modifiers!.GetModifier("PreipheralsTentacleSlowModifier"));

        health.Kill();
        GameLoop.RunSeconds(1.5);
        Assert.Equal((PeripheralTentacleMonsterController.State.Hidden, defeated + 1), (tentacle.CurrentState, medal.Current));
        GameLoop.RunSeconds(4);
        Assert.Equal((PeripheralTentacleMonsterController.State.Attacking, true), (tentacle.CurrentState, health.GetFactor() > 0.3f));

        health.ForceKill(); // from a script
        tentacle.Deactivate();
        GameLoop.RunSeconds(8);
        Assert.Equal((PeripheralTentacleMonsterController.State.Hidden, defeated + 1), (tentacle.CurrentState, medal.Current));
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_tentacle_that_is_killed_while_it_sinks_goes_on_sinking()
    {
        Play("works");
        GameLoop.RunSeconds(0.5);
        var tentacle = GameObjectExtensions.Find<PeripheralTentacleMonsterController>("Tentacle")!;
        Unit("army/ranger", tentacle.Transform.Position + new Vector3(-150, 0, 0)).health!.SetInvulnerable(true);
        tentacle.Activate();
        Assert.True(WaitFor(8, () => tentacle.CurrentState == PeripheralTentacleMonsterController.State.Attacking));
        tentacle.Hide();
        GameLoop.RunSeconds(0.6);
        var frame = tentacle.model.animator.CurrentFrame;
        tentacle.Get<HealthBehaviour>()!.Kill();
        GameLoop.Run(1);
        Assert.InRange(tentacle.model.animator.CurrentFrame, frame, 100);
        GameLoop.RunSeconds(1);
        Assert.Equal(PeripheralTentacleMonsterController.State.Hidden, tentacle.CurrentState);
    }

    [Fact]
    public void Between_two_laser_posts_nobody_lives()
    {
        Play("works");
        GameLoop.RunSeconds(0.5);
        var victim = Unit("army/ranger", new Vector3(1240, 80, 0));
        var machine = Unit("peripheral/slavebot", new Vector3(1270, 85, 0));
        GameObjectExtensions.Find<PeripheralBarrierScript>("Laser")!.TurnAttack(true);
        GameLoop.RunSeconds(1.2); // it strikes twice a second, and he survives the first hit
        Assert.Equal((false, true), (victim.IsAlive(), machine.IsAlive()));
    }

    [Fact]
    public void A_processor_has_lights_only_behind_open_doors()
    {
        Play("works");
        GameLoop.RunSeconds(0.1);
        var processor = GameObjectExtensions.Find<PeripheralProcessorController>("Processor")!;
        var lost = 0;
        processor.EventLightDeactivated.Add(() => lost++);
        processor.IncreaseLightCounter();
        processor.OpenDoors();
        processor.IncreaseLightCounter();
        Assert.Equal(0, processor.LightsOnCounter);
        GameLoop.RunSeconds(2);
        for (var i = 0; i < 4; i++) processor.IncreaseLightCounter();
        Assert.Equal(3, processor.LightsOnCounter);
        for (var i = 0; i < 4; i++) processor.DeacreaseLightCounter();
        Assert.Equal((0, 3), (processor.LightsOnCounter, lost));
        processor.ActivateProcessor();
        GameLoop.RunSeconds(3);
        Assert.Equal(PeripheralProcessorController.ProcessorState.ACTIVATED, processor.State);

        var small = GameObjectExtensions.Find<PeripheralProcessorMinigameController>("Small processor")!;
        Assert.False(small.barrier!.ActiveSelf);
        small.ActivateProcessor();
        Assert.True(small.barrier.ActiveSelf);
        GameLoop.RunSeconds(3);
        small.DeactivateProcessor();
        Assert.True(small.barrier.ActiveSelf);
        GameLoop.RunSeconds(3);
        Assert.False(small.barrier.ActiveSelf);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_floor_turret_rises_for_enemies_and_serves_whoever_has_switched_it_last()
    {
        Play("works");
        GameLoop.RunSeconds(0.5);
        var turret = GameObjectExtensions.Find<PeripheralFloorTurretScript>("Floor turret")!;
        var target = turret.Get<TargetableBehaviour>()!;
        Assert.True(turret.IsClosed && !target.CanBeTarget);
        var soldier = Unit("army/ranger", turret.Transform.Position + new Vector3(80, 20, 0));
        var health = soldier.health!.GetCurrentHealth();
        GameLoop.RunSeconds(3);
        Assert.True(turret.IsOpen && target.CanBeTarget);
        Assert.True(soldier.health.GetCurrentHealth() < health);

        var bar = turret.Get<HealthBarOwnerScript>()!.HealthBar!;
        target.health!.doDamage(new DamageData { damage = 500 });
        GameLoop.RunSeconds(0.5);
        Assert.True(bar.IsShown);
        soldier.Object.Destroy();
        GameLoop.RunSeconds(4);
        Assert.True(turret.IsClosed);
        foreach (var isCovered in (bool[])[true, false]) // a panel passes
        {
            bar.isCovered = isCovered;
            GameLoop.RunSeconds(1);
            Assert.False(bar.IsShown);
        }
        Unit("army/ranger", turret.Transform.Position + new Vector3(80, 20, 0));
        GameLoop.RunSeconds(3);
        Assert.True(turret.IsOpen && bar.IsShown);

        var lever = turret.Get<PeripheralFloorTurretSwitchScript>()!;
        lever.TurnOff();
        Assert.Equal(Players.PLAYER_0, target.playerName);
        GameLoop.RunSeconds(4);
        Assert.True(turret.IsClosed && !target.CanBeTarget); // there is nobody left to shoot at
        lever.TurnOn();
        GameLoop.RunSeconds(0.1);
        lever.TurnOff(); // in the middle of the change
        GameLoop.RunSeconds(1);
        Assert.Equal((Players.PLAYER_0, false), (target.playerName, target.CanBeTarget));
        Assert.Equal(SwitchState.TurnedOff, lever.state);
        Assert.True(turret.animator.IsLayerActive(1));
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_speed_line_hurries_its_own_machines_along_and_lights_up_for_them()
    {
        Play("works");
        GameLoop.RunSeconds(0.1);
        var strip = SceneObject.Find("Speed line")!;
        var light = strip.GetInChildren<PeripheralSpeedlineModel>()!.lightModelSprite;
        var soldier = Unit("army/ranger", strip.Transform.Position);
        GameLoop.RunSeconds(0.8);
        Assert.Equal((1, 0), (soldier.Get<MovementBehaviour>()!.speedMultiplier, light.Alpha));

        soldier.health!.Kill();
        var machine = Unit("peripheral/slavebot", strip.Transform.Position);
        var movement = machine.Get<MovementBehaviour>()!;
        machine.Get<ActionsBehaviour>()!.Enabled = false; // it stays in place
        GameLoop.RunSeconds(1.2);
        Assert.InRange(movement.GetSpeed(), movement.speed * 1.5f, 6);
        Assert.Equal(1, light.Alpha);

        machine.Transform.Place(strip.Transform.Position + new Vector3(0, -80, 0));
        GameLoop.RunSeconds(1.3);
        Assert.Equal((1, 0), (movement.speedMultiplier, light.Alpha));
    }

    [Fact]
    public void What_goes_along_a_rail_fades_in_and_out_and_leaves()
    {
        Play("works");
        GameLoop.RunSeconds(0.1);
        var rail = GameObjectExtensions.Find<RailObjectSpawnerScript>("Rail")!;
        GameLoop.RunSeconds(rail.spawnerCooldown.total);
        rail.spawnerCooldown.total = 1000; // no others
        var rider = SceneObject.FindFirst<FollowRailBehaviour>()!;
        GameLoop.RunSeconds(1);
        Assert.Equal(1, rider.railObjectSprite.sprite!.Alpha);
        Assert.Equal(rider.spriteList[(int)rider.objectType], rider.railObjectSprite.spriteName);
        for (var second = 0; second < 60 && rider.Object.ActiveInScene; second++) GameLoop.RunSeconds(1);
        Assert.False(rider.Object.ActiveInScene);
        Assert.Equal(0, rider.railObjectSprite.sprite.Alpha, 1f);
        Assert.Empty(complaints);
    }

    private static List<TargetableBehaviour> OnlyTrapsKill(SquadBehaviour squad)
    {
        var soldiers = squad.squadSlots.ConvertAll(static slot => slot.unit!.Get<TargetableBehaviour>()!);
        foreach (var soldier in soldiers) soldier.health!.initHealth = soldier.health.currentHealth = 50000;
        return soldiers;
    }

    private static TargetableBehaviour Unit(string template, Vector3 place)
    {
        var unit = PoolManager.Spawn(Assets.LoadTemplate(template)!)!;
        unit.Transform.Place(place);
        return unit.Get<TargetableBehaviour>()!;
    }
}
