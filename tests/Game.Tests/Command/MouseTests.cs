using System.Diagnostics.CodeAnalysis;
using Quellmarch.Developer;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Command;

/// <summary>Selects three squads and gives them orders with the mouse, in the real scene.</summary>
public sealed class MouseTests : SceneTest
{
    private static readonly Vector2[] places = [new(450, 560), new(600, 560), new(750, 560)];

    private ArmyPlayerController player;
    private Camera camera;
    private SquadBehaviour[] squads;

    public MouseTests()
    {
        Play("command");
        GameLoop.Run(2);
        Deploy();
    }

    [Fact]
    public void Clicks_shift_and_rectangles_select_what_one_expects()
    {
        Click(squads[0]);
        AssertSelected(0);
        Click(squads[0]); // a second click on it changes nothing
        AssertSelected(0);
        Shift(true);
        Click(squads[1]);
        AssertSelected(0, 1);
        Click(new Vector2(600, 800)); // missed
        AssertSelected(0, 1);
        Click(squads[0]);
        AssertSelected(1);
        Drag(new Vector2(700, 500), new Vector2(800, 620));
        AssertSelected(1, 2);
        Shift(false);
        Drag(new Vector2(400, 500), new Vector2(650, 620));
        AssertSelected(0, 1);
        Click(squads[2]);
        AssertSelected(2);
        Drag(new Vector2(400, 500), new Vector2(800, 620));
        AssertSelected(0, 1, 2);
        Click(new Vector2(600, 800));
        AssertSelected();
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(700, 0.3f)]
    [InlineData(700, 1.5f)]
    [InlineData(550, 0.3f)]
    [InlineData(550, 1.5f)]
    public void A_rectangle_also_takes_a_squad_that_is_changing_its_armor(float from, float seconds)
    {
        squads[1].EventSquadSwapStarted.Add((_, after) => squads[1] = after);
        Assert.True(player.SwapSquad(squads[1], player.GetSquadTemplate("ArmySniper")!));
        GameLoop.RunSeconds(seconds);
        Drag(new Vector2(from, 500), new Vector2(from == 550 ? 650 : 400, 620));
        GameLoop.RunSeconds(6);
        AssertSelected(from == 550 ? [1] : [0, 1]);
    }

    [Theory]
    [InlineData(16 / 9f, 768)] // a maximized window on a usual display is a little wider than the display
    [InlineData(21 / 9f, 600)]
    public void Only_a_very_wide_display_shows_less_of_the_height(float display, float height)
    {
        Screen.DisplayAspect = display;
        Screen.Resize(1920, 1009);
        GameLoop.Run(2);
        Assert.Equal(height, camera.Size);
    }

    /// <summary>The view moves on before he lets go of the button.</summary>
    [Fact]
    public void A_click_while_the_view_scrolls_is_for_what_was_under_the_pointer()
    {
        InputFeed.Press(Key.D);
        GameLoop.Run(10);
        PressAWhile(squads[0].squadSlots[0].unit!.GetTargetable()!.GetTargetPoint() + new Vector2(3, 3), Key.Mouse0);
        AssertSelected(0);
        PressAWhile(new Vector2(520, 700), Key.Mouse1);
        InputFeed.Release(Key.D);
        Assert.InRange(Vector2.Distance(squads[0].rallyPoint, new Vector2(520, 700)), 0, 5);

        void PressAWhile(Vector2 at, Key button)
        {
            InputFeed.MovePointer(camera.WorldToScreen(at));
            InputFeed.Press(button);
            GameLoop.Run(7);
            InputFeed.Release(button);
            GameLoop.Run(2);
        }
    }

    /// <summary>A sign at the edge waits there, unseen, until it has something to point at.</summary>
    [Theory]
    [InlineData(5)]
    [InlineData(30)] // an order draws no box, however long the button is held
    public void So_is_one_in_the_middle_of_the_screen(int frames)
    {
        Click(squads[0]);
        InputFeed.Press(Key.D);
        GameLoop.Run(5);
        var middle = new Vector2(Screen.Width, Screen.Height) / 2;
        var goal = camera.ScreenToWorld(middle);
        InputFeed.MovePointer(middle);
        InputFeed.Press(Key.Mouse1);
        GameLoop.Run(frames);
        InputFeed.Release(Key.Mouse1);
        GameLoop.Run(2);
        InputFeed.Release(Key.D);
        Assert.InRange(Vector2.Distance(squads[0].rallyPoint, goal), 0, 25);
    }

