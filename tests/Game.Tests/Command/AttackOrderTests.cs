using Quellmarch.Engine.Content;
using Quellmarch.Engine.Ground;
using Quellmarch.Engine.Sprites;
using Quellmarch.Engine.Text;
using Quellmarch.Game.Tests.Heroes;

namespace Quellmarch.Game.Tests.Command;

/// <summary>Squads that are sent against an enemy with the right button, and what can happen on the way.</summary>
public sealed class AttackOrderTests : HeroTest
{
    private static UnitMovementControllerTouchBehaviour Orders => SceneObject.FindFirst<UnitMovementControllerTouchBehaviour>()!;

    [Theory]
    [InlineData("ArmyMarine")]
    [InlineData("ArmyGunner")]
    [InlineData("MasterChanneller")]
    public void They_stop_where_they_can_shoot_and_so_does_a_replacement(string kind)
    {
        var squad = Deploy(kind);
        var enemy = Foe(270);
        RightClick(enemy.GetTargetPoint(), squad);
        GameLoop.RunSeconds(6);
        AssertDistance();
        squad.GetSquadUnit(0)!.GetHealthComponent()!.Kill();
        GameLoop.RunSeconds(20);
        Assert.NotNull(squad.GetSquadUnit(0));
        Assert.All(squad.squadSlots, slot => Assert.Same(enemy, slot.unit!.GetTargetable()!.ManualTargetMove));
        AssertDistance();

        void AssertDistance() => Assert.All(squad.squadSlots, slot =>
            Assert.InRange(Vector2.Distance(slot.unit!.Transform.Position.ToVector2(), enemy.GetPosition()), 130, 290));
    }

    [Theory]
    [InlineData("ArmyMarine", "ArmyMarine", "ArmyMarine", "gunslinger")]
    [InlineData("ArmyGunner", "MechaFlamewalker", "ArmyMarine", "marine")]
    [InlineData("MechaBrawler", "MasterChanneller", "MechaBrawler", "mecha")] // brawlers and the mecha go near
    public void Those_who_come_one_after_the_other_do_not_stop_inside_each_other(string first, string second, string third, string hero)
    {
        List<SquadBehaviour> squads = [Deploy(first), Deploy(second, -70), Deploy(third, -140)];
        place.X -= 200;
        Bring("heroes/" + hero);
        place.X += 200;
        squads.Add(player.GetMainHeroSquad()!);
        var enemy = Foe(270);
        foreach (var squad in squads) RightClick(enemy.GetTargetPoint(), squad);
        GameLoop.RunSeconds(10);
        var places = squads.ConvertAll(static squad => squad.Transform.Position.ToVector2());
        foreach (var it in places) Assert.Single(places, other => Vector2.Distance(it, other) < 36);
        foreach (var squad in squads)
        {
            var weapons = new List<CanAttackValidator>();
            foreach (var slot in squad.squadSlots) slot.unit!.GetAllInChildren(weapons);
            Assert.Contains(weapons, weapon => weapon.CanAttackTarget(enemy));
        }
        GameLoop.RunSeconds(5);
        Assert.Equal(places, squads.ConvertAll(static squad => squad.Transform.Position.ToVector2()));
    }

    /// <summary>Where the others of the group were sent is near the enemy, but they stop before it.</summary>
    [Fact]
    public void Somebody_next_to_the_enemy_makes_no_room_for_those_who_stop_far_away()
    {
        Bring("heroes/marine");
        var hero = player.GetMainHeroSquad()!;
        var enemy = Foe(45);
        SquadBehaviour[] group = [hero, Deploy("ArmyGunner", -100), Deploy("ArmyMarine", -160), Deploy("MasterChanneller", 180)];
        RightClick(enemy.GetTargetPoint(), group);
        GameLoop.RunSeconds(3);
        Assert.Equal(enemy, hero.GetSquadUnit(0)!.Get<RangeAttackBehaviour>()!.GetTarget());
        Assert.InRange(Vector2.Distance(hero.Transform.Position.ToVector2(), place), 0, 5);
    }

    /// <summary>Shockers go below the ground, and an oculus can't be hit while it gets up again.</summary>
    [Theory]
    [InlineData("ArmyMarine")]
    [InlineData("MasterChanneller")]
    public void They_wait_in_range_for_an_enemy_whom_nobody_can_hit_at_the_moment(string kind)
    {
        var squad = Deploy(kind);
        var enemy = Foe(270);
        RightClick(enemy.GetTargetPoint(), squad);
        GameLoop.RunSeconds(0.1);
        enemy.CanBeTarget = false;
        GameLoop.RunSeconds(8);
        Assert.Same(enemy, squad.Order.Target);
        Assert.InRange(Vector2.Distance(squad.Transform.Position.ToVector2(), enemy.GetPosition()), 130, 290);
        enemy.CanBeTarget = true;
        GameLoop.RunSeconds(6);
        Assert.False(enemy.health!.IsFull());
    }

    /// <summary>When he comes back, they couldn't shoot at him from there.</summary>
    [Fact]
    public void They_do_not_wait_for_him_behind_a_barrier()
    {
        var squad = Deploy("ArmyMarine");
        var enemy = Foe(270);
        AddBarrier();
        RightClick(enemy.GetTargetPoint(), squad);
        enemy.CanBeTarget = false;
        GameLoop.RunSeconds(8);
        enemy.CanBeTarget = true;
        GameLoop.RunSeconds(4);
        Assert.False(enemy.health!.IsFull());
    }

    /// <summary>They could shoot at him from there, and would only run into him.</summary>
    [Fact]
    public void Those_who_shoot_over_barriers_do()
    {
        var squad = Deploy("MechaShellstorm");
        Deploy("ArmyMarine", 150); // who sees him
        var enemy = Foe(330);
        AddBarrier();
        RightClick(enemy.GetTargetPoint(), squad);
        enemy.CanBeTarget = false;
        GameLoop.RunSeconds(8);
        Assert.InRange(squad.Transform.Position.X - place.X, 20, 100);
    }

