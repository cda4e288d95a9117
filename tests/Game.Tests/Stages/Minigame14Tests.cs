using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>Three eggs in a pan.</summary>
public sealed class Minigame14Tests : SceneTest
{
    [Fact]
    public void An_egg_that_has_heard_the_other_one_keeps_its_cracks()
    {
        Play("Minigame14");
        GameLoop.RunSeconds(1);
        GameObjectExtensions.Find<HealthBehaviour>("Egg1")!.Kill();
        GameLoop.RunSeconds(0.5);
        ((TriggerLogicMinigame14)TriggerLogic.Current!).OnRocking(null!);
        Assert.True(SceneObject.Find("Egg2")!.GetInChildren<SpriteAnimator>()!.IsPlaying("fellwright_great_egg_crack"));
    }

    [Fact]
    public void The_clock_of_the_third_egg_ends_when_somebody_breaks_it()
    {
        Play("Minigame14");
        GameLoop.RunSeconds(1);
        foreach (var egg in (string[])["Egg1", "Egg2"]) GameObjectExtensions.Find<HealthBehaviour>(egg)!.Kill();
        GameLoop.RunSeconds(1);
        var larvae = new List<LarvaSpecialScript>();
        SceneObject.FindAll(larvae);
        foreach (var larva in larvae) larva.Get<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(1);
        var clock = UniqueGameObjects.GetTimerView()!;
        Assert.NotNull(clock.GetTimer());
        GameObjectExtensions.Find<HealthBehaviour>("Egg3")!.Kill();
        GameLoop.RunSeconds(0.5);
        Assert.Null(clock.GetTimer());
    }

    [Fact]
    public void Nobody_is_told_to_break_an_egg_that_is_broken()
    {
        Play("Minigame14");
        GameLoop.RunSeconds(3);
        GameObjectExtensions.Find<HealthBehaviour>("Egg1")!.Kill();
        GameLoop.RunSeconds(1);
        Assert.True(IsTold());
        GameObjectExtensions.Find<HealthBehaviour>("Egg2")!.Kill();
        GameLoop.RunSeconds(2);
        Assert.False(IsTold());

        static bool IsTold() => SceneObject.FindFirst<NotificationsViewScript>()!.currentNotificationView is { IsStaying: true } banner
            && banner.titleText.Text == Localization.GetLocalizedString("MINIGAME_14_OTHER_EGG");
    }
}
