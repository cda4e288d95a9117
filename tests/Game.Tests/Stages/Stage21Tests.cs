using Quellmarch.Developer;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sound;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>The last stage, and what comes after it.</summary>
public sealed class Stage21Tests : SceneTest
{
    private const int MostFrames = 90 * 60;

    private static TriggerLogicStage21 Stage => (TriggerLogicStage21)TriggerLogic.Current!;
    private static ArmyPlayerController Player => (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
    private static HealthBehaviour Karst => Stage.bossPositionsController.CurrentPlace!.raadBoss.Get<HealthBehaviour>()!;
    private static List<SquadBehaviour> Squads => UniqueGameObjects.GetWorld()!.GetSquads();

    public Stage21Tests()
    {
        Play("Stage21");
        GameLoop.Run(1);
    }

    [Fact]
    public void Only_the_Rarozira_must_not_fall_and_whoever_else_does_is_replaced_for_nothing()
    {
        WaitFor(static () => Stage.IsFighting);
        Assert.Equal((0, 0), (Player.currentCommandPoints, Player.totalCommandPoints));
        var count = Squads.Count;
        Stage.Rarozira!.health!.SetInvulnerable(true);
        foreach (var squad in Squads.Where(static squad => squad is not HeroSquadBehaviour and not RaroziraSquadBehaviour).ToList())
            foreach (var unit in squad.squadSlots.ConvertAll(static slot => slot.unit)) unit!.Get<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(3);
        Assert.False(GenericLogic.IsGameFinished);
        Assert.InRange(Squads.Count, 1, count - 1);
        WaitFor(() => Squads.Count >= count);
        Assert.Equal(0, Player.currentCommandPoints);

        Stage.Rarozira.health.SetInvulnerable(false);
        Stage.Rarozira.health.Kill();
        GameLoop.RunSeconds(1);
        Assert.Null(GameSceneScript.GetInstance().Outcome);
        WaitFor(static () => GameSceneScript.GetInstance().Outcome is { Successful: false });
        Assert.Empty(complaints);
    }

    [Fact]
    public void Nobody_is_replaced_who_has_only_changed()
    {
        WaitFor(static () => Stage.IsFighting);
        foreach (var unit in UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_0))
            if (unit.health != null) unit.health.SetInvulnerable(true);
        var count = Squads.Count;
        Player.SwapSquad(Squads.Find(static squad => squad.squadType == "ArmySniper")!, Player.GetSquadTemplate("ArmyGunner")!);
        var mecha = Squads.Find(static squad => squad.squadType == "MechaFlamewalker")!;
        var (place, pilot) = (mecha.Transform.Position.ToVector2(), Assets.LoadTemplate("squads/MechaPilotSquad")!);
        mecha.DismissSquad(playSound: false);
        Assert.NotNull(Player.SpawnSquad(place, pilot, place, doTeleportAnim: false, unitTemplate: null, showFeedback: false)); // he calls the next one
        GameLoop.RunSeconds(5);
        Assert.DoesNotContain(Squads, static squad => squad.squadType == "ArmySniper");
        Stage.ReplaceFallenSquads();
        GameLoop.RunSeconds(1);
        Assert.Equal(count, Squads.Count);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_heros_pet_comes_along(int place)
    {
        Begin("hero_sparas");
        GoTo(place);
        var power = Player.GetMainHeroSquad()!.GetHeroUnit()!.Get<HeroSparasSwapMinionPowerBehaviour>()!;
        WaitFor(() => power.Minion is { ActiveInScene: true });
        GameLoop.RunSeconds(1);
        Assert.InRange(Vector3.Distance(power.Minion!.Transform.Position, power.Transform.Position), 0, 200);
    }

    /// <summary>They used to go on to where they had last been sent, at the place before.</summary>
    [Theory]
    [InlineData("hero_gunslinger")]
    [InlineData("hero_spaceship")]
    public void A_hero_who_has_come_through_the_portal_stays_there(string who)
    {
        Begin(who);
        var hero = Player.GetMainHeroSquad()!.GetHeroUnit()!;
        Fight(5);
        GoTo(2);
        var place = hero.Transform.Position.ToVector2();
        Fight(8);
        Assert.InRange(Vector2.Distance(hero.Transform.Position.ToVector2(), place), 0, 160);

        void Fight(float seconds)
        {
            var enemy = PoolManager.Spawn(Assets.LoadTemplate("raad/ion_trooper")!)!;
            enemy.Transform.Place(hero.Transform.Position + new Vector3(0, 110, 0));
            for (var end = Time.Now + seconds; Time.Now < end; GameLoop.RunSeconds(0.5))
            {
                hero.GetHealthComponent()!.SetToMax();
                hero.GetHealthComponent()!.doDamage(new DamageData { damage = 1, Source = enemy });
            }
            PoolManager.ReturnToPoolOrDestroy(enemy);
        }
    }

    /// <summary>"On the other side, everybody is healed."</summary>
    [Theory]
    [InlineData("called home")]
    [InlineData("fallen")]
    public void A_hero_who_is_away_comes_to_the_next_place_unhurt_and_can_be_seen(string why)
    {
        Begin("hero_marine");
        var squad = Player.GetMainHeroSquad()!;
        var health = squad.GetHeroUnit()!.GetHealthComponent()!;
        health.SetFactor(0.1f);
        if (why == "fallen") health.Kill();
        else squad.Recall();
        GameLoop.RunSeconds(1.5);
        var place = Stage.bossPositionsController.CurrentPlace!;
        place.Get<RaadBossPositionDialogsScript>()!.ShowHeroDialog(0);
        Assert.False(place.Get<RaadBossPositionDialogsScript>()!.IsShowingDialog());
        place.SetSquadsPositions();
        var landed = float.NaN;
        WaitFor(() =>
        {
            if (float.IsNaN(landed) && squad.Object.ActiveInScene && health.IsAlive()) landed = health.GetFactor();
            return !float.IsNaN(landed) && !squad.IsTeleporting;
        });
        GameLoop.RunSeconds(4);
        Assert.Equal((1, true), (landed, squad.GetHeroUnit()!.GetInChildren<Renderer>()!.Visible));
    }

    /// <summary>The view used to jump after his films, and on very wide screens he had no crown.</summary>
    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(3440, 1440)]
    public void On_a_wide_screen_all_of_Karst_and_of_his_places_can_be_seen(int width, int height)
    {
        const float Crown = 221;
        Screen.Resize(width, height);
        var (scroll, camera) = (UniqueGameObjects.GetScrollManager()!, UniqueGameObjects.GetWorldCamera()!);
        var place = Stage.bossPositionsController.Positions[0];
        WaitFor(place.Get<RaadBossPositionDialogsScript>()!.IsShowingDialog);
        Assert.InRange(camera.View.Top, place.Transform.Position.Y + Crown, float.PositiveInfinity);
        for (var number = 1; number <= 3; number++)
        {
            GoTo(number);
            Stage.Rarozira!.health!.SetInvulnerable(true);
            GameLoop.RunSeconds(2); // the film's last movement takes as long as without the hurry
            var (view, room) = (camera.View, scroll.rect);
            Assert.InRange(view.Top, Stage.bossPositionsController.CurrentPlace!.Transform.Position.Y + Crown, float.PositiveInfinity);
            Assert.True(view.X >= room.Min.X - 1 && view.Right <= room.Max.X + 1, $"{number}: {view.X} to {view.Right} in {room.Min.X} to {room.Max.X}");
            InputFeed.TurnWheel(-10);
            GameLoop.Run(60);
            Assert.InRange(camera.View.Height, 850, 1200);
        }
    }

