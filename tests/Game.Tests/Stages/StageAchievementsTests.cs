using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Developer;
using static Quellmarch.Meta.AchievementsIdentifiers;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>Plays the outpost stage and watches its effect on the player's achievements.</summary>
public sealed class StageAchievementsTests : SceneTest
{
    private readonly Achievements achievements;

    public StageAchievementsTests()
    {
        Play("outpost");
        GameLoop.RunSeconds(1);
        achievements = GameManager.GetInstance().GetAchievements();
    }

    [Fact]
    public void Enemies_who_fall_in_play_count_and_nobody_else()
    {
        var kills = achievements.GetAchievement(ACHIEVEMENT_KILL_ENEMIES_2)!;
        var before = kills.Current;
        Bring("fellwright/vilerunner").Kill();
        GameLoop.RunSeconds(3); // they leave the field when their clip ends
        Assert.Equal(before + 1, kills.Current);

        Bring("fellwright/vilerunner").ForceKill();
        PoolManager.ReturnToPoolOrDestroy(Bring("fellwright/vilerunner").Object);
        Bring("army/ranger").Kill();
        TriggerLogic.Current!.InCinematicMode = true;
        Bring("fellwright/vilerunner").Kill();
        GameLoop.RunSeconds(3); // they leave the field when their clip ends
        Assert.Equal(before + 1, kills.Current);
    }

    [Fact]
    public void Fallen_friends_are_no_enemies()
    {
        var kills = achievements.GetAchievement(ACHIEVEMENT_KILL_ENEMIES_2)!;
        var before = kills.Current;
        PlayersManager.SetAlliance(0, 2, PlayerAllianceType.Ally);
        var friend = Bring("fellwright/vilerunner");
        friend.Targetable!.ChangePlayer(Players.PLAYER_2);
        friend.Kill();
        GameLoop.RunSeconds(3);
        Assert.Equal(before, kills.Current);
    }

    [Fact]
    public void Who_falls_just_before_a_film_counts_although_the_body_leaves_the_field_during_it()
    {
        var kills = achievements.GetAchievement(ACHIEVEMENT_KILL_ENEMIES_2)!;
        GameLoop.RunSeconds(3); // the stage begins with a cinematic
        var before = kills.Current;
        Bring("fellwright/vilerunner").Kill();
        GameLoop.RunSeconds(0.1);
        TriggerLogic.Current!.InCinematicMode = true;
        GameLoop.RunSeconds(3);
        Assert.Equal(before + 1, kills.Current);
    }

    [Fact]
    public void Refineries_that_the_player_destroys_count_and_not_those_that_a_script_breaks()
    {
        var refineries = achievements.GetAchievement(ACHIEVEMENT_DESTROY_FELLWRIGHT_REFINERIES)!;
        var before = refineries.Current;
        Bring("structures/fellwright_refinery").Kill();
        Bring("structures/fellwright_refinery").ForceKill();
        Assert.Equal(before + 1, refineries.Current);
    }

    [Fact]
    public void On_the_planet_of_machines_those_count_by_themselves()
    {
        GoTo(Planet.Peripheral);
        var machines = achievements.GetAchievement(ACHIEVEMENT_KILL_PERIPHERALS_1)!;
        var before = machines.Current;
        Bring("fellwright/vilerunner").Kill();
        GameLoop.RunSeconds(3); // the stage begins with a cinematic
        Bring(Unit<PeripheralUnitScript>()).Kill();
        GameLoop.RunSeconds(3);
        Assert.Equal(before + 1, machines.Current);
    }

    [Fact]
    public void On_the_planet_of_ice_portals_count_before_somebody_came_out_and_vehicles()
    {
        GoTo(Planet.Raads);
        var portals = achievements.GetAchievement(ACHIEVEMENT_DESTROY_RAAD_PORTALS)!;
        var vehicles = achievements.GetAchievement(ACHIEVEMENT_DAMAGE_RAAD_CARRIERS)!;
        GameLoop.RunSeconds(3); // the stage begins with a cinematic
        foreach (var (sendsFirst, count) in (ReadOnlySpan<(bool, int)>)[(false, 1), (true, 1), (false, 2)])
        {
            var health = Bring(Unit<EnemyRaadSpawnerStructure>(static (portal, animator) =>
            {
                portal.animator = animator;
                portal.animationOpenClip = portal.animationCloseClip = portal.animationInactiveLoopClip = "fellwright_spawner_idle";
            }));
            var portal = health.Get<EnemyRaadSpawnerStructure>()!;
            portal.Open();
            if (sendsFirst) portal.Spawn(new SceneObject("somebody"));
            health.Kill();
            Assert.Equal(count, portals.Current);
        }
        Bring(Unit<RaadUnitScript>()).Kill();
        var vehicle = Unit<RaadUnitScript>(static (unit, animator) => unit.Object.Add<EnemyRaadVehicleActiveBehaviour>().model = animator.Object);
        Bring(vehicle).Kill();
        GameLoop.RunSeconds(3);
        Assert.Equal((2, 1), (portals.Current, vehicles.Current));
    }