    /// <summary>They can't shoot while they walk, and others may stand around him. Those with blades have to be near the others.</summary>
    [Theory]
    [InlineData("ArmyMarine", 0.1, true)]
    [InlineData("MasterDiplomat", 0.5, true)]
    [InlineData("marine", 0.5, true)]
    [InlineData("MasterGuardian", 0.5, false)]
    public void Whoever_comes_too_late_stops_where_he_could_have_shot_at_the_enemy(string who, double after, bool canShoot)
    {
        if (who == "marine") Bring("heroes/marine");
        var squad = who == "marine" ? player.GetMainHeroSquad()! : Deploy(who);
        var enemy = Foe(270);
        var fallenAt = enemy.GetPosition();
        RightClick(enemy.GetTargetPoint(), squad);
        GameLoop.RunSeconds(after);
        Assert.Same(enemy, squad.Order.Target);
        enemy.health!.ForceKill();
        GameLoop.RunSeconds(8);
        Assert.False(squad.IsMoving());
        Assert.InRange(Vector2.Distance(squad.Transform.Position.ToVector2(), fallenAt), canShoot ? 130 : 0, canShoot ? 210 : 60);
    }

    [Fact]
    public void Behind_a_barrier_nobody_stops_for_an_enemy_who_has_fallen_on_the_other_side()
    {
        var squad = Deploy("ArmyMarine");
        var enemy = Foe(270);
        AddBarrier();
        RightClick(enemy.GetTargetPoint(), squad);
        enemy.health!.ForceKill();
        GameLoop.RunSeconds(8);
        Assert.True(squad.Transform.Position.X > place.X + 200);
    }

    /// <summary>Snipers would have to aim again, and a ray would begin at its weakest. Others nearby are no reason to step aside either.</summary>
    [Theory]
    [InlineData("ArmySniper")]
    [InlineData("ArmyMarine")]
    [InlineData("MasterChanneller")]
    public void Nobody_leaves_his_place_if_all_can_already_hit_the_enemy(string kind)
    {
        var squad = Deploy(kind);
        place.Y += 48;
        var others = Deploy("ArmyMarine");
        var enemy = Foe(150);
        var places = FindPlaces();
        for (var i = 0; i < 5; i++)
        {
            RightClick(enemy.GetTargetPoint(), squad, others);
            GameLoop.RunSeconds(1);
            Assert.All(places.Zip(FindPlaces()), static pair => Assert.InRange(Vector2.Distance(pair.First, pair.Second), 0, 2));
        }

        List<Vector2> FindPlaces() => squad.squadSlots.Concat(others.squadSlots).Select(static slot => slot.unit!.Transform.Position.ToVector2()).ToList();
    }

    /// <summary>Such as ice, which soldiers only attack once it is marked. The gunners' ray is only for buildings, and guardians go there.</summary>
    [Theory]
    [InlineData("ArmyGunner")]
    [InlineData("MasterGuardian")]
    public void A_mark_asks_for_no_squad_if_somebody_already_obeys_it(string kind)
    {
        Deploy(kind);
        var wall = Enemy(new Vector2(100, 0), "structures/acid_cannon");
        wall.Targetable!.isAutotargetable = wall.Targetable.CanAttack = false;
        GameLoop.RunSeconds(0.5); // until it is seen
        InputFeed.Click(UniqueGameObjects.GetWorldCamera()!.WorldToScreen(wall.Targetable.GetTargetPoint()));
        GameLoop.RunSeconds(0.3);
        Assert.DoesNotContain(All<TextMesh>(), static text => text.Text == Localization.GetLocalizedString("REMARK_MARK_NEEDS_SQUAD"));
        GameLoop.RunSeconds(5);
        Assert.False(wall.IsFull());
    }

    /// <summary>Guns reach as far from the middle of their squad, and rays from each channeller.</summary>
    [Theory]
    [InlineData("ArmyMarine", 1)] // the first of them stands in front
    [InlineData("ArmyGunner", 1)]
    [InlineData("MasterChanneller", -1)]
    public void However_they_are_turned_all_reach_an_enemy_again_who_has_stepped_back(string kind, int side)
    {
        var squad = Deploy(kind);
        var away = (side * Vector2.Normalize(squad.squadSlots[0].position)).ToVector3();
        var enemy = Foe(150);
        enemy.Transform.Place(place.ToVector3() + 100 * away);
        RightClick(enemy.GetTargetPoint(), squad);
        for (var i = 0; i < 100 && CanAllAttack(); i++)
        {
            enemy.Transform.Place(enemy.Transform.Position + 2 * away);
            GameLoop.Run(1);
        }
        Assert.False(CanAllAttack());
        GameLoop.RunSeconds(4);
        Assert.True(CanAllAttack());

        bool CanAllAttack() => squad.squadSlots.TrueForAll(slot =>
            slot.unit!.Get<MasterChannellerRayAttackScript>()?.CanAttackTarget(enemy) ?? slot.FindAttack()!.CanAttackTarget(enemy));
    }

    /// <summary>They don't return to where he was when he was clicked, nor to where the first of them was stunned.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Guardians_who_have_met_their_enemy_on_the_way_stay_there_after_the_fight(bool isFirstStunned)
    {
        var squad = Deploy("MasterGuardian");
        var enemy = Foe(250);
        RightClick(enemy.GetTargetPoint(), squad);
        enemy.Transform.Place((place + new Vector2(150, 0)).ToVector3());
        GameLoop.RunSeconds(0.3);
        var stun = squad.GetSquadUnit(0)!.Get<StunActionScript>()!;
        if (isFirstStunned) stun.Stun();
        GameLoop.RunSeconds(4);
        Assert.False(enemy.health!.IsFull());
        enemy.health.ForceKill();
        var foughtAt = squad.GetSquadUnit(1)!.Transform.Position;
        if (isFirstStunned) stun.RemoveStun();
        GameLoop.RunSeconds(8);
        Assert.All(squad.squadSlots, slot => Assert.InRange(Vector3.Distance(slot.unit!.Transform.Position, foughtAt), 0, 60));
    }