    /// <summary>Speech bubbles would cover those who have to dodge. Meanwhile the player reads what is new, and places his squads.</summary>
    [Fact]
    public void Karst_waits_until_everybody_has_answered_him()
    {
        var talk = Stage.bossPositionsController.Positions[0].Get<RaadBossPositionDialogsScript>()!;
        WaitFor(talk.IsShowingDialog);
        WaitFor(static () => !Stage.InCinematicMode);
        Assert.Equal((true, false), (talk.IsShowingDialog(), Stage.IsFighting));
        var bar = UniqueGameObjects.GetPowersUI()!;
        var strike = bar.GetPowerView(0)!;
        strike.Equip(bar.configuration.GetConfiguration("power_orbital_strike")!);
        Assert.False(strike.CheckCanInvoke(Karst.Transform.Position.ToVector2())); // nothing can hurt him yet
        WaitFor(static () => Stage.IsFighting);
        Assert.True(strike.CheckCanInvoke(Karst.Transform.Position.ToVector2()));
        Assert.False(talk.IsShowingDialog());
        GameLoop.RunSeconds(5);
        Assert.False(talk.IsShowingDialog());
    }

    /// <summary>The second time nobody talks, and he would still be rising when the fight begins. His hands then drop what they hold.</summary>
    [Fact]
    public void Karst_also_lays_charges_when_the_battle_is_restarted()
    {
        WaitFor(static () => Stage.IsFighting);
        GameSceneScript.RestartScene();
        WaitFor(static () => TriggerLogic.Current is TriggerLogicStage21 { IsFighting: true } && GameSceneScript.GetInstance().IsRestart);
        GameLoop.RunSeconds(6);
        Assert.True(Stage.bossPositionsController.CurrentPlace!.raadBoss.Get<RaadBossPowersActionBehaviour>()!.powersController.IsLoadingPowers());
    }

