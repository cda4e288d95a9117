using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

public sealed class Stage2Tests : SceneTest
{
    private static PlayerControllerBase Player => UniqueGameObjects.GetMainPlayer()!;

    [Fact]
    public void The_first_film_ends_even_if_nobody_attacks()
    {
        Play("Stage2");
        GameLoop.RunSeconds(0.1);
        SceneObject.Find("InitialCinematicEnemies")!.DestroyNow();
        GameLoop.RunSeconds(CinematicPatience.Longest / 2);
        Assert.True(UniqueGameObjects.GetInputBlocker()!.IsBlocked());
        GameLoop.RunSeconds(CinematicPatience.Longest);
        Assert.False(UniqueGameObjects.GetInputBlocker()!.IsBlocked());
        Assert.True(UniqueGameObjects.GetMainHeroPortrait()!.IsDeployEnabled());
        Assert.Equal(Player.totalCommandPoints, Player.currentCommandPoints);
        Assert.Equal(Players.PLAYER_1, SceneObject.Find(TriggerLogicStage2.CrystalsAtDish)!.Get<CapturableScript>()!.currentPlayer);
        Assert.True(SceneObject.Find(TriggerLogicStage2.Dish) != null && SceneObject.Find("ArmyStructureSatcomCinematic") == null);
    }

    [Fact]
    public void A_story_can_show_the_first_film_without_the_stage()
    {
        Play("Stage2");
        GameLoop.RunSeconds(0.1);
        var film = SceneObject.FindFirst<TriggerLogicStage2Cinematic>()!;
        var stage = film.objectsToDeactivate.Select(SceneObject.Find).OfType<SceneObject>().ToList(); // without those that appear later
        Assert.NotEmpty(stage);
        film.DeactivateStageObjects();
        Assert.All(stage, static part => Assert.False(part.ActiveSelf));
        film.ActivateStageObjects();
        Assert.All(stage, static part => Assert.True(part.ActiveSelf));
        Assert.Empty(complaints);
    }

