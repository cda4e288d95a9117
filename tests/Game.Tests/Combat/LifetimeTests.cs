using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Battlefield;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Combat;

/// <summary>Units that leave the field on their own.</summary>
public sealed class LifetimeTests
{
    public LifetimeTests() => _ = new Field();

    private static Template Unit<T>(Action<T>? fill = null) where T : ActionBehaviour, new() => Field.UnitTemplate("Soldiers", fill: t =>
    {
        t.Object.Add<PoolableBehaviour>();
        t.Object.Add<MovementBehaviour>().speed = 3;
        t.Object.Add<NavMovementBehaviour>();
        t.Object.Add<DisableActionScript>();
        var action = t.Object.Add<T>();
        t.Object.Add<ActionsBehaviour>();
        var model = new SceneObject("Model", t.Object);
        model.Add<Sprite>();
        model.Add<SpriteAnimator>();
        fill?.Invoke(action);
    });

    [Fact]
    public void A_drone_fades_when_its_time_is_over()
    {
        var drone = PoolManager.Spawn(Unit<UnitTimeToLiveBehaviour>())!;
        var life = drone.Get<UnitTimeToLiveBehaviour>()!;
        var told = 0;
        life.EventDestroyed.Add(_ => told++);
        life.Init(10);
        GameLoop.RunSeconds(9.8f);
        Assert.Equal((0, false), (told, drone.Get<DisableActionScript>()!.IsDisabled));
        GameLoop.RunSeconds(0.5f);
        Assert.Equal((1, true, true), (told, drone.Get<DisableActionScript>()!.IsDisabled, drone.ActiveInScene));
        Assert.InRange(drone.GetInChildren<Sprite>()!.Alpha, 0.1f, 0.9f);
        GameLoop.RunSeconds(0.5f);
        Assert.False(drone.ActiveInScene);
    }

    [Fact]
    public void One_that_dies_while_it_fades_doesnt_take_the_next_along()
    {
        var template = Unit<UnitTimeToLiveBehaviour>();
        var drone = PoolManager.Spawn(template)!;
        drone.Get<UnitTimeToLiveBehaviour>()!.CompleteTimeToLive();
        GameLoop.RunSeconds(0.2f);
        PoolManager.ReturnToPoolOrDestroy(drone);
        GameLoop.Run(1);
        Assert.Same(drone, PoolManager.Spawn(template));
        GameLoop.RunSeconds(1);
        Assert.Equal((true, 1, false), (drone.ActiveInScene, drone.GetInChildren<Sprite>()!.Alpha, drone.Get<DisableActionScript>()!.IsDisabled));
    }

    [Fact]
    public void It_may_stay_for_others_to_deal_with()
    {
        var drone = PoolManager.Spawn(Unit<UnitTimeToLiveBehaviour>(life => life.destructWithFade = false))!;
        GameLoop.RunSeconds(5);
        Assert.Equal((true, true), (drone.ActiveInScene, drone.Get<DisableActionScript>()!.IsDisabled));
    }

    [Fact]
    public void It_may_leave_with_a_clip()
    {
        SpriteCache.Instance.animations["leave"] =
            new Clip { Name = "leave", WrapMode = WrapMode.Once, Frames = [.. Enumerable.Range(0, 15).Select(_ => new ClipFrame(default!))] };
        var drone = PoolManager.Spawn(Unit<UnitTimeToLiveAnimatedBehaviour>(life => life.animationName = "leave"))!;
        GameLoop.RunSeconds(2.9f);
        Assert.False(drone.GetInChildren<SpriteAnimator>()!.Playing);
        GameLoop.RunSeconds(0.3f);
        Assert.Equal((true, true), (drone.GetInChildren<SpriteAnimator>()!.IsPlaying("leave"), drone.Get<UnitTimeToLiveAnimatedBehaviour>()!.IsRunning()));
        GameLoop.RunSeconds(0.5f);
        Assert.False(drone.ActiveInScene);
    }

    [Fact]
    public void It_leaves_after_the_length_of_its_clip_even_if_another_replaces_that()
    {
        SpriteCache.Instance.animations["leave"] =
            new Clip { Name = "leave", WrapMode = WrapMode.Once, Frames = [.. Enumerable.Range(0, 15).Select(_ => new ClipFrame(default!))] };
        var template = Unit<AnimatedUnitTimeToLiveBehaviour>(life =>
            (life.animationName, life.animator) = ("leave", life.Object.GetInChildren<SpriteAnimator>(includeInactive: true)!));
        var drone = PoolManager.Spawn(template)!;
        drone.Get<AnimatedUnitTimeToLiveBehaviour>()!.SelfDestruct();
        Assert.True(drone.Get<DisableActionScript>()!.IsDisabled);
        drone.GetInChildren<SpriteAnimator>()!.Stop();
        GameLoop.RunSeconds(0.4f);
        Assert.True(drone.ActiveInScene);
        GameLoop.RunSeconds(0.3f);
        Assert.False(drone.ActiveInScene);

        // If a unit is removed while it leaves, the next one from the pool must not leave with it.
        Assert.Same(drone, PoolManager.Spawn(template));
        drone.Get<AnimatedUnitTimeToLiveBehaviour>()!.SelfDestruct();
        PoolManager.ReturnToPoolOrDestroy(drone);
        GameLoop.Run(1);
        Assert.Same(drone, PoolManager.Spawn(template));
        GameLoop.RunSeconds(1);
        Assert.Equal((true, false), (drone.ActiveInScene, drone.Get<DisableActionScript>()!.IsDisabled));
    }

    [Fact]
    public void One_that_nobody_sends_anywhere_leaves()
    {
        var unit = PoolManager.Spawn(Unit<UnitSelfDestructOnIdleBehaviour>())!;
        unit.Get<UnitSelfDestructOnIdleBehaviour>()!.OnConfiguration(Field.Settings("""{ "selfDestruct": { "destroyTime": 2.5 } }"""));
        for (var i = 0; i < 5; i++)
        {
            unit.Get<NavMovementBehaviour>()!.SetDestination(new Vector2(i, 9));
            GameLoop.RunSeconds(2);
        }
        Assert.True(unit.ActiveInScene);
        GameLoop.RunSeconds(0.6f);
        Assert.False(unit.ActiveInScene);
    }

    [Fact]
    public void A_countdown_calls_once()
    {
        var calls = new List<int>();
        var time = new TimeToLive();
        var update = 0;
        time.Action = () => calls.Add(update);
        time.Start(0.5f);
        for (update = 1; update < 6; update++) time.Update(0.2f);
        time.Start(0.1f);
        time.Stop();
        time.Update(1);
        Assert.Equal([3], calls);
    }
}