    [Fact]
    public void The_Rarozira_has_a_panel_that_selects_her()
    {
        WaitFor(static () => !Stage.InCinematicMode);
        var rarozira = Squads.OfType<RaroziraSquadBehaviour>().Single();
        rarozira.UnselectHero();
        ((HeroPortraitUIScript)UniqueGameObjects.GetSecondaryHeroPortrait()!).SelectHero();
        Assert.True(rarozira.isSelected);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Nobody_gets_past_the_ice_wall_while_Karst_is_up()
    {
        WaitFor(static () => Stage.IsFighting);
        Stage.SkipTo(3);
        WaitFor(static () => Stage.bossPositionsController.CurrentPosition == 3 && Stage.IsFighting);
        var throne = Stage.bossPositionsController.CurrentPlace!.Transform.Position.ToVector2();
        foreach (var slot in Squads.SelectMany(static squad => squad.squadSlots).Where(static slot => slot.unit != null))
            slot.unit!.Get<HealthBehaviour>()!.SetInvulnerable(true);
        for (var i = 0; i < Squads.Count; i++) Squads[i].ChangeSquadPosition(throne + new Vector2(60 * (i - Squads.Count / 2), 0), showFeedback: false);
        GameLoop.RunSeconds(16);
        var wall = SceneObject.Find("Ice wall")!.Transform.Position.Y;
        var soldiers = UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_0).FindAll(static unit => unit.targetType == TargetType.Unit);
        Assert.Contains(soldiers, soldier => soldier.GetPosition().Y > wall - 60); // they tried
        Assert.DoesNotContain(soldiers, soldier => soldier.GetPosition().Y > wall + 30);
    }

