using Quellmarch.Engine.Content;
using Quellmarch.Engine.Ground;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>Things that are or roll in the snow, in the scene that has buttons for each.</summary>
public sealed class IceTests : SceneTest
{
    [Fact]
    public void Soldiers_break_ice_only_when_they_are_told_to_and_then_the_way_is_open()
    {
        Play("borealis");
        GameLoop.RunSeconds(0.5);
        var block = GameObjectExtensions.Find<HealthBehaviour>("Ice block")!;
        var place = block.Transform.Position.ToVector2();
        Unit("army/ranger", new Vector3(place + new Vector2(-90, 0), 0));
        GameLoop.RunSeconds(4);
        Assert.True(block.IsFull());
        Assert.False(IsWayOpen(place + new Vector2(60, 0), place - new Vector2(60, 0)));

        UniqueGameObjects.GetMainPlayer()!.ToggleManualTarget(block.Targetable!);
        GameLoop.RunSeconds(20);
        Assert.Null(SceneObject.Find("Ice block"));
        Assert.True(IsWayOpen(place, place - new Vector2(60, 0)));
        Assert.Empty(complaints);
    }

    [Fact]
    public void Ice_closes_each_short_cut_over_the_lake_until_it_breaks()
    {
        Play("Stage19");
        GameLoop.RunSeconds(0.5);
        foreach (var (group, from, to) in (ReadOnlySpan<(int, Vector2, Vector2)>)
            [(1, new(-170, -205), new(20, -376)), (2, new(-326, 150), new(-326, 340)), (3, new(540, 396), new(670, 502))])
        {
            Assert.False(IsWayOpen(from, to), $"ice {group} leaves a gap");
            foreach (var block in "ab") GameObjectExtensions.Find<HealthBehaviour>($"Ice block {group}{block}")!.Kill();
            GameLoop.Run(3);
            Assert.True(IsWayOpen(from, to), $"there is no way behind ice {group}");
        }
    }

