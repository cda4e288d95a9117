using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>The first stage's hints for someone who has never played. ./test has a scripted newcomer who plays the whole stage.</summary>
public sealed class HintsTests : SceneTest
{
    private static readonly Vector2 beforeBase = new(-420, -450);

    private static bool IsTapShown => SceneObject.FindFirst<TapTutorialScript>() is { IsShowing: true };

    private static DragTutorialScript? Way => SceneObject.FindFirst<DragTutorialScript>() is { IsVisible: true } way ? way : null;

    private static ArmyPlayerController Player => (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;

    [Fact]
    public void The_way_is_shown_until_the_squad_has_set_out_and_never_for_one_that_has_fallen()
    {
        Play("Stage1");
        GameLoop.RunSeconds(8);
        Assert.Equal((true, null), (IsTapShown, Way));
        var first = Player.SpawnSquad(SquadType.ARMY_RANGER, beforeBase)!;
        Assert.True(WaitFor(60, static () => Way != null)); // the card comes first
        Assert.False(IsTapShown);

        var way = Way!;
        Click(way.Start);
        Assert.True(first.isSelected);
        Assert.NotNull(Way); // it still has to be sent
        Click(way.End, Key.Mouse1);
        Assert.Null(Way);

        first.DismissSquad(playSound: false);
        GameLoop.RunSeconds(10);
        Assert.Equal((true, null), (IsTapShown, Way));
        var second = Player.SpawnSquad(SquadType.ARMY_RANGER, beforeBase + new Vector2(20, -40))!;
        GameLoop.RunSeconds(10);
        Assert.False(IsTapShown);
        if (Way != null) Assert.InRange(Vector2.Distance(second.Transform.Position.ToVector2(), Way.Start), 0, 20);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_gun_that_was_dropped_says_nothing()
    {
        Play("Minigame1");
        GameLoop.RunSeconds(1);
        var gun = Assets.LoadTemplate("structures/dropgun")!.Instantiate();
        gun.Transform.Place(UniqueGameObjects.GetWorldCamera()!.Transform.Position with { Z = 0 });
        GameLoop.Run(2);
        StageHint.LetSoldierSpeak("STAGE_19_TOO_FEW");
        var hints = new List<ContextPopupTextScript>();
        SceneObject.FindAll(hints);
        Assert.DoesNotContain(hints, hint => hint.IsShownAt(gun));
        Assert.Contains(hints, static hint => hint.IsShowing);
    }

    [Fact]
    public void An_enemy_who_shoots_at_the_base_from_where_no_soldier_reaches_him_is_marked_until_he_walks()
    {
        Play("Stage1");
        GameLoop.RunSeconds(8);
        Player.SpawnSquad(SquadType.ARMY_RANGER, beforeBase);
        var enemy = PoolManager.Spawn(Assets.LoadTemplate("fellwright/fellplague")!)!;
        enemy.Transform.Place(new Vector3(-790, -450, 0));
        GameLoop.RunSeconds(10);
        ((TriggerLogicStage1)TriggerLogic.Current!).HideCurrentObjectiveIndicator();
        GameLoop.RunSeconds(9);
        Assert.True(IsMarked());
        enemy.Get<ActionsBehaviour>()!.Enabled = false;
        enemy.Get<NavMovementBase>()!.SetDestination(new Vector2(-700, -350));
        GameLoop.RunSeconds(1);
        Assert.False(IsMarked());

        bool IsMarked()
        {
            var markers = new List<ObjectiveIndicatorScript>();
            SceneObject.FindAll(markers);
            var place = enemy.Transform.Position.ToVector2();
            return markers.Exists(marker => marker.IsShowing && Vector2.Distance(marker.Transform.Position.ToVector2(), place) < 20);
        }
    }

    [Theory]
    [InlineData("ObjectiveMoveToZoneReference")]
    [InlineData("Hint how to lead")]
    public void What_only_a_hint_needs_may_be_missing(string name)
    {
        Play("Stage1");
        Action<string> take = _ => SceneObject.Find(name)!.DestroyNow();
        Scenes.Loaded.Add(take);
        GameLoop.RunSeconds(8);
        Scenes.Loaded.Remove(take);
        Player.SpawnSquad(SquadType.ARMY_RANGER, beforeBase);
        GameLoop.RunSeconds(15);
        Assert.Null(Way);
        Assert.Single(complaints);
        Assert.Equal(1, ((TriggerLogicCampaign)TriggerLogic.Current!).MissionsManager.GetMainMission().GetCurrentObjectiveIndex());
    }

    [Fact]
    public void Nobody_is_called_to_the_base_while_his_hero_is_attacked()
    {
        Play("Stage1");
        GameLoop.RunSeconds(25); // until the banner of the first goal is gone
        var banner = UniqueGameObjects.GetGameCanvas()!.Child("NotificationsView/Model/Banner")!.Get<NotificationViewScript>()!;
        var room = Localization.GetLocalizedString("NOTICE_ROOM_FOR_SQUAD_TITLE");
        var hero = Player.GetMainHeroSquad()!;
        hero.SetShown(true);
        var enemy = PoolManager.Spawn(Assets.LoadTemplate("fellwright/fellplague")!)!;
        enemy.Transform.Place(hero.Transform.Position + new Vector3(100, 0, 0));
        enemy.Get<HealthBehaviour>()!.invulnerable = true;
        Assert.False(WaitFor(15, IsCalled));
        Assert.Null(SceneObject.Find("Beside the hero")); // he has taken it
        enemy.Get<HealthBehaviour>()!.Kill();
        Assert.True(WaitFor(5, IsCalled));

        bool IsCalled() => banner.IsActive && banner.titleText.Text == room;
    }

    [Fact]
    public void The_banner_about_the_barrier_still_leads_there_when_it_has_been_blown_up()
    {
        Play("Stage1");
        GameLoop.RunSeconds(3);
        ((TriggerLogicStage1)TriggerLogic.Current!).MissionsManager.GetMainMission().SetCurrentObjective(3);
        Player.AddCommandPoints(1);
        Player.SpawnSquad(SquadType.ARMY_RANGER, beforeBase);
        var banner = SceneObject.FindFirst<NotificationsViewScript>()!.currentNotificationView;
        var words = Localization.GetLocalizedString("NOTICE_TO_BARRIER_TITLE");
        Assert.True(WaitFor(20, () => banner.IsActive && banner.titleText.Text == words));
        GameLoop.RunSeconds(1.5);
        Assert.Equal((words, true), (banner.titleText.Text, banner.link.arrow.ActiveSelf));
    }

    [Fact]
    public void The_flag_at_the_crystals_stays_when_they_become_the_goal()
    {
        var (stage, mission) = FindHero();
        GameLoop.RunSeconds(9);
        stage.OnMarchEast(null!);
        GameLoop.RunSeconds(0.5);
        Assert.True(Flags.Exists(flag => flag.IsFor(mission.GetCurrentObjective())));
    }

    [Fact]
    public void Nobody_is_led_to_a_hero_whom_he_has_found()
    {
        FindHero();
        GameLoop.RunSeconds(3);
        var place = SceneObject.Find(TriggerLogicStage1.HeroPlace)!.Transform.Position.ToVector2();
        Assert.False(Flags.Exists(flag => flag.IsShowing && flag.MarkedPlace == place));
    }

    private static List<ObjectiveIndicatorScript> Flags
    {
        get
        {
            var flags = new List<ObjectiveIndicatorScript>();
            SceneObject.FindAll(flags);
            return flags;
        }
    }

    /// <summary>Right after the barrier has gone.</summary>
    private (TriggerLogicStage1 Stage, Mission Mission) FindHero()
    {
        Play("Stage1");
        GameLoop.RunSeconds(2);
        var stage = (TriggerLogicStage1)TriggerLogic.Current!;
        var mission = stage.MissionsManager.GetMainMission();
        mission.SetCurrentObjective(4);
        GameLoop.RunSeconds(2);
        stage.OnHeroFound(null!);
        return (stage, mission);
    }

    private static void Click(Vector2 place, Key button = Key.Mouse0)
    {
        InputFeed.Click(UniqueGameObjects.GetWorldCamera()!.WorldToScreen(place), button);
        GameLoop.RunSeconds(0.5);
    }
}