    [Fact]
    public void An_order_for_nobody_says_so()
    {
        Click(squads[0]);
        Click(new Vector2(600, 700), Key.Mouse1);
        Assert.Null(SceneObject.Find("ErrorMarker"));
        Click(new Vector2(600, 800));
        Click(new Vector2(600, 700), Key.Mouse1);
        Assert.NotNull(SceneObject.Find("ErrorMarker"));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)] // the rules only move on in every other frame
    public void So_does_one_for_a_group_that_has_fallen(int frames)
    {
        Drag(new Vector2(400, 500), new Vector2(650, 620));
        GameLoop.Run(frames);
        foreach (var squad in squads.Take(2))
            foreach (var slot in squad.squadSlots.ToArray()) slot.unit!.GetHealthComponent()!.Kill();
        GameLoop.RunSeconds(1);
        Click(new Vector2(600, 700), Key.Mouse1);
        Assert.NotNull(SceneObject.Find("ErrorMarker"));
    }

    [Fact]
    public void A_click_between_the_soldiers_takes_their_squad_unless_an_enemy_stands_there()
    {
        Vector2[] around = [new(-45, -20), new(45, -20), new(0, 50)];
        var between = places[0] + new Vector2(0, 15);
        Scatter();
        Click(between);
        AssertSelected(0);
        Click(places[0] + new Vector2(0, 120));
        AssertSelected();

        var enemy = Assets.LoadTemplate("fellwright/grimcrusher")!.Instantiate().Get<TargetableBehaviour>()!;
        enemy.Transform.Place((between - new Vector2(0, 10)).ToVector3());
        GameLoop.RunSeconds(0.2);
        enemy.Get<ActionsBehaviour>()!.Enabled = false;
        Scatter();
        Click(between);
        AssertSelected();
        Assert.True(player.IsManualTarget(enemy));

        void Scatter()
        {
            for (var i = 0; i < around.Length; i++) squads[0].squadSlots[i].unit!.Transform.Place((places[0] + around[i]).ToVector3());
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)] // beside him, where a click would otherwise still count for him
    public void A_flyer_in_front_of_a_tower_only_takes_the_clicks_on_his_body(bool isOnBody)
    {
        var enemy = Assets.LoadTemplate("fellwright/fellwing")!.Instantiate().Get<TargetableBehaviour>()!;
        enemy.Transform.Place(new Vector3(620, 700, 0));
        GameLoop.RunSeconds(0.2);
        enemy.Object.Get<ActionsBehaviour>()!.Enabled = false; // he stays there
        var picture = enemy.Get<BasicSpriteTouchBehaviour>()!;
        picture.extraArea = new Vector2(20, 0);
        var body = picture.sprites[0].WorldBounds;
        var point = isOnBody ? body.Center : new Vector2(body.Right + 5, body.Center.Y);
        var building = Assets.LoadTemplate("structures/deploy_platform")!.Instantiate();
        building.Transform.Place(point.ToVector3());
        GameLoop.RunSeconds(0.1);
        Click(point);
        Assert.Equal((isOnBody, !isOnBody), (player.IsManualTarget(enemy), building.Get<SelectObjectBehaviour>()!.IsObjectSelected()));
    }

    [Theory]
    [InlineData(-12, false)]
    [InlineData(12, true)]
    public void Of_a_soldier_and_a_building_a_click_takes_the_one_in_front(float buildingsY, bool isSoldier)
    {
        var building = Assets.LoadTemplate("structures/deploy_platform")!.Instantiate();
        building.Transform.Place((places[0] + new Vector2(0, buildingsY)).ToVector3());
        GameLoop.RunSeconds(0.2);
        foreach (var slot in squads[0].squadSlots) slot.unit!.Transform.Place(places[0].ToVector3());
        Click(places[0]);
        Assert.Equal(!isSoldier, building.Get<SelectObjectBehaviour>()!.IsObjectSelected());
        if (isSoldier) AssertSelected(0);
        else AssertSelected();
        GameLoop.RunSeconds(0.5); // sooner, it would be a double click on him
        if (!isSoldier)
        {
            Click(places[0]); // the building is selected already, so this is for the soldier behind it
            AssertSelected(0);
            return;
        }
        Click(places[0]); // he is selected already, so this is for what he hides
        Assert.True(building.Get<SelectObjectBehaviour>()!.IsObjectSelected());
        AssertSelected();
        GameLoop.RunSeconds(0.5);
        Click(places[0]);
        AssertSelected(0);
        Click(places[0]);
        AssertSelected(0);
    }

    /// <summary>They would cover it completely.</summary>
    [Theory]
    [InlineData(-4, false)]
    [InlineData(24, true)]
    public void Soldiers_on_a_free_tower_site_leave_it_the_clicks_on_its_plate(float height, bool isSoldier)
    {
        var site = Assets.LoadTemplate("structures/tower_holder")!.Instantiate();
        site.Transform.Place(places[0].ToVector3());
        GameLoop.RunSeconds(0.5);
        foreach (var slot in squads[0].squadSlots) slot.unit!.Transform.Place((places[0] - new Vector2(0, 8)).ToVector3());
        Click(places[0] + new Vector2(0, height));
        Assert.Equal((!isSoldier, isSoldier), (site.Get<SelectObjectBehaviour>()!.IsObjectSelected(), squads[0].isSelected));
    }

    [Theory]
    [InlineData(-12, false)]
    [InlineData(12, true)]
    public void Of_an_enemy_and_a_building_a_click_takes_the_one_in_front(float buildingsY, bool isEnemy)
    {
        var place = new Vector2(620, 760);
        var building = Assets.LoadTemplate("structures/deploy_platform")!.Instantiate();
        building.Transform.Place((place + new Vector2(0, buildingsY)).ToVector3());
        var enemy = Assets.LoadTemplate("fellwright/grimcrusher")!.Instantiate().Get<TargetableBehaviour>()!;
        enemy.Transform.Place(place.ToVector3());
        GameLoop.RunSeconds(0.2);
        enemy.Object.Get<ActionsBehaviour>()!.Enabled = false; // he stands still
        Click(enemy.Transform.Position.ToVector2());
        Assert.Equal((isEnemy, !isEnemy), (player.IsManualTarget(enemy), building.Get<SelectObjectBehaviour>()!.IsObjectSelected()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_right_click_on_an_enemy_attacks_him_whatever_is_behind_him(bool isBuilding)
    {
        var place = places[1];
        if (isBuilding)
        {
            place = new Vector2(620, 760);
            Assets.LoadTemplate("structures/deploy_platform")!.Instantiate().Transform.Place((place + new Vector2(0, 12)).ToVector3());
        }
        var enemy = Assets.LoadTemplate("fellwright/grimcrusher")!.Instantiate().Get<TargetableBehaviour>()!;
        enemy.Transform.Place((place - new Vector2(0, 10)).ToVector3());
        GameLoop.RunSeconds(0.2);
        enemy.Object.Get<ActionsBehaviour>()!.Enabled = false; // he stands still
        Click(squads[0]);
        Click(enemy.GetTargetPoint(), Key.Mouse1);
        Assert.All(squads[0].squadSlots, slot => Assert.Same(enemy, slot.unit!.GetTargetable()!.ManualTargetMove));
        AssertSelected(0);
    }

    [Fact]
    public void A_click_on_a_building_beside_the_soldier_in_front_of_it_takes_the_building()
    {
        var building = Assets.LoadTemplate("structures/deploy_platform")!.Instantiate();
        building.Transform.Place((places[0] + new Vector2(0, 12)).ToVector3());
        GameLoop.RunSeconds(0.2);
        foreach (var slot in squads[0].squadSlots) slot.unit!.Transform.Place(places[0].ToVector3());
        var soldier = squads[0].squadSlots[0].unit!.Get<BasicSpriteTouchBehaviour>()!;
        var beside = soldier.sprites[0].WorldBounds.Right + soldier.extraArea.X / 4;
        var place = new Vector2(beside, building.Transform.Position.Y);
        Assert.True(soldier.EvaluateTouch(place));
        Click(place);
        Assert.True(building.Get<SelectObjectBehaviour>()!.IsObjectSelected());
        AssertSelected();
    }

    [Fact]
    public void A_rectangle_ends_when_a_film_begins()
    {
        InputFeed.MovePointer(camera.WorldToScreen(new Vector2(400, 500)));
        InputFeed.Press(Key.Mouse0);
        GameLoop.Run(2);
        InputFeed.MovePointer(camera.WorldToScreen(new Vector2(800, 620)));
        GameLoop.Run(2);
        UniqueGameObjects.GetInputBlocker()!.Block(1);
        GameLoop.Run(2);
        Assert.False(SceneObject.FindFirst<StandaloneUnitsSelectionView>()!.IsVisible);
        InputFeed.Release(Key.Mouse0);
        GameLoop.Run(3);
        AssertSelected();
    }

    [Fact]
    public void Squads_selected_before_a_film_are_selected_after_it()
    {
        Drag(new Vector2(400, 500), new Vector2(650, 620));
        AssertSelected(0, 1);
        UniqueGameObjects.GetInputBlocker()!.Block(1);
        GameLoop.RunSeconds(0.5);
        AssertSelected();
        GameLoop.RunSeconds(1);
        AssertSelected(0, 1);
        Click(new Vector2(600, 700), Key.Mouse1);
        Assert.InRange(Vector2.Distance(squads[1].rallyPoint, new Vector2(600, 700)), 0, 120);
    }

    [Fact]
    public void A_much_wider_window_does_not_zoom_in()
    {
        var zoom = camera.Zoom;
        Screen.Resize(3840, 1080);
        GameLoop.Run(5);
        Screen.Resize(1280, 800);
        GameLoop.Run(5);
        Assert.Equal(zoom, camera.Zoom, 0.01f);
    }

    [Fact]
    public void The_right_button_sends_a_group_also_while_the_left_one_draws()
    {
        Drag(new Vector2(400, 500), new Vector2(800, 620));
        InputFeed.MovePointer(camera.WorldToScreen(new Vector2(300, 700)));
        InputFeed.Press(Key.Mouse0);
        GameLoop.Run(1);
        Click(new Vector2(620, 760), Key.Mouse1);
        AssertSelected(0, 1, 2);
        InputFeed.Release(Key.Mouse0);
        GameLoop.RunSeconds(8);
        Assert.InRange(Vector2.Distance(new Vector2(620, 760), squads[0].rallyPoint), 0, 0.1f);
        Assert.Equal(3, squads.Select(squad => squad.rallyPoint).Distinct().Count());
        Assert.All(squads, squad => Assert.InRange(Vector2.Distance(squad.Transform.Position.ToVector2(), new Vector2(620, 760)), 0, 110));
    }

    [Fact]
    public void Squads_sent_together_arrive_together_and_one_sent_alone_walks_at_its_own_speed()
    {
        var slow = player.SpawnSquad(SquadType.MECHA_BRAWLER, places[1])!;
        GameLoop.RunSeconds(1);
        var controls = SceneObject.FindFirst<UnitMovementControllerTouchBehaviour>()!;
        controls.Select([slow, squads[0]]);
        var goal = new Vector2(600, 860);
        Click(goal, Key.Mouse1);
        for (var i = 0; i < 900 && WayOf(squads[0]) > 20; i++) GameLoop.Run(1);
        Assert.InRange(WayOf(slow), 0, 40);

        GameLoop.RunSeconds(3);
        controls.Select([squads[0]]);
        Click(places[0], Key.Mouse1);
        GameLoop.RunSeconds(1);
        var soldier = squads[0].squadSlots[0].unit!.Get<MovementBehaviour>()!;
        Assert.Equal(soldier.TopSpeed, soldier.GetSpeed());

        static float WayOf(SquadBehaviour squad) => Vector2.Distance(squad.Transform.Position.ToVector2(), squad.rallyPoint);
    }

    /// <summary>The soldiers' way around a corner takes as long as the machine's direct one, although they start near the goal.</summary>
    [Fact]
    public void Squads_sent_together_arrive_together_even_if_some_have_to_go_around_something()
    {
        var slow = player.SpawnSquad(SquadType.MECHA_BRAWLER, places[1])!;
        foreach (var (center, width, height) in ((Vector2, float, float)[])[(new(380, 650), 340, 20), (new(540, 540), 20, 240)])
            Template.Build("Wall", o => o.Add<NavMeshObstacle2dQuad>().SetGameSize(width, height)).Instantiate().Transform.Place(center.ToVector3());
        GameLoop.RunSeconds(1);
        SceneObject.FindFirst<UnitMovementControllerTouchBehaviour>()!.Select([slow, squads[0]]);
        Click(new Vector2(600, 860), Key.Mouse1);
        for (var i = 0; i < 900 && WayOf(slow) > 20; i++) GameLoop.Run(1);
        Assert.InRange(WayOf(squads[0]), 0, 130);

        static float WayOf(SquadBehaviour squad) => Vector2.Distance(squad.Transform.Position.ToVector2(), squad.rallyPoint);
    }

    [Fact]
    public void Where_there_is_no_way_everybody_waits_together_until_there_is_one()
    {
        var yard = new Vector2(620, 860);
        var walls = Surround(yard);
        GameLoop.RunSeconds(1);
        var before = Time.Now;
        var late = player.SpawnSquad(places[1], player.GetSquadTemplate("ArmyMarine")!, places[1], doTeleportAnim: true,
            unitTemplate: null, showFeedback: false)!;
        squads = [.. squads, late]; // it is still being beamed in
        SceneObject.FindFirst<UnitMovementControllerTouchBehaviour>()!.Select([.. squads]);
        Click(yard, Key.Mouse1);
        GameLoop.RunSeconds(10);
        var everybody = squads.SelectMany(static squad => squad.squadSlots).Select(static slot => slot.unit!.Transform.Position.ToVector2()).ToList();
        Assert.All(everybody, one => Assert.Single(everybody, other => Vector2.Distance(one, other) < 8));
        Assert.All(everybody, one => Assert.All(everybody, other => Assert.InRange(Vector2.Distance(one, other), 0, 220)));

        Open(walls);
        foreach (var squad in squads) squad.GoOn(before);
        GameLoop.RunSeconds(8);
        Assert.All(squads, squad => Assert.InRange(Vector2.Distance(squad.Transform.Position.ToVector2(), yard), 0, 110));
    }

    [Fact]
    public void A_hero_who_gets_the_order_where_his_way_ends_waits_there_until_it_opens()
    {
        var hero = player.SpawnMainHeroSquad(places[0], Assets.LoadTemplate("heroes/marine")!)!;
        var yard = new Vector2(620, 860);
        var walls = Surround(yard);
        GameLoop.RunSeconds(1);
        var before = 0d;
        for (var i = 0; i < 3; i++)
        {
            before = Time.Now;
            SceneObject.FindFirst<UnitMovementControllerTouchBehaviour>()!.Select([hero]);
            Click(yard, Key.Mouse1);
            GameLoop.RunSeconds(4);
        }
        Open(walls);
        hero.GoOn(before);
        GameLoop.RunSeconds(8);
        Assert.InRange(Vector2.Distance(hero.Transform.Position.ToVector2(), yard), 0, 60);
    }

    [Fact]
    public void Swordsmen_who_have_stepped_aside_for_somebody_stay_there()
    {
        var guardians = player.SpawnSquad(SquadType.MASTER_GUARDIAN, places[0])!;
        guardians.ForceRelocate(squads[0].GetSquadUnit(0)!.Transform.Position.ToVector2() - guardians.squadSlots[0].position);
        GameLoop.RunSeconds(15);
        var rest = WhereTheyStand();
        GameLoop.RunSeconds(15);
        Assert.Equal(rest, WhereTheyStand());

        List<Vector2> WhereTheyStand() => guardians.squadSlots.ConvertAll(static slot => slot.unit!.Transform.Position.ToVector2());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Squads_at_the_same_place_stand_beside_each_other(bool sentTogether)
    {
        var goal = new Vector2(620, 760);
        if (sentTogether)
        {
            Drag(new Vector2(400, 500), new Vector2(800, 620));
            Click(goal, Key.Mouse1);
        }
        else
        {
            foreach (var squad in squads)
            {
                Click(squad);
                Click(goal, Key.Mouse1);
            }
        }
        GameLoop.RunSeconds(8);
        AssertBeside(goal, 80);
    }

    [Fact]
    public void An_ordered_attack_follows_its_enemy_until_the_next_order()
    {
        var enemy = Assets.LoadTemplate("fellwright/grimcrusher")!.Instantiate().Get<TargetableBehaviour>()!;
        enemy.Transform.Place(new Vector3(620, 700, 0));
        GameLoop.RunSeconds(0.2);
        enemy.Object.Get<ActionsBehaviour>()!.Enabled = false; // he stands still
        Click(squads[0]);
        Click(enemy.GetTargetPoint(), Key.Mouse1);
        Assert.All(squads[0].squadSlots, slot => Assert.Same(enemy, slot.unit!.GetTargetable()!.ManualTargetMove));
        AssertSelected(0);
        Click(new Vector2(450, 560), Key.Mouse1);
        Assert.All(squads[0].squadSlots, slot => Assert.Null(slot.unit!.GetTargetable()!.ManualTargetMove));

        Click(enemy.GetTargetPoint());
        Assert.True(player.IsManualTarget(enemy));
        AssertSelected(0);
        var arrow = SceneObject.FindFirst<PriorityTargetArrowIndicatorViewScript>()!.indicator.Transform.Position;
        Assert.InRange(arrow.Y - enemy.GetPosition().Y - enemy.Get<HealthBarOwnerScript>()!.lifebarOffset.Y, 10, 15);
        Click(enemy.GetTargetPoint());
        Assert.False(player.IsManualTarget(enemy));
        GameLoop.RunSeconds(0.4);
        Assert.Null(SceneObject.FindFirst<PriorityTargetViewScript>());

        var body = squads[2].squadSlots[0].unit!.GetTargetable()!;
        enemy.Object.Add<Parts>().GetMultipleTargets().AddRange([enemy, body]);
        Click(enemy.GetTargetPoint());
        Assert.Equal([enemy, body], player.GetManualTargets());
        Click(enemy.GetTargetPoint());
        Assert.Empty(player.GetManualTargets());
    }

    [Fact]
    public void A_squad_sent_against_a_refinery_shoots_from_afar_and_then_captures_the_place()
    {
        var point = BuildEnemyRefinery(new Vector2(450, 780));
        var refinery = point.GetStructure()!.Get<TargetableBehaviour>()!;
        var health = refinery.health!.currentHealth;
        Click(squads[0]);
        Click(refinery.GetTargetPoint(), Key.Mouse1);
        GameLoop.RunSeconds(8);
        Assert.InRange(refinery.health.currentHealth, 1, health - 1);
        Assert.InRange(Vector2.Distance(refinery.GetPosition(), squads[0].Transform.Position.ToVector2()), 120, 250);
        refinery.health.currentHealth = 1;
        GameLoop.RunSeconds(35);
        Assert.Equal(Players.PLAYER_0, point.currentPlayer);
        AssertSelected(0);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_group_sent_against_a_refinery_captures_the_place_without_standing_in_each_other()
    {
        var point = BuildEnemyRefinery(new Vector2(600, 780));
        var refinery = point.GetStructure()!.Get<TargetableBehaviour>()!;
        Drag(new Vector2(400, 500), new Vector2(800, 620));
        Click(refinery.GetTargetPoint(), Key.Mouse1);
        GameLoop.RunSeconds(8);
        refinery.health!.currentHealth = 1;
        GameLoop.RunSeconds(35);
        Assert.Equal(Players.PLAYER_0, point.currentPlayer);
        AssertBeside(new Vector2(600, 780), 140);
    }

    [Fact]
    public void Groups_come_back_by_their_keys_and_not_while_the_hands_are_off()
    {
        Drag(new Vector2(400, 500), new Vector2(650, 620));
        InputFeed.Press(Key.LeftControl);
        GameLoop.Run(1);
        Tap(Key.Alpha1);
        InputFeed.Release(Key.LeftControl);
        Click(squads[2]);
        Tap(Key.Alpha1);
        AssertSelected(0, 1);
        Tap(Key.Alpha2); // the group is empty
        AssertSelected(0, 1);

        var blocker = UniqueGameObjects.GetInputBlocker()!;
        blocker.Block(0.5f);
        GameLoop.Run(2);
        AssertSelected();
        Tap(Key.Alpha1);
        Click(squads[0]);
        AssertSelected();
        GameLoop.RunSeconds(0.6);
        player.RecallSquad(squads[0]);
        GameLoop.RunSeconds(2);
        Tap(Key.Alpha1);
        Assert.Equal([squads[1]], squads.Where(squad => squad.isSelected));
        Assert.Empty(complaints);
    }

    [Fact]
    public void With_a_phones_controls_a_squad_is_dragged_to_its_place()
    {
        SwitchControls();
        InputFeed.MovePointer(camera.WorldToScreen(squads[0].squadSlots[0].unit!.GetTargetable()!.GetTargetPoint()));
        InputFeed.Press(Key.Mouse0);
        GameLoop.Run(2);
        var before = camera.Transform.Position;
        InputFeed.MovePointer(camera.WorldToScreen(new Vector2(450, 800)));
        GameLoop.Run(3);
        InputFeed.Release(Key.Mouse0);
        GameLoop.Run(3);
        Assert.InRange(Vector2.Distance(new Vector2(450, 800), squads[0].rallyPoint), 0, 1);
        Assert.Equal(before, camera.Transform.Position); // the view didn't move
        Assert.Empty(complaints);
    }

    [Fact]
    public void With_a_phones_controls_a_double_tap_selects_all_around_it_and_shows_how_far_that_is()
    {
        SwitchControls();
        var border = SceneObject.FindFirst<RangeSelectionIndicatorViewScript>()!.Object.Child("Border_icon_2")!;
        var light = SceneObject.FindFirst<SpriteSelectionIndicatorViewScript>()!.sprite.Object;
        Click(new Vector2(525, 640));
        Assert.False(light.ActiveInScene);
        Click(new Vector2(525, 640));
        AssertSelected(0, 1);
        Assert.Equal((true, true), (light.ActiveInScene, border.ActiveInScene));
        Assert.Equal(new Vector2(525, 640 + 150 * Utils.RANGE_MULTIPLIER), border.Transform.Position.ToVector2());
        GameLoop.RunSeconds(1.5);
        Assert.Equal((false, false), (light.ActiveInScene, border.ActiveInScene));
        Click(new Vector2(525, 800));
        AssertSelected();
        Assert.Empty(complaints);
    }

    [Fact]
    public void With_a_phones_controls_a_squad_walks_the_way_that_the_finger_drew()
    {
        SwitchControls();
        SwitchControls();
        Vector2[] way = [places[0], new(450, 640), new(450, 720), new(560, 720)];
        Draw(way);
        var turned = false;
        for (var i = 0; i < 900; i++)
        {
            GameLoop.Run(1);
            turned |= Vector2.Distance(way[2], Place()) < 20;
        }
        Assert.True(turned);
        Assert.InRange(Vector2.Distance(way[^1], Place()), 0, 10);
        Assert.Equal(0, squads[0].Get<LineRenderer>()!.Count);

        Draw([way[3], way[2], way[1]]);
        GameLoop.RunSeconds(1);
        Click(Place()); // a tap stops it
        var stopped = Place();
        GameLoop.RunSeconds(3);
        Assert.InRange(Vector2.Distance(stopped, Place()), 0, 10);
        Assert.InRange(Vector2.Distance(way[2], Place()), 20, 100);

        Draw([Place(), new(800, 800), new(980, 900), new(820, 720)]); // over rocks: places that can't be reached are left out
        GameLoop.RunSeconds(25);
        Assert.InRange(Vector2.Distance(new Vector2(820, 720), Place()), 0, 10);

        SwitchControls();
        Assert.NotNull(SceneObject.FindFirst<StandaloneUnitsSelectionTouchBehaviour>());
        Assert.Empty(complaints);

        Vector2 Place() => squads[0].Transform.Position.ToVector2();

        void Draw(Vector2[] way)
        {
            InputFeed.MovePointer(camera.WorldToScreen(way[0]));
            InputFeed.Press(Key.Mouse0);
            foreach (var point in way)
            {
                InputFeed.MovePointer(camera.WorldToScreen(point));
                GameLoop.Run(8);
            }
            InputFeed.Release(Key.Mouse0);
        }
    }

    [Fact]
    public void Two_quick_clicks_on_one_squad_open_its_menu_if_the_player_wants_that()
    {
        var menu = SceneObject.FindFirst<SelectedObjectQuickMenuScript>()!;
        var settings = GameManager.GetInstance().UserSettings;
        settings.DoubleClickOpensSquadMenu = true;
        foreach (var squad in (int[])[1, 0])
        {
            Click(squads[squad]);
            Click(squads[0]);
            AssertSelected(0);
            Assert.Equal(squad == 0, menu.IsShowing());
            GameLoop.RunSeconds(0.5);
        }
        Click(squads[1]);
        Assert.False(menu.IsShowing());
        settings.DoubleClickOpensSquadMenu = false; // then a single click does, or there would be no way
        Click(squads[0]);
        Assert.True(menu.IsShowing());
        GameLoop.RunSeconds(0.5);
        Tap(Key.Escape);
        Assert.False(menu.IsShowing());
        AssertSelected(0); // the ring was only in the way of the next order
        GameLoop.RunSeconds(0.5);
        Click(squads[0]);
        Assert.True(menu.IsShowing());
        Click(squads[2]); // beside the ring of the first
        Assert.Equal(squads[2].Transform.Position.ToVector2(), menu.FindPlace());
        Assert.Empty(complaints);
    }

    /// <summary>He looks at something else, and a ring would take the view to the squad.</summary>
    [Fact]
    public void With_single_clicks_for_menus_the_key_of_a_group_opens_none()
    {
        GameManager.GetInstance().UserSettings.DoubleClickOpensSquadMenu = false;
        Click(squads[0]);
        InputFeed.Press(Key.LeftControl);
        GameLoop.Run(1);
        Tap(Key.Alpha3);
        InputFeed.Release(Key.LeftControl);
        Click(new Vector2(600, 800));
        var view = UniqueGameObjects.GetScrollManager()!;
        view.SetCameraBounds(new Bounds(squads[0].Transform.Position, new Vector3(4000, 4000, 0)), updateZoom: false);
        view.ChangeCameraPosition(view.LastCameraPosition + new Vector2(1200, 0));
        GameLoop.Run(2);
        var before = view.LastCameraPosition;
        Tap(Key.Alpha3);
        GameLoop.RunSeconds(0.5);
        AssertSelected(0);
        Assert.Equal((false, before), (SceneObject.FindFirst<SelectedObjectQuickMenuScript>()!.IsShowing(), view.LastCameraPosition));
    }

    [Fact]
    public void Two_quick_clicks_count_also_when_frames_take_long()
    {
        GameManager.GetInstance().UserSettings.DoubleClickOpensSquadMenu = true;
        for (var click = 0; click < 2; click++)
        {
            InputFeed.Click(camera.WorldToScreen(squads[0].squadSlots[0].unit!.GetTargetable()!.GetTargetPoint()));
            for (var frame = 0; frame < 3; frame++) GameLoop.Frame(0.1);
        }
        Assert.True(SceneObject.FindFirst<SelectedObjectQuickMenuScript>()!.IsShowing());
    }

    [Fact]
    public void A_squad_that_changes_its_armor_stays_in_its_group()
    {
        Click(squads[0]);
        InputFeed.Press(Key.LeftControl);
        GameLoop.Run(1);
        Tap(Key.Alpha3);
        InputFeed.Release(Key.LeftControl);
        squads[0].EventSquadSwapCompleted.Raise(squads[0], squads[1]);
        Click(squads[2]);
        Tap(Key.Alpha3);
        AssertSelected(1);
    }

    [Theory]
    [InlineData(Key.Alpha3)]
    [InlineData(Key.Z)] // everybody
    public void An_order_for_a_group_is_also_for_a_squad_that_is_just_changing_its_armor(Key key)
    {
        Drag(new Vector2(400, 500), new Vector2(650, 620));
        InputFeed.Press(Key.LeftControl);
        GameLoop.Run(1);
        Tap(Key.Alpha3);
        InputFeed.Release(Key.LeftControl);
        squads[0].EventSquadSwapStarted.Add((_, after) => squads[0] = after);
        Assert.True(player.SwapSquad(squads[0], player.GetSquadTemplate("ArmySniper")!));
        GameLoop.RunSeconds(0.3);
        Tap(key);
        Click(new Vector2(620, 760), Key.Mouse1);
        GameLoop.RunSeconds(10);
        Assert.InRange(Vector2.Distance(squads[0].Transform.Position.ToVector2(), new Vector2(620, 760)), 0, 110);
    }

    /// <summary>The sign stays at the edge of the screen, and the ground moves below it.</summary>
    [Fact]
    public void An_order_while_the_view_scrolls_is_for_the_ground_even_if_that_is_below_a_sign_by_now()
    {
        Click(squads[0]);
        var goal = new SceneObject("Goal");
        goal.Transform.Place(new Vector3(-3000, 560, 0));
        var sign = PoolManager.Spawn(Assets.LoadTemplate("hud/ObjectiveWarning")!)!;
        sign.Get<BaseWarningScript>()!.SetReferenceTransform(goal.Transform);
        GameLoop.RunSeconds(1);
        InputFeed.Press(Key.D);
        GameLoop.Run(5);
        var ground = camera.ScreenToWorld(PlaceOfSign() + new Vector2(100, 0));
        InputFeed.MovePointer(camera.WorldToScreen(ground));
        InputFeed.Press(Key.Mouse1);
        for (var i = 0; i < 60 && camera.WorldToScreen(ground).X > PlaceOfSign().X + 5; i++) GameLoop.Run(1);
        InputFeed.Release(Key.Mouse1);
        GameLoop.Run(2);
        InputFeed.Release(Key.D);
        Assert.InRange(Vector2.Distance(squads[0].rallyPoint, ground), 0, 25);

        Vector2 PlaceOfSign() => UniqueGameObjects.GetGuiCamera()!.WorldToScreen(sign.Transform.Position.ToVector2());
    }

    [MemberNotNull(nameof(player), nameof(camera), nameof(squads))]
    private void Deploy()
    {
        player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        camera = UniqueGameObjects.GetWorldCamera()!;
        squads = Array.ConvertAll(places, place =>
            player.SpawnSquad(place, player.GetSquadTemplate("ArmyMarine")!, place, doTeleportAnim: false, unitTemplate: null, showFeedback: false)!);
        GameLoop.RunSeconds(1);
    }

    /// <summary>Switches to the next control scheme, in a battle that starts again.</summary>
    private void SwitchControls()
    {
        SceneObject.FindFirst<PhoneTrial>()!.Switch();
        GameLoop.Run(4);
        Deploy();
    }

    /// <summary>Buttons and keys in any order, even outside the window and while it changes its shape.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Wild_hands_break_nothing(int seed)
    {
        Key[] keys =
        [
            Key.Mouse0, Key.Mouse0, Key.Mouse0, Key.Mouse1, Key.Mouse1, Key.Mouse2, Key.LeftShift, Key.LeftControl, Key.Tab, Key.X, Key.W, Key.D,
            Key.Alpha1, Key.Alpha2, Key.Alpha3,
        ];
        var random = new Random(seed);
        for (var i = 0; i < 1500; i++)
        {
            InputFeed.MovePointer(new Vector2(random.Next(-20, 1300), random.Next(220, 820)));
            var key = keys[random.Next(keys.Length)];
            if (Input.Held(key)) InputFeed.Release(key);
            else InputFeed.Press(key);
            if (i % 200 == 199) Screen.Resize(random.Next(900, 2000), random.Next(600, 1100));
            if (i % 300 == 299) GameLoop.Pause(true);
            if (i % 300 == 299) GameLoop.Pause(false);
            GameLoop.Run(random.Next(1, 5));
        }
        foreach (var key in keys.Distinct()) InputFeed.Release(key);
        GameLoop.Run(3);
        Assert.False(SceneObject.FindFirst<StandaloneUnitsSelectionView>()!.IsVisible);
        Assert.True(GamePause.Instance.IsPaused());
        InputFeed.Click(new Vector2(500, 500)); // the first click after an absence only resumes the battle
        GameLoop.RunSeconds(1);
        UniqueGameObjects.GetScrollManager()!.ChangeCameraPosition(squads[1].Transform.Position.ToVector2());
        GameLoop.Run(1);
        Click(squads[1]);
        AssertSelected(1);
        Assert.Empty(complaints);
    }

    internal static CheckpointScript BuildEnemyRefinery(Vector2 place)
    {
        var enemies = UniqueGameObjects.GetWorld()!.GetPlayerController(Players.PLAYER_1)!;
        enemies.Object.Add<PlayerEnergyScript>();
        enemies.checkpointStructureTemplate = Assets.LoadTemplate("structures/fellwright_refinery");
        var point = Assets.LoadTemplate("structures/checkpoint")!.Instantiate().Get<CheckpointScript>()!;
        point.currentPlayer = Players.PLAYER_1;
        point.Transform.Place(place.ToVector3());
        GameLoop.RunSeconds(3);
        return point;
    }

    private static void Tap(Key key)
    {
        InputFeed.Tap(key);
        GameLoop.Run(3);
    }

    private static void Shift(bool down)
    {
        if (down) InputFeed.Press(Key.LeftShift);
        else InputFeed.Release(Key.LeftShift);
    }

    /// <summary>Nobody can get in until it is opened.</summary>
    private static SceneObject[] Surround(Vector2 yard)
    {
        (Vector2, float, float)[] walls = [(new(0, 90), 260, 30), (new(0, -90), 260, 30), (new(-115, 0), 30, 210), (new(115, 0), 30, 210)];
        return Array.ConvertAll(walls, wall =>
        {
            var (side, width, height) = wall;
            var built = Template.Build("Wall", o => o.Add<NavMeshObstacle2dQuad>().SetGameSize(width, height)).Instantiate();
            built.Transform.Place((yard + side).ToVector3());
            return built;
        });
    }

    private static void Open(SceneObject[] walls)
    {
        foreach (var wall in walls) wall.Destroy();
        GameLoop.Run(2);
    }

    private void Click(SquadBehaviour squad) => Click(squad.squadSlots[0].unit!.GetTargetable()!.GetTargetPoint());

    private void Click(Vector2 place, Key button = Key.Mouse0)
    {
        InputFeed.Click(camera.WorldToScreen(place), button);
        GameLoop.Run(4);
    }

    private void Drag(Vector2 from, Vector2 to)
    {
        InputFeed.MovePointer(camera.WorldToScreen(from));
        InputFeed.Press(Key.Mouse0);
        GameLoop.Run(2);
        InputFeed.MovePointer(camera.WorldToScreen(to));
        GameLoop.Run(2);
        Assert.True(SceneObject.FindFirst<StandaloneUnitsSelectionView>()!.IsVisible);
        InputFeed.Release(Key.Mouse0);
        GameLoop.Run(3);
    }

    private void AssertBeside(Vector2 goal, float farthest)
    {
        var stand = Array.ConvertAll(squads, static squad => squad.Transform.Position.ToVector2());
        Assert.All(stand, place => Assert.InRange(Vector2.Distance(place, goal), 0, farthest));
        Assert.All(stand, place => Assert.Single(stand, other => Vector2.Distance(place, other) < 40));
    }

    /// <summary>These are marked, no others are, and each of their soldiers has a ring.</summary>
    private void AssertSelected(params int[] expected)
    {
        Assert.Equal(expected, Enumerable.Range(0, squads.Length).Where(i => squads[i].isSelected));
        var rings = new List<SelectorViewScript>();
        SceneObject.FindAll(rings);
        Assert.Equal(3 * expected.Length, rings.Count);
    }

    internal sealed class Parts : Component, MultipleTargetsProvider
    {
        private readonly List<TargetableBehaviour> parts = [];

        public List<TargetableBehaviour> GetMultipleTargets() => parts;
    }
}