    [Fact]
    public void Players_who_start_over_have_seen_the_first_film()
    {
        Play("Stage2");
        GameLoop.RunSeconds(1);
        GameSceneScript.RestartScene();
        GameLoop.RunSeconds(1);
        WaitFor(20, static () => !LoadingSceneScript.IsChanging);
        GameLoop.RunSeconds(3);
        Assert.False(UniqueGameObjects.GetInputBlocker()!.IsBlocked());
        Assert.True(UniqueGameObjects.GetMainHeroPortrait()!.IsDeployEnabled());
        Assert.Null(SceneObject.Find("Place of the loss")); // the refinery that falls in the film isn't announced as the player's
        Assert.Equal(Players.PLAYER_1, SceneObject.Find(TriggerLogicStage2.CrystalsAtDish)!.Get<CapturableScript>()!.currentPlayer);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Only_the_first_landing_shows_a_place_for_it()
    {
        Play("Stage2");
        Assert.True(WaitFor(30, static () => SceneObject.FindFirst<ContextPopupTextScript>() is { IsShowing: true }));
        var (portrait, camera) = ((HeroPortraitUIScript)UniqueGameObjects.GetMainHeroPortrait()!, UniqueGameObjects.GetWorldCamera()!);
        portrait.ValidatePositionAndDeployHero(new(-369, -546));
        GameLoop.RunSeconds(8);
        ((ArmyPlayerController)Player).GetMainHeroSquad()!.Recall();
        GameLoop.RunSeconds(8);
        ContextPopupManager.Instance.ShowContextPopup("Somebody says something.", inWorld: false, portrait.Object, default, ignoreTimeScale: false);
        UniqueGameObjects.GetScrollManager()!.CenterOn(new(500, 300), 0, block: false);
        GameLoop.RunSeconds(1);
        var view = camera.View;
        portrait.OnDeploySelected();
        GameLoop.RunSeconds(2);
        Assert.Equal(view, camera.View); // the player is aiming
    }

    [Fact]
    public void The_mouse_shows_a_landing_place_only_while_a_click_there_lands_the_hero()
    {
        Play("Stage2");
        Assert.True(WaitFor(30, static () => SceneObject.FindFirst<ContextPopupTextScript>() is { IsShowing: true }));
        var face = ((Component)UniqueGameObjects.GetMainHeroPortrait()!).GetInChildren<HeroPortraitUIPortraitScript>(includeInactive: true)!;
        foreach (var isAiming in (bool[])[true, false, true])
        {
            face.OnDeploySelected();
            GameLoop.RunSeconds(0.5);
            Assert.Equal((isAiming, isAiming), (face.IsDeploySelected(), SceneObject.FindFirst<TapTutorialScript>() is { IsShowing: true }));
        }
    }

    /// <summary>Nobody comes by the places where he learns them.</summary>
    [Fact]
    public void A_hero_who_flies_over_the_wall_to_the_dish_gets_his_powers_there()
    {
        Play("Stage2");
        GameLoop.RunSeconds(15);
        var portrait = UniqueGameObjects.GetMainHeroPortrait()!;
        portrait.ValidatePositionAndDeployHero(new(-369, -546));
        GameLoop.RunSeconds(8);
        var power = portrait.GetPower(1)!.Get<HotkeyViewElementScript>()!;
        Assert.Equal("TOOLTIP_LOCKED_UNTIL_LATER", power.obstacleKey);
        ((ArmyPlayerController)Player).GetMainHeroSquad()!.ForceRelocate(new(400, -250));
        GameLoop.RunSeconds(1);
        Assert.NotEqual("TOOLTIP_LOCKED_UNTIL_LATER", power.obstacleKey);
        Assert.False(SceneObject.Find("HeroTrigger0")!.Get<Trigger>()!.Enabled); // his first power isn't new anymore on his way back
    }

    [Fact]
    public void The_hint_at_his_second_power_stays_when_he_uses_the_first()
    {
        Play("Stage2");
        GameLoop.RunSeconds(15);
        var (stage, portrait) = (SceneObject.FindFirst<TriggerLogicStage2>()!, UniqueGameObjects.GetMainHeroPortrait()!);
        var (first, second) = (portrait.GetPower(0)!, portrait.GetPower(1)!);
        stage.OnFirstPower(null!);
        first.EventPowerPressed.Raise(first);
        stage.OnSecondPower(null!);
        first.EventPowerPressed.Raise(first);
        Assert.Equal((false, true), (first.highlight!.Object.ActiveSelf, second.highlight!.Object.ActiveSelf));
        second.EventPowerPressed.Raise(second);
        Assert.False(second.highlight.Object.ActiveSelf);
    }

    [Fact]
    public void Nobody_is_shown_a_place_for_the_gun_that_he_drops_with_a_quick_cast()
    {
        Play("Stage2");
        GameLoop.RunSeconds(15);
        UniqueGameObjects.GetMainHeroPortrait()!.ValidatePositionAndDeployHero(new(-369, -546));
        GameLoop.RunSeconds(8);
        SceneObject.Find("Checkpoint2")!.Get<CapturableScript>()!.CaptureForSoldiers();
        GameLoop.RunSeconds(14);
        var gun = UniqueGameObjects.GetPowersUI()!.GetDropgunPower();
        UniqueGameObjects.GetScrollManager()!.ChangeCameraPosition(new(-369, -546));
        GameLoop.Run(2);
        var view = UniqueGameObjects.GetWorldCamera()!;
        var before = view.View;
        InputFeed.MovePointer(view.WorldToScreen(new Vector2(-330, -500)));
        var settings = GameManager.GetInstance().UserSettings;
        settings.SmartCast = true;
        InputFeed.Tap(Key.R);
        GameLoop.RunSeconds(1.5);
        settings.SmartCast = false;
        Assert.False(gun.GetPower()!.IsReady());
        Assert.Equal(before, view.View);
    }

    /// <summary>The first guns are called when the signal has been sent.</summary>
    [Fact]
    public void The_dish_has_lit_its_beam_when_it_reports_the_signal()
    {
        Play("Stage2");
        GameLoop.RunSeconds(15);
        var dish = SceneObject.Find(TriggerLogicStage2.Dish)!.Get<ArmyStructureSatcomScript>()!;
        dish.Repair();
        var isLit = false;
        dish.EventSignal.Add(() => isLit = dish.beam.ActiveSelf);
        dish.MakeSignal();
        Assert.True(WaitFor(15, () => isLit));
    }

    [Fact]
    public void A_hero_in_orbit_is_no_help_when_the_last_squad_falls()
    {
        Play("Stage2");
        GameLoop.RunSeconds(15);
        var army = (ArmyPlayerController)Player;
        UniqueGameObjects.GetMainHeroPortrait()!.ValidatePositionAndDeployHero(new(-369, -546));
        GameLoop.RunSeconds(12);
        var squad = army.SpawnSquad(SquadType.ARMY_RANGER, new(-369, -500))!;
        GameLoop.RunSeconds(2);
        army.GetMainHeroSquad()!.Recall();
        GameLoop.RunSeconds(12);
        foreach (var slot in squad.squadSlots) slot.unit!.Get<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(8);
        Assert.False(GameSceneScript.GetInstance().Outcome?.Successful ?? true);
    }

    [Fact]
    public void Losing_the_hero_before_there_is_a_squad_loses_the_stage()
    {
        Play("Stage2");
        GameLoop.RunSeconds(15);
        Assert.Null(GameSceneScript.GetInstance().Outcome); // nobody has landed yet
        UniqueGameObjects.GetMainHeroPortrait()!.ValidatePositionAndDeployHero(new(-369, -546));
        GameLoop.RunSeconds(8);
        var hero = ((ArmyPlayerController)Player).GetMainHeroSquad()!;
        Assert.True(UniqueGameObjects.GetGameBackgroundTouch()!.IsSelectedObject(hero.Object)); // nobody says yet how he moves
        hero.GetHeroUnit()!.Get<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(6);
        Assert.False(GameSceneScript.GetInstance().Outcome?.Successful ?? true);
    }

    /// <summary>It is the first thing that new players do, and the stage is lost with him.</summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 0)]
    [InlineData(3, 10)] // nobody gathers before he lands
    public void On_Easy_the_hero_survives_if_he_runs_past_everybody_to_the_first_crystals(ulong seed, float late)
    {
        Play("Stage2");
        GameQuality.GameDifficulty = GameDifficulty.Easy;
        GameLoop.Reset(seed);
        Scenes.Load("Stage2");
        GameLoop.RunSeconds(15 + late);
        UniqueGameObjects.GetMainHeroPortrait()!.ValidatePositionAndDeployHero(new(-369, -546));
        GameLoop.RunSeconds(8);
        var hero = ((ArmyPlayerController)Player).GetMainHeroSquad()!;
        var nest = SceneObject.Find("Checkpoint1")!.Get<CheckpointScript>()!.GetStructure()!.Get<TargetableBehaviour>()!;
        hero.ChangeSquadPosition(nest.GetPosition(), showFeedback: false);
        hero.Object.AddComponentIfNotExist<StandaloneAttackMoveSquadScript>().SetTarget(nest);
        for (var i = 0; i < 50 && hero.Object.ActiveSelf && nest != null && nest.IsAlive(); i++) GameLoop.RunSeconds(1);
        Assert.True(hero.Object.ActiveSelf);
        Assert.False(nest != null && nest.IsAlive());
    }

    /// <summary>The dish doesn't exist yet when its alarm is set up.</summary>
    [Fact]
    public void An_alarm_sounds_when_the_dish_is_hit()
    {
        Play("Stage2");
        GameLoop.RunSeconds(15);
        var dish = SceneObject.Find(TriggerLogicStage2.Dish)!;
        dish.Get<ArmyStructureSatcomScript>()!.Repair();
        var signs = SceneObject.FindFirst<MainRefineryAlertScript>()!.container;
        Assert.False(signs.ActiveSelf);
        dish.Get<HealthBehaviour>()!.doDamage(new DamageData { damage = 1 });
        GameLoop.RunSeconds(0.2);
        Assert.True(signs.ActiveSelf);
    }

    /// <summary>If a hero could slip past, he would stay without his powers.</summary>
    [Theory]
    [InlineData("HeroTrigger0")]
    [InlineData("HeroTrigger1")]
    public void The_hero_learns_his_powers_wherever_he_walks(string name)
    {
        Play("Stage2");
        GameLoop.RunSeconds(0.1);
        var lesson = SceneObject.Find(name)!.Get<AmbassadressRegionTriggerScript>()!;
        var y = lesson.Transform.Position.Y;
        var (missed, walkable) = (new List<float>(), 0);
        for (var x = -1000f; x < -120; x += 10)
        {
            var place = new Vector2(x, y);
            if (!Player.IsWalkableTerrain(place)) continue;
            walkable++;
            if (!IsNear(lesson.Transform, lesson.range) && !Array.Exists(lesson.extraRanges, area => IsNear(area.Transform, area.range))) missed.Add(x);

            bool IsNear(Transform centre, float range) => Utils.IsInRange(centre.Position.ToVector2(), place, range);
        }
        Assert.InRange(walkable, 40, 90);
        Assert.Empty(missed);
    }
}