    [Theory]
    [InlineData(1255, 315)]
    [InlineData(1200, 480)] // its northern end
    public void Whoever_runs_straight_to_the_far_shore_is_told_to_hold_it_and_the_clock_runs(float x, float y)
    {
        Play("Stage19");
        GameLoop.RunSeconds(2);
        var squad = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).GetMainHeroSquad()!;
        squad.ForceRelocate(new(1255, 315));
        GameLoop.RunSeconds(1);
        squad.ForceRelocate(new(x, y));
        GameLoop.RunSeconds(1);
        var director = (TriggerLogicStage19)TriggerLogic.Current!;
        Assert.Equal((2, true), (director.MissionsManager.GetMainMission().GetCurrentObjectiveIndex(), director.lastOfThem.Enabled));
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)] // they are enough, also without a hero
    public void Whoever_comes_to_the_great_floe_with_a_single_squad_is_warned(int squads, bool isWarned)
    {
        Play("Stage19");
        GameLoop.RunSeconds(3);
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        foreach (var squad in UniqueGameObjects.GetWorld()!.GetSquads().ToList())
            if (squad is not HeroSquadBehaviour) squad.DismissSquad(playSound: false);
        player.GetMainHeroSquad()!.Recall();
        GameLoop.RunSeconds(3);
        var mortars = Assets.LoadTemplate("powers/mortar_squad")!; // they soon leave
        player.SpawnSquad(new(200, 250), mortars, new(200, 250), doTeleportAnim: false, unitTemplate: null, showFeedback: false);
        for (var i = 0; i < squads; i++) player.SpawnSquad(SquadType.ARMY_RANGER, new(290, 250 + 60 * i));
        var words = Localization.GetLocalizedString("STAGE_19_TOO_FEW");
        Assert.Equal(isWarned, WaitFor(12, () =>
        {
            var hints = new List<ContextPopupTextScript>();
            SceneObject.FindAll(hints);
            return hints.Exists(hint => hint.IsShowing && hint.description.GetText().Text == words);
        }));
    }

    [Theory]
    [InlineData(-250, -180, 100, -480)]
    [InlineData(-340, 60, -330, 500)]
    [InlineData(450, 400, 799, 592)]
    public void Squads_find_no_way_between_two_blocks_of_ice(float x, float y, float toX, float toY)
    {
        Play("Stage19");
        GameLoop.RunSeconds(0.5);
        var (place, goal) = (new Vector2(x, y), new Vector2(toX, toY));
        var squad = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).SpawnSquad(place, Assets.LoadTemplate("squads/ArmyMarineSquad")!, place,
            doTeleportAnim: false, unitTemplate: null, showFeedback: false)!;
        GameLoop.RunSeconds(0.5);
        squad.MoveFormation(goal, showFeedback: false);
        GameLoop.RunSeconds(9);
        Assert.False(Utils.IsInRange(squad.Transform.Position.ToVector2(), goal, 150));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_whale_ends_the_last_fight_on_the_lake_after_the_shore_was_held_for_long_enough(bool isHeld)
    {
        Play("Stage19");
        GameLoop.RunSeconds(0.5);
        var stage = (TriggerLogicStage19)TriggerLogic.Current!;
        var soldier = Unit("army/ranger", SceneObject.Find("FarSide")!.Transform.Position);
        soldier.Get<HealthBehaviour>()!.SetInvulnerable(true);
        soldier.Get<TargetableBehaviour>()!.canAttack = false;
        GameLoop.RunSeconds(3);
        if (!isHeld) soldier.Transform.Place(SceneObject.Find("Beacon")!.Transform.Position);
        GameLoop.RunSeconds(32);
        Assert.False(stage.HasWon);
        GameLoop.RunSeconds(3);
        Assert.Equal(isHeld, stage.HasWon);
        Assert.NotEqual(0, CountEnemies());
        GameLoop.RunSeconds(4);
        Assert.Equal(isHeld, CountEnemies() == 0);
        Assert.NotNull(SceneObject.Find("Ice block 1a"));

        static int CountEnemies() => UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1).Count(static enemy =>
            enemy.IsAlive() && enemy.Get<BorealisIceBlockController>() == null);
    }

    [Fact]
    public void A_block_whose_script_is_off_stays_when_it_dies()
    {
        Play("borealis");
        GameLoop.RunSeconds(0.5);
        var block = GameObjectExtensions.Find<BorealisIceBlockController>("Ice block")!;
        block.Enabled = false;
        block.Get<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(1);
        Assert.True(block.Object.ActiveInScene);
        Assert.Contains("Death handler not enabled and handling death event.", complaints);
    }

    [Fact]
    public void Icy_floor_slows_as_far_as_its_region_reaches()
    {
        Play("borealis");
        GameLoop.RunSeconds(0.5);
        var place = new Vector2(1300, 600);
        var holder = new SceneObject("Holder");
        holder.SetActive(false);
        var floor = Assets.LoadTemplate("structures/icy_floor")!.Instantiate(holder).Get<BorealisIcyFloor>()!;
        floor.Transform.Position = place.ToVector3();
        floor.region = floor.Object.Add<Region>();
        floor.region.range = 160;
        holder.SetActive(true);
        var (on, beside) = (Unit("army/ranger", new Vector3(place + new Vector2(-140, 0), 0)), Unit("army/ranger", new Vector3(place + new Vector2(-200, 0), 0)));
        GameLoop.RunSeconds(1);
        Assert.Equal(0.5f, on.Get<MovementBehaviour>()!.speedMultiplier);
        Assert.Equal(1, beside.Get<MovementBehaviour>()!.speedMultiplier);
    }

    [Fact]
    public void A_snowball_crushes_both_sides_leaps_in_the_order_of_its_list_and_comes_to_pieces()
    {
        Play("borealis");
        GameLoop.RunSeconds(0.5);
        var slope = GameObjectExtensions.Find<BorealisSnowballController>("Slope")!;
        var (first, last) = (slope.FallAreas[0], slope.FallAreas[1]);
        var victims = new[] { Unit("army/ranger", new Vector3(first.Landing, 0)), Unit("fenrir/wolf", new Vector3(last.Landing, 0)) };
        var bystander = Unit("army/ranger", new Vector3(first.Landing + new Vector2(130, 0), 0));
        var ball = Send(slope);
        Assert.IsType<NavMovementSimpleImplementation>(ball.Get<NavMovementBehaviour>()!.GetNavMovement()); // it walks around nothing
        GameLoop.RunSeconds(8);
        Assert.All(victims, static victim => Assert.False(victim.IsAlive()));
        Assert.True(bystander.health!.IsFull());
        Assert.Null(SceneObject.Find("Ice block")); // it is where the ball finally lands
        Assert.False(ball.IsRolling || ball.Object.ActiveInScene);
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_sign_where_a_snowball_will_land_is_as_large_as_the_area_that_it_hits()
    {
        Play("borealis");
        GameLoop.RunSeconds(0.5);
        Send(GameObjectExtensions.Find<BorealisSnowballController>("Slope")!);
        Assert.True(WaitFor(8, static () => SceneObject.FindFirst<ProjectileWarningDecal>() != null));
        GameLoop.RunSeconds(0.6);
        Assert.InRange(SceneObject.FindFirst<ProjectileWarningDecal>()!.indicatorAnimator.Sprite!.WorldBounds.Width / 2, 90, 105);
    }

    [Fact]
    public void A_snowball_can_be_seen_wherever_it_rolls()
    {
        Play("borealis");
        GameLoop.RunSeconds(0.5);
        var slope = GameObjectExtensions.Find<BorealisSnowballController>("Slope")!;
        var ball = Send(slope);
        AssertSeen();
        Assert.True(WaitFor(8, static () => SceneObject.Find("Flying snowball") != null));
        Assert.True(WaitFor(8, static () => SceneObject.Find("Flying snowball") == null));
        AssertSeen();
        Assert.True(WaitFor(8, () => !ball.IsRolling));
        Assert.Same(ball, Send(slope));
        AssertSeen();

        void AssertSeen()
        {
            var picture = ball.snowballExoAnimator.Sprite!;
            Assert.True(ball.IsRolling && picture.IsActiveAndEnabled && ball.snowballExoAnimator.Playing);
            Assert.InRange(picture.WorldBounds.Width / 2, 40, 50); // as wide as what it crushes
            Assert.InRange(Vector2.Distance(ball.Transform.Position.ToVector2(), picture.WorldBounds.Center), 0, 10);
        }
    }

    [Fact]
    public void The_shadow_of_a_snowball_does_not_jump_when_it_leaps_or_lands()
    {
        Play("borealis");
        GameLoop.RunSeconds(0.5);
        var ball = Send(GameObjectExtensions.Find<BorealisSnowballController>("Slope")!);
        for (var last = Place(); ball.IsRolling; GameLoop.Run(1))
        {
            Assert.InRange(Vector2.Distance(last, Place()), 0, 25); // the ball itself is up to 15 away from where it leaps
            last = Place();
        }

        static Vector2 Place() => SceneObject.FindFirst<ShadowScript>()!.Transform.Position.ToVector2();
    }

    [Fact]
    public void A_snowball_taken_out_of_the_air_rolls_again_from_the_start()
    {
        Play("borealis");
        GameLoop.RunSeconds(0.5);
        var slope = GameObjectExtensions.Find<BorealisSnowballController>("Slope")!;
        var ball = Send(slope);
        while (GameObjectExtensions.Find<ParabolaBehaviour>("Flying snowball") == null) GameLoop.Run(1);
        GameLoop.RunSeconds(0.2);
        PoolManager.ReturnToPoolOrDestroy(ball.Object);
        GameLoop.RunSeconds(2);
        Assert.Null(SceneObject.Find("Flying snowball"));
        Assert.Same(ball, Send(slope));
        Assert.True(Vector2.Distance(ball.Transform.Position.ToVector2(), slope.Transform.Position.ToVector2()) < 30);
        GameLoop.RunSeconds(8);
        Assert.False(ball.Object.ActiveInScene);
        Assert.Empty(complaints);
    }

    private static bool IsWayOpen(Vector2 from, Vector2 to) =>
        NavMesh2dUtils.CheckStraightNavPath(new Vector3(from, 0), new Vector3(to, 0), out _, AreaMask.Walkable);

    private static BorealisSnowball Send(BorealisSnowballController slope)
    {
        slope.SendSnowball();
        GameLoop.Run(1);
        return GameObjectExtensions.Find<BorealisSnowball>("Snowball")!;
    }

    private static TargetableBehaviour Unit(string template, Vector3 place)
    {
        var unit = PoolManager.Spawn(Assets.LoadTemplate(template)!)!;
        unit.Transform.Place(place);
        return unit.Get<TargetableBehaviour>()!;
    }
}