    /// <summary>The enemy has walked up to it since he was clicked, or come across.</summary>
    [Theory]
    [InlineData(300, 100)]
    [InlineData(200, 400)]
    public void But_guardians_who_have_fought_beside_a_press_do_not_wait_on_it(float pressAt, float clickedAt)
    {
        var squad = Deploy("MasterGuardian");
        var press = AddPress(pressAt);
        press.SetIdleTimes([60]);
        AddLookout(600);
        var enemy = Foe(clickedAt, "fellwright/fellplague");
        RightClick(enemy.GetTargetPoint(), squad);
        for (var i = 0; i < squad.Count; i++) squad.squadSlots[i].position = new Vector2(i == 0 ? -20 : 20, 0); // the first has the press behind him
        enemy.Transform.Place((place + new Vector2(pressAt - 124, 0)).ToVector3());
        GameLoop.RunSeconds(5);
        Assert.False(enemy.health!.IsFull());
        enemy.health.ForceKill();
        GameLoop.RunSeconds(8);
        Assert.All(squad.squadSlots, slot => Assert.False(press.Strikes(slot.unit!.Transform.Position.ToVector2())));
        Assert.All(squad.squadSlots, slot => Assert.InRange(Vector2.Distance(slot.unit!.Transform.Position.ToVector2(), enemy.GetPosition()), 0, 120));
    }

    [Fact]
    public void Nor_do_they_cross_it_afterward_if_he_came_to_them_while_they_waited_for_it()
    {
        var squad = Deploy("MasterGuardian");
        var press = AddPress(200);
        press.Object.Add<TrapCaution>();
        press.SetIdleTimes([1]);
        AddLookout(600);
        var enemy = Foe(400, "fellwright/fellplague");
        RightClick(enemy.GetTargetPoint(), squad);
        Assert.True(WaitFor(4, () => squad.Order.Delay != null && squad.Order.Target != null));
        GameLoop.RunSeconds(1);
        enemy.Transform.Place(squad.Transform.Position + new Vector3(-30, 0, 0));
        GameLoop.RunSeconds(1);
        Assert.False(enemy.health!.IsFull());
        enemy.health.ForceKill();
        press.SetIdleTimes([60]);
        Assert.True(WaitFor(8, () => press.CurrentState == PeripheralTrapScript.TrapState.IDLE));
        GameLoop.RunSeconds(6);
        Assert.All(squad.squadSlots, slot => Assert.InRange(slot.unit!.Transform.Position.X, place.X - 100, press.Transform.Position.X - 100));
    }

    /// <summary>Also if the others have already beaten the enemy, who came toward them.</summary>
    [Fact]
    public void A_soldier_who_is_stunned_on_the_way_to_an_enemy_does_not_run_past_his_squad()
    {
        var squad = Deploy("ArmyMarine");
        var enemy = Foe(270, "fellwright/fellplague");
        RightClick(enemy.GetTargetPoint(), squad);
        GameLoop.RunSeconds(0.3);
        var stun = squad.GetSquadUnit(2)!.Get<StunActionScript>()!;
        stun.Stun();
        for (var i = 0; i < 30; i++)
        {
            enemy.Transform.Place(enemy.Transform.Position - new Vector3(4, 0, 0));
            enemy.NavMovementBehaviour!.SetDestination(place);
            enemy.NavMovementBehaviour.Move();
            GameLoop.RunSeconds(1 / 30.0);
        }
        Assert.False(squad.IsMoving());
        enemy.health!.ForceKill();
        GameLoop.RunSeconds(1);
        stun.RemoveStun();
        GameLoop.RunSeconds(5);
        Assert.InRange(Vector2.Distance(stun.Transform.Position.ToVector2(), squad.GetSquadUnit(0)!.Transform.Position.ToVector2()), 0, 60);
    }

    /// <summary>The others don't have to walk for the new order, and he was following them for the old one.</summary>
    [Fact]
    public void Nor_does_he_stay_behind_if_they_are_given_another_enemy_meanwhile()
    {
        var squad = Deploy("ArmyMarine");
        var (walker, other) = (Foe(270, "fellwright/fellplague"), Foe(150));
        RightClick(walker.GetTargetPoint(), squad);
        GameLoop.RunSeconds(0.3);
        var stun = squad.GetSquadUnit(2)!.Get<StunActionScript>()!;
        stun.Stun();
        Assert.True(WaitFor(4, () =>
        {
            walker.NavMovementBehaviour!.SetDestination(walker.GetPosition() + new Vector2(0, 50));
            return walker.NavMovementBehaviour.Move() && !squad.IsMoving();
        }));
        RightClick(other.GetTargetPoint(), squad);
        stun.RemoveStun();
        GameLoop.RunSeconds(5);
        Assert.InRange(Vector2.Distance(stun.Transform.Position.ToVector2(), squad.GetSquadUnit(0)!.Transform.Position.ToVector2()), 0, 60);
    }

    /// <summary>Until then, nobody can tell them apart.</summary>
    [Fact]
    public void Two_squads_in_one_place_move_apart_even_if_both_can_already_hit_their_enemy()
    {
        var (one, other) = (Deploy("ArmyMarine"), Deploy("ArmyMarine", 5));
        RightClick(Foe(150).GetTargetPoint(), one, other);
        GameLoop.RunSeconds(4);
        Assert.True(Vector2.Distance(one.Transform.Position.ToVector2(), other.Transform.Position.ToVector2()) > 45);
    }

    /// <summary>He has walked on since the player aimed. The pointer shows whom the click is for.</summary>
    [Theory]
    [InlineData(9, false, true)]
    [InlineData(16, false, false)]
    [InlineData(9, true, false)] // it is on a soldier of the player's
    public void A_click_that_just_misses_a_walking_enemy_is_for_him(float beside, bool isTaken, bool isAttack)
    {
        var squad = Deploy("ArmyMarine");
        var enemy = Foe(150);
        var body = enemy.Get<BasicSpriteTouchBehaviour>()!.Area;
        var point = new Vector2(body.Right + beside, body.Center.Y);
        if (isTaken) Deploy("MechaBrawler").ForceRelocate(point - new Vector2(0, 20));
        RightClick(point, squad);
        Assert.Equal(isAttack ? enemy : null, squad.GetSquadUnit(0)!.GetTargetable()!.ManualTargetMove);
        GameLoop.RunSeconds(0.2);
        Assert.Equal(isAttack, MousePointer.Picture?.Texture.Name == "pointer_enemy");
        InputFeed.Click(Input.Pointer);
        GameLoop.Run(4);
        Assert.Equal(isAttack, enemy.IsManualTarget(Players.GetPlayerFlags(Players.PLAYER_0)));
    }