    /// <summary>His rocks ask the Rarozira to stand still, and everything else to leave.</summary>
    [Fact]
    public void At_his_last_place_Karst_never_asks_for_two_things_at_once()
    {
        WaitFor(static () => Stage.IsFighting);
        Stage.Rarozira!.health!.SetInvulnerable(true);
        Stage.SkipTo(3);
        WaitFor(static () => Stage.bossPositionsController.CurrentPosition == 3 && Stage.IsFighting);
        var wall = SceneObject.Find("Ice wall")!.Transform.Position.Y;
        var (rocks, others) = (0, 0);
        for (var end = Time.Now + 150; Time.Now < end; GameLoop.RunSeconds(0.25))
        {
            foreach (var soldier in UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_0)) soldier.CanAttack = false; // each power strikes
            var marks = new List<ProjectileWarningDecal>();
            SceneObject.FindAll(marks);
            Assert.DoesNotContain(marks, mark => mark.loopClipName == "karst_rock_warning" && mark.Transform.Position.Y > wall - 80); // its stones would hide them
            var fall = marks.RemoveAll(static mark => mark.loopClipName == "karst_rock_warning") > 0;
            var leave = marks.Count > 0 || SceneObject.FindFirst<RaadBossLaserRayScript>() != null
                || SceneObject.FindFirst<RaadBossFireAreaEffectModel>() != null || SceneObject.FindFirst<EnemyRaadQuantumProjectileController>() != null;
            Assert.False(fall && leave);
            if (fall) rocks++;
            if (leave) others++;
        }
        Assert.InRange(rocks, 20, others);
    }

    [Fact]
    public void In_the_dark_each_fire_brings_the_king_sooner_and_he_breaks_the_wall()
    {
        WaitFor(static () => Stage.IsFighting);
        Stage.Rarozira!.health!.SetInvulnerable(true);
        Stage.SkipTo(3);
        WaitFor(static () => Stage.bossPositionsController.CurrentPosition == 3 && Stage.IsFighting);
        Karst.Kill();
        var king = SceneObject.FindFirst<KingInTheDark>()!;
        WaitFor(king.IsLooking);
        var alone = TimeLeft();
        Take(king.fires[0], Players.PLAYER_0);
        Assert.InRange(TimeLeft(), alone / 2 - 1, alone / 2);
        Take(king.fires[0], Players.PLAYER_1);
        Assert.InRange(TimeLeft(), alone - 2, alone);
        foreach (var fire in king.fires) Take(fire, Players.PLAYER_0);
        Assert.InRange(TimeLeft(), alone / 4 - 2, alone / 4);
        WaitFor(static () => !Stage.iceWall!.IsStanding);
        Assert.DoesNotContain(king.fires, static fire => fire.IsNeeded);
        Assert.Empty(complaints);

        static float TimeLeft() => UniqueGameObjects.GetTimerView()!.GetTimer() is { } clock ? clock.total - clock.current : 0;

        static void Take(SignalFire fire, string player)
        {
            fire.Get<CapturableScript>()!.Capture(player);
            GameLoop.Run(3);
        }
    }

    /// <summary>What Karst and the Rarozira say about fires and the king must still be true.</summary>
    [Fact]
    public void Nobody_speaks_of_a_fire_that_does_not_burn_or_of_a_horn_that_is_already_there()
    {
        WaitFor(static () => Stage.IsFighting);
        Stage.Rarozira!.health!.SetInvulnerable(true);
        GoTo(3);
        Karst.Kill();
        WaitFor(static () => !Karst.IsAlive());
        WaitFor(static () => Stage.IsFighting && Karst.IsAlive());
        foreach (var squad in Squads) squad.ForceRelocate(new Vector2(0, 250)); // nobody lights a fire
        foreach (var fire in SceneObject.FindFirst<KingInTheDark>()!.fires) fire.Get<CapturableScript>()!.Capture(Players.PLAYER_1);
        GameLoop.RunSeconds(9);
        SceneObject.FindFirst<KingInTheDark>()!.Arrive();
        GameLoop.RunSeconds(2);
        Assert.Equal((false, false), (HasHappened("He sees a fire"), HasHappened("The horn comes closer")));

        static bool HasHappened(string name) => SceneObject.Find("Triggers")!.Child(name)!.Get<TriggerWithActions>()!.WasTriggered();
    }

    /// <summary>She used to disappear while the player was still on his way to this click.</summary>
    [Fact]
    public void The_Rarozira_only_goes_through_a_portal_if_she_is_sent_in()
    {
        WaitFor(static () => Stage.IsFighting);
        var (place, rarozira) = (Stage.bossPositionsController.CurrentPlace!, Squads.OfType<RaroziraSquadBehaviour>().Single());
        Stage.Rarozira!.health!.SetInvulnerable(true);
        var wayIn = place.raadBoss.portalRaroziraRegion.Transform.Position.ToVector2();
        rarozira.ForceRelocate(wayIn);
        rarozira.Object.AddComponentIfNotExist<StandaloneAttackMoveSquadScript>().SetTarget(Karst.Get<TargetableBehaviour>()!);
        GameLoop.RunSeconds(1);
        Karst.Kill();
        GameLoop.RunSeconds(4);
        Assert.False(Stage.InCinematicMode);
        Assert.Equal(0, CountPortals());
        var enemy = PoolManager.Spawn(Assets.LoadTemplate("raad/ion_trooper")!)!.GetTargetable()!;
        enemy.Transform.Place((wayIn - new Vector2(0, 120)).ToVector3());
        enemy.health!.SetInvulnerable(true);
        rarozira.ChangeSquadPosition(enemy.GetPosition(), showFeedback: false);
        rarozira.Get<StandaloneAttackMoveSquadScript>()!.SetTarget(enemy);
        GameLoop.RunSeconds(4);
        Assert.False(Stage.InCinematicMode);
        enemy.health.ForceKill();
        GameLoop.RunSeconds(4);
        Assert.False(Stage.InCinematicMode);
        rarozira.ChangeSquadPosition(wayIn - new Vector2(0, 300), showFeedback: false); // out of a fire
        GameLoop.RunSeconds(3);
        Assert.False(Stage.InCinematicMode);
        rarozira.ChangeSquadPosition(place.Transform.Position.ToVector2(), showFeedback: false);
        WaitFor(static () => Stage.bossPositionsController.CurrentPosition == 2);
        GameLoop.Run(2);
        Assert.Equal(1, CountPortals());

        static int CountPortals() => Stage.MissionsManager.GetMainMission().GetObjective(0).CurrentProgress;
    }

    /// <summary>She can't walk straight to his portal there, and is as slow as ever.</summary>
    [Fact]
    public void No_rock_falls_on_the_Raroziras_way_around_the_shaft()
    {
        const float Reach = 45; // of a rock, and a little more
        WaitFor(static () => Stage.IsFighting);
        Stage.Rarozira!.health!.SetInvulnerable(true);
        GoTo(2);
        var place = Stage.bossPositionsController.CurrentPlace!;
        Squads.OfType<RaroziraSquadBehaviour>().Single().ChangeSquadPosition(place.Transform.Position.ToVector2(), showFeedback: false);
        GameLoop.RunSeconds(0.2);
        place.GetInChildren<RaadBossPowersController>()!.powerGroups.First(static group => group.powerType == RaadBossPowerType.ROCK).FirePower(forced: true);
        var (marks, start) = (new HashSet<Vector2>(), Stage.Rarozira.GetPosition());
        for (var end = Time.Now + 18; Time.Now < end; GameLoop.RunSeconds(0.1))
        {
            var bombs = new List<RaadBossBombScript>();
            SceneObject.FindAll(bombs);
            if (Time.Now < end - 13) marks.UnionWith(bombs.Select(static bomb => bomb.Get<ParabolaBehaviour>()!.Destination.ToVector2()));
            Assert.DoesNotContain(marks, static mark => Utils.IsInRange(Stage.Rarozira.GetPosition(), mark, Reach)); // where she has been, they may fall
        }
        Assert.Equal(12, marks.Count);
        Assert.True(Vector2.Distance(start, Stage.Rarozira.GetPosition()) > 350);
    }

    /// <summary>Soldiers shoot them down.</summary>
    [Fact]
    public void Whoever_aims_at_a_spark_hits_it_wherever_it_flies()
    {
        GoTo(2);
        Stage.Rarozira!.health!.SetInvulnerable(true);
        Stage.bossPositionsController.CurrentPlace!.raadBoss.Get<RaadBossSparksSpecialAttackScript>()!.powerGroups[0].FirePower(forced: true);
        GameLoop.RunSeconds(1);
        var spark = SceneObject.FindFirst<RaadBossPowerSparkProjectileController>()!;
        var height = spark.Get<MissileBehaviour>()!.GetPosition().Z;
        Assert.InRange(height, 80, 130);
        Assert.Equal(height, spark.Get<TargetableBehaviour>()!.GetTargetPoint3d().Z, 5f);
    }

    /// <summary>They used to step into the crystal wall behind him.</summary>
    [Fact]
    public void Whoever_makes_room_for_the_Rarozira_at_a_portal_stays_on_open_ground()
    {
        WaitFor(static () => Stage.IsFighting);
        Stage.Rarozira!.health!.SetInvulnerable(true);
        Karst.Kill();
        GameLoop.RunSeconds(3);
        var place = Stage.bossPositionsController.CurrentPlace!.Transform.Position.ToVector2();
        var (rarozira, others) = (Squads.OfType<RaroziraSquadBehaviour>().Single(), Squads.FindAll(static squad => squad is not RaroziraSquadBehaviour));
        for (var i = 0; i < others.Count; i++) others[i].ForceRelocate(place + new Vector2(50 * (i - others.Count / 2), 40));
        rarozira.ForceRelocate(place - new Vector2(0, 200));
        rarozira.ChangeSquadPosition(place, showFeedback: false);
        WaitFor(static () => Stage.InCinematicMode);
        GameLoop.RunSeconds(4.5);
        Assert.All(others, squad => Assert.True(Player.IsWalkableTerrain(squad.Transform.Position.ToVector2() + new Vector2(0, 35))));
    }

    /// <summary>They used to burn during the last film, and turned their backs on it.</summary>
    [Fact]
    public void In_the_end_everybody_who_is_left_cheers_on_green_ground()
    {
        WaitFor(static () => Stage.IsFighting);
        Stage.Rarozira!.health!.SetInvulnerable(true);
        Stage.SkipTo(4);
        WaitFor(static () => Stage.HasWon);
        var soldiers = UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_0)
            .FindAll(static unit => unit.targetType == TargetType.Unit && unit.IsAlive());
        Assert.Contains(Stage.Rarozira, soldiers);
        var jumped = new HashSet<TargetableBehaviour>();
        WaitFor(() =>
        {
            jumped.UnionWith(soldiers.Where(static unit => unit.Transform.Child(0).LocalPosition.Y > 5));
            return GameSceneScript.GetInstance().Outcome != null;
        });
        Assert.All(soldiers, soldier =>
            Assert.Equal((true, true, false), (Stage.meadow!.Covers(soldier.GetPosition()), jumped.Contains(soldier), soldier.health!.Enabled)));
        Assert.Empty(complaints);
    }

    [Fact]
    public void Karst_drinks_the_coffee_the_music_and_the_light_and_brings_the_day_back_when_he_falls()
    {
        WaitFor(static () => Stage.IsFighting);
        Stage.Rarozira!.health!.SetInvulnerable(true);
        Wound(place: 1);
        WaitFor(static () => SceneObject.Find("karst_cup") != null);
        Wound(place: 2);
        WaitFor(static () => Music.CurrentSong == "HummedMarch");

        Wound(place: 3);
        var night = SceneObject.FindFirst<Nightfall>()!;
        Assert.NotEqual("HummedMarch", Music.CurrentSong);
        Assert.False(night.IsDark);
        Karst.Kill();
        WaitFor(() => night.IsDark);
        WaitFor(static () => Stage.IsFighting); // nobody gets past his wall, so he returns

        Stage.SkipTo(4);
        WaitFor(() => !night.IsDark);
        Assert.Null(GameSceneScript.GetInstance().Outcome);
        Assert.Empty(complaints);

        static void Wound(int place)
        {
            Stage.SkipTo(place);
            WaitFor(() => Stage.IsFighting && Stage.bossPositionsController.CurrentPosition == place);
            Karst.SetFactor(0.5f);
        }
    }

    [Fact]
    public void After_the_victory_come_a_comic_the_credits_another_comic_and_the_map()
    {
        var savegame = GameManager.GetInstance().GetCurrentSavegame();
        GameLoop.RunSeconds(1);
        GenericLogic.Victory();
        WaitFor(static () => GameSceneScript.GetInstance().Outcome != null);
        GameSceneScript.GetInstance().Continue();
        SendAway("EndingComic");
        WaitFor(static () => SceneObject.FindFirst<NameCreditsViewScript>() is { } credits && credits.IsOpen());
        GameLoop.RunSeconds(1);
        SceneObject.FindFirst<NameCreditsViewScript>()!.Close();
        SendAway("LastComic");
        WaitFor(static () => Scenes.ActiveName == LoadingSceneScript.MAP_SCENE_NAME);
        Assert.Empty(complaints);

        void SendAway(string name)
        {
            WaitFor(() => SceneObject.Find(name)?.Get<ComicControllerImpl>()!.IsFinished() == true);
            Assert.NotNull(Music.Current);
            Assert.False(savegame.IsComicShown(name));
            InputFeed.Press(Key.Escape);
            GameLoop.Run(1);
            InputFeed.Release(Key.Escape);
            GameLoop.Run(1);
            Assert.True(savegame.IsComicShown(name));
        }
    }

    private void Begin(string hero)
    {
        Play("Stage21");
        GameManager.GetInstance().GetCurrentSavegame().SetSelectedHero(hero);
        GameLoop.Run(1);
        WaitFor(static () => Stage.IsFighting);
        Stage.Rarozira!.health!.SetInvulnerable(true);
    }

    private static void GoTo(int place)
    {
        Stage.SkipTo(place);
        WaitFor(() => Stage.bossPositionsController.CurrentPosition == place && Stage.IsFighting);
    }

    private static void WaitFor(Func<bool> condition)
    {
        for (var frame = 0; !condition(); frame++) // game time may have stopped
        {
            Assert.True(frame < MostFrames, "it never happens");
            GameLoop.Run(1);
        }
    }
}