    [Theory]
    [InlineData("stages_campaign_18", 1)]
    [InlineData("stages_campaign_17", 0)]
    public void Leaders_of_wolves_count_in_one_stage(string stageId, int count)
    {
        var stage = TriggerLogic.Current!;
        stage.stageId = stageId;
        StageAchievements.Create(stage);
        GameLoop.RunSeconds(3); // the stage begins with a cinematic
        Bring(Unit<EnemyUnitScript>()).Kill();
        Bring(Unit<EnemyUnitScript>(static (unit, _) =>
        {
            unit.Object.Add<EnemyFenrirWolfRangeAttackBehaviour>();
            unit.Object.Add<EnemyFenrirWolfAlphaScript>();
        })).Kill();
        GameLoop.RunSeconds(3);
        Assert.Equal(count, achievements.GetAchievement(ACHIEVEMENT_KILL_ALFA_FENRIRS_STAGE_18)!.Current);
    }

    [Theory]
    [InlineData(2.5, true)]
    [InlineData(8, false)]
    public void Quick_kills_have_to_fall_within_their_time(double seconds, bool completes)
    {
        var quick = achievements.GetAchievement(ACHIEVEMENT_KILL_ENEMIES_IN_A_SHORT_TIME)!;
        quick.Reset();
        var total = quick.AchievementDefinition.totals[0];
        for (var kill = 0; kill < total; kill++)
        {
            Bring("fellwright/vilerunner").Kill();
            GameLoop.RunSeconds(seconds / total);
        }
        GameLoop.RunSeconds(3);
        Assert.Equal(completes, quick.IsCompleted());
    }

    [Fact]
    public void Banners_come_one_after_another_in_the_pause_too()
    {
        var view = SceneObject.Find("~AchievementsView")!;
        var name = view.Child("Place/Banner/Name")!.Get<Label>()!;
        var ids = new[] { ACHIEVEMENT_KILL_ENEMIES_1, ACHIEVEMENT_MARINE_SQUADS };
        foreach (var id in ids) achievements.GetAchievement(id)!.Reset();
        GamePause.Instance.Pause();
        foreach (var id in ids) achievements.GetAchievement(id)!.Complete();
        foreach (var id in ids)
        {
            GameLoop.RunSeconds(1);
            Assert.Equal(Localization.GetLocalizedString($"ACHIEVEMENT_{id}_NAME"), name.Text);
            Assert.True(view.Get<CanvasGroup>()!.Alpha > 0.9f && achievements.GetAchievement(id)!.IsNotified());
            GameLoop.RunSeconds(4.4);
        }
        GameLoop.RunSeconds(1);
        Assert.Equal(0, view.Get<CanvasGroup>()!.Alpha, 0.01f);
        GamePause.Instance.Resume();
        Assert.DoesNotContain(complaints, static complaint => complaint.Contains("chievement", StringComparison.Ordinal));
    }

    /// <summary>The scene has no pictures or settings for real ones.</summary>
    private static Template Unit<T>(Action<T, SpriteAnimator>? configure = null) where T : Component, new() => Template.Build(typeof(T).Name, o =>
    {
        o.Add<PoolableBehaviour>();
        o.Add<TargetableBehaviour>().playerName = Players.PLAYER_1;
        var health = o.Add<HealthBehaviour>();
        health.initHealth = health.currentHealth = 10;
        var model = new SceneObject("Model", o);
        model.Add<Sprite>();
        var animator = model.Add<SpriteAnimator>();
        var unit = o.Add<T>();
        configure?.Invoke(unit, animator);
    });

    private static void GoTo(Planet planet)
    {
        var stage = TriggerLogic.Current!;
        stage.stageId = GameManager.GetInstance().GetStagesManager().GetStageDefinitions().Values.First(found => found.planet == planet).stageId;
        StageAchievements.Create(stage);
    }

    private static HealthBehaviour Bring(string template) => Bring(Assets.LoadTemplate(template)!);

    private static HealthBehaviour Bring(Template template)
    {
        var unit = PoolManager.Spawn(template)!;
        GameLoop.Run(2);
        return unit.Get<HealthBehaviour>()!;
    }
}
