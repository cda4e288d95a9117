using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

public sealed class FourLongMinutesTests : SceneTest
{
    [Fact]
    public void The_swarm_waits_like_the_clock_while_nobody_stands_in_the_ring()
    {
        Play("Mode04");
        GameLoop.RunSeconds(1);
        var point = SceneObject.Find("CheckpointLarge")!;
        var area = point.Get<CapturableScript>()!;
        var squad = UniqueGameObjects.GetWorld()!.GetSquads()[0];
        squad.ForceRelocate(point.Transform.Position.ToVector2());
        GameLoop.RunSeconds(4);
        Assert.Equal((1, 0), (Count("After 1 s, from the south-west"), Count("After 8 s, from the south-east")));
        Assert.InRange(area.captureCooldown.current, 2, 4.1f);
        squad.ForceRelocate(new Vector2(-600, -60));
        GameLoop.RunSeconds(30);
        Assert.Equal((1, 0), (Count("After 1 s, from the south-west"), Count("After 8 s, from the south-east")));
        Assert.Equal(0, area.captureCooldown.current, 0.1f);
    }

    [Fact]
    public void Everybody_comes_whenever_the_last_half_minute_of_the_clock_begins()
    {
        const string everybody = "After 214 s, everybody";
        Play("Mode04");
        GameLoop.RunSeconds(1);
        var point = SceneObject.Find("CheckpointLarge")!;
        var clock = point.Get<CapturableScript>()!.captureCooldown;
        UniqueGameObjects.GetWorld()!.GetSquads()[0].ForceRelocate(point.Transform.Position.ToVector2());
        GameLoop.RunSeconds(1);
        clock.current = 213;
        GameLoop.RunSeconds(2);
        Assert.Equal(1, Count(everybody));
        clock.current = 100; // it has run back
        GameLoop.RunSeconds(0.1);
        clock.current = 212; // longer ago than the pause between two attacks
        GameLoop.RunSeconds(1);
        Assert.Equal(1, Count(everybody));
        GameLoop.RunSeconds(2);
        Assert.Equal(2, Count(everybody));
    }

    [Fact]
    public void Spitterbugs_reach_the_ring_from_where_they_wait()
    {
        Play("Mode04");
        GameLoop.RunSeconds(1);
        var reach = GameSettings.CreateGameSettings().GetConfigurationFromPath("fellwright_spitterbug.range", null)!.GetFloat("maxRange");
        Assert.All(["East of the point", "North of the point", "South of the point", "West of the point"],
            place => Assert.True(Utils.IsInRange(PlaceOf(place), PlaceOf("CheckpointLarge"), reach), place));
    }

    [Fact]
    public void The_clock_glows_no_longer_when_it_has_run_back()
    {
        Play("Mode04");
        GameLoop.RunSeconds(1);
        var point = SceneObject.Find("CheckpointLarge")!;
        var (clock, view) = (point.Get<CapturableScript>()!.captureCooldown, UniqueGameObjects.GetTimerView()!);
        UniqueGameObjects.GetWorld()!.GetSquads()[0].ForceRelocate(point.Transform.Position.ToVector2());
        GameLoop.RunSeconds(1);
        clock.current = 235;
        Assert.True(WaitFor(2, () => view.glowAnimator!.IsPlaying(view.glowAnimationName)));
        clock.current = 100;
        GameLoop.RunSeconds(1);
        Assert.False(WaitFor(2, () => view.glowAnimator!.IsPlaying(view.glowAnimationName)));
    }

    [Fact]
    public void An_officer_leads_and_no_hero_learns_from_a_battle_that_he_missed()
    {
        Play("Mode04");
        GameLoop.RunSeconds(1);
        Assert.NotNull(SceneObject.FindFirst<HeroMarineCallOfValorBehaviour>());
        GenericLogic.Victory();
        for (var end = Time.Now + 30; GameSceneScript.GetInstance().Outcome == null; GameLoop.Run(1)) Assert.True(Time.Now < end);
        var own = GameManager.GetInstance().GetHeroesManager().GetHeroData(HeroesConstants.HeroMarineKey);
        Assert.Equal((0, 1), (own.xp, own.level));
        Assert.Null(GameSceneScript.GetInstance().Outcome!.GetSelectedHero()); // so the rewards show no hero's card
        Assert.Empty(complaints);
    }

    private static Vector2 PlaceOf(string name) => SceneObject.Find(name)!.Transform.Position.ToVector2();

    private static int Count(string name) => TriggerProcessorScript.GetTriggerProcessor()!.GetEvent(name)!.GetTimesTriggered();
}
