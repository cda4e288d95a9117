using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Game.Tests.Battlefield;

public sealed class IdleTests
{
    private readonly NavMovementBehaviour unit;
    private readonly IdleBehaviour idle;
    private readonly SpriteAnimator animator;

    public IdleTests()
    {
        _ = new Field();
        var sheet = SpriteCollection.FromSheet("sheet", Texture.White, 1, 1, 1,
            Enumerable.Range(0, 10).Select(i => new SheetEntry($"idle_{i:D4}", new PixelRect(i, 0, 1, 1), default, default, false)).ToList());
        SpriteCache.Instance.LoadSpriteSheet(sheet);
        var frames = Enumerable.Range(0, 10).Select(i => new ClipFrame(new SpriteHandle(sheet, i))).ToArray();
        SpriteCache.Instance.animations["idle"] = new Clip { Name = "idle", WrapMode = WrapMode.Loop, Frames = frames };
        unit = Field.AddUnit(Players.PLAYER_0, fill: t =>
        {
            t.Object.Add<Sprite>();
            t.Object.Add<SpriteAnimator>();
            t.Object.Add<MovementBehaviour>().speed = 3;
            t.Object.Add<NavMovementBehaviour>();
            t.Object.Add<IdleBehaviour>().idleClipName = "idle";
            t.Object.Add<ActionsBehaviour>();
        }).NavMovementBehaviour!;
        (idle, animator) = (unit.Get<IdleBehaviour>()!, unit.Get<SpriteAnimator>()!);
    }

    [Fact]
    public void A_unit_rests_when_it_stands_and_does_nothing()
    {
        unit.SetDestination(new Vector2(80, 0));
        GameLoop.RunSeconds(0.5);
        Assert.False(idle.IsPlayingIdleAnimation());
        GameLoop.RunSeconds(1.5);
        Assert.True(idle.IsPlayingIdleAnimation());
        Assert.Equal(2, idle.IdleTime, 0.05f);
        unit.health!.Kill();
        animator.Stop();
        GameLoop.RunSeconds(0.1);
        Assert.Equal((0, false), (idle.IdleTime, idle.IsPlayingIdleAnimation()));
    }

    [Fact]
    public void A_crowd_does_not_breathe_in_step()
    {
        idle.random = true;
        var seen = new HashSet<int>();
        for (var i = 0; i < 200; i++)
        {
            animator.Stop();
            idle.PlayIdleAnimation();
            seen.Add(animator.CurrentFrame);
        }
        Assert.Equal(Enumerable.Range(0, 9), seen.Order());
        idle.OnPooled();
        Assert.Equal((0, false), (animator.CurrentFrame, animator.Playing));
    }
}