    /// <summary>
    /// Nobody wants to send his soldiers onto the body, past the others, nor to interrupt them. After a while, or if there are no others, it is a click on
    /// the ground.
    /// </summary>
    [Theory]
    [InlineData("ArmyMarine", "fellwright/grimcrusher", 0.3, true, true)]
    [InlineData("MasterChanneller", "fellwright/grimcrusher", 0.3, true, true)]
    [InlineData("ArmyMarine", "fellwright/grimcrusher", 0.8, true, false)]
    [InlineData("ArmyMarine", "fellwright/grimcrusher", 0.3, false, false)]
    [InlineData("MechaBrawler", "fellwright/fellwing", 0.3, true, false)] // whom they couldn't hit anyway
    public void A_click_on_somebody_who_has_just_fallen_still_is_one_on_an_enemy(string kind, string foe, double after, bool hasOthers, bool isForEnemy)
    {
        var squad = Deploy(kind);
        var enemy = Foe(150, foe);
        if (hasOthers) Foe(230);
        var at = enemy.GetTargetPoint();
        enemy.health!.ForceKill();
        GameLoop.RunSeconds(after);
        RightClick(at, squad);
        GameLoop.RunSeconds(4);
        var walked = Vector2.Distance(squad.Transform.Position.ToVector2(), place);
        if (isForEnemy) Assert.InRange(walked, 0, 2);
        else Assert.InRange(walked, 100, 200);
    }

    [Theory]
    [InlineData("fellwright/fellplague")]
    [InlineData("fellwright/larva")] // whose touch area is much wider than its picture
    public void So_is_a_click_where_he_was_a_moment_ago(string kind)
    {
        var squad = Deploy("ArmyMarine");
        var enemy = Foe(150, kind);
        var (way, picture) = (enemy.NavMovementBehaviour!, enemy.Get<BasicSpriteTouchBehaviour>()!);
        way.SetDestination(enemy.GetPosition() + new Vector2(300, 0));
        way.Move();
        GameLoop.RunSeconds(0.5);
        var aim = new Vector2(picture.Area.X - picture.extraArea.X / 2 + 2, picture.Area.Center.Y);
        GameLoop.RunSeconds(0.25);
        Assert.False(picture.EvaluateTouch(aim));
        RightClick(aim, squad);
        Assert.Same(enemy, squad.GetSquadUnit(0)!.GetTargetable()!.ManualTargetMove);
    }

    /// <summary>Their ray only hits units, and comes before what they have for buildings. Otherwise, whoever attacks them could do so in peace.</summary>
    [Fact]
    public void Channellers_who_are_sent_against_a_building_first_turn_to_a_unit_in_reach()
    {
        var squad = Deploy("MasterChanneller");
        var building = Enemy(new Vector2(200, 0), "structures/acid_cannon");
        GameLoop.RunSeconds(0.5); // until it is seen
        RightClick(building.Targetable!.GetTargetPoint(), squad);
        var unit = Enemy(new Vector2(60, 90));
        GameLoop.RunSeconds(6);
        Assert.False(unit.IsFull());
    }

    [Fact]
    public void Somebody_without_a_weapon_stops_as_early()
    {
        var technician = player.SpawnSquad(place,
            Assets.LoadTemplate("squads/TechnicianSquad")!, place, doTeleportAnim: false, unitTemplate: null, showFeedback: false)!;
        Deploy("ArmyMarine"); // who see farther
        var enemy = Foe(250);
        RightClick(enemy.GetTargetPoint(), technician);
        GameLoop.RunSeconds(6);
        Assert.InRange(Vector2.Distance(technician.Transform.Position.ToVector2(), enemy.GetPosition()), 150, 240);
    }

    /// <summary>Their missiles are only for units.</summary>
    [Fact]
    public void So_do_diplomats_who_are_sent_against_a_building()
    {
        var squad = Deploy("MasterDiplomat");
        var building = Enemy(new Vector2(250, 0), "structures/acid_cannon");
        GameLoop.RunSeconds(0.5); // until it is seen
        RightClick(building.Targetable!.GetTargetPoint(), squad);
        GameLoop.RunSeconds(8);
        Assert.InRange(Vector2.Distance(squad.Transform.Position.ToVector2(), building.Transform.Position.ToVector2()), 130, 240);
    }

    /// <summary>They skip whoever is stunned already when they choose a target themselves.</summary>
    [Fact]
    public void Diplomats_do_not_run_up_to_an_enemy_because_they_have_stunned_him()
    {
        var squad = Deploy("MasterDiplomat");
        var enemy = Foe(150);
        enemy.modifiers!.AddModifier<BaseStunModifier>(ModifierIdentifiers.MasterDiplomatStun).Configure(null, 3);
        RightClick(enemy.GetTargetPoint(), squad);
        GameLoop.RunSeconds(1.5);
        Assert.InRange(Vector2.Distance(squad.Transform.Position.ToVector2(), enemy.GetPosition()), 130, 160);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_soldier_who_is_stunned_on_the_way_then_follows_his_squad_unless_it_was_stopped(bool isStopped)
    {
        var squad = Deploy("ArmyMarine");
        var stun = squad.GetSquadUnit(0)!.Get<StunActionScript>()!;
        squad.ChangeSquadPosition(place + new Vector2(300, 0), showFeedback: false);
        GameLoop.RunSeconds(1);
        stun.Stun();
        GameLoop.RunSeconds(2);
        var hitAt = stun.Transform.Position;
        if (isStopped) squad.HoldPosition();
        stun.RemoveStun();
        GameLoop.RunSeconds(8);
        Assert.Equal(!isStopped, squad.IsInFormation(0) && Vector3.Distance(stun.Transform.Position, hitAt) > 100);
    }

    [Fact]
    public void Mortar_brothers_set_up_in_time_and_shell_the_building()
    {
        AddLookout(150);
        var mortars = player.SpawnSquad(place,
            Assets.LoadTemplate("powers/mortar_squad")!, place, doTeleportAnim: false, unitTemplate: null, showFeedback: false)!;
        var nest = Enemy(new Vector2(330, 0), "structures/acid_cannon");
        nest.Targetable!.CanAttack = false;
        GameLoop.RunSeconds(0.5);
        RightClick(nest.Targetable.GetTargetPoint(), mortars);
        GameLoop.RunSeconds(12);
        Assert.True(nest.currentHealth < 100_000);
        Assert.InRange(Vector2.Distance(mortars.Transform.Position.ToVector2(), nest.Transform.Position.ToVector2()), 250, 400);
        RightClick(nest.Targetable.GetTargetPoint(), mortars);
        GameLoop.RunSeconds(1);
        Assert.Equal("power_mortarbros_ready", mortars.GetSquadUnit(0)!.Get<IdleBehaviour>()!.GetIdleClip()!.Name); // not on their backs again
    }

    [Theory]
    [InlineData(0)]
    [InlineData(90)]
    [InlineData(170)] // its tip
    public void They_stay_on_their_side_of_a_high_building_wherever_it_is_clicked(float height)
    {
        var squad = Deploy("ArmyGunner");
        var egg = Enemy(new Vector2(0, 190), "fellwright/great_egg"); // near enough to be seen
        GameLoop.RunSeconds(0.5);
        RightClick(egg.Transform.Position.ToVector2() + new Vector2(0, height), squad);
        GameLoop.RunSeconds(9);
        Assert.True(egg.currentHealth < 100_000);
        Assert.InRange(squad.Transform.Position.Y, place.Y - 10, egg.Transform.Position.Y - 40);
    }

    /// <summary>Nobody attacks it without an order, and an order on anything else in the fog is only a walk.</summary>
    [Theory]
    [InlineData(true, 85)] // the flag
    [InlineData(true, 0)] // as from a sign at the edge of the screen
    [InlineData(false, 0)]
    public void A_marked_goal_in_the_fog_is_attacked_when_they_see_it(bool isMarked, float height)
    {
        var (rangers, gunners) = (Deploy("ArmyMarine"), Deploy("ArmyGunner", -70));
        var egg = Enemy(new Vector2(480, 0), "fellwright/great_egg");
        egg.Targetable!.isAutotargetable = false; // like the great bones
        if (isMarked) Assets.LoadTemplate("hud/ObjectiveIndicator")!.Instantiate().Get<ObjectiveIndicatorScript>()!.Show(egg.Object, default, default, null);
        GameLoop.RunSeconds(0.5);
        Assert.False(egg.Targetable.Visible!.IsVisible());
        RightClick(egg.Transform.Position.ToVector2() + new Vector2(0, height), rangers, gunners);
        GameLoop.RunSeconds(14);
        Assert.True(egg.Targetable.Visible.IsVisible());
        Assert.Equal(isMarked, egg.currentHealth < 100_000);
        Assert.All([rangers, gunners], squad => Assert.Equal(isMarked ? egg.Targetable : null, squad.GetSquadUnit(0)!.GetTargetable()!.ManualTargetMove));
    }

    /// <summary>Without an enemy there, the order is for the place that the sign is about.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_enemy_below_a_sign_at_the_edge_of_the_screen_is_attacked(bool isThere)
    {
        var squad = Deploy("ArmyMarine", 380);
        var goal = new SceneObject("Goal");
        goal.Transform.Place((place + new Vector2(1100, 0)).ToVector3());
        var sign = PoolManager.Spawn(Assets.LoadTemplate("hud/ObjectiveWarning")!)!;
        sign.Get<BaseWarningScript>()!.SetReferenceTransform(goal.Transform);
        GameLoop.RunSeconds(1);
        var at = UniqueGameObjects.GetGuiCamera()!.WorldToScreen(sign.Transform.Position.ToVector2());
        var under = UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(at);
        var enemy = isThere ? Foe(under.X - place.X) : null;
        if (enemy != null) enemy.Transform.Place((under - new Vector2(0, 15)).ToVector3());
        GameLoop.RunSeconds(1);
        Assert.Equal(isThere, sign.Child("Marker/Disc")!.Get<Sprite>()!.Alpha < 0.6f);
        RightClick(under, squad);
        Assert.Same(enemy, squad.GetSquadUnit(0)!.GetTargetable()!.ManualTargetMove);
        Assert.Equal(isThere, squad.rallyPoint.X < under.X + 100);
    }

    [Fact]
    public void No_flag_looks_like_a_walk_when_they_are_selected_again()
    {
        var squad = Deploy("ArmyMarine");
        var enemy = Foe(270);
        foreach (var isWalk in (ReadOnlySpan<bool>)[false, true])
        {
            RightClick(isWalk ? place - new Vector2(200, 0) : enemy.GetTargetPoint(), squad);
            GameLoop.RunSeconds(0.3);
            squad.SelectSquad(); // as after a power
            Assert.Equal((true, isWalk), (squad.IsMoving(), squad.RallyFlag!.Get<Sprite>()!.Alpha > 0));
        }
    }

    [Fact]
    public void A_building_that_is_remembered_in_the_fog_can_be_attacked_too()
    {
        new SceneObject("Memory").Add<FogLastViewSystem>().markerTemplate = Assets.LoadTemplate("fog/last_view")!;
        var squad = Deploy("ArmyMarine");
        var egg = Enemy(new Vector2(480, 0), "fellwright/great_egg");
        egg.Targetable!.isAutotargetable = false;
        foreach (var x in (ReadOnlySpan<float>)[300, 0])
        {
            squad.ForceRelocate(place + new Vector2(x, 0));
            GameLoop.RunSeconds(1);
            Assert.Equal(x > 0, egg.Targetable.Visible!.IsVisible());
        }
        RightClick(egg.Transform.Position.ToVector2(), squad);
        GameLoop.RunSeconds(14);
        Assert.True(egg.currentHealth < 100_000);
    }

    [Theory]
    [InlineData("ArmyMarine", 25)]
    [InlineData("MechaBrawler", 25)]
    [InlineData("MasterGuardian", 90)] // out of reach of their blades
    public void Whoever_is_attacked_at_a_building_defends_himself_and_then_goes_on_with_it(string kind, float away)
    {
        var squad = Deploy(kind);
        var egg = Enemy(new Vector2(0, 190), "fellwright/great_egg");
        GameLoop.RunSeconds(0.5);
        RightClick(egg.Transform.Position.ToVector2(), squad);
        GameLoop.RunSeconds(7);
        Assert.True(egg.currentHealth < 100_000);

        var runner = Enemy(squad.Transform.Position.ToVector2() + new Vector2(away, 0) - place, "fellwright/vilerunner");
        runner.currentHealth = 300;
        Hit(squad.GetSquadUnit(0)!.GetHealthComponent()!, 1, runner);
        GameLoop.RunSeconds(6);
        Assert.False(runner.IsAlive());
        var left = egg.currentHealth;
        GameLoop.RunSeconds(6);
        Assert.True(egg.currentHealth < left);
    }

    /// <summary>If they aimed at it for a moment, they would have to look for the enemy again, one after the other.</summary>
    [Fact]
    public void Rangers_under_fire_who_are_sent_against_a_building_go_on_shooting_back()
    {
        var squad = Deploy("ArmyMarine");
        var runner = Enemy(new Vector2(60, 0), "fellwright/vilerunner");
        GameLoop.RunSeconds(3);
        var egg = Enemy(new Vector2(0, 100), "fellwright/great_egg");
        for (var i = 0; i < 10; i++)
        {
            Hit(squad.GetSquadUnit(0)!.GetHealthComponent()!, 1, runner);
            if (i == 0) RightClick(egg.Transform.Position.ToVector2(), squad);
            GameLoop.RunSeconds(0.2);
            Assert.All(squad.squadSlots, slot => Assert.Same(runner.Targetable, slot.unit!.Get<RangeAttackBehaviour>()!.GetTarget()));
        }
        Assert.Same(egg.Targetable, squad.Order.Target);
    }

    [Theory]
    [InlineData(25)]
    [InlineData(100)]
    public void Gunners_who_are_pushed_away_from_their_building_come_back(float distance)
    {
        var squad = Deploy("ArmyGunner");
        var egg = Enemy(new Vector2(270, 0), "fellwright/great_egg").Targetable!;
        RightClick(egg.GetTargetPoint(), squad);
        GameLoop.RunSeconds(8);
        foreach (var slot in squad.squadSlots)
            slot.unit!.Get<NavMovementBehaviour>()!.GetNavMovement().Relocate(-Vector2.UnitX, distance, checkPhysics2d: false, checkNavMesh: true);
        GameLoop.RunSeconds(6);
        Assert.All(squad.squadSlots, static slot => Assert.True(slot.unit!.Get<ArmyGunnerRayAttackScript>()!.IsRunning()));
    }

    /// <summary>In a group, their place can be beside a different building.</summary>
    [Theory]
    [InlineData("MechaBrawler")]
    [InlineData("MasterGuardian")]
    public void With_blades_they_go_to_the_building_they_were_sent_against_after_defending_themselves(string kind)
    {
        var (blades, gunners) = (Deploy(kind), Deploy("ArmyGunner", 130));
        var (beside, chosen) = (Enemy(new Vector2(280, 100), "structures/acid_cannon"), Enemy(new Vector2(380, 100), "structures/acid_cannon"));
        var runner = Enemy(new Vector2(300, 66), "fellwright/vilerunner");
        runner.currentHealth = 300;
        runner.SetInvulnerable(true);
        GameLoop.RunSeconds(0.5);
        RightClick(chosen.Targetable!.GetTargetPoint(), gunners, blades);
        GameLoop.RunSeconds(9);
        Assert.Same(runner.Targetable, GetAim());
        runner.SetInvulnerable(false);
        for (var i = 0; i < 60; i++)
        {
            GameLoop.RunSeconds(0.1);
            Assert.NotSame(beside.Targetable, GetAim());
        }
        Assert.False(runner.IsAlive());
        Assert.Same(chosen.Targetable, GetAim());

        TargetableBehaviour? GetAim() => blades.GetSquadUnit(0)!.Get<RangeAttackBehaviour>()!.GetTarget();
    }

    [Fact]
    public void They_can_be_called_away_at_any_moment()
    {
        var squad = Deploy("ArmyMarine");
        var enemy = Foe(270);
        for (var i = 0; i < 23; i++)
        {
            squad.ForceRelocate(place);
            RightClick(enemy.GetTargetPoint(), squad);
            GameLoop.RunSeconds(5 + i / 30.0);
            RightClick(place, squad);
            GameLoop.RunSeconds(4);
            Assert.InRange(Vector2.Distance(squad.Transform.Position.ToVector2(), place), 0, 5);
        }
    }

    /// <summary>As a film does, which knows nothing of their enemy.</summary>
    [Fact]
    public void Whoever_else_sends_them_somewhere_is_obeyed_too()
    {
        var squad = Deploy("ArmyMarine");
        RightClick(Foe(270).GetTargetPoint(), squad);
        GameLoop.RunSeconds(5);
        squad.ChangeSquadPosition(place - new Vector2(60, 0), showFeedback: false);
        GameLoop.RunSeconds(6);
        Assert.InRange(Vector2.Distance(squad.Transform.Position.ToVector2(), place - new Vector2(60, 0)), 0, 5);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_new_squad_that_is_attacked_on_its_way_defends_itself_unless_it_was_sent_there(bool isSent)
    {
        var squad = Deploy("ArmyMarine");
        var (enemy, goal) = (Foe(120), place - new Vector2(250, 0));
        squad.ChangeSquadPosition(goal, showFeedback: false);
        squad.Object.AddComponentIfNotExist<FirstMarchScript>().Begin();
        if (isSent) squad.ChangeSquadPosition(goal, showFeedback: false);
        GameLoop.RunSeconds(0.5);
        squad.UnitReceivedDamage(enemy);
        GameLoop.RunSeconds(6);
        Assert.Equal(isSent, Vector2.Distance(squad.Transform.Position.ToVector2(), goal) < 5);
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(true, true)]
    public void A_new_squad_comes_closer_to_hit_whoever_attacks_its_refinery_unless_it_was_sent_there(bool isSent, bool changesArmor)
    {
        var squad = Deploy("ArmyMarine");
        squad.Object.AddComponentIfNotExist<FirstMarchScript>().Begin();
        if (isSent) squad.ChangeSquadPosition(place, showFeedback: false);
        if (changesArmor) Swap(squad, "ArmyGunner", 5);
        var refinery = Assets.LoadTemplate("structures/refinery")!.Instantiate();
        refinery.Transform.Place((place + new Vector2(220, 0)).ToVector3());
        var raider = Foe(280);
        refinery.GetHealthComponent()!.doDamage(new DamageData(raider.Object, 1, DamageType.Normal, RangeType.Melee));
        GameLoop.RunSeconds(4);
        Assert.Equal(isSent, raider.health!.IsFull());
    }

    [Theory]
    [InlineData("mercenary")]
    [InlineData("power_girl")]
    public void A_hero_who_shoots_as_far_as_he_sees_follows_an_enemy_who_walks_away(string hero)
    {
        Bring("heroes/" + hero);
        var squad = player.GetMainHeroSquad()!;
        var enemy = Foe(150);
        RightClick(enemy.GetTargetPoint(), squad);
        var movement = enemy.NavMovementBehaviour!;
        movement.movement!.speed = 0.8f;
        movement.SetDestination(enemy.GetPosition() + new Vector2(500, 100));
        for (var i = 0; i < 600; i++)
        {
            movement.Move();
            GameLoop.RunSeconds(1 / 30.0);
        }
        Assert.InRange(Vector2.Distance(squad.Transform.Position.ToVector2(), enemy.GetPosition()), 150, 290);
    }

    [Fact]
    public void Only_squads_that_can_hit_a_flyer_are_sent_against_it()
    {
        var (rangers, brawler) = (Deploy("ArmyMarine"), Deploy("MechaBrawler", -60));
        var flyer = Foe(270, "fellwright/fellwing");
        RightClick(flyer.GetTargetPoint(), brawler);
        Assert.NotNull(SceneObject.Find("ErrorMarker"));
        GameLoop.RunSeconds(3);
        Assert.Null(SceneObject.Find("ErrorMarker"));
        RightClick(flyer.GetTargetPoint(), brawler, rangers);
        Assert.NotNull(SceneObject.Find("ErrorMarker"));
        GameLoop.RunSeconds(3);
        Assert.Equal(place.X - 60, brawler.Transform.Position.X, 1f);
        Assert.True(rangers.Transform.Position.X > place.X + 30);
        Assert.Same(flyer, rangers.GetSquadUnit(0)!.GetTargetable()!.ManualTargetMove);
    }

    [Theory]
    [InlineData(0.2, false)]
    [InlineData(1.5, false)]
    [InlineData(3.5, false)]
    [InlineData(1.5, true)]
    public void A_squad_that_changes_its_armor_stays_selected_and_obeys(double after, bool isGroup)
    {
        var squad = Deploy("ArmyMarine");
        Orders.Select(isGroup ? [squad, Deploy("ArmyGunner", -120)] : [squad]);
        var successor = Swap(squad, "ArmySniper", after);
        var goal = place + new Vector2(100, 90);
        RightClick(goal);
        GameLoop.RunSeconds(8);
        Assert.InRange(Vector2.Distance(successor.Transform.Position.ToVector2(), goal), 0, 60);
        Assert.True(successor.isSelected);
    }

    /// <summary>Either the group is made meanwhile, or it is selected.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_squad_that_changes_its_armor_belongs_to_its_group_meanwhile(bool isMadeMeanwhile)
    {
        var squad = Deploy("ArmyMarine");
        var groups = SceneObject.FindFirst<StandaloneControlGroupsController>()!;
        Orders.Select([squad]);
        if (!isMadeMeanwhile) groups.StoreGroup(0);
        var successor = Swap(squad, "ArmySniper", 0.1);
        UniqueGameObjects.GetGameBackgroundTouch()!.UnselectObject(); // as the button in its ring does
        GameLoop.RunSeconds(0.3);
        if (isMadeMeanwhile) groups.StoreGroup(0);
        if (isMadeMeanwhile) GameLoop.RunSeconds(6);
        Orders.Select([]);
        groups.SelectGroup(0, moveCamera: false);
        GameLoop.RunSeconds(6);
        Assert.True(successor.isSelected);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_squad_that_changes_its_armor_keeps_its_enemy_unless_it_is_sent_elsewhere(bool isSentElsewhere)
    {
        var squad = Deploy("ArmyMarine");
        var enemy = Foe(270);
        RightClick(enemy.GetTargetPoint(), squad);
        GameLoop.RunSeconds(5);
        var successor = Swap(squad, "ArmyGunner", 1.5);
        if (isSentElsewhere) RightClick(place - new Vector2(100, 0));
        GameLoop.RunSeconds(6);
        Assert.Equal(isSentElsewhere ? null : enemy, successor.GetSquadUnit(0)!.GetTargetable()!.ManualTargetMove);
        Assert.InRange(Vector2.Distance(successor.Transform.Position.ToVector2(), enemy.GetPosition()), 130, isSentElsewhere ? 380 : 230);
    }

    [Fact]
    public void A_squad_whose_new_armor_cannot_hit_its_enemy_says_so()
    {
        var squad = Deploy("MasterChanneller");
        RightClick(Foe(270, "fellwright/fellwing").GetTargetPoint(), squad);
        GameLoop.RunSeconds(1);
        Assert.NotNull(squad.GetSquadUnit(0)!.GetTargetable()!.ManualTargetMove);
        Swap(squad, "MasterGuardian", 0);
        var isTold = false;
        for (var i = 0; i < 40 && !isTold; i++)
        {
            GameLoop.RunSeconds(0.2);
            var texts = new List<TextMesh>();
            SceneObject.FindAll(texts);
            isTold = texts.Exists(static text => text.Text == Localization.GetLocalizedString("REFUSED_FLYER"));
        }
        Assert.True(isTold);
    }

    [Fact]
    public void A_group_does_not_wait_for_a_squad_that_has_fallen()
    {
        var (rangers, slow) = (Deploy("ArmyMarine"), Deploy("MechaBrawler", -80));
        RightClick(place + new Vector2(250, 0), slow, rangers);
        GameLoop.RunSeconds(0.5);
        var soldier = rangers.GetSquadUnit(0)!.Get<MovementBehaviour>()!;
        Assert.True(soldier.GetSpeed() < soldier.TopSpeed);
        slow.GetSquadUnit(0)!.GetHealthComponent()!.Kill();
        GameLoop.RunSeconds(0.2);
        Assert.Equal(soldier.TopSpeed, soldier.GetSpeed());
    }

    [Fact]
    public void A_group_does_not_crawl_because_somebody_is_slowed_when_it_sets_out()
    {
        var (rangers, gunners) = (Deploy("ArmyMarine"), Deploy("ArmyGunner", -80));
        foreach (var slot in gunners.squadSlots) slot.unit!.Get<MovementBehaviour>()!.SpeedMultiplier = 0.1f; // as on ice
        RightClick(place + new Vector2(250, 0), gunners, rangers);
        GameLoop.RunSeconds(0.5);
        var soldier = rangers.GetSquadUnit(0)!.Get<MovementBehaviour>()!;
        Assert.True(soldier.GetSpeed() > soldier.TopSpeed / 2);
    }

    [Fact]
    public void A_squad_does_not_run_ahead_of_its_group_because_a_fallen_member_is_replaced()
    {
        var (rangers, slow) = (Deploy("ArmyMarine"), Deploy("MechaBrawler", -80));
        RightClick(place + new Vector2(250, 0), slow, rangers);
        GameLoop.RunSeconds(0.5);
        rangers.GoTo(rangers.rallyPoint); // they get their order again
        GameLoop.RunSeconds(0.5);
        var soldier = rangers.GetSquadUnit(0)!.Get<MovementBehaviour>()!;
        Assert.True(soldier.GetSpeed() < soldier.TopSpeed);
    }

    [Fact]
    public void A_squad_that_was_held_up_on_its_way_goes_on_at_its_own_speed()
    {
        var (rangers, slow) = (Deploy("ArmyMarine"), Deploy("MechaBrawler", -80));
        RightClick(place + new Vector2(400, 0), slow, rangers);
        GameLoop.RunSeconds(0.5);
        var soldier = rangers.GetSquadUnit(0)!.Get<MovementBehaviour>()!;
        Assert.True(soldier.GetSpeed() < soldier.TopSpeed);
        foreach (var slot in rangers.squadSlots) slot.unit!.Get<StunActionScript>()!.Stun();
        GameLoop.RunSeconds(2.5);
        foreach (var slot in rangers.squadSlots) slot.unit!.Get<StunActionScript>()!.RemoveStun();
        GameLoop.RunSeconds(0.5);
        Assert.True(rangers.IsMoving() && slow.IsMoving());
        Assert.Equal(soldier.TopSpeed, soldier.GetSpeed());
    }

    [Fact]
    public void A_squad_that_is_sent_ahead_to_where_its_group_goes_does_not_wait_for_the_others()
    {
        var (rangers, slow) = (Deploy("ArmyMarine"), Deploy("MechaBrawler", -80));
        RightClick(place + new Vector2(400, 0), slow, rangers);
        GameLoop.RunSeconds(0.5);
        var goal = rangers.rallyPoint;
        rangers.ChangeSquadPosition(goal, showFeedback: false);
        GameLoop.RunSeconds(0.5);
        var soldier = rangers.GetSquadUnit(0)!.Get<MovementBehaviour>()!;
        Assert.Equal(soldier.TopSpeed, soldier.GetSpeed());
    }

    [Fact]
    public void Channellers_that_are_sent_far_away_together_are_as_fast_as_a_single_one()
    {
        var (one, other) = (Deploy("MasterChanneller"), Deploy("MasterChanneller", -80));
        RightClick(place + new Vector2(400, 0), one, other);
        GameLoop.RunSeconds(0.5);
        var ball = other.GetSquadUnit(0)!.Get<MovementBehaviour>()!;
        Assert.True(ball.GetSpeed() > 2 * ball.Speed);
    }

    private void RightClick(Vector2 at, params SquadBehaviour[] squads)
    {
        if (squads.Length > 0) Orders.Select([.. squads]);
        GameLoop.Run(2);
        InputFeed.Click(UniqueGameObjects.GetWorldCamera()!.WorldToScreen(at), Key.Mouse1);
        GameLoop.Run(4);
    }

    /// <summary>Between the squad and an enemy. No shot goes through it.</summary>
    private void AddBarrier()
    {
        var barrier = new SceneObject("Barrier").Add<BoxCollider>();
        barrier.Size = new Vector2(10, 400);
        barrier.Transform.Place((place + new Vector2(200, 0)).ToVector3());
    }

    private SquadBehaviour Deploy(string kind, float x = 0)
    {
        var at = place + new Vector2(x, 0);
        var squad = player.SpawnSquad(at, player.GetSquadTemplate(kind)!, at, doTeleportAnim: false, unitTemplate: null, showFeedback: false)!;
        GameLoop.RunSeconds(1);
        return squad;
    }

    private SquadBehaviour Swap(SquadBehaviour squad, string kind, double seconds)
    {
        SquadBehaviour? successor = null;
        squad.EventSquadSwapStarted.Add((_, after) => successor = after);
        Assert.True(player.SwapSquad(squad, player.GetSquadTemplate(kind)!));
        GameLoop.RunSeconds(seconds);
        return successor!;
    }

    /// <summary>They only look.</summary>
    private void AddLookout(float x) => Deploy("ArmyMarine", x).squadSlots.ForEach(static slot => slot.unit!.GetTargetable()!.CanAttack = false);

    private PeripheralTrapPressScript AddPress(float x)
    {
        var press = Assets.LoadTemplate("structures/trap_press")!.Instantiate();
        press.Transform.Place((place + new Vector2(x, 0)).ToVector3());
        return press.Get<PeripheralTrapPressScript>()!;
    }

    /// <summary>An enemy who takes it, and already has a picture that can be clicked.</summary>
    private TargetableBehaviour Foe(float x, string template = "fellwright/grimcrusher")
    {
        var enemy = Enemy(new Vector2(x, 0), template).Targetable!;
        var actions = enemy.Get<ActionsBehaviour>()!;
        enemy.CanAttack = false;
        enemy.NavMovementBehaviour!.CanMove = false;
        actions.Enabled = true;
        GameLoop.RunSeconds(0.5);
        actions.Enabled = false;
        enemy.NavMovementBehaviour.CanMove = true;
        return enemy;
    }
}
